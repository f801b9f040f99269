// Which interpretation a listener hears, and how far the floor (the speakers' own voices) is lowered under it.
import { normalizeCallLocale } from '../languages.ts';
import { EAR_DUCKING_VOLUME, isAudioLangTrackName, parseAudioLangTrackName } from './interpretation.ts';
import type { CallAudioPublication, CallRoom } from './room.ts';

/** The floor's largest factor on the loudspeaker while an interpreter speaks. */
export const EAR_SPEAKERPHONE_DUCK_FACTOR = 0.04;

/** How long the floor stays lowered after the interpreter's last word. */
export const EAR_DUCKING_RESTORE_MS = 2200;

/** The shortest time after which an interpreted utterance counts as ended when its end never arrives. */
export const EAR_META_SAFETY_MIN_MS = 12_000;

const asFactor = (value: number) => Math.min(1, Math.max(0, value));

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
  const channels = { hasAnyWebrtcChannel: false, hasTargetWebrtcChannel: false };
  for (const participant of room.remoteParticipants?.values() ?? []) {
    for (const publication of participant.audioTrackPublications?.values() ?? []) {
      if (!isAudioLangTrackName(publication.trackName)) continue;
      const isTarget = targetLang !== null && parseAudioLangTrackName(publication.trackName) === targetLang;
      channels.hasAnyWebrtcChannel = true;
      channels.hasTargetWebrtcChannel ||= isTarget;
      attempt(() => setVolume(publication, isTarget ? asFactor(volume ?? 1) : 0));
      attempt(() => setSubscribed(publication, isTarget));
    }
  }
  return channels;
}

export interface EarDucking {
  audioRoute: string;
  /** The floor's level that the listener chose, if any. */
  manualPercent?: number | null;
  interpreterSpeakingOrHold: boolean;
}

/** The factor for the floor's volume, from 0 to 1. */
export function computeAdaptiveEarDuckingFactor(ducking: EarDucking): number {
  const { audioRoute, manualPercent, interpreterSpeakingOrHold } = ducking;
  const isChosen = typeof manualPercent === 'number' && Number.isFinite(manualPercent);
  const chosen = isChosen ? asFactor(manualPercent / 100) : EAR_DUCKING_VOLUME;
  // On the loudspeaker the floor would cover the interpreter and come back through the microphone.
  const isOverheard = audioRoute === 'speaker' && interpreterSpeakingOrHold;
  return isOverheard ? Math.min(chosen, EAR_SPEAKERPHONE_DUCK_FACTOR) : chosen;
}
