/*
 * Pins how reporting periods are cut: the form check on dates, the week around an instant, and the
 * period before a given one. Weeks are reckoned in UTC whatever offset the instant is written
 * with, and both end days belong to a period. The expected days are literals, so they do not lean
 * on the calendar helpers under test.
 */
import { expect, test } from 'vitest';
import { financeWeekBounds, isIsoDate, previousPeriod } from './reporting-periods.ts';

// The array would pass a bare pattern test, since it turns into the same text, so the type must be
// checked first.
test.each([
  ['2026-13-45', true],
  ['2026-03-02\n', false],
  ['2026-3-2', false],
  [['2026-03-02'], false],
])('whether %o has the form of a date is %s', (value, hasForm) => expect(isIsoDate(value)).toBe(hasForm));

const thursday = '2026-12-17T00:00:00Z';

// The third instant is 22:00 UTC on the 16th, hence the earlier week. A start of 8 wraps to
// Monday, -1 to Saturday, and 3.9 is cut to 3.
test.each([
  [thursday, undefined, '2026-12-17', '2026-12-23'],
  ['2026-12-16T23:59:59Z', undefined, '2026-12-10', '2026-12-16'],
  ['2026-12-17T01:00:00+03:00', undefined, '2026-12-10', '2026-12-16'],
  ['2027-01-03T12:00:00Z', 1, '2026-12-28', '2027-01-03'],
  ['2027-01-03T12:00:00Z', 7, '2027-01-03', '2027-01-09'],
  [thursday, 8, '2026-12-14', '2026-12-20'],
  [thursday, 0, '2026-12-13', '2026-12-19'],
  [thursday, -7, '2026-12-13', '2026-12-19'],
  [thursday, -1, '2026-12-12', '2026-12-18'],
  [thursday, 3.9, '2026-12-16', '2026-12-22'],
  [thursday, '1', '2026-12-17', '2026-12-23'],
  [thursday, Number.NaN, '2026-12-17', '2026-12-23'],
])('the week around %s with the start %o runs from %s to %s', (instant, weekStart, from, to) =>
  expect(financeWeekBounds(new Date(instant), weekStart)).toEqual({ from, to }),
);

// Going back 31 days from 1 March reaches 29 January, or 30 January in a leap year.
test.each([
  ['2026-03-01', '2026-03-31', { from: '2026-01-29', to: '2026-02-28', days: 31 }],
  ['2024-03-01', '2024-03-31', { from: '2024-01-30', to: '2024-02-29', days: 31 }],
  ['2026-01-01', '2026-12-31', { from: '2025-01-01', to: '2025-12-31', days: 365 }],
  ['2026-03-10', '2026-03-10', { from: '2026-03-09', to: '2026-03-09', days: 1 }],
  ['2026-03-10', '2026-03-01', { from: '2026-03-09', to: '2026-03-09', days: 1 }],
])('the period before %s to %s is %o', (from, to, previous) => expect(previousPeriod(from, to)).toEqual(previous));

test('what is no day is refused, not rolled over', () => {
  expect(() => financeWeekBounds(new Date(Number.NaN))).toThrow('invalid_date');
  expect(() => previousPeriod('2026-02-30', '2026-03-31')).toThrow('invalid_date');
  expect(() => previousPeriod('2026-02-01', '2026-02-30')).toThrow('invalid_date');
  // A bare year is a valid date to JavaScript's own parser, so parsing alone would let it through.
  expect(() => previousPeriod('2026', '2026-03-31')).toThrow('invalid_date');
});
