import { type AudioMode, setAudioModeAsync } from 'expo-audio';

// Recording stays off here: the microphone belongs to the media client's own audio session.
const mixed: Partial<AudioMode> = {
  allowsRecording: false,
  playsInSilentMode: true,
  interruptionMode: 'mixWithOthers',
};

async function setMode(mode: Partial<AudioMode>): Promise<void> {
  try {
    await setAudioModeAsync(mode);
  } catch {
    // A call in the phone's present mode is better than none.
  }
}

export const audioToCallMix = () => setMode({ ...mixed, shouldRouteThroughEarpiece: false });

export const audioToPlayback = () => setMode(mixed);
