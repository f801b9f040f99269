import { addDays, startOfDay, weekdayOf } from '../../validation/calendar.ts';
import { storedNumber, storedText } from '../../validation/stored-values.ts';
import { isoWeekday } from '../../validation/vocabulary.ts';

export const COMPANY_TIMEZONE_KEY = 'company_timezone';
export const DEFAULT_COMPANY_TIMEZONE = 'Europe/Moscow';

const MAX_ZONE_LENGTH = 64;

function isKnownZone(name: string, form: RegExp): boolean {
  if (name.length > MAX_ZONE_LENGTH || !form.test(name)) return false;
  try {
    new Intl.DateTimeFormat('en', { timeZone: name });
    return true;
  } catch {
    return false;
  }
}

/** Any name that the time-zone database takes, "GMT" and "utc" too, spelt as it was stored. */
export function parseCompanyTimeZone(value: unknown): string {
  const name = storedText(value);
  return isKnownZone(name, /^[\w+/-]+$/) ? name : DEFAULT_COMPANY_TIMEZONE;
}

/** Stricter than `parseCompanyTimeZone`: only "UTC" and known names of the form "Area/Place". */
export const isIanaTimeZone = (value: unknown): boolean =>
  typeof value === 'string' && isKnownZone(value, /^(?:UTC|[A-Za-z]+(?:\/[\w+-]+)+)$/);

/** The calendar date of an instant in a zone, or in the machine's own. Throws a range error on an unknown zone. */
export function companyToday(timeZone?: string, instant = new Date()): string {
  const format = new Intl.DateTimeFormat('en', { timeZone, year: 'numeric', month: '2-digit', day: '2-digit' });
  const {
    year = '',
    month,
    day,
  } = Object.fromEntries(format.formatToParts(instant).map(({ type, value }) => [type, value]));
  return `${year.padStart(4, '0')}-${month}-${day}`;
}

/** A day of the week: Monday is 1, Sunday 7. */
export const zIsoDow = isoWeekday;

export const WEEK_START_KEY = 'week_start';
export const DEFAULT_WEEK_START = 1;

/** Only a text is turned into a number: true and [3] give the default. */
export const parseWeekStart = (value: unknown) =>
  zIsoDow.safeParse(typeof value === 'string' ? storedNumber(value) : value).data ?? DEFAULT_WEEK_START;

/** Moves a calendar date by whole days; a negative number goes back. */
export const addCompanyDays = addDays;

/** The first day of the week that holds a date, where weeks begin on the given `zIsoDow`. */
export const startOfCompanyWeek = (date: string, weekStart: number) =>
  addDays(date, -((weekdayOf(startOfDay(date)) - weekStart + 7) % 7));

/** The seven dates of the week that holds a date. */
export function companyWeekDays(date: string, weekStart: number): string[] {
  const first = startOfCompanyWeek(date, weekStart);
  return Array.from({ length: 7 }, (_, days) => addDays(first, days));
}
