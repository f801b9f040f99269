/*
 * Checks that shifting months carries into the year in both directions, and that the length of a
 * month follows the leap years.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { manufacturingPeriodDays, manufacturingPlanHorizon, shiftManufacturingPeriod } from './months.ts';

test.each([
  ['2024-11', 3, '2025-02'],
  ['2024-11', -11, '2023-12'],
  ['2024-01', 11, '2024-12'],
])('%s plus %d months is %s', (period, months, result) =>
  expect(shiftManufacturingPeriod(period, months)).toBe(result),
);

// Half a month passes the year limits, so only the check for a whole index stops it.
test.each([
  ['9999-12', 1, RangeError],
  ['1000-01', -1, RangeError],
  ['2024-01', 0.5, RangeError],
  ['2024-00', 1, ZodError],
])('%s plus %d months is thrown', (period, months, error) =>
  expect(() => shiftManufacturingPeriod(period, months)).toThrow(error),
);

test('the horizon runs over the end of a year', () =>
  expect(manufacturingPlanHorizon('2024-12')).toEqual(['2024-12', '2025-01', '2025-02']));

// 2100 is divisible by 100 but not by 400, so its February has 28 days.
test.each([
  ['2024-02', 29],
  ['2100-02', 28],
  ['2024-04', 30],
  ['2024-12', 31],
])('%s has %d days', (period, days) => expect(manufacturingPeriodDays(period)).toBe(days));
