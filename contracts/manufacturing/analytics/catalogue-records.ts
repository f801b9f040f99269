// What the analytics catalogue is written in.
import * as z from 'zod';
import { integer, list, matching, oneOf, text } from '../../validation/vocabulary.ts';

/** What facts can be broken down and filtered by. */
export const manufacturingAnalyticsDimensions = [
  'date',
  'item',
  'category',
  'market',
  'area',
  'site',
  'stage',
  'shift',
  'reason',
  'material',
  'recipe',
  'source',
  'country',
  'distributor',
  'chain',
  'city',
  'point',
  'representative',
] as const;
export const zManufacturingAnalyticsDimension = oneOf(manufacturingAnalyticsDimensions);
export type ManufacturingAnalyticsDimension = z.infer<typeof zManufacturingAnalyticsDimension>;

export const zManufacturingAnalyticsGrain = oneOf(['day', 'week', 'month']);
export type ManufacturingAnalyticsGrain = z.infer<typeof zManufacturingAnalyticsGrain>;

export const zManufacturingAnalyticsStorage = oneOf([
  'daily_snapshot',
  'stock_slice',
  'plan_approval',
  'operations',
  'distribution_reports',
]);
export type ManufacturingAnalyticsStorage = z.infer<typeof zManufacturingAnalyticsStorage>;

export const manufacturingAnalyticsFactSets = [
  'output',
  'shipments',
  'plan',
  'stock',
  'cooks',
  'downtime',
  'consumption',
  'sell_out',
] as const;
export const zManufacturingAnalyticsFactSet = oneOf(manufacturingAnalyticsFactSets);
export type ManufacturingAnalyticsFactSet = z.infer<typeof zManufacturingAnalyticsFactSet>;

/** "source_unit" is the unit of the record that a fact came from, "item_unit" that of the platform's item. */
export const zManufacturingAnalyticsUnit = oneOf([
  'source_unit',
  'item_unit',
  'count',
  'minutes',
  'days',
  'share',
  'money',
]);
export type ManufacturingAnalyticsUnit = z.infer<typeof zManufacturingAnalyticsUnit>;

/** Which values of a measure are the good ones. With "target" it is those near a target value. */
export const zManufacturingAnalyticsBetter = oneOf(['higher', 'lower', 'target', 'neutral']);
export type ManufacturingAnalyticsBetter = z.infer<typeof zManufacturingAnalyticsBetter>;

/** The fact set's name, a dot and the measure's own name. */
const measureId = matching(/^[a-z_]+\.[a-z_]+$/);

/** The first four kinds read a field of the stored facts, the others combine measures. */
export const zManufacturingAnalyticsFormula = z.discriminatedUnion('op', [
  z.strictObject({ op: z.literal('sum'), field: text(1) }),
  z.strictObject({ op: z.literal('last'), field: text(1) }),
  z.strictObject({ op: z.literal('count'), field: text(1) }),
  z.strictObject({ op: z.literal('distinct'), field: text(1) }),
  z.strictObject({ op: z.literal('ratio'), of: measureId, to: measureId }),
  z.strictObject({ op: z.literal('difference'), of: measureId, minus: measureId }),
  z.strictObject({ op: z.literal('daily_average'), of: measureId, days: integer(1) }),
  z.strictObject({ op: z.literal('pace'), of: measureId }),
]);
export type ManufacturingAnalyticsFormula = z.infer<typeof zManufacturingAnalyticsFormula>;

const dimensions = list(zManufacturingAnalyticsDimension, 1);

export const zManufacturingAnalyticsFactSetSpec = z.strictObject({
  id: zManufacturingAnalyticsFactSet,
  source: oneOf(['accounting', 'platform', 'distribution']),
  storage: zManufacturingAnalyticsStorage,
  /** A reader must hold every one of them. */
  capabilities: list(matching(/^[a-z]+(\.[a-z_]+)+$/), 1),
  dimensions,
});
export type ManufacturingAnalyticsFactSetSpec = z.infer<typeof zManufacturingAnalyticsFactSetSpec>;

export const zManufacturingAnalyticsMeasure = z.strictObject({
  id: measureId,
  factSet: zManufacturingAnalyticsFactSet,
  unit: zManufacturingAnalyticsUnit,
  formula: zManufacturingAnalyticsFormula,
  better: zManufacturingAnalyticsBetter,
  dimensions,
});
export type ManufacturingAnalyticsMeasure = z.infer<typeof zManufacturingAnalyticsMeasure>;
