/*
 * Pins the edges of the company calendar: which zone names pass the strict check, which date an
 * instant has in a zone, and where a week begins.
 */
import { expect, test } from 'vitest';
import { companyToday, companyWeekDays, isIanaTimeZone, startOfCompanyWeek } from './company-calendar.ts';

test.each([
  ['UTC', true],
  ['America/Argentina/Buenos_Aires', true],
  ['utc', false],
  ['GMT', false],
  ['Europe/Moscow ', false],
  ['Europe/Atlantis', false],
  [['UTC'], false],
])('%j is a zone by its full name: %s', (value, isZone) => expect(isIanaTimeZone(value)).toBe(isZone));

test('today is the date in the zone, and an unknown zone has none', () => {
  // Moscow is three hours ahead of UTC, so there it is already 01:30 on 2 March.
  const instant = new Date('2026-03-01T22:30:00Z');
  expect(companyToday('Europe/Moscow', instant)).toBe('2026-03-02');
  expect(companyToday('UTC', instant)).toBe('2026-03-01');
  expect(() => companyToday('Europe/Atlantis', instant)).toThrow(RangeError);
});

// Wednesday is day 3. With a start on day 4 the way back is (3 - 4 + 7) % 7 = 6 days, to 26
// February.
test.each([
  [1, '2026-03-02'],
  [3, '2026-03-04'],
  [4, '2026-02-26'],
  [7, '2026-03-01'],
])('where weeks begin on day %d, that of Wednesday 4 March begins on %s', (weekStart, first) =>
  expect(startOfCompanyWeek('2026-03-04', weekStart)).toBe(first),
);

test('a week runs across the end of a year', () =>
  expect(companyWeekDays('2025-01-05', 1).join(' ')).toBe(
    '2024-12-30 2024-12-31 2025-01-01 2025-01-02 2025-01-03 2025-01-04 2025-01-05',
  ));
