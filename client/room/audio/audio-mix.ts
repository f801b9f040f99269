import { isCaptionsAgentIdentity } from '@tallora/contracts/base-calls/calls/captions-recovery';
import { computeAdaptiveEarDuckingFactor } from '@tallora/contracts/base-calls/calls/floor-volume';
import {
  isAudioLangTrackName,
  isSpeakerForeignForEar,
  syncAudioLangTrackSubscriptions,
} from '@tallora/contracts/base-calls/calls/interpretation';
import { Track } from 'livekit-client';
import type { MediaParticipant, MediaPublication } from '../media-room';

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
  settings(): MixSettings;
  spokenLang(identity: string): string | undefined;
  /** Whether an interpreter speaks for the participant now, or has only just stopped. */
  isInterpreted(identity: string): boolean;
}

/** Sets how loud everybody is heard. Returns the function that does it, for any part of the room's participants. */
export function createAudioMix({ settings, spokenLang, isInterpreted }: AudioMixOptions) {
  // A shared screen keeps its own level; only one that was silenced here gets it back.
  const silencedShares = new WeakSet<MediaPublication>();

  function floorVolume(identity: string, output: number): number {
    const { earLang, originalVolume, audioRoute } = settings();
    const interpreted = isInterpreted(identity);
    if (!earLang || !(interpreted || isSpeakerForeignForEar(spokenLang(identity), earLang))) return output;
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

  return (remoteParticipants: ReadonlyMap<string, MediaParticipant>): void => {
    const { earLang, outputVolume } = settings();
    const output = Math.min(1, Math.max(0, outputVolume / 100));
    syncMobileAudioLangSubscriptions({ remoteParticipants }, earLang, output);
    for (const { identity, isAgent, audioTrackPublications } of remoteParticipants.values()) {
      if (isAgent || isCaptionsAgentIdentity(identity)) continue;
      const floor = floorVolume(identity, output);
      for (const publication of audioTrackPublications.values()) {
        if (isAudioLangTrackName(publication.trackName)) continue;
        if (publication.source === Track.Source.ScreenShareAudio) mixShare(publication, output);
        else setVolume(publication, floor);
      }
    }
  };
}

function setVolume({ audioTrack }: MediaPublication, volume: number) {
  try {
    audioTrack?.setVolume?.(volume);
  } catch {
    // One track that fails must not keep the others at their old level.
  }
}
