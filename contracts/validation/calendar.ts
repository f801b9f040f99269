// Days and instants as texts. Days begin at midnight UTC, so nothing here depends on the machine's time zone.

const leapDay = String.raw`(?:\d\d(?:0[48]|[2468][048]|[13579][26])|(?:[02468][048]|[13579][26])00)-02-29`;
const otherDay = String.raw`\d{4}-(?:(?:0[13578]|1[02])-(?:0[1-9]|[12]\d|3[01])|(?:0[469]|11)-(?:0[1-9]|[12]\d|30)|02-(?:0[1-9]|1\d|2[0-8]))`;
const day = `(?:${leapDay}|${otherDay})`;
const timeOfDay = String.raw`(?:[01]\d|2[0-3]):[0-5]\d`;

/** An instant: seconds are required, the offset may leave out its colon and its digits have no range. */
export const timestampPattern = new RegExp(String.raw`^${day}T${timeOfDay}:[0-5]\d(?:\.\d+)?(?:Z|[+-]\d\d:?\d\d)$`);

export const timeOfDayPattern = new RegExp(`^${timeOfDay}$`);
export const dayFormPattern = /^\d{4}-\d{2}-\d{2}$/;
export const realDayPattern = new RegExp(`^${day}$`);

const iso8601 = new RegExp(
  String.raw`^(${day})(?:T(${timeOfDay})(?::([0-5]\d)(?:\.(\d+))?)?(?:Z|([+-]\d\d)(?::?(\d\d))?)?)?$`,
);

/**
 * The milliseconds since 1970 of an ISO 8601 day or instant, in UTC unless it names an offset.
 * NaN for every other text and for an offset like "+99:99", so ask in a way that NaN fails.
 */
export function instantOf(timestamp: string): number {
  const [, date, time = '00:00', seconds = '00', fraction = '', offsetHours = '+00', offsetMinutes = '00'] =
    iso8601.exec(timestamp) ?? [];
  if (!date) return Number.NaN;
  // The one form that every JavaScript engine reads alike.
  return Date.parse(`${date}T${time}:${seconds}.${fraction.slice(0, 3).padEnd(3, '0')}${offsetHours}:${offsetMinutes}`);
}

export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

/** Whether a text names a day that stands in the calendar. */
export const isRealDay = (text: string) => realDayPattern.test(text);

/** The start of a day, with months from 1. What is too much rolls over, and the year 50 isn't 1950 as in `Date.UTC`. */
export const startOfDate = (year: number, month: number, date: number) =>
  new Date(0).setUTCFullYear(year, month - 1, date);

/** The milliseconds since 1970 at which a day begins. 30 February rolls over into March; NaN for another form. */
export const startOfDay = (day: string) =>
  dayFormPattern.test(day)
    ? startOfDate(Number(day.slice(0, 4)), Number(day.slice(5, 7)), Number(day.slice(8)))
    : Number.NaN;

/** The day that an instant falls on. Throws a range error outside the years 0000 to 9999, which have no such text. */
export function dayOf(instant: number | Date): string {
  const date = new Date(instant);
  const year = date.getUTCFullYear();
  if (!(year >= 0 && year <= 9999)) throw new RangeError('invalid_date');
  return date.toISOString().slice(0, 10);
}

export const addDays = (day: string, days: number) => dayOf(startOfDay(day) + days * DAY_MS);

/** Negative when the second day is the earlier one. */
export const daysBetween = (from: string, to: string) => (startOfDay(to) - startOfDay(from)) / DAY_MS;

/** Monday is 1, Sunday 7. */
export const weekdayOf = (instant: number | Date) => new Date(instant).getUTCDay() || 7;
