import { AndroidAudioTypePresets, AudioDeviceModule, AudioEngineMuteMode, AudioSession } from '@livekit/react-native';
import { PermissionsAndroid, Platform } from 'react-native';
import { androidOutputs, preferredOutputs } from './android-outputs';
import { atMost } from './at-most';
import { iphoneOutputs } from './iphone-outputs';

const isIphone = Platform.OS === 'ios';

export const audioOutputs = isIphone ? iphoneOutputs : androidOutputs;

// The longest that the phone may take. The next call's sound waits until that of the last one has ended.
const CALL_END_MS = 2000;
const ENGINE_MS = 1000;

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
  // Else a muted microphone mutes Apple's voice processing, which may stay so in the next call.
  if (isIphone) await atMost(ENGINE_MS, AudioDeviceModule.setMuteMode(AudioEngineMuteMode.InputMixer));
  await audioOutputs.begin();
  await AudioSession.startAudioSession();
  isRunning = true;
}

/** An iPhone's sound engine may get stuck in a call, and the next one would be silent. */
async function stopEngine(): Promise<void> {
  // Both at once, for the phone keeps the order: a stop that is asked for late would silence the next call.
  const stopped = [AudioDeviceModule.stopRecording(), AudioDeviceModule.stopPlayout()];
  await atMost(ENGINE_MS, Promise.allSettled(stopped));
}

/** Ends the phone's audio session once the call has ended, for the media client needs it until then. */
export async function stopCallAudio(callEnd: Promise<unknown>): Promise<void> {
  await atMost(CALL_END_MS, callEnd);
  if (isIphone) await stopEngine();
  // Stops only what runs: an iPhone counts, and after one stop too many a later call stays silent once interrupted.
  if (!isRunning) return;
  isRunning = false;
  audioOutputs.end();
  await AudioSession.stopAudioSession();
}
