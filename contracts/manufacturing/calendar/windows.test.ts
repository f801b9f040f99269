/*
 * Checks the bounds and keys of month and week windows, whose end is the day after the last, and
 * how weeks are cut to a month.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { manufacturingMonthWeeks, manufacturingMonthWindow, manufacturingWeekWindow } from './windows.ts';

test.each([
  ['2024-02', '2024-03-01'],
  ['2024-12', '2025-01-01'],
  ['0050-12', '0051-01-01'],
])('the month %s ends before %s', (key, to) =>
  expect(manufacturingMonthWindow(key)).toEqual({ kind: 'month', key, from: `${key}-01`, to }),
);

// The key can name another year than the day does: the week of 2021-01-03 has its Thursday on
// 2020-12-31, 365 days after 1 January, and floor(365 / 7) + 1 is 53.
test.each([
  ['2024-03-10', '2024-W10', '2024-03-04', '2024-03-11'],
  ['2021-01-03', '2020-W53', '2020-12-28', '2021-01-04'],
  ['2024-12-30', '2025-W01', '2024-12-30', '2025-01-06'],
  ['2021-01-07', '2021-W01', '2021-01-04', '2021-01-11'],
  ['0050-01-05', '0050-W01', '0050-01-03', '0050-01-10'],
])('%s lies in %s, from %s to before %s', (day, key, from, to) =>
  expect(manufacturingWeekWindow(day)).toEqual({ kind: 'week', key, from, to }),
);

// Cutting changes the bounds but not the key, so 30 and 31 December 2024 stay in 2025-W01.
test.each([
  ['2021-02', ['2021-W05 01 08', '2021-W06 08 15', '2021-W07 15 22', '2021-W08 22 01']],
  [
    '2024-12',
    ['2024-W48 01 02', '2024-W49 02 09', '2024-W50 09 16', '2024-W51 16 23', '2024-W52 23 30', '2025-W01 30 01'],
  ],
])('%s is cut into the weeks %j', (month, weeks) =>
  expect(manufacturingMonthWeeks(month).map(({ key, from, to }) => `${key} ${from.slice(8)} ${to.slice(8)}`)).toEqual(
    weeks,
  ),
);

test('what the calendar lacks has no window', () => {
  expect(() => manufacturingMonthWindow('2024-13')).toThrow(ZodError);
  expect(() => manufacturingWeekWindow('2024-02-30')).toThrow(new RangeError('Invalid calendar date 2024-02-30'));
});
