export interface CalendarEvent {
  id: string;
  title: string;
  description: string;
  link: string;
  start: Date;
  minutes: number;
  /** How often the event has moved, so that calendars know which version is the newer one. */
  revision: number;
}

const stamp = (date: Date) => `${date.toISOString().slice(0, 19).replaceAll(/[-:]/g, '')}Z`;

const escaped = (text: string) => text.replaceAll(/[\\;,]/g, '\\$&').replaceAll(/\r?\n/g, '\\n');

const lineBytes = 75;

/** Lines hold at most 75 bytes; a longer one goes on in the next, after a blank, and no character is cut in two. */
function folded(line: string): string {
  let result = '';
  let room = lineBytes;
  for (const character of line) {
    const bytes = Buffer.byteLength(character);
    if (bytes > room) {
      result += '\r\n ';
      room = lineBytes - 1;
    }
    result += character;
    room -= bytes;
  }
  return result;
}

/** An iCalendar file that calendar applications subscribe to. */
export function calendarFile(name: string, events: CalendarEvent[], now = new Date()): string {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Tallora//Programmes//EN',
    'CALSCALE:GREGORIAN',
    'METHOD:PUBLISH',
    `X-WR-CALNAME:${escaped(name)}`,
    'REFRESH-INTERVAL;VALUE=DURATION:PT1H',
    'X-PUBLISHED-TTL:PT1H',
    ...events.flatMap((event) => [
      'BEGIN:VEVENT',
      `UID:${event.id}@tallora`,
      `DTSTAMP:${stamp(now)}`,
      `DTSTART:${stamp(event.start)}`,
      `DTEND:${stamp(new Date(event.start.getTime() + event.minutes * 60_000))}`,
      `SEQUENCE:${event.revision}`,
      `SUMMARY:${escaped(event.title)}`,
      // Google's and Outlook's calendars don't show an event's own link.
      `DESCRIPTION:${escaped(`${event.description}\n${event.link}`)}`,
      `URL:${event.link}`,
      'END:VEVENT',
    ]),
    'END:VCALENDAR',
  ];
  return lines.map((line) => `${folded(line)}\r\n`).join('');
}
