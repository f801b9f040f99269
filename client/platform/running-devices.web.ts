import { getBrowser, type Room } from 'livekit-client';

/**
 * livekit-client 2.23: to come back after a lost connection, it starts the microphone and the camera anew. Firefox does
 * that only once its window is in front again, so until then they have to go on as they are.
 */
export function keepDevicesRunning({ localParticipant }: Room): void {
  if (getBrowser()?.name !== 'Firefox') return;
  const republish = localParticipant.republishAllTracks.bind(localParticipant);
  localParticipant.republishAllTracks = (options, restart = true) => republish(options, restart && document.hasFocus());
}
