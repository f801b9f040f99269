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
    // `red` sends every voice twice. At the media client's own rate, which is made for music, that fills a weak line.
    audioPreset: AudioPresets.speech,
    videoSimulcastLayers: [VideoPresets.h180],
    videoEncoding: { maxBitrate: 900_000, maxFramerate: 24 },
  },
};
