/*
 * Checks how timers are summed over a reporting interval: cut to its bounds, merged where they
 * overlap, and refused when their times make no sense. Small helpers build the timers from whole
 * hours of one UTC day, so the expectations can be given in hours.
 */
import { expect, test } from 'vitest';
import { summarizeManufacturingTime, summarizeManufacturingWaitReasons } from './job-time.ts';
import type { ManufacturingWaitReason } from './timers.ts';

const HOUR = 3_600_000;
const hour = (of: number) => `2026-03-02T${String(of).padStart(2, '0')}:00:00Z`;
/**
 * Without `to` the timer is still running and has a null end.
 */
const span = (from: number, to?: number) => ({ started_at: hour(from), ended_at: to === undefined ? null : hour(to) });
const working = (from: number, to?: number) => ({ kind: 'working' as const, ...span(from, to) });
const waiting = (from: number, to?: number, reason?: ManufacturingWaitReason) => ({
  kind: 'waiting' as const,
  reason,
  ...span(from, to),
});
/**
 * Running timers count up to the end of this interval, so one started at 15 adds one hour.
 */
const shift = [hour(8), hour(16)] as const;

test('time that is both working and waiting is told apart', () => {
  // Working 8 to 12 and waiting 11 to 13 share one hour and together cover 8 to 13, which leaves
  // three of the eight hours unrecorded.
  expect(summarizeManufacturingTime([working(8, 12), waiting(11, 13)], ...shift)).toEqual({
    elapsedMs: 8 * HOUR,
    workingMs: 4 * HOUR,
    explicitWaitingMs: 2 * HOUR,
    overlappingMs: HOUR,
    waitingOnlyMs: HOUR,
    unrecordedMs: 3 * HOUR,
  });
});

// Timers of 6 to 9 and 15 to 20 keep one hour each inside the shift. In the last case 12:00 at
// +0300 is 09:00 UTC, an hour before the end at 10.
test.each([
  ['overlapping timers, in any order', [working(9, 11), working(8, 10)], 3],
  ['timers within another', [working(8, 14), working(9, 10), working(11, 12)], 6],
  ['timers that reach beyond the interval', [working(6, 9), working(15, 20)], 2],
  ['finished timers outside it', [working(5, 7), working(17, 18)], 0],
  ['running timers', [working(15), { ...working(14), ended_at: '' }], 2],
  ['a timer in another zone', [{ ...working(8, 10), started_at: '2026-03-02T12:00:00+0300' }], 1],
])('the working time of %s', (_, timers, hours) => {
  expect(summarizeManufacturingTime(timers, ...shift).workingMs).toBe(hours * HOUR);
});

// A running timer from 17 is refused, as it would end at 16, before its start. A finished one from
// 17 to 18 merely adds nothing.
test.each([
  [[], hour(16), hour(8), 'Invalid reporting interval'],
  [[], '2026-03-02T08:00:00+99:99', hour(16), 'Invalid reporting interval'],
  [[waiting(10, 9)], ...shift, 'Invalid timer interval'],
  [[waiting(17)], ...shift, 'Invalid timer interval'],
  [[{ ...waiting(9), ended_at: 'soon' }], ...shift, 'Invalid timer interval'],
])('%j from %s to %s throws "%s"', (timers, from, to, message) => {
  expect(() => summarizeManufacturingTime(timers, from, to)).toThrow(message);
  expect(() => summarizeManufacturingWaitReasons(timers, from, to)).toThrow(message);
});

test('waiting is merged within a reason only, and working timers are not even read', () => {
  // Materials merge into 8 to 11, three hours, while equipment keeps its own hour. The last timer
  // has no reason, so its two hours up to 16 go to `other`.
  const timers = [waiting(8, 10, 'materials'), waiting(9, 11, 'materials'), waiting(9, 10, 'equipment'), waiting(14)];
  // The added working timer ends before it starts and would throw if it were checked.
  expect(summarizeManufacturingWaitReasons([...timers, working(10, 9)], ...shift)).toEqual({
    materials: 3 * HOUR,
    equipment: HOUR,
    next_area: 0,
    other: 2 * HOUR,
  });
});
