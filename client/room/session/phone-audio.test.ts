/*
 * Runs the session with the platform's audio modules on a simulated phone and checks the order of
 * its steps. The native modules are mocks that write to the shared `phone.log`, and the fake room
 * adds its own steps there. `pickUp` loads the modules for one system and returns `join`, which
 * makes a new session each time. Sessions joined this way share the modules and the phone, so what
 * one leaves undone can hold up the next.
 */
import { Track } from 'livekit-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createObservable } from '../../core/state/observable';
import { FakeOwnTrack, FakeRoom } from '../testing/fake-room';
import { sampleMeeting } from '../testing/sample-session';

/**
 * Vitest moves `vi.mock` above the imports, so what its factories use must be hoisted too.
 */
const phone = vi.hoisted(() => ({
  OS: '',
  /** What the phone has done, in its order. */
  log: [] as string[],
  /** A step that never ends. */
  hung: '',
  /** How long an Android phone takes to get to the end of a session. */
  busyMs: 0,
  outputs: [] as string[],
  // Writes the step down before it may hang, so a step that never ends still stands in the log.
  async do(step: string) {
    phone.log.push(step);
    if (step === phone.hung) await new Promise(() => {});
  },
}));

vi.mock('react-native', () => ({
  Platform: phone,
  PermissionsAndroid: { PERMISSIONS: {}, request: async () => 'granted' },
}));

vi.mock('expo-audio', () => ({ setAudioModeAsync: async () => {} }));

vi.mock('@livekit/react-native', () => ({
  AndroidAudioTypePresets: {},
  AudioEngineMuteMode: { InputMixer: 'mixer' },
  AudioDeviceModule: {
    setMuteMode: (mode: string) => phone.do(`mute in the ${mode}`),
    stopRecording: () => phone.do('stop recording'),
    stopPlayout: () => phone.do('stop playout'),
  },
  AudioSession: {
    configureAudio: async () => {},
    setAppleAudioConfiguration: async () => {},
    async getAudioOutputs() {
      await phone.do('read outputs');
      return phone.outputs;
    },
    async startAudioSession() {
      await phone.do('start session');
      // Like the media client, overlooks a start while a session is there.
      if (phone.outputs.length === 0) phone.outputs = ['speaker', 'earpiece'];
    },
    async stopAudioSession() {
      await phone.do('stop session');
      // The stop is answered at once, but the outputs vanish only `busyMs` later. A start in
      // between finds them still there, does nothing, and then loses them.
      setTimeout(() => Object.assign(phone, { outputs: [] }), phone.busyMs);
    },
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
  // Gives each test fresh modules, so that a step that hung in one test cannot block the audio
  // queue of the next.
  vi.resetModules();
  Object.assign(phone, { log: [], hung: '', busyMs: 0, outputs: [] });
});
afterEach(() => void vi.useRealTimers());

/** Joins meetings with the phone's own audio session. */
async function pickUp(OS: 'android' | 'ios') {
  // Set before the imports, for a module may read the system while it loads.
  phone.OS = OS;
  const audio = await import('../../platform/audio-session');
  const modes = await import('../../platform/audio-modes');
  const { createRoomSession } = await import('./room-session');
  const device = {
    ...audio,
    ...modes,
    requestMicrophone: async () => true,
    requestCamera: async () => false,
    whileLookedAt: async () => {},
    keepAwake: () => {},
    letSleep: () => {},
    createNoiseFilter: () => ({ name: 'filter', async init() {}, async restart() {}, async destroy() {} }),
  };
  return async function join() {
    const room = new FakeRoom();
    const connect = room.connect.bind(room);
    room.connect = async (...address) => {
      phone.log.push('connect');
      await connect(...address);
    };
    room.disconnect = async () => {
      // Without this delay the log could not show whether the sound waits for the end of the call.
      await new Promise((resolve) => setTimeout(resolve, 300));
      await phone.do('disconnect');
    };
    const roomSession = createRoomSession({
      session: { ...sampleMeeting },
      room,
      device,
      store: createObservable({ stageStatus: 'on_stage' }),
      closeRoom: () => stop(),
      openOutcomes: () => {},
    });
    const stop = roomSession.start();
    await vi.advanceTimersByTimeAsync(5000);
    return { room, roomSession };
  };
}

const start = ['mute in the mixer', 'start session', 'connect'];
const stop = ['stop recording', 'stop playout', 'stop session'];

test('an iPhone ends its sound only after the call, and whoever left muted is heard in the next one', async () => {
  const join = await pickUp('ios');
  const { room, roomSession } = await join();
  const microphone = new FakeOwnTrack(Track.Source.Microphone);
  // Its place in the log shows that the devices stop between the disconnect and the end of the
  // sound: `stopCallAudio` gets a promise that includes both.
  microphone.stop = () => void phone.log.push('microphone off');
  await room.publish(microphone);
  roomSession.leave();
  await join();
  expect(phone.log).toEqual([...start, 'disconnect', 'microphone off', ...stop, ...start]);
});

test.each(['disconnect', 'stop recording', 'stop playout', 'mute in the mixer'])(
  'the next call on an iPhone starts although this step never ends: %s',
  async (step) => {
    const join = await pickUp('ios');
    const { roomSession } = await join();
    // Hangs only from here on, so the first call starts undisturbed. The next session has its own
    // `disconnected` promise, which leaves the audio queue as the link between the two.
    Object.assign(phone, { log: [], hung: step });
    roomSession.leave();
    await join();
    // Whatever stops the sound must not come in the middle of the next call.
    expect(phone.log).toEqual(['disconnect', ...stop, ...start]);
  },
);

test('"Try again" brings the sound session back on an Android phone that is slow to end the last one', async () => {
  const join = await pickUp('android');
  const { roomSession } = await join();
  // A start within 300 ms of the stop would be overlooked and its outputs emptied afterwards.
  // Outputs that are still there at the end show that the start came later.
  phone.busyMs = 300;
  roomSession.retry();
  await vi.advanceTimersByTimeAsync(5000);
  expect(phone.outputs).not.toEqual([]);
});

// Both cases outlast the test: 60 s is far more than the 5 s it waits, and the hung reading never
// returns. The start has to give up waiting and go on to connect.
test.each([
  ['never ends', { busyMs: 60_000 }],
  ['does not answer for', { hung: 'read outputs' }],
])('the next call on Android starts although the phone %s the last session', async (_case, trouble) => {
  const join = await pickUp('android');
  const { roomSession } = await join();
  Object.assign(phone, { log: [], ...trouble });
  roomSession.retry();
  await vi.advanceTimersByTimeAsync(5000);
  expect(phone.log.at(-1)).toBe('connect');
});
