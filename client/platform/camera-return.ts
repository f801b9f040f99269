import { type Room, Track } from 'livekit-client';
import { AppState, Platform } from 'react-native';

/**
 * Starts the camera anew whenever the user comes back to the app: Android takes it away out of sight, and others would
 * go on seeing its last picture. Returns the release.
 */
export function bringCameraBack({ localParticipant }: Room): () => void {
  if (Platform.OS !== 'android') return () => {};
  const changes = AppState.addEventListener('change', (state) => {
    const camera = localParticipant.getTrackPublication(Track.Source.Camera)?.track;
    if (state !== 'active' || !camera || camera.isMuted) return;
    // @livekit/react-native-webrtc 144.2: `restartTrack()` opens a second camera and never ends the first one's thread.
    camera.mediaStreamTrack.enabled = false;
    camera.mediaStreamTrack.enabled = true;
  });
  return () => changes.remove();
}
