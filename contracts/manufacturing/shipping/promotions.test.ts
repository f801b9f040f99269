/*
 * Checks the day by which goods for a promotion must ship, and which field of a promotion's dates
 * is reported as wrong.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { manufacturingPromoShipBy, manufacturingPromoWindowIssue } from './promotions.ts';

/**
 * RS occurs twice to show that its first entry counts: 14 days before 2024-01-10 is 2023-12-27,
 * while the second would give 2024-01-09. A null lead time and a market that is not listed both
 * leave the start day itself.
 */
const leadTimes = [
  { country: 'RS', lead_days: 14 },
  { country: 'RS', lead_days: 1 },
  { country: 'KZ', lead_days: null },
  { country: 'UZ', lead_days: 400 },
];

test.each([
  ['RS', '2023-12-27'],
  ['KZ', '2024-01-10'],
  ['DE', '2024-01-10'],
])('goods for a promotion from 2024-01-10 in %s ship by %s', (market, day) => {
  expect(manufacturingPromoShipBy('2024-01-10', leadTimes, market)).toBe(day);
});

// An end 366 days after the start passes and one 367 days after it does not. Where both the end
// and the shipping day are wrong, the end is reported.
test.each([
  [null, null, null, null],
  ['2024-03-01', null, null, 'promo_window_incomplete'],
  [null, '2024-03-01', null, 'promo_window_incomplete'],
  [null, null, '2024-03-01', 'promo_window_incomplete'],
  ['2024-03-01', '2024-02-28', '2024-04-01', 'promo_ends_on'],
  ['2024-03-01', '2024-03-01', '2024-03-01', null],
  ['2024-03-01', '2025-03-02', null, null],
  ['2024-03-01', '2025-03-03', null, 'promo_ends_on'],
  ['2024-03-01', '2024-03-31', '2024-04-01', 'ship_by'],
  ['2024-03-01', '2024-03-31', '2024-02-15', null],
])('a promotion from %s to %s that ships by %s has the issue %s', (startsOn, endsOn, shipBy, issue) => {
  expect(manufacturingPromoWindowIssue({ startsOn, endsOn, shipBy })).toBe(issue);
});

test('a lead time of over a year and texts that are no days are refused', () => {
  // The 400 days of UZ are in the list for the other markets too, but are refused only when UZ is
  // asked for.
  expect(() => manufacturingPromoShipBy('2024-01-10', leadTimes, 'UZ')).toThrow(ZodError);
  expect(() => manufacturingPromoShipBy('2024-13-10', leadTimes, 'RS')).toThrow(ZodError);
  const window = { startsOn: '2024-03-01', endsOn: '2024-03-31', shipBy: null };
  expect(() => manufacturingPromoWindowIssue({ ...window, startsOn: '2024-00-01' })).toThrow(ZodError);
  expect(() => manufacturingPromoWindowIssue({ ...window, shipBy: '' })).toThrow(ZodError);
});
