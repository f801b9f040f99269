/*
 * Pins down how weekday shifts and single-day exceptions combine, both as a list of days and as a
 * sum. The two share one sample calendar, so they must agree: the week from 2024-02-26 lists 0 + 3
 * + 1 shifts and sums to 4. The last group covers what a change of the calendar may contain.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { testChanges } from '../../testing/issues.ts';
import {
  manufacturingCalendarDay,
  manufacturingShiftDays,
  manufacturingShiftsBetween,
  shiftCalendarPayloads,
} from './shift-calendar.ts';

// Year 50 is here because JavaScript's numeric date arguments turn years 0 to 99 into 1900 to
// 1999.
test.each([
  ['2024-02-29', '2024-02-29T00:00:00.000Z'],
  ['0050-01-01', '0050-01-01T00:00:00.000Z'],
  ['2023-02-29', undefined],
  ['2024-2-9', undefined],
])('the day %s begins at %s', (day, start) => expect(manufacturingCalendarDay(day)?.toISOString()).toBe(start));

/**
 * Zero is a value of its own and must override Monday's 2 shifts.
 */
const dayOff = { day: '2024-02-26', shifts: 0, note: null };
/**
 * Null shifts fall back to Thursday's 3, yet the entry is still returned as the day's exception.
 */
const noteOnly = { day: '2024-02-29', shifts: null, note: { en: 'Audit' } };
/**
 * Weekday 4 and 2024-02-26 stand twice, so the later entries must win: 3 over 9 and 0 over 5.
 */
const calendar = {
  week: [
    { weekday: 1, shifts: 2 },
    { weekday: 4, shifts: 9 },
    { weekday: 4, shifts: 3 },
    { weekday: 7, shifts: 1 },
  ],
  days: [{ ...dayOff, shifts: 5 }, dayOff, noteOnly],
};

test('a day takes its own shifts where it has any, else those of its weekday, and later entries win', () => {
  expect(manufacturingShiftDays(calendar, '2024-02-26', '2024-03-04')).toEqual([
    { day: '2024-02-26', shifts: 0, templateShifts: 2, exception: dayOff },
    { day: '2024-02-27', shifts: 0, templateShifts: 0, exception: null },
    { day: '2024-02-28', shifts: 0, templateShifts: 0, exception: null },
    { day: '2024-02-29', shifts: 3, templateShifts: 3, exception: noteOnly },
    { day: '2024-03-01', shifts: 0, templateShifts: 0, exception: null },
    { day: '2024-03-02', shifts: 0, templateShifts: 0, exception: null },
    { day: '2024-03-03', shifts: 1, templateShifts: 1, exception: null },
  ]);
});

// A plain week has 2 + 3 + 1 = 6 shifts. The longest window holds 521,722 weeks, so 3,130,332 less
// the 2 of the Monday off.
test.each([
  ['2024-02-26', '2024-03-04', 4],
  ['2024-02-19', '2024-02-26', 6],
  ['2024-02-27', '2024-03-08', 9],
  ['2024-03-04', '2024-03-04', 0],
  ['0001-01-01', '9999-12-27', 3_130_330],
])('from %s up to the day before %s there are %d shifts', (from, to, shifts) => {
  // As text this day falls inside some of the windows, so its 10 shifts would be counted if unreal
  // days weren't skipped.
  const days = [...calendar.days, { day: '2024-02-30', shifts: 10, note: null }];
  expect(manufacturingShiftsBetween({ ...calendar, days }, from, to)).toBe(shifts);
});

test('the shifts are unknown only without any calendar', () => {
  // One exception is enough to make the calendar known, so the sum is 0 and not null.
  expect(manufacturingShiftsBetween({ week: [], days: [dayOff] }, '2024-02-26', '2024-03-04')).toBe(0);
  expect(manufacturingShiftsBetween({ week: [], days: [] }, '2024-02-26', '2024-03-04')).toBeNull();
});

// The last two windows are in order as text and fail only because 2023 has no 29 February.
test.each([
  ['2024-03-04', '2024-02-26'],
  ['2023-02-29', '2023-03-04'],
  ['2023-02-01', '2023-02-29'],
])('the window from %s to %s has neither days nor a sum', (from, to) => {
  expect(() => manufacturingShiftDays(calendar, from, to)).toThrow(
    new RangeError(`Invalid calendar window ${from}…${to}`),
  );
  expect(manufacturingShiftsBetween(calendar, from, to)).toBeNull();
});

// Repeated weekdays are refused, while repeated days pass and the later one holds.
testChanges('a change of the calendar', z.object(shiftCalendarPayloads.save_shift_calendar), {}, [
  [{ week: calendar.week }, ['week: Each weekday once']],
  [{ week: [{ weekday: 1, shifts: 1, note: null }] }, ['week.0: unrecognized_keys']],
  [{ days: calendar.days }, []],
]);
