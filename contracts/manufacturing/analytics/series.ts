// What the analytics service returns to the explorer.
import * as z from 'zod';
import { dayByForm, flag, integer, list, mapOf, text, textMap } from '../../validation/vocabulary.ts';
import { zManufacturingAnalyticsDimension } from './catalogue-records.ts';
import { zExploreDay, zExploreMonth } from './explore.ts';

const factRow = z.strictObject({
  /** The day that names the time bucket. */
  bucket: dayByForm,
  source_item: text().nullable(),
  item_id: text().nullable(),
  category: text(),
  unit_id: text(),
  unit: text(),
  /** In the source's unit. */
  quantity: z.number(),
  /** In the item's unit. */
  item_quantity: z.number().nullable(),
  item_quantity_known: flag,
});

/** A series of output or of shipments. */
export const zManufacturingAnalyticsFactSeries = z.strictObject({
  /** The last day that the series covers. */
  through: dayByForm.nullable(),
  observed_at: text().nullable(),
  stale: flag,
  unmapped: integer(0),
  uncategorized_items: integer(0).nullish(),
  rows: list(factRow),
});
export type ManufacturingAnalyticsFactSeries = z.infer<typeof zManufacturingAnalyticsFactSeries>;

/** One distributor's month of sell-out data. */
export const zManufacturingAnalyticsSourcePeriod = z.strictObject({
  country: text(),
  distributor: text(),
  period: zExploreMonth,
});
export type ManufacturingAnalyticsSourcePeriod = z.infer<typeof zManufacturingAnalyticsSourcePeriod>;

const operationRow = z.strictObject({
  day: zExploreDay,
  dims: mapOf(zManufacturingAnalyticsDimension, text().nullable()),
  unit: text(),
  values: mapOf(text(), z.number().nullable()),
  distinct_values: mapOf(text(), list(text()).nullable()).optional(),
});

/** A series of any fact set, by day and dimensions. */
export const zManufacturingOperationSeries = z.strictObject({
  through: zExploreDay.nullable(),
  observed_at: text().nullable(),
  coverage: list(zManufacturingAnalyticsSourcePeriod).optional(),
  /** What to show for the values of each dimension. */
  labels: mapOf(zManufacturingAnalyticsDimension, textMap).optional(),
  rows: list(operationRow),
});
export type ManufacturingOperationSeries = z.infer<typeof zManufacturingOperationSeries>;
