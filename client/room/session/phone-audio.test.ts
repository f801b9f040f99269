import { Track } from 'livekit-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FakeOwnTrack, FakeRoom } from '../testing/fake-room';
import { sampleMeeting } from '../testing/sample-session';

const phone = vi.hoisted(() => ({
  /** What the phone has done, in its order. */
  log: [] as string[],
  /** A step that never ends. */
  hung: '',
  async do(step: string) {
    phone.log.push(step);
    if (step === phone.hung) await new Promise(() => {});
  },
}));

vi.mock('react-native', () => ({ Platform: { OS: 'ios' } }));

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
    startAudioSession: () => phone.do('start session'),
    stopAudioSession: () => phone.do('stop session'),
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetModules();
  Object.assign(phone, { log: [], hung: '' });
});
afterEach(() => void vi.useRealTimers());

/** Joins meetings with the phone's own audio session. */
async function pickUp() {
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
      await new Promise((resolve) => setTimeout(resolve, 300));
      await phone.do('disconnect');
    };
    const roomSession = createRoomSession({
      session: { ...sampleMeeting },
      room,
      device,
      isOnStage: () => true,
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
  const join = await pickUp();
  const { room, roomSession } = await join();
  const microphone = new FakeOwnTrack(Track.Source.Microphone);
  microphone.stop = () => void phone.log.push('microphone off');
  room.publish(microphone);
  roomSession.leave();
  await join();
  expect(phone.log).toEqual([...start, 'disconnect', 'microphone off', ...stop, ...start]);
});

test.each(['disconnect', 'stop recording', 'stop playout', 'mute in the mixer'])(
  'the next call on an iPhone starts although this step never ends: %s',
  async (step) => {
    const join = await pickUp();
    const { roomSession } = await join();
    Object.assign(phone, { log: [], hung: step });
    roomSession.leave();
    await join();
    // Whatever stops the sound must not come in the middle of the next call.
    expect(phone.log).toEqual(['disconnect', ...stop, ...start]);
  },
);
