import { AudioPresets, type RoomOptions, VideoPresets } from 'livekit-client';

/** Made for many small pictures on phones, over mobile networks. */
export const MEET_ROOM_OPTIONS: RoomOptions = {
  adaptiveStream: { pixelDensity: 'screen' },
  dynacast: true,
  audioCaptureDefaults: { echoCancellation: true, noiseSuppression: true, autoGainControl: true },
  videoCaptureDefaults: { resolution: VideoPresets.h540.resolution },
  publishDefaults: {
    red: true,
    dtx: true,
    // Redundancy doubles the rate, and the client's own one for music would fill a weak line.
    audioPreset: AudioPresets.speech,
    videoSimulcastLayers: [VideoPresets.h180],
    videoEncoding: { maxBitrate: 900_000, maxFramerate: 24 },
  },
};
