import type { LocalTrack } from 'livekit-client';
import type { MediaRoom } from '../media-room';

export interface OwnTracks {
  /** Takes hold of a track that is published now. False for one too many, which goes off the air. */
  keep(track: LocalTrack): boolean;
  /** Brings back, once connected again, what the media client has forgotten. */
  publishAgain(): void;
  stop(): void;
}

/**
 * The user's microphone and camera during one connection. The media client forgets them when the connection breaks again
 * while it publishes them anew: nobody would hear the user, and both would go on recording.
 */
export function createOwnTracks({ localParticipant }: MediaRoom, isOnStage: () => boolean): OwnTracks {
  const tracks = new Set<LocalTrack>();

  const isPublished = (track: LocalTrack) => localParticipant.getTrackPublication(track.source)?.track === track;

  async function bringBack(track: LocalTrack) {
    if (!isOnStage()) await track.mute();
    await localParticipant.publishTrack(track);
    // The client starts the device anew before it publishes it, which may have failed.
    if (!track.isStopped && !track.isMuted && track.mediaStreamTrack.readyState === 'ended') {
      await track.restartTrack().catch(() => track.mute());
    }
  }

  return {
    keep(track) {
      tracks.add(track);
      // Whoever presses before `publishAgain` is done has two microphones, and could switch off only the first.
      if (!track.isStopped && isPublished(track)) return true;
      localParticipant.unpublishTrack(track).catch(() => {});
      return false;
    },
    publishAgain() {
      for (const track of tracks) {
        // What the server has ended stays so.
        if (!track.isStopped && !isPublished(track)) bringBack(track).catch(() => {});
      }
    },
    stop() {
      for (const track of tracks) track.stop();
      tracks.clear();
    },
  };
}

/** Stops devices that start only when the call is over, for the media client would let them record for 15 s more. */
export function stopLateDevices({ localParticipant }: MediaRoom, isOver: () => boolean): void {
  const createTracks = localParticipant.createTracks.bind(localParticipant);
  localParticipant.createTracks = async (options) => {
    const tracks = await createTracks(options);
    if (isOver()) for (const track of tracks) track.stop();
    return tracks;
  };
}
