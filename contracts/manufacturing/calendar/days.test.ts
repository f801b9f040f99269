/*
 * Checks day arithmetic across the ends of months and years, and which faults are thrown.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { addManufacturingDays, manufacturingDaysBetween } from './days.ts';

// Fractions are floored, so -0.1 goes back a whole day. Year 0050 must not become 1950, as
// JavaScript dates make of two-digit years.
test.each([
  ['2024-12-31', 1, '2025-01-01'],
  ['2024-03-01', -1, '2024-02-29'],
  ['2024-03-01', 1.9, '2024-03-02'],
  ['2024-03-01', -0.1, '2024-02-29'],
  ['2023-02-30', 0, '2023-03-02'],
  ['0050-01-01', 1, '0050-01-02'],
])('%s plus %d days is %s', (date, days, result) => expect(addManufacturingDays(date, days)).toBe(result));

// 2024 has a 29 February in between.
test('the days back to an earlier date are negative', () =>
  expect(manufacturingDaysBetween('2024-03-01', '2024-02-28')).toBe(-2));

test('a malformed date, or a result that has no date, is thrown', () => {
  expect(() => addManufacturingDays('2024-13-01', 1)).toThrow(ZodError);
  expect(() => manufacturingDaysBetween('2024-01-01', '2024-1-05')).toThrow(ZodError);
  expect(() => addManufacturingDays('9999-12-31', 1)).toThrow(RangeError);
});
