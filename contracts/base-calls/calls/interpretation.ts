// The interpreters' voices: what their tracks are called, who needs them and which one a listener hears.
import { clamp } from '../../validation/plain-numbers.ts';
import { matchLanguage, normalizeCallLocale, type WebinarLang } from '../languages.ts';
import type { CallAudioPublication, CallRoom } from './room.ts';

/** Starts the name of every track that carries interpretation; the language's code follows. */
export const AUDIO_LANG_TRACK_PREFIX = 'audio_lang:';

export const audioLangTrackName = (language?: string | null): string =>
  `${AUDIO_LANG_TRACK_PREFIX}${normalizeCallLocale(language)}`;

export const isAudioLangTrackName = (name: unknown): name is string =>
  typeof name === 'string' && name.startsWith(AUDIO_LANG_TRACK_PREFIX);

export const parseAudioLangTrackName = (name: unknown): WebinarLang | null =>
  isAudioLangTrackName(name) ? matchLanguage(name.slice(AUDIO_LANG_TRACK_PREFIX.length)) : null;

/** Whether a listener needs interpretation to follow a speaker. Not while either language is unknown. */
export const isSpeakerForeignForEar = (speakerLang?: string | null, earLang?: string | null): boolean =>
  Boolean(speakerLang && earLang) && normalizeCallLocale(speakerLang) !== normalizeCallLocale(earLang);

/** The shortest time after which an interpreted utterance counts as ended when its end never arrives. */
export const EAR_META_SAFETY_MIN_MS = 12_000;

const attempt = (step: () => void) => {
  try {
    step();
  } catch {
    // One track that fails must not keep the others from being switched.
  }
};

function setVolume({ audioTrack }: CallAudioPublication, volume: number) {
  audioTrack?.setVolume?.(volume);
  audioTrack?.mediaStreamTrack?._setVolume?.(volume);
}

function setSubscribed(publication: CallAudioPublication, subscribed: boolean) {
  // The media client tells the server at every call, even when nothing changes, and this runs often.
  const isDone = subscribed ? publication.isSubscribed === true : publication.isDesired === false;
  if (!isDone) publication.setSubscribed?.(subscribed);
}

export interface AudioLangChannels {
  hasAnyWebrtcChannel: boolean;
  /** Whether the room has interpretation into the wanted language. */
  hasTargetWebrtcChannel: boolean;
}

/** Subscribes to the interpretation into one language and silences all others. Without a language, silences all. */
export function syncAudioLangTrackSubscriptions(
  room: CallRoom,
  listeningLang?: string | null,
  volume?: number | null,
): AudioLangChannels {
  const targetLang = listeningLang ? normalizeCallLocale(listeningLang) : null;
  const targetVolume = clamp(volume ?? 1, 0, 1);
  const channels = { hasAnyWebrtcChannel: false, hasTargetWebrtcChannel: false };
  for (const participant of room.remoteParticipants?.values() ?? []) {
    for (const publication of participant.audioTrackPublications?.values() ?? []) {
      if (!isAudioLangTrackName(publication.trackName)) continue;
      const isTarget = targetLang !== null && parseAudioLangTrackName(publication.trackName) === targetLang;
      channels.hasAnyWebrtcChannel = true;
      channels.hasTargetWebrtcChannel ||= isTarget;
      attempt(() => setVolume(publication, isTarget ? targetVolume : 0));
      attempt(() => setSubscribed(publication, isTarget));
    }
  }
  return channels;
}
