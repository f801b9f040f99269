// The packets that participants and the interpretation service exchange over the media server's data channel.
import { isFiniteNumber } from '../../validation/plain-numbers.ts';
import { normalizeCallLocale, type WebinarLang } from '../languages.ts';
import { type Bytes, filledText, isJsonObject, type JsonObject, readJsonObject } from '../wire.ts';
import type { EarTransportMode } from './ear-transport.ts';

export const CALL_LANG_PREFS_TOPIC = 'kvd.lang.prefs';
export const EAR_META_TOPIC = 'kvd.ear.meta';
export const EAR_INTERPRETER_TOPIC = 'kvd.ear';
export const MEETING_CHAT_TRANSLATED_TOPIC = 'kvd.meeting.chat.tr';

/** What a participant speaks, reads and listens to. */
export interface LangPrefsPacket {
  spokenLang: string;
  /** Null while captions are off. */
  captionLang: string | null;
  /** Null while the sender hears the original. */
  earLang: string | null;
  earTransport: EarTransportMode;
}

interface InterpretedSpeech {
  id: string;
  /** The older name of `speakerIdentity`; both always hold the same. */
  speaker: string;
  speakerIdentity: string;
  speakerName: string;
  lang: WebinarLang;
  text: string;
}

/** An interpreted utterance starts or ends. */
export interface EarMetaPacket extends InterpretedSpeech {
  state: 'start' | 'end';
  durationMs?: number;
}

/** One chunk of interpretation audio. */
export interface EarInterpreterPacket extends InterpretedSpeech {
  /** The older name of `mimeType`; both always hold the same. */
  mime: string;
  mimeType: string;
  audioBase64: string;
}

/** A message of the meeting's chat with its translations by language code. */
export interface TranslatedCallChatPacket {
  id: string;
  senderName: string;
  sourceLang: string;
  text: string;
  translations: Record<string, string>;
  sentAt: string;
}

const readEarPacket = (packet: unknown): JsonObject | null => {
  if (typeof packet === 'string') return readJsonObject(packet.trim());
  return isJsonObject(packet) ? packet : null;
};

function readInterpretedSpeech(wire: JsonObject): InterpretedSpeech | null {
  const lang = filledText(wire.lang);
  if (!lang) return null;
  const speaker = filledText(wire.speakerIdentity, wire.speaker);
  return {
    id: filledText(wire.id) || `${speaker || 'seg'}-${Date.now()}`,
    speaker,
    speakerIdentity: speaker,
    speakerName: filledText(wire.speakerName) || speaker,
    lang: normalizeCallLocale(lang),
    text: filledText(wire.text),
  };
}

/** Reads a packet of the topic "kvd.ear.meta", as text or parsed already. */
export function parseEarMetaPacket(packet: unknown): EarMetaPacket | null {
  const wire = readEarPacket(packet);
  const speech = wire && readInterpretedSpeech(wire);
  if (!speech) return null;
  const state = filledText(wire.state);
  if (state !== 'start' && state !== 'end') return null;
  const { durationMs } = wire;
  const isDuration = isFiniteNumber(durationMs) && durationMs >= 0;
  return { ...speech, state, ...(isDuration && { durationMs: Math.round(durationMs) }) };
}

/** Reads a packet of the topic "kvd.ear", as text or parsed already. */
export function parseEarInterpreterPacket(packet: unknown): EarInterpreterPacket | null {
  const wire = readEarPacket(packet);
  const speech = wire && readInterpretedSpeech(wire);
  const audioBase64 = filledText(wire?.audioBase64);
  if (!speech || !audioBase64) return null;
  const mimeType = filledText(wire?.mimeType, wire?.mime) || 'audio/mpeg';
  return { ...speech, mime: mimeType, mimeType, audioBase64 };
}

export function parseTranslatedCallChatPacket(bytes: Bytes, topic: unknown): TranslatedCallChatPacket | null {
  if (topic !== MEETING_CHAT_TRANSLATED_TOPIC) return null;
  const wire = readJsonObject(bytes);
  const id = filledText(wire?.id);
  if (!wire || !id || typeof wire.text !== 'string' || !filledText(wire.text)) return null;
  return {
    id,
    senderName: filledText(wire.senderName) || 'Participant',
    sourceLang: filledText(wire.sourceLang) || 'en',
    text: wire.text,
    translations: readTranslations(wire.translations),
    sentAt: filledText(wire.sentAt) || new Date().toISOString(),
  };
}

function readTranslations(translations: unknown): Record<string, string> {
  if (!isJsonObject(translations)) return {};
  const isFilled = (entry: [string, unknown]): entry is [string, string] => filledText(entry[1]) !== '';
  return Object.fromEntries(Object.entries(translations).filter(isFilled));
}
