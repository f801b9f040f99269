/*
 * Runs the captions recovery on an event emitter posing as the room, with fake timers instead of
 * waiting. Each test makes the agent leave, then moves the clock or changes a condition and counts
 * the calls of onEnsure. Faked timers also drive Date.now(), so delay and cooldown share one time
 * line.
 */
import { EventEmitter } from 'node:events';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCaptionsDisconnectRecovery } from './captions-recovery.ts';
import type { CallParticipant } from './room.ts';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

function setUp(shouldRecover = () => true) {
  const room = Object.assign(new EventEmitter(), {
    state: 'connected',
    remoteParticipants: new Map<string, CallParticipant>(),
  });
  const onEnsure = vi.fn();
  const recovery = createCaptionsDisconnectRecovery({
    room,
    connectedEvent: 'joined',
    disconnectedEvent: 'left',
    shouldRecover,
    onEnsure,
  });
  return { room, onEnsure, recovery };
}
const agent = { identity: 'captions-7' };

test('asks for captions again six seconds after their agent left, at most every twenty seconds', () => {
  const { room, onEnsure } = setUp();
  room.emit('left', { identity: 'ana' });
  room.emit('left', agent);
  vi.advanceTimersByTime(5999);
  expect(onEnsure).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onEnsure).toHaveBeenCalledTimes(1);

  room.emit('left', agent);
  vi.advanceTimersByTime(14_000);
  expect(onEnsure).toHaveBeenCalledTimes(1);
  // The departure at 6 s was checked at 12 s, too soon after the request at 6 s. This one, at 20
  // s, is checked at 26 s: exactly 20 s later, which passes because only a shorter gap is blocked.
  room.emit('left', agent);
  vi.advanceTimersByTime(6000);
  expect(onEnsure).toHaveBeenCalledTimes(2);
});

// A return, noteEnsure and dispose cancel the timer; the other two cases let it fire and are
// stopped by the checks in recover.
test.each<[string, (set: ReturnType<typeof setUp>) => void]>([
  ['the agent came back', ({ room }) => room.emit('joined', agent)],
  ['another agent is there', ({ room }) => room.remoteParticipants.set('8', { identity: 'captions-8' })],
  ['the room is lost', ({ room }) => Object.assign(room, { state: 'reconnecting' })],
  ['captions were just asked for', ({ recovery }) => recovery.noteEnsure()],
  ['the recovery is over', ({ recovery }) => recovery.dispose()],
])('asks for nothing when %s', (_, happen) => {
  const set = setUp();
  set.room.emit('left', agent);
  happen(set);
  vi.advanceTimersByTime(60_000);
  expect(set.onEnsure).not.toHaveBeenCalled();
});

test('asks only while captions are wanted, and lets go of the room in the end', () => {
  let isWanted = true;
  const { room, onEnsure, recovery } = setUp(() => isWanted);
  room.emit('left', agent);
  // Captions must still be wanted at the departure, or no timer would start and the second check
  // would go untested.
  isWanted = false;
  vi.advanceTimersByTime(6000);
  expect(onEnsure).not.toHaveBeenCalled();
  recovery.dispose();
  expect(room.eventNames()).toEqual([]);
});
