import { AndroidAudioTypePresets, AudioSession } from '@livekit/react-native';
import { PermissionsAndroid, Platform } from 'react-native';
import { androidOutputs, preferredOutputs } from './android-outputs';
import { iphoneOutputs } from './iphone-outputs';

export const audioOutputs = Platform.OS === 'ios' ? iphoneOutputs : androidOutputs;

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
  await audioOutputs.begin();
  await AudioSession.startAudioSession();
  isRunning = true;
}

/** Stops only what runs: an iPhone counts, and after one stop too many a later call stays silent once interrupted. */
export async function stopCallAudio(): Promise<void> {
  if (!isRunning) return;
  isRunning = false;
  audioOutputs.end();
  await AudioSession.stopAudioSession();
}
