/*
 * Pins down when a meeting can be seen and joined, and when it ends. The window cases share one
 * half-hour meeting and pass the moment in; one test goes through the system clock instead.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { isMeetingJoinable, meetingEndsAt, meetingJoinWindow, meetingRoom } from './join-window.ts';

const meeting = { starts_at: '2024-05-06T10:00:00Z', duration_min: 30, status: 'scheduled' } as const;
const at = (time: string) => Date.parse(`2024-05-06T${time}Z`);

// Runs even after a failed expectation, so a faked clock can't leak into later tests.
afterEach(() => {
  vi.useRealTimers();
});

// Visible from 15 minutes before the start, joinable from 10, both up to and including the end.
// Minutes round up on either side of the start: 30 seconds before gives 1, and 30 minutes and a
// second after gives 31.
test.each([
  ['09:44:59', { visible: false, joinable: false, phase: 'upcoming', minutes: 16 }],
  ['09:45:00', { visible: true, joinable: false, phase: 'upcoming', minutes: 15 }],
  ['09:49:59', { visible: true, joinable: false, phase: 'upcoming', minutes: 11 }],
  ['09:50:00', { visible: true, joinable: true, phase: 'upcoming', minutes: 10 }],
  ['09:59:30', { visible: true, joinable: true, phase: 'upcoming', minutes: 1 }],
  ['10:00:00', { visible: true, joinable: true, phase: 'live', minutes: 0 }],
  ['10:30:00', { visible: true, joinable: true, phase: 'live', minutes: 30 }],
  ['10:30:01', { visible: false, joinable: false, phase: 'live', minutes: 31 }],
])('at %s a meeting from 10:00 to 10:30 is %o', (time, expected) => {
  // Both instants depend on the meeting alone, so they are the same in every row.
  expect(meetingJoinWindow(meeting, at(time))).toEqual({
    opensAt: at('09:50:00'),
    endsAt: at('10:30:00'),
    ...expected,
  });
});

test('a cancelled meeting can neither be seen nor joined, and its time goes on', () => {
  const window = meetingJoinWindow({ ...meeting, status: 'cancelled' }, at('10:05:00'));
  expect(window).toMatchObject({ visible: false, joinable: false, phase: 'live', minutes: 5 });
});

test('a meeting that has gone live can be joined, in the room that the media server knows it by', () => {
  expect(meetingJoinWindow({ ...meeting, status: 'live' }, at('10:05:00')).joinable).toBe(true);
  expect(meetingRoom('7')).toBe('meeting:7');
});

test('the clock decides whether a meeting can be joined now', () => {
  vi.useFakeTimers({ now: at('09:49:59') });
  expect(isMeetingJoinable(meeting)).toBe(false);
  vi.setSystemTime(at('09:50:00'));
  expect(isMeetingJoinable(meeting)).toBe(true);
});

test('a meeting ends at the same instant however its start is written', () => {
  // 13:00 at +0300 is 10:00 UTC, and 90 minutes later it is 11:30.
  const end = new Date('2024-05-06T11:30:00Z');
  expect(meetingEndsAt('2024-05-06T13:00:00+0300', 90)).toEqual(end);
  expect(meetingEndsAt(new Date('2024-05-06T10:00:00Z'), 90)).toEqual(end);
});
