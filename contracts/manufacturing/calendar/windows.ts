// The months and weeks that planning looks at.
import { addDays, daysBetween, isRealDay, startOfDay, weekdayOf } from '../../validation/calendar.ts';
import { manufacturingPeriodDays } from './months.ts';

export interface ManufacturingWindow {
  kind: 'month' | 'week';
  /** The month as "2025-01", or the ISO 8601 week as "2025-W01". */
  key: string;
  from: string;
  /** The day after the last. */
  to: string;
}

export function assertRealDay(day: string): void {
  if (!isRealDay(day)) throw new RangeError(`Invalid calendar date ${day}`);
}

/** A malformed month throws its issues, and "9999-12", whose end no day's text can name, a range error. */
export function manufacturingMonthWindow(month: string): ManufacturingWindow {
  const days = manufacturingPeriodDays(month);
  const from = `${month}-01`;
  return { kind: 'month', key: month, from, to: addDays(from, days) };
}

/** The week from Monday to Sunday that holds a day. Throws a range error for a text that names no real day. */
export function manufacturingWeekWindow(day: string): ManufacturingWindow {
  assertRealDay(day);
  const from = addDays(day, 1 - weekdayOf(startOfDay(day)));
  // A week belongs to the year of its Thursday.
  const thursday = addDays(from, 3);
  const year = thursday.slice(0, 4);
  const week = Math.floor(daysBetween(`${year}-01-01`, thursday) / 7) + 1;
  return { kind: 'week', key: `${year}-W${String(week).padStart(2, '0')}`, from, to: addDays(from, 7) };
}

/** The four to six weeks of a month, the first and the last cut to it. */
export function manufacturingMonthWeeks(month: string): ManufacturingWindow[] {
  const { from: start, to: end } = manufacturingMonthWindow(month);
  const weeks: ManufacturingWindow[] = [];
  for (let from = start; from < end; ) {
    const week = manufacturingWeekWindow(from);
    const to = week.to.startsWith(month) ? week.to : end;
    weeks.push({ ...week, from, to });
    from = to;
  }
  return weeks;
}
