import type { Room } from 'livekit-client';

/** A phone starts its devices anew whenever the media client asks for it. */
export function keepDevicesRunning(_room: Room): void {}
