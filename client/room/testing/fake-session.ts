/*
 * Starts a session from `createRoomSession` on a `FakeRoom` and a stubbed device, so that a test
 * can check what it calls and in which order. Most device steps write to one shared log, while
 * changes of `roomState` go to a list of their own. The session is already started when the caller
 * receives it.
 */
import { vi } from 'vitest';
import { createObservable } from '../../core/state/observable';
import type { ActiveRoom, StageStatus } from '../../core/state/types';
import { createRoomSession } from '../session/room-session';
import { FakeRoom } from './fake-room';
import { sampleMeeting } from './sample-session';

/** A running session with everything it touches, and the order in which it touched it. */
export function fakeSession(session: ActiveRoom = { ...sampleMeeting }) {
  const room = new FakeRoom();
  const log: string[] = [];
  // Logs the name as soon as the step is called, before its promise settles, so the log shows the
  // order of calls.
  const step = (name: string) => async () => void log.push(name);
  const device = {
    requestMicrophone: vi.fn(async () => true),
    requestCamera: vi.fn(async () => true),
    whileLookedAt: vi.fn((answer: Promise<unknown>) => answer),
    keepAwake: (tag: string) => void log.push(`awake ${tag}`),
    letSleep: (tag: string) => void log.push(`sleep ${tag}`),
    configureCallAudio: vi.fn(step('configure')),
    audioToCallMix: step('call mode'),
    startCallAudio: step('start audio'),
    stopCallAudio: step('stop audio'),
    audioToPlayback: step('playback mode'),
    createNoiseFilter: () => ({ name: 'filter', async init() {}, async restart() {}, async destroy() {} }),
  };
  // Reads `stop` only when it is called, because that constant gets its value further down, once
  // `start()` has returned.
  const closeRoom = vi.fn(() => stop());
  const openOutcomes = vi.fn();
  const store = createObservable<{ stageStatus: StageStatus }>({
    stageStatus: session.kind === 'meeting' ? 'on_stage' : 'idle',
  });
  const roomSession = createRoomSession({ session, room, device, store, closeRoom, openOutcomes });
  const states: string[] = [];
  // Subscribed before `start()`, or changes made while starting would be missing from the list.
  roomSession.state.subscribe(() => {
    const { roomState } = roomSession.state.get();
    // A notice that leaves `roomState` as it was adds nothing, but a state that comes back later
    // is listed again.
    if (states.at(-1) !== roomState) states.push(roomState);
  });
  const stop = roomSession.start();
  return { room, log, device, store, closeRoom, openOutcomes, roomSession, states, stop };
}
