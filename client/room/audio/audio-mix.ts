import { isCaptionsAgentIdentity } from '@tallora/contracts/base-calls/calls/captions-recovery';
import {
  computeAdaptiveEarDuckingFactor,
  EAR_DUCKING_RESTORE_MS,
} from '@tallora/contracts/base-calls/calls/floor-volume';
import {
  isAudioLangTrackName,
  isSpeakerForeignForEar,
  parseAudioLangTrackName,
  syncAudioLangTrackSubscriptions,
} from '@tallora/contracts/base-calls/calls/interpretation';
import { normalizeCallLocale } from '@tallora/contracts/base-calls/languages';
import { Track } from 'livekit-client';
import type { MediaParticipant, MediaPublication, MediaRoom } from '../media-room';

export const syncMobileAudioLangSubscriptions = syncAudioLangTrackSubscriptions;

export interface MixSettings {
  /** The language listened to through interpretation, or null for the original voices. */
  readonly earLang: string | null;
  /** All of the room's sound, in percent. */
  readonly outputVolume: number;
  /** The speakers' own voices under interpretation, in percent. */
  readonly originalVolume: number;
  /** Where the sound comes out. On the "speaker" the floor would cover an interpreter. */
  readonly audioRoute: string;
}

export interface AudioMixOptions {
  room: MediaRoom;
  settings(): MixSettings;
  spokenLang(identity: string): string | undefined;
  /** Whether an interpreter speaks for the participant now, or has only just stopped. */
  isInterpreted(identity: string): boolean;
}

export interface AudioMix {
  all(): void;
  /** For what concerns one participant: it costs the same in a small room and in a full one. */
  one(identity: string): void;
  /** A track was taken away or muted. */
  onTrackGone(publication: MediaPublication): void;
  stop(): void;
}

/** Sets how loud everybody is heard. */
export function createAudioMix({ room, settings, spokenLang, isInterpreted }: AudioMixOptions): AudioMix {
  // A shared screen keeps its own level; only one that was silenced here gets it back.
  const silencedShares = new WeakSet<MediaPublication>();
  /** Whether somebody interprets into the language listened to, or did a moment ago. */
  let hasInterpreter = false;
  // Some services publish each sentence as a track of its own, and the speaker must not jump in between.
  let pause: ReturnType<typeof setTimeout> | undefined;

  function floorVolume(identity: string, output: number): number {
    const { earLang, originalVolume, audioRoute } = settings();
    const interpreted = isInterpreted(identity);
    if (!hasInterpreter || !(interpreted || isSpeakerForeignForEar(spokenLang(identity), earLang))) return output;
    const ducking = { audioRoute, manualPercent: originalVolume, interpreterSpeakingOrHold: interpreted };
    return output * computeAdaptiveEarDuckingFactor(ducking);
  }

  function mixShare(publication: MediaPublication, output: number) {
    if (output === 0) {
      silencedShares.add(publication);
      setVolume(publication, 0);
    } else if (silencedShares.delete(publication)) {
      setVolume(publication, output);
    }
  }

  /** Whether a track carries the interpretation listened to. */
  function isListenedTo({ trackName }: MediaPublication): boolean {
    const { earLang } = settings();
    return Boolean(earLang) && parseAudioLangTrackName(trackName) === normalizeCallLocale(earLang);
  }

  // An interpreter who mutes himself for a break keeps his track.
  const interprets = ({ audioTrackPublications }: MediaParticipant): boolean =>
    [...audioTrackPublications.values()].some((publication) => !publication.isMuted && isListenedTo(publication));

  function mixParticipant(participant: MediaParticipant) {
    const { identity, isAgent, audioTrackPublications } = participant;
    const { earLang, outputVolume } = settings();
    const output = Math.min(1, Math.max(0, outputVolume / 100));
    syncMobileAudioLangSubscriptions({ remoteParticipants: new Map([[identity, participant]]) }, earLang, output);
    if (isAgent || isCaptionsAgentIdentity(identity)) return;
    const floor = floorVolume(identity, output);
    for (const publication of audioTrackPublications.values()) {
      if (isAudioLangTrackName(publication.trackName)) continue;
      if (publication.source === Track.Source.ScreenShareAudio) mixShare(publication, output);
      else setVolume(publication, floor);
    }
  }

  function mixAll() {
    const participants = [...room.remoteParticipants.values()];
    hasInterpreter = pause !== undefined || participants.some(interprets);
    participants.forEach(mixParticipant);
  }

  function endPause() {
    clearTimeout(pause);
    pause = undefined;
  }

  return {
    all: mixAll,
    one(identity) {
      const participant = room.remoteParticipants.get(identity);
      if (!participant) return;
      // One participant can show that somebody interprets, but only the whole room that nobody does.
      if (!hasInterpreter && interprets(participant)) mixAll();
      else mixParticipant(participant);
    },
    onTrackGone(publication) {
      if (!hasInterpreter || !isListenedTo(publication)) return;
      endPause();
      pause = setTimeout(() => {
        endPause();
        mixAll();
      }, EAR_DUCKING_RESTORE_MS);
    },
    stop: endPause,
  };
}

function setVolume({ audioTrack }: MediaPublication, volume: number) {
  try {
    audioTrack?.setVolume?.(volume);
  } catch {
    // One track that fails must not keep the others at their old level.
  }
}
