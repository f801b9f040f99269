/*
 * Checks when language preferences are sent: at once, after set delays and at regular ticks, and
 * how events of a room restart or end such a round. A recorder turns the sends into a list of
 * times, which the tests compare as a whole; pending timers are counted to show that nothing is
 * left running.
 */
import { EventEmitter } from 'node:events';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { attachLangPrefsRoomCoordinator, startLangPrefsSchedule } from './language-preferences.ts';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Notes each send with its time since the start. */
function recorder() {
  const start = Date.now();
  const sent: string[] = [];
  // A forced send gets an exclamation mark: "650!" is one forced 650 ms after the recorder was
  // made.
  const send = (force: boolean) => {
    sent.push(`${Date.now() - start}${force ? '!' : ''}`);
  };
  return { sent, send, isConnected: () => true, hasRemotePeers: () => true };
}

test('sends at once, after each delay and at each tick up to the last', () => {
  const { sent, ...sender } = recorder();
  startLangPrefsSchedule({ ...sender, retryDelaysMs: [650], reconcileIntervalMs: 1000, reconcileMaxTicks: 2 });
  vi.advanceTimersByTime(10_000);
  expect(sent).toEqual(['0', '650!', '1000!', '2000!']);
  expect(vi.getTimerCount()).toBe(0);
});

test('has the delays of the web client and six ticks unless told otherwise', () => {
  const { sent, ...sender } = recorder();
  startLangPrefsSchedule({ ...sender, forceImmediate: true, retryDelaysMs: null });
  vi.advanceTimersByTime(60_000);
  // Two series are merged here: delays of 650, 1800, 3500 and 6000 ms, and six ticks 5 s apart,
  // from 5000 to 30,000. With forceImmediate the send at 0 is forced as well.
  expect(sent).toEqual(
    [0, 650, 1800, 3500, 5000, 6000, 10_000, 15_000, 20_000, 25_000, 30_000].map((time) => `${time}!`),
  );
});

test('starts no timer while there is no connection, and leaves none behind when stopped', () => {
  const { sent, ...sender } = recorder();
  startLangPrefsSchedule({ ...sender, isConnected: () => false });
  expect(sent).toEqual(['0']);
  expect(vi.getTimerCount()).toBe(0);

  const stop = startLangPrefsSchedule(sender);
  stop();
  // Stopping twice must do no harm.
  stop();
  expect(vi.getTimerCount()).toBe(0);
});

test('starts anew whenever somebody could have missed the last round, and stops with the connection', () => {
  const { sent, ...sender } = recorder();
  const room = new EventEmitter();
  const onPeerActivity = vi.fn();
  const detach = attachLangPrefsRoomCoordinator({
    ...sender,
    room,
    events: {
      connected: 'connected',
      reconnected: 'reconnected',
      participantConnected: 'joined',
      disconnected: 'disconnected',
      peerActivity: ['spoke', ''],
    },
    onSyncSubscriptions: () => sent.push('sync'),
    onConnected: () => sent.push('connected'),
    onDisconnected: () => sent.push('disconnected'),
    onPeerActivity,
  });
  vi.advanceTimersByTime(1000);
  room.emit('connected');
  vi.advanceTimersByTime(1500);
  room.emit('joined');
  room.emit('disconnected');
  // Ten seconds pass without another entry, so the disconnection has ended the round. The peer
  // event after it still reaches its callback but sends nothing.
  vi.advanceTimersByTime(10_000);
  room.emit('spoke');
  expect(sent).toEqual(['sync', '0', 'sync', '1000!', 'connected', '2500!', 'sync', '2500!', 'disconnected']);
  expect(onPeerActivity).toHaveBeenCalledOnce();

  // The reconnection sets timers again, so that detaching has both timers and listeners to remove.
  room.emit('reconnected');
  expect(vi.getTimerCount()).toBe(2);
  detach();
  expect(vi.getTimerCount()).toBe(0);
  expect(room.eventNames()).toEqual([]);
});
