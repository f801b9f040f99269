import {
  parseCaptionSegmentId,
  resolveCaptionSegmentLocale,
} from '@tallora/contracts/base-calls/calls/caption-segments';
import {
  CALL_LANG_PREFS_TOPIC,
  EAR_META_TOPIC,
  parseEarMetaPacket,
} from '@tallora/contracts/base-calls/calls/data-packets';
import { isSpeakerForeignForEar } from '@tallora/contracts/base-calls/calls/interpretation';
import {
  CALL_REACTION_TOPIC,
  type CallReactionPacket,
  parseCallReactionPacket,
} from '@tallora/contracts/base-calls/calls/reactions';
import { detectUtteranceLocale } from '@tallora/contracts/base-calls/calls/utterance-language';
import { normalizeCallLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { filledText, readJsonObject } from '@tallora/contracts/base-calls/wire';
import { RoomEvent } from 'livekit-client';
import type { ChatMessage, StageStatus } from '../../core/state/types';
import { createAudioMix, type MixSettings } from '../audio/audio-mix';
import { createDucking } from '../audio/ducking';
import { followRoom, isInterpreter, type MediaParticipant, type MediaPublication, type MediaRoom } from '../media-room';
import { cutName } from '../participant-names';
import { type CaptionLine, createBeginnings, withCaptionLine } from './caption-lines';
import { DECK_STATE_TOPIC, parseDeckStatePacket, type SlideChange } from './deck-packets';
import { drawableText } from './drawable-text';
import { createLanguagePrefs, type LanguagePrefsInputs } from './language-prefs';
import {
  authorName,
  isTrustedControlSender,
  isTrustedEarMetaSender,
  type PacketSender,
  packetSender,
} from './packet-senders';
import { createSpokenLanguages } from './spoken-languages';

/** What the live room's events depend on and whom they tell. */
export interface LiveRoomInputs extends MixSettings, LanguagePrefsInputs {
  /** Names the captions that belong to no participant. */
  readonly speakerName: string;
  readonly nudgeDismissed: boolean;
  readonly stageStatus: StageStatus;
  /** Somebody speaks a language that the user may want to have interpreted. */
  onForeignPromptLang(language: WebinarLang): void;
  onCaptions(change: (lines: readonly CaptionLine[]) => readonly CaptionLine[]): void;
  onSlideChange(change: SlideChange): void;
  onReaction(sid: string, reaction: CallReactionPacket): void;
  onParticipantDisconnected(sid: string): void;
  /** The service has ended the room. */
  onRemoteEnded(): void;
  setStageStatus(status: StageStatus): void;
  mergeIncomingChatMessage(message: ChatMessage): void;
}

export interface LiveRoomEvents {
  /** Returns the release. */
  start(): () => void;
  /** Takes over changed inputs. Costs nothing when none has changed. */
  update(): void;
}

interface CaptionSegment {
  readonly id: string;
  readonly text: string;
  readonly language: string;
}

// Far above what any honest packet needs, and little enough to read.
const MAX_PACKET_BYTES = 64 * 1024;
const MAX_CAPTION_UNITS = 2000;

/** Of a sentence without an end. What it loses goes in large pieces, for each time all lines break anew. */
function newestPart(text: string): string {
  const piece = MAX_CAPTION_UNITS / 2;
  return text.slice(Math.max(0, Math.floor(text.length / piece) - 1) * piece);
}

const mixInputs = ['earLang', 'outputVolume', 'originalVolume', 'audioRoute'] as const;
const prefsInputs = ['locale', 'spokenLang', 'captionsOn', 'earLang'] as const;

/**
 * Turns what the media room delivers into what the live room shows, plays and remembers.
 * `read` gives the newest inputs and is asked whenever something happens, so nothing has to be bound again.
 */
export function createLiveRoomEvents(room: MediaRoom, read: () => LiveRoomInputs): LiveRoomEvents {
  const spokenLangs = createSpokenLanguages();
  const ducking = createDucking({
    isOnSpeaker: () => read().audioRoute === 'speaker',
    onRestored: (identity) => mix.one(identity),
  });
  const mix = createAudioMix({
    room,
    settings: read,
    spokenLang: spokenLangs.of,
    isInterpreted: ducking.isActive,
  });
  const prefs = createLanguagePrefs(room, read);
  const beganAt = createBeginnings();
  let known: LiveRoomInputs | null = null;

  /** Somebody speaks, which a caption or the media server tells. */
  function onSpeech(identity: string, captioned?: WebinarLang) {
    const language = spokenLangs.hear(identity, captioned);
    if (!language) return;
    const { earLang, locale, nudgeDismissed } = read();
    if (!earLang && !nudgeDismissed && language !== normalizeCallLocale(locale)) read().onForeignPromptLang(language);
  }

  function onData(
    payload: Uint8Array<ArrayBuffer>,
    participant?: MediaParticipant,
    _kind?: unknown,
    topic?: string,
    _encryption?: unknown,
    identity?: string,
  ) {
    if (payload.byteLength > MAX_PACKET_BYTES) return;
    const sender = packetSender(participant, identity);
    if (topic === DECK_STATE_TOPIC) onDeckState(payload, sender);
    else if (topic === EAR_META_TOPIC && isTrustedEarMetaSender(sender)) onInterpreterMark(payload);
    else if (!participant?.identity) return;
    else if (topic === CALL_LANG_PREFS_TOPIC) onLanguagePrefs(payload, participant.identity);
    else if (topic === CALL_REACTION_TOPIC) {
      const reaction = parseCallReactionPacket(payload);
      if (!reaction) return;
      const senderName = authorName(participant, reaction.senderName ?? '');
      read().onReaction(participant.sid, { ...reaction, senderName });
    }
  }

  function onLanguagePrefs(payload: Uint8Array<ArrayBuffer>, identity: string) {
    const language = filledText(readJsonObject(payload)?.spokenLang);
    if (!language) return;
    spokenLangs.tell(identity, normalizeCallLocale(language));
    mix.one(identity);
  }

  function onInterpreterMark(payload: Uint8Array<ArrayBuffer>) {
    const mark = parseEarMetaPacket(new TextDecoder().decode(payload));
    const { earLang } = read();
    if (!mark || !earLang || mark.lang !== normalizeCallLocale(earLang)) return;
    // Nobody hears himself, so there is nothing to lower.
    if (mark.speakerIdentity && mark.speakerIdentity === room.localParticipant.identity) return;
    if (mark.state === 'start') {
      const speaker = mark.speakerIdentity || 'unknown';
      if (ducking.start(mark.id, speaker, mark.durationMs)) mix.one(speaker);
    } else {
      // An end need not name its speaker again.
      const speaker = ducking.end(mark.id);
      if (speaker !== null) mix.one(speaker);
    }
  }

  function onDeckState(payload: Uint8Array<ArrayBuffer>, sender: PacketSender) {
    const packet = parseDeckStatePacket(payload);
    if (!packet) return;
    if (packet.kind === 'chat') {
      const { locale, mergeIncomingChatMessage } = read();
      const { message } = packet;
      const translations = { [locale]: message.body, ...message.translations };
      mergeIncomingChatMessage({ ...message, authorName: authorName(sender, message.authorName), translations });
      return;
    }
    if (!isTrustedControlSender(sender)) return;
    if (packet.kind === 'ended') read().onRemoteEnded();
    else if (packet.kind === 'slide') read().onSlideChange(packet.change);
    else if (packet.target === '' || packet.target === room.localParticipant.identity) {
      onInvitation(packet.kind === 'stage_invited');
    }
  }

  /** The service invites the user on stage or takes that back, also when he is there. */
  function onInvitation(isInvited: boolean) {
    const { stageStatus } = read();
    if (isInvited && stageStatus === 'raised') read().setStageStatus('invited');
    if (!isInvited && (stageStatus === 'invited' || stageStatus === 'on_stage')) read().setStageStatus('idle');
  }

  function onParticipantPermissionsChanged(_previous: unknown, participant: MediaParticipant) {
    if (!participant.isLocal && participant.identity !== room.localParticipant.identity) return;
    if (participant.permissions) onInvitation(participant.permissions.canPublish);
  }

  function onTranscription(segments: readonly CaptionSegment[], participant?: MediaParticipant) {
    for (const segment of segments) onSegment(segment, participant);
  }

  function onSegment(segment: CaptionSegment, participant?: MediaParticipant) {
    const text = drawableText(newestPart(segment.text.trim()), MAX_CAPTION_UNITS);
    if (!text) return;
    const { baseId, isTranslation } = parseCaptionSegmentId(segment.id);
    const language = resolveCaptionSegmentLocale(segment.language, segment.id);
    const { locale, speakerName } = read();
    if (isTranslation) {
      if (language && language !== normalizeCallLocale(locale)) return;
    } else if (participant && !participant.isLocal) {
      onOriginalCaption(participant.identity, text, language);
    }
    const began = beganAt(baseId);
    read().onCaptions((lines) => {
      // Whoever has just left is no participant any more when his last words come translated.
      const knownName = lines.find(({ id }) => id === baseId)?.speaker;
      const speaker = cutName(participant?.name || knownName || speakerName);
      return withCaptionLine(lines, { id: baseId, speaker, text, isTranslation, began }, Date.now());
    });
  }

  function onOriginalCaption(identity: string, text: string, segmentLang: WebinarLang | null) {
    const before = spokenLangs.of(identity);
    const language = detectUtteranceLocale(text, segmentLang, before);
    if (!language) return;
    onSpeech(identity, language);
    const isForeign = isSpeakerForeignForEar(language, read().earLang);
    if (isForeign) ducking.hold(identity);
    if (isForeign || language !== before) mix.one(identity);
  }

  function onTrackGone(publication: MediaPublication, { identity }: MediaParticipant) {
    mix.one(identity);
    mix.onTrackGone(publication);
  }

  function onParticipantLeft({ identity, sid }: MediaParticipant) {
    ducking.forget(identity);
    read().onParticipantDisconnected(sid);
  }

  function update() {
    const inputs = read();
    const before = known;
    const hasChanged = (name: keyof LiveRoomInputs) => before?.[name] !== inputs[name];
    known = inputs;
    if (before && hasChanged('earLang')) ducking.clear();
    if (mixInputs.some(hasChanged)) mix.all();
    if (prefsInputs.some(hasChanged)) prefs.announce();
  }

  return {
    start() {
      const unbind = followRoom(room, {
        [RoomEvent.Connected]: mix.all,
        [RoomEvent.Reconnected]: mix.all,
        [RoomEvent.DataReceived]: onData,
        [RoomEvent.TranscriptionReceived]: onTranscription,
        [RoomEvent.TrackMuted]: onTrackGone,
        [RoomEvent.TrackUnmuted]: (_publication, { identity }) => mix.one(identity),
        [RoomEvent.ParticipantPermissionsChanged]: onParticipantPermissionsChanged,
        [RoomEvent.ParticipantDisconnected]: onParticipantLeft,
        [RoomEvent.Disconnected]: ducking.clear,
        [RoomEvent.TrackSubscribed]: (_track, _publication, { identity }) => mix.one(identity),
        [RoomEvent.TrackPublished]: (_publication, { identity }) => mix.one(identity),
        [RoomEvent.TrackUnpublished]: onTrackGone,
        [RoomEvent.TrackSubscriptionPermissionChanged]: (_publication, _status, { identity }) => mix.one(identity),
        [RoomEvent.ActiveSpeakersChanged]: (speakers) => {
          for (const speaker of speakers) {
            mix.one(speaker.identity);
            if (!isInterpreter(speaker)) onSpeech(speaker.identity);
          }
        },
      });
      update();
      return () => {
        unbind();
        prefs.stop();
        mix.stop();
        ducking.clear();
        known = null;
      };
    },
    update() {
      if (known) update();
    },
  };
}
