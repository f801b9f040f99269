import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { countryCode, integer, list, safeInteger } from '../../validation/vocabulary.ts';
import { positiveQuantity, zManufacturingTenantRecord } from '../fields.ts';
import { zManufacturingPeriod, zManufacturingQuantity, zManufacturingStockTargetDays } from '../values.ts';

/** The planned sales of one item in one market and month. */
export const zManufacturingSalesPlan = zManufacturingTenantRecord.extend({
  item_id: zId,
  country: countryCode,
  period: zManufacturingPeriod,
  quantity: zManufacturingQuantity,
});
export type ManufacturingSalesPlan = z.infer<typeof zManufacturingSalesPlan>;

/** One approved version of a month's sales plan. */
export const zManufacturingSalesPlanApproval = z.object({
  id: zId,
  tenant_id: zId,
  period: zManufacturingPeriod,
  version: integer(1, 1000),
  approved_by: zId,
  approved_at: zTimestamp,
  lines: list(z.strictObject({ item_id: zId, country: countryCode, quantity: zManufacturingQuantity }), 1, 5000),
  created_at: zTimestamp,
});
export type ManufacturingSalesPlanApproval = z.infer<typeof zManufacturingSalesPlanApproval>;

export const zManufacturingPlanHistoryRow = z.object({
  item_id: zId,
  country: countryCode,
  period: zManufacturingPeriod,
  shipped: safeInteger(0),
});
export type ManufacturingPlanHistoryRow = z.infer<typeof zManufacturingPlanHistoryRow>;

/** The fields of the demand commands, which the registry closes into strict records. */
export const manufacturingDemandCommandPayloads = {
  approve_sales_plan: { period: zManufacturingPeriod },
  split_job: {
    job_id: zId,
    parts: list(z.strictObject({ quantity: positiveQuantity, shift_at: zTimestamp }), 2, 4),
  },
  set_stock_target: {
    item_id: zId,
    /** Null: the item has no target of its own. */
    stock_target_days: zManufacturingStockTargetDays.nullable(),
  },
};
