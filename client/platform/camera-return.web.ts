import type { Room } from 'livekit-client';

/** In browsers the media client does this by itself. */
export function bringCameraBack(_room: Room): () => void {
  return () => {};
}
