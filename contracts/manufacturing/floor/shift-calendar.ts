import * as z from 'zod';
import { zLocalized } from '../../base-calls/base-types.ts';
import { DAY_MS, dayOf, daysBetween, isRealDay, startOfDay, weekdayOf } from '../../validation/calendar.ts';
import { distinctBy, integer, isoWeekday, list } from '../../validation/vocabulary.ts';
import { zManufacturingDate } from '../values.ts';

const shiftCount = integer(0, 10);

/** How many shifts are worked on one day of every week. */
export const zManufacturingShiftWeekday = z.object({
  /** Monday is 1, Sunday 7. */
  weekday: isoWeekday,
  shifts: shiftCount,
});
export type ManufacturingShiftWeekday = z.infer<typeof zManufacturingShiftWeekday>;

/** A single day that differs from its weekday. */
export const zManufacturingShiftDay = z.object({
  day: zManufacturingDate,
  shifts: shiftCount,
  note: zLocalized.nullable(),
});
export type ManufacturingShiftDay = z.infer<typeof zManufacturingShiftDay>;

/** Where a weekday or a day stands twice, the later entry holds. */
export const zManufacturingShiftCalendar = z.object({
  week: list(zManufacturingShiftWeekday),
  days: list(zManufacturingShiftDay),
});
export type ManufacturingShiftCalendar = z.infer<typeof zManufacturingShiftCalendar>;

const dayChange = {
  ...zManufacturingShiftDay.shape,
  /** Null leaves the day to its weekday. */
  shifts: shiftCount.nullable(),
};

const areDistinctWeekdays = distinctBy(({ weekday }: ManufacturingShiftWeekday) => weekday);

/** The calendar's entries of the floor's payload map. */
export const shiftCalendarPayloads = {
  save_shift_calendar: {
    week: list(zManufacturingShiftWeekday.strict(), 0, 7).refine(areDistinctWeekdays, 'Each weekday once').optional(),
    days: list(z.strictObject(dayChange), 0, 370).optional(),
  },
  save_shift_day: dayChange,
};

/** Midnight UTC of a day, or null for a text that names no real day. */
export const manufacturingCalendarDay = (day: string): Date | null =>
  isRealDay(day) ? new Date(startOfDay(day)) : null;

/** A day that differs from its weekday, or only carries a note. */
interface DayException {
  day: string;
  shifts?: number | null;
}

interface Calendar<Exception extends DayException> {
  week: readonly ManufacturingShiftWeekday[];
  days: readonly Exception[];
}

export interface ManufacturingExpandedShiftDay<Exception = ManufacturingShiftDay> {
  day: string;
  shifts: number;
  /** What the weekday alone would give. */
  templateShifts: number;
  exception: Exception | null;
}

const isWindow = (from: string, to: string) => isRealDay(from) && isRealDay(to) && from <= to;

function indexed<Exception extends DayException>({ week, days }: Calendar<Exception>) {
  const shiftsByWeekday = new Map(week.map(({ weekday, shifts }) => [weekday, shifts]));
  return {
    templateShiftsAt: (midnight: number) => shiftsByWeekday.get(weekdayOf(midnight)) ?? 0,
    exceptions: new Map(days.map((exception) => [exception.day, exception])),
  };
}

/** The days from `from` up to the day before `to`, with their shifts. Throws a range error for a bad window. */
export function manufacturingShiftDays<Exception extends DayException>(
  calendar: Calendar<Exception>,
  from: string,
  to: string,
): ManufacturingExpandedShiftDay<Exception>[] {
  if (!isWindow(from, to)) throw new RangeError(`Invalid calendar window ${from}…${to}`);
  const { templateShiftsAt, exceptions } = indexed(calendar);

  const days: ManufacturingExpandedShiftDay<Exception>[] = [];
  const end = startOfDay(to);
  for (let midnight = startOfDay(from); midnight < end; midnight += DAY_MS) {
    const day = dayOf(midnight);
    const templateShifts = templateShiftsAt(midnight);
    const exception = exceptions.get(day) ?? null;
    days.push({ day, shifts: exception?.shifts ?? templateShifts, templateShifts, exception });
  }
  return days;
}

/** The shifts from `from` up to the day before `to`. Null for a calendar that nobody has filled in, or a bad window. */
export function manufacturingShiftsBetween(calendar: Calendar<DayException>, from: string, to: string): number | null {
  const isEmpty = calendar.week.length === 0 && calendar.days.length === 0;
  if (isEmpty || !isWindow(from, to)) return null;
  const { templateShiftsAt, exceptions } = indexed(calendar);

  // By weekday and not day by day, for a window may span thousands of years.
  let sum = 0;
  for (let offset = 0; offset < 7; offset += 1)
    sum += Math.ceil((daysBetween(from, to) - offset) / 7) * templateShiftsAt(startOfDay(from) + offset * DAY_MS);
  for (const { day, shifts } of exceptions.values())
    if (shifts != null && isRealDay(day) && day >= from && day < to) sum += shifts - templateShiftsAt(startOfDay(day));
  return sum;
}
