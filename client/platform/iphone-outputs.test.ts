/*
 * Checks how `iphoneOutputs` works out the output from the phone's input port. The mocks share
 * `phone`: selecting an output sets `isForced`, and the recorder's reported input depends on it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { iphoneOutputs } from './iphone-outputs';

const phone = vi.hoisted(() => ({ plugged: 'MicrophoneBuiltIn', isForced: false }));

vi.mock('@livekit/react-native', () => ({
  AudioSession: {
    setAppleAudioConfiguration: async () => {},
    async selectAudioOutput(output: string) {
      phone.isForced = output === 'force_speaker';
    },
  },
}));

vi.mock('expo-audio', () => ({
  RecordingPresets: { LOW_QUALITY: {} },
  AudioModule: {
    AudioRecorder: class {
      // The loudspeaker brings the phone's own microphone with it.
      getCurrentInput = () => ({ type: phone.isForced ? 'MicrophoneBuiltIn' : phone.plugged });
    },
  },
}));

beforeEach(async () => {
  // The module keeps its state between tests; `begin` sets the output back to the speaker and
  // forgets earphones set aside.
  phone.isForced = false;
  await iphoneOutputs.begin();
});

test.each([
  ['MicrophoneBuiltIn', 'speaker'],
  ['BluetoothHFP', 'bluetooth'],
  ['MicrophoneWired', 'headset'],
])('with the input %s the sound is on the %s, and choosing that forces nothing', async (port, output) => {
  phone.plugged = port;
  expect((await iphoneOutputs.read()).selected).toBe(output);
  await iphoneOutputs.select(output);
  // `select` returns early when the output is already in use, so 'force_speaker' is never sent.
  expect(phone.isForced).toBe(false);
});

test('earphones can be left for the loudspeaker and taken up again', async () => {
  phone.plugged = 'BluetoothHFP';
  await iphoneOutputs.select('speaker');
  // The forced loudspeaker hides the Bluetooth input, so 'bluetooth' is listed only because
  // `select` set it aside.
  expect(await iphoneOutputs.read()).toEqual({ available: ['speaker', 'bluetooth'], selected: 'speaker' });
  await iphoneOutputs.select('bluetooth');
  expect((await iphoneOutputs.read()).selected).toBe('bluetooth');
  // Taking the earphones up again cleared what was set aside, so once unplugged they give way to
  // the earpiece.
  phone.plugged = 'MicrophoneBuiltIn';
  expect(await iphoneOutputs.read()).toEqual({ available: ['speaker', 'earpiece'], selected: 'speaker' });
});
