/*
 * Builds a calendar from one event in several scripts and checks it twice: the raw lines for their
 * length, the unfolded ones for their content.
 */
import { expect, test } from 'vitest';
import { calendarFile } from './calendar-file.ts';

test('calendar applications can read a long event in any script', () => {
  // The event crosses the end of February: 23:30 plus 60 minutes has to become 00:30 on 1 March.
  const event = {
    id: 'makers-4',
    title: 'Versand, Zoll; Rückgabe',
    description: `${'Доставка без сюрпризов 🚚 '.repeat(8)}\nJonas Berg`,
    link: 'http://localhost/p/makers',
    start: new Date('2026-02-28T23:30:00Z'),
    minutes: 60,
    revision: 1,
  };
  const file = calendarFile('Makers', [event], new Date('2026-02-01T08:00:00.123Z'));

  const lines = file.split('\r\n');
  // The last line ends in a line break too, so the split leaves an empty item behind it.
  expect(lines.pop()).toBe('');
  expect(Math.max(...lines.map((line) => Buffer.byteLength(line)))).toBeLessThanOrEqual(75);
  expect(file).not.toContain('\uFFFD');

  const unfolded = file.replaceAll('\r\n ', '').split('\r\n');
  expect(unfolded).toEqual(
    expect.arrayContaining([
      'DTSTAMP:20260201T080000Z',
      'DTSTART:20260228T233000Z',
      'DTEND:20260301T003000Z',
      'SUMMARY:Versand\\, Zoll\\; Rückgabe',
      `DESCRIPTION:${'Доставка без сюрпризов 🚚 '.repeat(8)}\\nJonas Berg\\nhttp://localhost/p/makers`,
    ]),
  );
});
