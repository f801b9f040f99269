// What the factory's leaders are warned of.
import * as z from 'zod';
import { zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { dayByForm, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity, wideQuantity } from '../fields.ts';
import { MAX_WIDE_QUANTITY } from '../quantity-limit.ts';
import { zManufacturingPeriod, zManufacturingQuantity, zManufacturingStockTargetDays } from '../values.ts';

export const manufacturingLeaderSignalKeys = [
  'accounting_down',
  'pace',
  'stockout_risk',
  'ageing_stock',
  'bottleneck_load',
  'retail_report_missing',
] as const;
export type ManufacturingLeaderSignalKey = (typeof manufacturingLeaderSignalKeys)[number];

export interface ManufacturingLeaderSignal {
  readonly key: ManufacturingLeaderSignalKey;
  readonly source: 'live' | number;
}

export const manufacturingLeaderSignals: readonly ManufacturingLeaderSignal[] = frozen([
  { key: 'accounting_down', source: 'live' },
  { key: 'pace', source: 22 },
  { key: 'stockout_risk', source: 22 },
  { key: 'ageing_stock', source: 15 },
  { key: 'bottleneck_load', source: 14 },
  { key: 'retail_report_missing', source: 23 },
]);

const fractionalTotal = z.number().min(0).max(MAX_WIDE_QUANTITY);

/** Shipments are behind the plan's pace. */
export const zManufacturingPaceSignal = z.strictObject({
  planned: integer(1, MAX_WIDE_QUANTITY),
  shipped: fractionalTotal,
  pace: fractionalTotal,
  forecast: fractionalTotal,
  behind_percent: z.number().positive().max(100),
  elapsed_working_days: integer(1, 31),
  total_working_days: integer(1, 31),
  through: dayByForm,
});
export type ManufacturingPaceSignal = z.infer<typeof zManufacturingPaceSignal>;

/** The stock of some items runs out too soon. */
export const zManufacturingStockoutRiskSignal = z.strictObject({
  items_count: integer(1, 10_000),
  min_cover_days: z.number().min(0).max(3650),
  lead_time_days: integer(1, 365),
  target_days: zManufacturingStockTargetDays.nullable(),
  to_produce_units: wideQuantity,
});
export type ManufacturingStockoutRiskSignal = z.infer<typeof zManufacturingStockoutRiskSignal>;

/** Some lots near the end of their usable life. */
export const zManufacturingAgeingStockSignal = z.strictObject({
  lots_count: integer(1, 10_000),
  units_quantity: integer(1, MAX_WIDE_QUANTITY),
  horizon_days: integer(0, 365),
  /** Negative when a lot has failed already. */
  earliest_fails_in_days: integer(-36_500, 365),
});
export type ManufacturingAgeingStockSignal = z.infer<typeof zManufacturingAgeingStockSignal>;

/** The bottleneck area has too much or too little to do. */
export const zManufacturingBottleneckLoadSignal = z.strictObject({
  state: oneOf(['overload', 'underload']),
  area_code: text(1, 40),
  area_name: zLocalized,
  need: zManufacturingQuantity,
  possible: positiveQuantity,
  load_percent: z.number().min(0).max(100_000),
  short_shifts: z.number().min(0).max(100_000),
});
export type ManufacturingBottleneckLoadSignal = z.infer<typeof zManufacturingBottleneckLoadSignal>;

/** Sell-out reports of retail chains have not arrived. */
export const zManufacturingRetailReportMissingSignal = z.strictObject({
  period: zManufacturingPeriod,
  missing_count: integer(1, 1000),
  expected_count: integer(1, 1000),
  due_date: dayByForm,
});
export type ManufacturingRetailReportMissingSignal = z.infer<typeof zManufacturingRetailReportMissingSignal>;

/** A tenant's signals at one moment. One that is absent or null is not raised. */
export const zManufacturingQueueSignals = z.object({
  accounting_down_since: zTimestamp.nullish(),
  pace: zManufacturingPaceSignal.nullish(),
  stockout_risk: zManufacturingStockoutRiskSignal.nullish(),
  ageing_stock: zManufacturingAgeingStockSignal.nullish(),
  bottleneck_load: zManufacturingBottleneckLoadSignal.nullish(),
  retail_report_missing: zManufacturingRetailReportMissingSignal.nullish(),
  /** The signals whose source gave no answer. An empty list says that all have answered. */
  unknown_sources: list(oneOf(manufacturingLeaderSignalKeys), 0, 6).optional(),
});
export type ManufacturingQueueSignals = z.infer<typeof zManufacturingQueueSignals>;
