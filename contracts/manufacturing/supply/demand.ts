// How much of one finished item must still be produced for one planning horizon. Quantities are in its base unit.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { areDistinct, countryCode, findings, integer, list, oneOf, safeInteger } from '../../validation/vocabulary.ts';
import { manufacturingOrderKinds } from '../orders/orders.ts';
import { zManufacturingPeriod, zManufacturingQuantity, zManufacturingStockTargetDays } from '../values.ts';

/** One market's sales plan, and of each kind of order what is committed and what of that has been shipped. */
export const zManufacturingMarketDemand = z
  .strictObject({
    country: countryCode,
    planned: zManufacturingQuantity,
    ordinaryOrdered: zManufacturingQuantity,
    ordinaryShipped: zManufacturingQuantity,
    additionalOrdered: zManufacturingQuantity,
    additionalShipped: zManufacturingQuantity,
    promoOrdered: zManufacturingQuantity,
    promoShipped: zManufacturingQuantity,
    /** What was left unshipped before the horizon began. */
    carriedOver: zManufacturingQuantity.optional(),
  })
  .check(
    findings(function* (market) {
      for (const kind of manufacturingOrderKinds)
        if (market[`${kind}Shipped`] > market[`${kind}Ordered`])
          yield { message: 'Shipped quantity exceeds the committed order quantity', path: [`${kind}Shipped`] };
    }),
  );
export type ManufacturingMarketDemand = z.infer<typeof zManufacturingMarketDemand>;

export const zManufacturingDemand = z
  .strictObject({
    markets: list(zManufacturingMarketDemand, 0, 250),
    usableOnHand: zManufacturingQuantity,
    /** Null where none is set. */
    minimumStock: zManufacturingQuantity.nullable(),
    /** What approved production has yet to finish. */
    approvedUnfinished: zManufacturingQuantity,
    /** The stock to end with, in days of the next period's demand. */
    stockTarget: z
      .strictObject({
        days: zManufacturingStockTargetDays,
        nextPeriodDemand: zManufacturingQuantity,
        nextPeriodDays: integer(28, 31),
      })
      .nullish(),
  })
  .refine(({ markets }) => areDistinct(markets.map(({ country }) => country)), {
    error: 'Aggregate each country once for the same SKU and planning horizon',
    path: ['markets'],
  });
export type ManufacturingDemand = z.infer<typeof zManufacturingDemand>;

/** A sum of quantities, which may be more than one quantity can be. */
const total = safeInteger(0);

const marketResult = z.strictObject({
  country: countryCode,
  /** The plan, or the ordinary orders where they exceed it. */
  ordinaryDemand: total,
  ordinaryOverPlan: total,
  additionalDemand: total,
  promoDemand: total,
  carriedOver: total,
  /** The three demands, without what is carried over. */
  grossDemand: total,
  shipped: total,
  remainingDemand: total,
});

export const zManufacturingDemandResult = z.strictObject({
  markets: list(marketResult),
  remainingDemand: total,
  carriedOver: total,
  minimumStock: total.nullable(),
  targetDays: zManufacturingStockTargetDays.nullable(),
  /** The larger of the minimum and the stock for the target days. */
  safetyStock: total,
  /** Null where there is no safety stock. */
  safetyFrom: oneOf(['minimum', 'target_days']).nullable(),
  usableOnHand: total,
  /** Never set by `calculateManufacturingDemand`. */
  promisedElsewhere: total.optional(),
  approvedUnfinished: total,
  /** The remaining demand and the safety stock. */
  target: total,
  toProduce: total,
  surplus: total,
  /** What is left at the horizon's end if nothing more is approved. */
  projectedEnding: total,
  /** How long that lasts in the next period. Null without a stock target, or without demand then. */
  projectedEndingDays: integer(0).nullable(),
});
export type ManufacturingDemandResult = z.infer<typeof zManufacturingDemandResult>;

const projectionRow = z
  .strictObject({
    item_id: zId,
    pending_proposal_id: zId.nullable(),
    /** Why there is no result. */
    reason: oneOf(['packaging', 'stock']).nullable(),
    result: zManufacturingDemandResult.nullable(),
  })
  .refine(({ result, reason }) => (result === null) === (reason !== null), 'Unavailable demand requires a reason');

/** The demand of many items for one month. */
export const zManufacturingDemandProjection = z.strictObject({
  period: zManufacturingPeriod,
  rows: list(projectionRow),
});
export type ManufacturingDemandProjection = z.infer<typeof zManufacturingDemandProjection>;

function demandOf({ country, planned, carriedOver = 0, ...orders }: ManufacturingMarketDemand) {
  const ordinaryDemand = Math.max(planned, orders.ordinaryOrdered);
  const grossDemand = ordinaryDemand + orders.additionalOrdered + orders.promoOrdered;
  const shipped = orders.ordinaryShipped + orders.additionalShipped + orders.promoShipped;
  return {
    country,
    ordinaryDemand,
    ordinaryOverPlan: ordinaryDemand - planned,
    additionalDemand: orders.additionalOrdered,
    promoDemand: orders.promoOrdered,
    carriedOver,
    grossDemand,
    shipped,
    remainingDemand: grossDemand - shipped + carriedOver,
  };
}

function safetyOf(
  minimum: number,
  forTargetDays: number,
): Pick<ManufacturingDemandResult, 'safetyStock' | 'safetyFrom'> {
  if (forTargetDays > minimum) return { safetyStock: forTargetDays, safetyFrom: 'target_days' };
  return { safetyStock: minimum, safetyFrom: minimum > 0 ? 'minimum' : null };
}

/** An invalid input throws its issues. Its bounds keep every figure below 2^53, so plain numbers are exact. */
export function calculateManufacturingDemand(input: ManufacturingDemand): ManufacturingDemandResult {
  const demand = zManufacturingDemand.parse(input);
  const { usableOnHand, minimumStock, approvedUnfinished, stockTarget } = demand;
  const markets = demand.markets.map(demandOf);
  const remainingDemand = markets.reduce((sum, market) => sum + market.remainingDemand, 0);

  const active = stockTarget && stockTarget.nextPeriodDemand > 0 ? stockTarget : null;
  const forTargetDays = active ? Math.ceil((active.days * active.nextPeriodDemand) / active.nextPeriodDays) : 0;
  const safety = safetyOf(minimumStock ?? 0, forTargetDays);

  const covered = usableOnHand + approvedUnfinished;
  const target = remainingDemand + safety.safetyStock;
  const projectedEnding = Math.max(0, covered - remainingDemand);
  return {
    markets,
    remainingDemand,
    carriedOver: markets.reduce((sum, market) => sum + market.carriedOver, 0),
    minimumStock,
    targetDays: stockTarget?.days ?? null,
    ...safety,
    usableOnHand,
    approvedUnfinished,
    target,
    toProduce: Math.max(0, target - covered),
    surplus: Math.max(0, covered - target),
    projectedEnding,
    projectedEndingDays: active && Math.floor((projectedEnding * active.nextPeriodDays) / active.nextPeriodDemand),
  };
}
