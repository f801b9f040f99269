import type { Room } from 'livekit-client';

/** A phone plays subscribed audio by itself. Returns the release. */
export function playRemoteAudio(_room: Room): () => void {
  return () => {};
}
