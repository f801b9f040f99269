import { normalizeWebinarLocale } from '@tallora/contracts/base-calls/languages';
import { isJsonObject, type JsonObject, readJsonObject } from '@tallora/contracts/base-calls/wire';
import type { ChatMessage } from '../../core/state/types';
import { drawableText } from './drawable-text';

/** The topic of chat messages and of what directs the stage and the slides. */
export const DECK_STATE_TOPIC = 'kvd.deck.state';

/** A part that isn't given stays as it is; null clears it. */
export interface SlideChange {
  title?: string | null;
  bullets?: readonly string[] | null;
  imageUrl?: string | null;
}

export type DeckStatePacket =
  | { kind: 'ended' }
  | { kind: 'chat'; message: ChatMessage }
  /** The empty text means everybody. A target that is no text means nobody. */
  | { kind: 'stage_invited' | 'stage_ended'; target: string | null }
  | { kind: 'slide'; change: SlideChange };

export function parseDeckStatePacket(bytes: BufferSource): DeckStatePacket | null {
  const wire = readJsonObject(bytes);
  if (!wire) return null;
  switch (wire.type) {
    case 'webinar_ended':
      return { kind: 'ended' };
    case 'chat_message': {
      const message = readChatMessage(wire);
      return message && { kind: 'chat', message };
    }
    case 'stage_invited':
    case 'stage_ended': {
      const target = wire.targetIdentity ?? wire.identity ?? '';
      return { kind: wire.type, target: isText(target) ? target : null };
    }
    default: {
      const change = readSlideChange(wire);
      return wire.type === 'slide_changed' || Object.keys(change).length > 0 ? { kind: 'slide', change } : null;
    }
  }
}

/** In UTF-16 units. It fits into a packet, and holds up no page: layout time can grow with the square of the length. */
export const LONGEST_CHAT_TEXT = 4000;

const isText = (value: unknown): value is string => typeof value === 'string';
const isFilled = (value: unknown): value is string => isText(value) && value !== '';

let lastGivenId = 0;

/** Messages of one moment need ids of their own, or all but the first would pass for repetitions. */
function giveId(): string {
  lastGivenId = Math.max(Date.now(), lastGivenId + 1);
  return `pkt-${lastGivenId}`;
}

function readChatMessage(packet: JsonObject): ChatMessage | null {
  const isNested = isJsonObject(packet.chatMessage);
  const wire = isJsonObject(packet.chatMessage) ? packet.chatMessage : packet;
  if (!isFilled(wire.body) || (isNested && !isFilled(wire.id))) return null;
  return {
    id: isFilled(wire.id) ? wire.id : giveId(),
    authorName: [wire.authorDisplayName, wire.authorName].find(isFilled) ?? 'Guest',
    authorLang: normalizeWebinarLocale(isText(wire.lang) ? wire.lang : null),
    body: drawableText(wire.body, LONGEST_CHAT_TEXT),
    translations: readTranslations(wire.translations),
    createdAt: isFilled(wire.createdAt) ? wire.createdAt : new Date().toISOString(),
  };
}

function readTranslations(translations: unknown): Record<string, string> {
  if (!isJsonObject(translations)) return {};
  const texts = Object.entries(translations).filter((entry): entry is [string, string] => isText(entry[1]));
  return Object.fromEntries(texts.map(([language, text]) => [language, drawableText(text, LONGEST_CHAT_TEXT)]));
}

function readSlideChange(wire: JsonObject): SlideChange {
  const readTexts = (value: unknown) => (Array.isArray(value) ? value.filter(isText) : undefined);
  const readText = (value: unknown) => (isText(value) ? value : undefined);
  const title = readEither(wire.slideTitle, wire.slide_title, readText);
  const bullets = readEither(wire.slideBullets, wire.slide_bullets, readTexts);
  const imageUrl = readEither(wire.slideImageUrl, wire.slide_image_url, readText);
  return {
    ...(title !== undefined && { title }),
    ...(bullets !== undefined && { bullets }),
    ...(imageUrl !== undefined && { imageUrl }),
  };
}

/** A field has two names. Null under either one clears it, unless the other one has a value. */
function readEither<T>(first: unknown, second: unknown, read: (value: unknown) => T | undefined): T | null | undefined {
  return read(first) ?? read(second) ?? (first === null || second === null ? null : undefined);
}
