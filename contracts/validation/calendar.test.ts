/*
 * Pins the calendar functions with tables of days and instants, from offsets and years below 100
 * to days that roll over and sums outside the years 0000 to 9999.
 */
import { expect, test } from 'vitest';
import { addDays, daysBetween, instantOf, startOfDay, weekdayOf } from './calendar.ts';

// `toJSON` gives null for an invalid date, so a null row means that `instantOf` returned NaN.
test.each([
  ['2024-05-06T13:00:00.1239+0300', '2024-05-06T10:00:00.123Z'],
  ['2024-05-06T07:30-02:30', '2024-05-06T10:00:00.000Z'],
  ['2024-05-06T10:00:00', '2024-05-06T10:00:00.000Z'],
  ['0050-05-06', '0050-05-06T00:00:00.000Z'],
  ['2024-05-06T10:00:00+99:99', null],
  ['2024-02-30T10:00:00Z', null],
  ['May 6, 2024', null],
  ['layout 2', null],
])('%j is the instant %s', (text, instant) => expect(new Date(instantOf(text)).toJSON()).toBe(instant));

test.each([
  ['2024-02-28', 2, '2024-03-01'],
  ['2023-02-30', 0, '2023-03-02'],
  ['0050-01-01', -1, '0049-12-31'],
])('%s and %i days is %s', (day, days, sum) => {
  expect(addDays(day, days)).toBe(sum);
  expect(daysBetween(day, sum)).toBe(days);
});

// "2024" lacks the day form, so its start is NaN, which `dayOf` refuses like a year out of range.
test.each([
  ['9999-12-31', 1],
  ['0000-01-01', -1],
  ['2024', 0],
])('%s and %i days has no text', (day, days) => expect(() => addDays(day, days)).toThrow(RangeError));

test('a week runs from Monday, 1, to Sunday, 7', () =>
  expect(['2024-05-06', '2024-05-12'].map((day) => weekdayOf(startOfDay(day)))).toEqual([1, 7]));
