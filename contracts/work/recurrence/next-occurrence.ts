// Days are reckoned here as the instants at which they begin.
import { DAY_MS, dayOf, isRealDay, startOfDate, startOfDay, weekdayOf } from '../../validation/calendar.ts';
import { type ParsedRrule, RRULE_DAYS, type RruleFrequency } from './rule-text.ts';

const WEEK_MS = 7 * DAY_MS;
const MAX_MONTHLY_TRIES = 400;

/** No later day can be written as a date text. */
const LAST_DAY = '9999-12-31';

/** The first day of a series that lies after a day, whatever the series' end. */
type Search = (rule: ParsedRrule, start: number, after: number) => number | null;

const nextDaily: Search = ({ interval }, start, after) => {
  if (after < start) return start;
  const step = interval * DAY_MS;
  return start + (Math.floor((after - start) / step) + 1) * step;
};

const nextWeekly: Search = ({ interval, byDay }, start, after) => {
  const weekdays = byDay.length > 0 ? byDay.map((day) => RRULE_DAYS.indexOf(day) + 1) : [weekdayOf(start)];
  const earliest = Math.max(start, after + DAY_MS);
  const firstMonday = start - (weekdayOf(start) - 1) * DAY_MS;
  const step = interval * WEEK_MS;
  // The last week of the series that begins by the earliest day holds the answer, or else the one after it does.
  const monday = firstMonday + Math.floor((earliest - firstMonday) / step) * step;
  const days = weekdays.map((weekday) => monday + (weekday - 1) * DAY_MS);
  return Math.min(...days.map((day) => (day < earliest ? day + step : day)));
};

const nextMonthly: Search = ({ interval }, start, after) => {
  if (after < start) return start;
  const first = new Date(start);
  const date = first.getUTCDate();
  for (let tries = 1; tries <= MAX_MONTHLY_TRIES; tries += 1) {
    const day = startOfDate(first.getUTCFullYear(), first.getUTCMonth() + 1 + tries * interval, date);
    // A month without that date rolls over into the next one, and is skipped.
    if (day > after && new Date(day).getUTCDate() === date) return day;
  }
  return null;
};

const searches: Record<RruleFrequency, Search> = { DAILY: nextDaily, WEEKLY: nextWeekly, MONTHLY: nextMonthly };

/**
 * The first day of a series strictly after the day `after`, given how many occurrences it has `produced`.
 * Null when the series is over, which a monthly one is after 400 steps, or when a day isn't in the calendar.
 */
export function nextOccurrence(rule: ParsedRrule, start: string, after: string, produced = 0): string | null {
  if (rule.count !== null && produced >= rule.count) return null;
  const end = rule.until ?? LAST_DAY;
  if (![start, after, end].every(isRealDay)) return null;

  const next = searches[rule.freq](rule, startOfDay(start), startOfDay(after));
  // A rule made by hand may have an interval that stands still or leads backwards.
  return next !== null && next > startOfDay(after) && next <= startOfDay(end) ? dayOf(next) : null;
}
