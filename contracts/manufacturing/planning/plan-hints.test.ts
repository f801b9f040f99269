/*
 * Checks the two planning aids with May 2024 as the running month: the hint drawn from past
 * months, and what earlier orders carry over. The hint's cases sit on the borders of its windows
 * and on sums that end in a half.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { id, otherId } from '../../testing/samples.ts';
import { manufacturingCarriedOver, suggestManufacturingPlan } from './plan-hints.ts';

const hintFor = (targetPeriod: string, shipped: Record<string, number>) =>
  suggestManufacturingPlan({
    history: Object.entries(shipped).map(([period, quantity]) => ({ period, quantity })),
    currentPeriod: '2024-05',
    targetPeriod,
  });

/**
 * February to April give 601 / 3, rounded to 200. May is still running, so its 50 stays out.
 */
const spring = { '2024-02': 100, '2024-03': 200, '2024-04': 301, '2024-05': 50 };

// A year-ago month without entries gives 0 if the history starts before it, as in the third row,
// and null if the history starts later.
test.each([
  ['2024-06', { ...spring, '2023-06': 900 }, true, 200, 900],
  ['2024-06', spring, true, 200, null],
  ['2024-06', { '2023-01': 7, '2024-04': 1.5 }, true, 1, 0],
  ['2025-04', { '2024-03': 200, '2024-04': 300.5 }, false, null, 301],
  // In doubles these add up to a hair less than 4.5.
  ['2024-06', { '2024-02': 0.1, '2024-03': 4.1, '2024-04': 0.3 }, true, 2, null],
  ['2025-05', spring, true, 200, null],
  ['2024-06', {}, false, null, null],
])('the hint for %s in May 2024 after %j', (target, shipped, enoughHistory, average, lastYear) =>
  expect(hintFor(target, shipped)).toEqual({ enoughHistory, average, lastYear }),
);

// 25 × 1.9 is 47.5 and 1005 × 0.1 is 100.5; a sum that drifted below the half would round down.
test.each([
  [25, 1.9, 48],
  [1005, 0.1, 101],
])('%i entries of %d add up to a half, and round to %i', (count, quantity, lastYear) => {
  const history = Array(count).fill({ period: '2023-06', quantity });
  expect(suggestManufacturingPlan({ history, currentPeriod: '2024-05', targetPeriod: '2024-06' }).lastYear).toBe(
    lastYear,
  );
});

// January 2030 lies outside both windows, yet it throws, since all quantities are parsed before
// any are summed.
test('a history with a bad entry gives no hint', () =>
  expect(() => hintFor('2024-06', { '2030-01': Number.NaN })).toThrow(ZodError));

test('only the running month carries over what confirmed earlier orders still owe of the item', () => {
  const line = { item_id: id, quantity: 10, shipped_quantity: 4 };
  const order = { status: 'confirmed', period: '2024-04', country: 'RS', lines: [line] } as const;
  // RS owes 6 from April and 6 from December. The first DE line is shipped 2 beyond its order and
  // is skipped, not set against the 6 that DE owes, so RS also enters the map first.
  const orders = [
    { ...order, country: 'DE', lines: [{ ...line, shipped_quantity: 12 }] },
    { ...order, lines: [line, { ...line, item_id: otherId }] },
    { ...order, period: '2023-12' },
    { ...order, country: 'DE' },
    { ...order, period: '2024-05' },
    { ...order, status: 'draft' as const },
  ];
  const carriedInto = (period: string) =>
    manufacturingCarriedOver({ period, currentPeriod: '2024-05', itemId: id, orders });
  expect([...carriedInto('2024-05')]).toEqual([
    ['RS', 12],
    ['DE', 6],
  ]);
  expect(carriedInto('2024-06').size).toBe(0);
});
