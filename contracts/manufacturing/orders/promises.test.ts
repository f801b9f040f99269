/*
 * Checks how planned jobs are added up in the order of their shifts until an open quantity is
 * covered.
 */
import { expect, test } from 'vitest';
import { manufacturingExpectedSupply } from './promises.ts';

// The earlier of the two by the clock, though not as a text.
const early = '2026-03-02T11:00:00+03:00';
const late = '2026-03-02T10:00:00Z';
const jobs = [
  { quantity: 60, shift_at: late },
  { quantity: 500, shift_at: null },
  { quantity: 0, shift_at: '2026-03-03T10:00:00Z' },
  { quantity: 80, shift_at: early },
];

// For 100, the early job gives 80 and the late one 20, so the late shift is the date. For 200,
// only 80 + 60 = 140 is found: the job without a shift counts for nothing, and the empty one,
// though later, doesn't move the date.
test.each([
  [80, { quantity: 80, by: early }],
  [100, { quantity: 100, by: late }],
  [200, { quantity: 140, by: late }],
  [0, null],
])('of an open quantity of %d the jobs cover %j', (open, supply) =>
  expect(manufacturingExpectedSupply(open, jobs)).toEqual(supply),
);

test('a shift that names no moment comes last and leaves the others in order', () => {
  const unreadable = { quantity: 10, shift_at: '2026-03-01T10:00:00+99:99' };
  expect(manufacturingExpectedSupply(80, jobs.toSpliced(1, 0, unreadable))).toEqual({ quantity: 80, by: early });
});
