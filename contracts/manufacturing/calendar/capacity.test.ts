/*
 * Checks how the need for production is set against the shifts left in one week, and in which
 * order unusable input is turned away. The cases all go through one helper that lays a change over
 * a sound base input, so a row shows only what differs from it.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { at } from '../../testing/samples.ts';
import { type ManufacturingCapacityInput, manufacturingCapacity } from './capacity.ts';
import { manufacturingWeekWindow } from './windows.ts';

const window = manufacturingWeekWindow('2024-03-04');
const oven = { code: 'oven', name: { en: 'Oven' }, is_bottleneck: true, shift_capacity: 3, archived_at: null };
const holiday = { day: '2024-03-05', shifts: 0, note: { en: 'Holiday' } };
const extraShift = { day: '2024-03-04', shifts: 3, note: null };
/**
 * Monday to Friday have two shifts, but Monday gets three and Tuesday none, so the week has 3 + 0
 * + 2 + 2 + 2 = 9 shifts.
 */
const calendar = { week: [1, 2, 3, 4, 5].map((weekday) => ({ weekday, shifts: 2 })), days: [holiday, extraShift] };

type Change = Partial<ManufacturingCapacityInput>;
const capacityWith = (change: Change) =>
  manufacturingCapacity({ toProduce: 20, approvedUnfinished: 8, window, areas: [oven], calendar, ...change });

// The need of 28 exceeds 9 × 3 = 27 by 1, and a third of a shift rounds up to 0.4.
test('the missing shifts are rounded up to a tenth and explained', () =>
  expect(capacityWith({})).toEqual({
    state: 'set',
    window,
    area: { code: 'oven', name: { en: 'Oven' }, shiftCapacity: 3 },
    need: { toProduce: 20, approvedUnfinished: 8, total: 28 },
    possible: 27,
    shortShifts: 0.4,
    explanation: {
      from: '2024-03-04',
      workingDays: 4,
      shifts: 9,
      shiftsPerDay: null,
      exceptions: [extraShift, holiday].map((exception) => ({ ...exception, templateShifts: 2 })),
    },
  }));

// A day before the window counts from its start, and one after it from its exclusive end, which
// leaves no shifts: 28 / 3 rounds up to 9.4. A missing bottleneck is reported before a missing
// calendar. The first bottleneck not archived decides, even if it lacks a capacity.
test.each<[Change, object]>([
  [{ toProduce: 0 }, { shortShifts: 0 }],
  [{ today: '2024-02-01' }, { possible: 27, explanation: { from: '2024-03-04' } }],
  [{ today: '2024-03-06' }, { possible: 18, explanation: { from: '2024-03-06', shiftsPerDay: 2, exceptions: [] } }],
  [{ today: '2024-04-01' }, { shortShifts: 9.4, explanation: { from: '2024-03-11', shifts: 0, shiftsPerDay: null } }],
  [{ window: { ...window, to: window.from } }, { state: 'set', possible: 0 }],
  [{ calendar: null }, { state: 'no_calendar', area: { code: 'oven' } }],
  [{ calendar: { ...calendar, week: [] } }, { state: 'no_calendar' }],
  [{ areas: [{ ...oven, is_bottleneck: false }], calendar: null }, { state: 'no_bottleneck' }],
  [{ areas: [{ ...oven, shift_capacity: null }, oven] }, { state: 'no_bottleneck' }],
  [{ areas: [{ ...oven, shift_capacity: 9, archived_at: at }, oven] }, { possible: 27 }],
])('the capacity with %j has %j', (change, result) => expect(capacityWith(change)).toMatchObject(result));

// Quantities are checked first, then the window's start, end and order, then today. Rows with two
// faults show which one wins.
test.each<[Change, Error | typeof ZodError]>([
  [{ approvedUnfinished: 0.5, today: 'now' }, ZodError],
  [{ window: { ...window, from: '2024-02-30', to: 'never' } }, new RangeError('Invalid calendar date 2024-02-30')],
  [
    { window: { ...window, to: '2024-03-03' }, today: 'now' },
    new RangeError('Invalid capacity window 2024-03-04…2024-03-03'),
  ],
  [{ today: '' }, new RangeError('Invalid calendar date ')],
])('%j is refused before the areas are looked at', (change, error) =>
  expect(() => capacityWith({ ...change, areas: [] })).toThrow(error),
);
