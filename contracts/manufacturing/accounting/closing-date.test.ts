/*
 * Checks both ends of the window for a closing date, the forms in which the current time may come,
 * and that the caller's Date isn't changed.
 */
import { expect, test } from 'vitest';
import { accountingClosingDateValid } from './closing-date.ts';

// 02:00 at +0300 on 15 June is 23:00 UTC on 14 June, so a year later 15 June 2025 hasn't begun and
// fails. A year after 29 February 2024 rolls over to 1 March 2025, which makes 2 March too late.
test.each([
  ['2000-01-01', '2024-06-15T00:00:00Z', true],
  ['1999-12-31', '2024-06-15T00:00:00Z', false],
  ['2024-02-30', '2024-06-15T00:00:00Z', false],
  ['2024-1-05', '2024-06-15T00:00:00Z', false],
  ['2025-06-15', '2024-06-15T00:00:00Z', true],
  ['2025-06-15', '2024-06-15T02:00:00+0300', false],
  ['2025-03-01', Date.UTC(2024, 1, 29, 12), true],
  ['2025-03-02', Date.UTC(2024, 1, 29, 12), false],
  ['2024-01-01', 'some day', false],
  ['2024-01-01', Number.NaN, false],
  ['2024-01-01', undefined, true],
])('the closing date %s, read at %s, is plausible: %s', (day, now, isValid) => {
  expect(accountingClosingDateValid(day, now)).toBe(isValid);
});

test('the caller’s date stays where it is', () => {
  const now = new Date('2024-06-15T00:00:00Z');
  expect(accountingClosingDateValid('2025-06-15', now)).toBe(true);
  // The year is moved with setUTCFullYear, which changes a Date in place; without the copy this
  // would read 2025.
  expect(now.getUTCFullYear()).toBe(2024);
});
