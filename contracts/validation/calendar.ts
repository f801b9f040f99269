// Patterns of dates and times in texts. A day counts only when it stands in the calendar.

const leapDay = String.raw`(?:\d\d(?:0[48]|[2468][048]|[13579][26])|(?:[02468][048]|[13579][26])00)-02-29`;
const otherDay = String.raw`\d{4}-(?:(?:0[13578]|1[02])-(?:0[1-9]|[12]\d|3[01])|(?:0[469]|11)-(?:0[1-9]|[12]\d|30)|02-(?:0[1-9]|1\d|2[0-8]))`;
const day = `(?:${leapDay}|${otherDay})`;
const timeOfDay = String.raw`(?:[01]\d|2[0-3]):[0-5]\d`;

/** An instant: seconds are required, the offset may leave out its colon and its digits have no range. */
export const timestampPattern = new RegExp(String.raw`^${day}T${timeOfDay}:[0-5]\d(?:\.\d+)?(?:Z|[+-]\d\d:?\d\d)$`);

/** Hours and minutes from 00:00 to 23:59. */
export const timeOfDayPattern = new RegExp(`^${timeOfDay}$`);

/** The milliseconds since 1970 of a timestamp. Not every JavaScript engine reads an offset without its colon. */
export const instantOf = (timestamp: string) => Date.parse(timestamp.replace(/([+-]\d\d)(\d\d)$/, '$1:$2'));
