import { AndroidAudioTypePresets, type AppleAudioConfiguration, AudioSession } from '@livekit/react-native';
import { PermissionsAndroid, Platform } from 'react-native';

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

/** The order in which the media client picks an output while the user has chosen none. */
const preferredOutputs = ['bluetooth', 'headset', 'speaker', 'earpiece'] as const;

// The media client doesn't tell which output was chosen. It forgets the choice when the output goes, and with each session.
let chosenOutput: string | undefined;

let isRunning = false;

/** Android shows Bluetooth headsets only to apps that the user lets connect to them. A call works without. */
async function askForBluetooth(): Promise<void> {
  if (Platform.OS !== 'android') return;
  await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT).catch(() => {});
}

export async function configureCallAudio(): Promise<void> {
  await askForBluetooth();
  await AudioSession.configureAudio({
    android: {
      preferredOutputList: [...preferredOutputs],
      audioTypeOptions: AndroidAudioTypePresets.communication,
    },
    ios: { defaultOutput: 'speaker' },
  });
}

export async function startCallAudio(): Promise<void> {
  chosenOutput = undefined;
  // The call's audio mode leaves an iPhone in a category that can't record.
  await AudioSession.setAppleAudioConfiguration(throughSpeaker);
  await AudioSession.startAudioSession();
  isRunning = true;
}

/** Stops only what runs: an iPhone counts, and after one stop too many a later call stays silent once interrupted. */
export async function stopCallAudio(): Promise<void> {
  if (!isRunning) return;
  isRunning = false;
  await AudioSession.stopAudioSession();
}

/** An iPhone lets an app choose between these two only; Bluetooth and headsets follow the system. */
const appleOutputs = ['speaker', 'earpiece'];

export const audioOutputs = {
  async read() {
    const available = Platform.OS === 'ios' ? appleOutputs : await AudioSession.getAudioOutputs();
    if (chosenOutput && !available.includes(chosenOutput)) chosenOutput = undefined;
    const sdkSelected = preferredOutputs.find((output) => available.includes(output));
    return { available, selected: chosenOutput, sdkSelected };
  },
  async select(output: string) {
    if (Platform.OS === 'ios') {
      const earpiece = output === 'earpiece';
      await AudioSession.setAppleAudioConfiguration(earpiece ? throughEarpiece : throughSpeaker);
      await AudioSession.selectAudioOutput(earpiece ? 'default' : 'force_speaker');
    } else {
      await AudioSession.selectAudioOutput(output);
    }
    chosenOutput = output;
  },
};
