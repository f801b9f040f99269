/*
 * Tests the production demand from the input rules through the calculation to the projection that
 * carries its results. One full example fixes every figure, and short variations on an empty
 * demand then isolate the safety stock, surplus and shortfall. The largest accepted market list
 * checks that plain numbers stay exact.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import {
  calculateManufacturingDemand,
  type ManufacturingDemand,
  zManufacturingDemand,
  zManufacturingDemandProjection,
  zManufacturingDemandResult,
  zManufacturingMarketDemand,
} from './demand.ts';

const market = {
  country: 'RS',
  planned: 100,
  ordinaryOrdered: 130,
  ordinaryShipped: 30,
  additionalOrdered: 20,
  additionalShipped: 20,
  promoOrdered: 7,
  promoShipped: 2,
  carriedOver: 5,
};
/**
 * With no markets and no stock, a figure that differs from zero or null comes from the change
 * under test.
 */
const nothing = { markets: [], usableOnHand: 0, minimumStock: null, approvedUnfinished: 0 };
/**
 * Asks for ceil(10 × 100 / 30) = 34 units of safety stock.
 */
const tenDays = { days: 10, nextPeriodDemand: 100, nextPeriodDays: 30 };

test('what is to be produced is the markets’ remaining demand and the safety stock, less what is covered', () => {
  // Orders of 40 stay below the plan of 100, so the plan counts. The undefined carry-over must
  // come out as 0.
  const belowPlan = { ...market, country: 'ME', ordinaryOrdered: 40, carriedOver: undefined };
  const input = { markets: [market, belowPlan], usableOnHand: 150, minimumStock: 20, approvedUnfinished: 44 };
  const orders = { additionalDemand: 20, promoDemand: 7, shipped: 52 };
  // RS needs 130 + 20 + 7 - 52 + 5 = 110 and ME 75, together 185. The safety stock of 34 makes the
  // target 219, and 150 + 44 = 194 are covered, which leaves 25 to produce. The ending stock of 9
  // lasts floor(9 × 30 / 100) = 2 days.
  expect(calculateManufacturingDemand({ ...input, stockTarget: tenDays })).toStrictEqual({
    ...input,
    markets: [
      {
        ...orders,
        country: 'RS',
        ordinaryDemand: 130,
        ordinaryOverPlan: 30,
        carriedOver: 5,
        grossDemand: 157,
        remainingDemand: 110,
      },
      {
        ...orders,
        country: 'ME',
        ordinaryDemand: 100,
        ordinaryOverPlan: 0,
        carriedOver: 0,
        grossDemand: 127,
        remainingDemand: 75,
      },
    ],
    remainingDemand: 185,
    carriedOver: 5,
    targetDays: 10,
    safetyStock: 34,
    safetyFrom: 'target_days',
    target: 219,
    toProduce: 25,
    surplus: 0,
    projectedEnding: 9,
    projectedEndingDays: 2,
  });
});

// A minimum of 34 ties with the target days, and the tie goes to the minimum.
test.each<[Partial<ManufacturingDemand>, object]>([
  [{}, { safetyStock: 0, safetyFrom: null, minimumStock: null, targetDays: null, projectedEndingDays: null }],
  [{ minimumStock: 0 }, { safetyFrom: null, minimumStock: 0 }],
  [
    { minimumStock: 34, stockTarget: tenDays },
    { target: 34, safetyFrom: 'minimum' },
  ],
  [{ stockTarget: tenDays }, { target: 34, safetyFrom: 'target_days', projectedEndingDays: 0 }],
  [{ stockTarget: { ...tenDays, nextPeriodDemand: 0 } }, { safetyStock: 0, targetDays: 10, projectedEndingDays: null }],
  [
    { minimumStock: 5, usableOnHand: 8 },
    { toProduce: 0, surplus: 3, projectedEnding: 8 },
  ],
  [
    { markets: [market], usableOnHand: 8 },
    { toProduce: 102, projectedEnding: 0 },
  ],
])('the demand with %j has %j', (change, result) =>
  expect(calculateManufacturingDemand({ ...nothing, ...change })).toMatchObject(result),
);

test('the largest demand is exact and a valid result', () => {
  const most = 1_000_000_000;
  const figures = { planned: most, additionalOrdered: most, promoOrdered: most, carriedOver: most };
  // 250 is the most markets a demand accepts, and the two letters give each its own country, as
  // duplicates would be refused.
  const markets = Array.from({ length: 250 }, (_, at) => ({
    ...market,
    ...figures,
    country: String.fromCharCode(65 + (at % 26), 65 + Math.floor(at / 26)),
  }));
  const stockTarget = { days: 365, nextPeriodDemand: most, nextPeriodDays: 28 };
  const result = calculateManufacturingDemand({ ...nothing, markets, stockTarget });
  // Each market leaves 4,000,000,000 - 52, and 250 of them make the first figure. The second is
  // ceil(365 × 10^9 / 28).
  expect(zManufacturingDemandResult.parse(result).toProduce).toBe(999_999_987_000 + 13_035_714_286);
});

test('an invalid demand is not calculated', () =>
  expect(() => calculateManufacturingDemand({ ...nothing, markets: [market, market] })).toThrow(ZodError));

const overshipped = 'Shipped quantity exceeds the committed order quantity';

// Both kinds are over by one, and both are reported, not just the first found.
testChanges('a market', zManufacturingMarketDemand, market, [
  [{ promoShipped: 8, ordinaryShipped: 131 }, [`ordinaryShipped: ${overshipped}`, `promoShipped: ${overshipped}`]],
]);

testChanges('a demand', zManufacturingDemand, nothing, [
  [{ markets: [market, market] }, ['markets: Aggregate each country once for the same SKU and planning horizon']],
]);

const result = calculateManufacturingDemand(nothing);
const rowOf = (reason: string | null, result: unknown) => ({
  rows: [{ item_id: id, pending_proposal_id: null, reason, result }],
});

// A row needs either a result or a reason: both together fail, and so does neither.
testChanges('a projection', zManufacturingDemandProjection, { period: '2026-03', ...rowOf(null, result) }, [
  [rowOf('stock', null), []],
  [rowOf(null, null), ['rows.0: Unavailable demand requires a reason']],
  [rowOf('stock', result), ['rows.0: Unavailable demand requires a reason']],
]);
