/*
 * Pins the age limits of a stock reading and the comparison of a stock with its minimum.
 */
import { expect, test } from 'vitest';
import { at } from '../../testing/samples.ts';
import { manufacturingMinimumStatus, manufacturingStockAge } from './stock-readings.ts';

// Both limits are inclusive: 20 minutes is 1,200,000 ms, and one more millisecond changes the
// verdict. An age of -1 is a reading from the future.
test.each([
  [-1, 'fresh'],
  [1_200_000, 'fresh'],
  [1_200_001, 'plan_only'],
  [86_400_000, 'plan_only'],
  [86_400_001, 'expired'],
])('a reading that is %d ms old is %s', (age, verdict) =>
  expect(manufacturingStockAge('2026-03-02T13:00:00+0300', Date.parse(at) + age)).toBe(verdict),
);

test('a reading whose instant names no moment has expired', () =>
  expect(manufacturingStockAge('2026-03-02T10:00:00+99:99', Date.parse(at))).toBe('expired'));

// Without a minimum the stock isn't parsed, so even -5 passes.
test.each([
  [null, -5, 'not_set'],
  [0, 0, 'ok'],
  [10, 10, 'ok'],
  [10, 9, 'below'],
])('against a minimum of %s a stock of %d is %s', (minimum, stock, status) =>
  expect(manufacturingMinimumStatus(minimum, stock)).toBe(status),
);
