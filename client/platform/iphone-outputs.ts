import { type AppleAudioConfiguration, AudioSession } from '@livekit/react-native';
import { AudioModule, type AudioRecorder, RecordingPresets } from 'expo-audio';

// An iPhone tells neither its outputs nor the one in use. It does tell its input, and earphones with a microphone are both.

const throughSpeaker: AppleAudioConfiguration = {
  audioCategory: 'playAndRecord',
  audioCategoryOptions: ['mixWithOthers', 'allowBluetooth', 'allowBluetoothA2DP', 'allowAirPlay', 'defaultToSpeaker'],
  audioMode: 'videoChat',
};

const throughEarpiece: AppleAudioConfiguration = {
  audioCategory: 'playAndRecord',
  audioCategoryOptions: ['mixWithOthers', 'allowBluetooth', 'allowBluetoothA2DP', 'allowAirPlay'],
  audioMode: 'voiceChat',
};

const earphonesByPort = new Map([
  ['BluetoothHFP', 'bluetooth'],
  ['BluetoothLE', 'bluetooth'],
  ['MicrophoneWired', 'headset'],
  ['USBAudio', 'headset'],
  ['CarAudio', 'headset'],
]);

let isInCall = false;

/** Only ever asked for the input: preparing it to record would take the audio session from the call. */
let recorder: AudioRecorder | undefined;

/** Where the sound comes out without earphones. */
let ownOutput = 'speaker';

/** Earphones that the user has left for the loudspeaker. They are no input meanwhile, so they can't be seen. */
let setAside: string | undefined;

async function earphonesInUse(): Promise<string | undefined> {
  if (!isInCall) return undefined;
  try {
    const { LOW_QUALITY: preset } = RecordingPresets;
    recorder ??= new AudioModule.AudioRecorder({ ...preset, ...preset.ios });
    return earphonesByPort.get((await recorder.getCurrentInput()).type);
  } catch {
    return undefined;
  }
}

/** Where a call's sound comes out on an iPhone. */
export const iphoneOutputs = {
  async begin() {
    ownOutput = 'speaker';
    setAside = undefined;
    // The call's audio mode leaves an iPhone in a category that can't record.
    await AudioSession.setAppleAudioConfiguration(throughSpeaker);
    isInCall = true;
  },
  end() {
    isInCall = false;
    recorder?.release();
    recorder = undefined;
  },
  async read() {
    const earphones = await earphonesInUse();
    // With earphones an iPhone never plays through its earpiece.
    const other = earphones ?? setAside ?? 'earpiece';
    return { available: ['speaker', other], selected: earphones ?? ownOutput };
  },
  async select(output: string) {
    const earphones = await earphonesInUse();
    // Earphones without a microphone pass for the loudspeaker: choosing that again must not take the sound from them.
    if (output === (earphones ?? ownOutput)) return;
    await AudioSession.setAppleAudioConfiguration(output === 'earpiece' ? throughEarpiece : throughSpeaker);
    await AudioSession.selectAudioOutput(output === 'speaker' ? 'force_speaker' : 'default');
    ownOutput = output === 'earpiece' ? 'earpiece' : 'speaker';
    setAside = output === 'speaker' ? earphones : undefined;
  },
};
