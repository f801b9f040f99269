import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { countryCode, integer, text } from '../../validation/vocabulary.ts';
import { addManufacturingDays } from '../calendar/days.ts';
import { type CustomerOrMarket, hasOneOwner, type ManufacturingOrderTarget, termsFor } from '../customer-or-market.ts';
import { zManufacturingDate } from '../values.ts';

const shelfLifeDays = integer(1, 36_500);
const warnDays = integer(0, 36_500);
const percent = integer(0, 100);

export const zManufacturingItemShelfLife = z.object({
  id: zId,
  tenant_id: zId,
  item_id: zId,
  /** From production to best-before. */
  shelf_life_days: shelfLifeDays,
  /** Null where the item has no warning window of its own. */
  warn_days: warnDays.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingItemShelfLife = z.infer<typeof zManufacturingItemShelfLife>;

/** How much of an item's shelf life must be left for a market or a customer. */
export const zManufacturingShelfLifeRequirement = z
  .object({
    id: zId,
    tenant_id: zId,
    country: countryCode.nullable(),
    company_id: zId.nullable(),
    min_remaining_percent: percent,
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine(hasOneOwner, 'A requirement belongs to one market or one customer');
export type ManufacturingShelfLifeRequirement = z.infer<typeof zManufacturingShelfLifeRequirement>;

export const MANUFACTURING_EXPIRY_POLICY_KEY = 'manufacturing.expiry_policy';

export const zManufacturingExpiryPolicy = z.strictObject({
  version: z.literal(1),
  warn_days: integer(0, 3650),
  plan_horizon_days: integer(0, 365),
});
export type ManufacturingExpiryPolicy = z.infer<typeof zManufacturingExpiryPolicy>;

export const DEFAULT_MANUFACTURING_EXPIRY_POLICY = frozen<ManufacturingExpiryPolicy>({
  version: 1,
  warn_days: 14,
  plan_horizon_days: 14,
});

const reportedLot = z.object({ lot_id: zId, item_id: zId, code: text(), quantity: integer(0) });

export const zManufacturingExpiringLot = reportedLot.extend({
  blocked_quantity: integer(0),
  best_before: zManufacturingDate,
  days_left: integer(),
});
export type ManufacturingExpiringLot = z.infer<typeof zManufacturingExpiringLot>;

/** A lot at risk under the requirement of a market or customer. */
export const zManufacturingMarketRiskLot = reportedLot.extend({
  best_before: zManufacturingDate,
  required_percent: percent,
  /** The day on which it stops meeting the requirement. */
  fails_on: zManufacturingDate,
});
export type ManufacturingMarketRiskLot = z.infer<typeof zManufacturingMarketRiskLot>;

/** The fields of the shelf-life commands, which the registry closes into strict records. */
export const manufacturingStockCommandPayloads = {
  set_shelf_life: {
    item_id: zId,
    /** Null: the item has no shelf life. */
    shelf_life_days: shelfLifeDays.nullable(),
    warn_days: warnDays.nullable(),
  },
  set_shelf_life_rule: {
    country: countryCode.optional(),
    company_id: zId.optional(),
    /** Null: no requirement. */
    min_remaining_percent: percent.nullable(),
  },
};

/** The best-before date of what was produced on a day. Throws the issues of a bad shelf life or date. */
export const manufacturingBestBefore = (producedOn: string, days: number) =>
  addManufacturingDays(producedOn, shelfLifeDays.parse(days));

/** The share of its shelf life that a lot must have left for an order. A customer's 0 beats the market's figure. */
export const manufacturingRequiredPercent = (
  requirements: readonly (CustomerOrMarket & { min_remaining_percent: number })[],
  target: ManufacturingOrderTarget,
) => termsFor(requirements, target)?.min_remaining_percent ?? 0;
