import { addDays, dayFormPattern, dayOf, daysBetween, isRealDay, weekdayOf } from '../validation/calendar.ts';
import { isFiniteNumber } from '../validation/plain-numbers.ts';

/** Two days as "YYYY-MM-DD", both of which belong to the period. */
export interface FinanceReportingPeriod {
  from: string;
  to: string;
}

/** Whether a value has the form "YYYY-MM-DD". The calendar is not asked: month 13 passes. */
export const isIsoDate = (value: unknown) => typeof value === 'string' && dayFormPattern.test(value);

const THURSDAY = 4;

/**
 * The seven days, in UTC, that hold an instant.
 * Throws "invalid_date" for an invalid `Date`, and where a day of the week would leave the years 0000 to 9999.
 * `weekStart` is 1 for Monday to 7 for Sunday, and other numbers wrap round. With anything else the week begins on
 * Thursday, unlike the company's week.
 */
export function financeWeekBounds(date: Date, weekStart?: unknown): FinanceReportingPeriod {
  const firstWeekday = isFiniteNumber(weekStart) ? Math.trunc(weekStart) % 7 : THURSDAY;
  const daysIntoWeek = (weekdayOf(date) - firstWeekday + 7) % 7;
  const from = addDays(dayOf(date), -daysIntoWeek);
  return { from, to: addDays(from, 6) };
}

/**
 * The period of as many days that ends the day before `from`. One that ends before it begins counts as a single day.
 * Throws "invalid_date" for a text that is no day of the calendar, and where the period would begin before the year 0000.
 */
export function previousPeriod(from: string, to: string): FinanceReportingPeriod & { days: number } {
  if (!isRealDay(from) || !isRealDay(to)) throw new RangeError('invalid_date');
  const days = Math.max(1, daysBetween(from, to) + 1);
  return { from: addDays(from, -days), to: addDays(from, -1), days };
}
