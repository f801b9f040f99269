/*
 * Covers the three layers of lot selection: whether a single lot is fit on a given day, how lots
 * are ordered, and how a quantity is drawn from them. The picking tests rely on the other two,
 * since the picker sorts with the same comparison and asks the same fitness check about each lot
 * with a free balance.
 */
import { describe, expect, test } from 'vitest';
import { ZodError } from 'zod';
import { at, later } from '../../testing/samples.ts';
import { compareManufacturingLotsFefo, manufacturingLotUnfit, pickManufacturingLotsFefo } from './fefo.ts';

const on = '2026-03-10';

// The days required are rounded up: 75 percent of 30 is 22.5, so 23 must be left, and from 10
// March that is reached on 2 April, not on 1 April. For 375 days at 8.8 percent the answer must
// stay 33, without floating-point noise pushing it to 34.
test.each([
  [30, 0, '2026-03-09', 'expired'],
  [30, 0, '2026-02-30', 'expired'],
  [30, 0, '2026-03-10', null],
  [30, 1, '2026-03-10', 'short_shelf_life'],
  [30, 75, '2026-04-01', 'short_shelf_life'],
  [30, 75, '2026-04-02', null],
  [100, 7, '2026-03-17', null],
  [375, 8.8, '2026-04-11', 'short_shelf_life'],
  [375, 8.8, '2026-04-12', null],
  [30, 1, null, 'expiry_unknown'],
  [30, 0, null, null],
  [null, 75, '2020-01-01', null],
])(
  'with a shelf life of %s days and %d percent required, a lot best before %s is unfit as %s',
  (shelfLifeDays, requiredPercent, bestBefore, reason) =>
    expect(manufacturingLotUnfit({ shelfLifeDays, requiredPercent, bestBefore, on })).toBe(reason),
);

// The throw matters because a day count of NaN would fail both comparisons in the check and come
// out as null, which means fit.
test('a lot with a malformed date is never called fit', () =>
  expect(() => manufacturingLotUnfit({ shelfLifeDays: 30, requiredPercent: 0, bestBefore: '9.3.2026', on })).toThrow(
    ZodError,
  ));

test('lots go by best-before date, undated ones last, then by age and identifier', () => {
  // Each neighbouring pair is decided by a different rule or level: d leads by date although
  // produced later, c by age, a by identifier. A missing date and a null one count as equal, so f
  // precedes e by age.
  const inOrder = [
    { id: 'd', produced_at: later, best_before: '2026-04-01' },
    { id: 'c', produced_at: at, best_before: '2026-04-02' },
    { id: 'a', produced_at: later, best_before: '2026-04-02' },
    { id: 'b', produced_at: later, best_before: '2026-04-02' },
    { id: 'f', produced_at: at },
    { id: 'e', produced_at: later, best_before: null },
  ];
  inOrder.forEach((one, place) => {
    const signs = inOrder.map((other) => Math.sign(compareManufacturingLotsFefo(one, other)));
    expect(signs).toEqual(inOrder.map((_, otherPlace) => Math.sign(place - otherPlace)));
  });
});

describe('picking', () => {
  const lot = (id: string, best_before: string | null, quantity: number, blocked_quantity = 0) => ({
    id,
    produced_at: at,
    best_before,
    quantity,
    blocked_quantity,
  });
  const undated = lot('undated', null, 100);
  const late = lot('late', '2026-05-01', 50);
  const early = lot('early', '2026-04-01', 30, 10);
  const expired = lot('expired', '2026-03-01', 5);
  // Freezing makes an in-place sort throw, so the picker has to work on a copy. The blocked lot
  // has a free balance of 5 - 6 = -1 and must appear in neither list.
  const lots = Object.freeze([undated, late, lot('blocked', '2026-03-02', 5, 6), early, expired]);
  const terms = { lots, shelfLifeDays: 60, requiredPercent: 10, on };

  // A request is cut to whole units and never falls below zero: 25.9 becomes 25, of which early
  // gives its free 20 and late the other 5.
  test.each([
    [25.9, { early: 20, late: 5 }, 0],
    [20, { early: 20 }, 0],
    [100, { early: 20, late: 50 }, 30],
    [-3, {}, 0],
  ])('%d takes %o, misses %d and lists every unfit lot with a free balance', (quantity, taken, missing) => {
    const result = pickManufacturingLotsFefo({ ...terms, quantity });
    expect(result.picks.map((pick) => [pick.lot.id, pick.quantity])).toEqual(Object.entries(taken));
    expect(result.missing).toBe(missing);
    expect(result.skipped).toEqual([
      { lot: expired, reason: 'expired' },
      { lot: undated, reason: 'expiry_unknown' },
    ]);
  });

  // Without a shelf life the expired lot is fit and sorts first. The identity check shows that
  // picks hold the lot object passed in, not a copy.
  test('of an item without a shelf life takes any lot, and hands back the caller’s own', () => {
    const { picks, skipped } = pickManufacturingLotsFefo({ ...terms, shelfLifeDays: null, quantity: 1 });
    expect(picks[0]?.lot).toBe(expired);
    expect(skipped).toEqual([]);
  });
});
