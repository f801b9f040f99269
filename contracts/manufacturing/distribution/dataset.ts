// What distributors sold on to their customers, as imported from their reports.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { isRealDay } from '../../validation/calendar.ts';
import { countryCode, currencyCode, flag, list, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';
import { zManufacturingPeriod } from '../values.ts';

/** The `amount_micros` of one unit of a currency. */
export const DISTRIBUTION_AMOUNT_SCALE = 1_000_000;

/** One line of a report, with the names as the distributor writes them. */
export const zDistributionRow = z.object({
  period: zManufacturingPeriod,
  customer: text(0, 500),
  outlet: text(1, 500),
  product: text(0, 500).nullable(),
  city: text(0, 200).nullable(),
  salesperson: text(0, 200).nullable(),
  /** In millionths of the dataset's currency. */
  amount_micros: safeInteger(-Number.MAX_SAFE_INTEGER),
  /** In the distributor's units. */
  quantity: z.number(),
  /** The workbook's sheet that the line came from. */
  sheet: text(0, 100),
  /** Its number in that sheet. */
  row: safeInteger(1),
});
export type DistributionRow = z.infer<typeof zDistributionRow>;

function isSnapshotOf(day: string | null, rows: readonly DistributionRow[]): boolean {
  if (day === null || !isRealDay(day)) return false;
  const month = day.slice(0, 7);
  return rows.every(({ period }) => period === month);
}

/** The content of one imported report. */
export const zDistributionDataset = z
  .object({
    version: z.literal(1),
    name: text(1, 300),
    country: countryCode,
    distributor: text(1, 200),
    currency: currencyCode.nullable(),
    /** A snapshot holds the data as of one day. */
    kind: oneOf(['monthly', 'snapshot']),
    /** The day of a snapshot, in whose month all its rows lie. Null for monthly data. */
    snapshot_label: text(0, 100).nullable(),
    period_confirmed: flag,
    rows: list(zDistributionRow, 1, 25_000),
  })
  .refine((data) => data.kind !== 'monthly' || data.snapshot_label === null, 'Monthly data cannot have a snapshot date')
  .refine(
    (data) => data.kind !== 'snapshot' || isSnapshotOf(data.snapshot_label, data.rows),
    'Invalid snapshot period',
  );
export type DistributionDataset = z.infer<typeof zDistributionDataset>;

export const zDistributionReport = z.object({
  id: zId,
  source_name: text(),
  created_at: text(),
  payload: zDistributionDataset,
});
export type DistributionReport = z.infer<typeof zDistributionReport>;

/** The sell-out of one item in one country and month. */
export const zDistributionSelloutRow = z.object({
  item_id: zId,
  country: countryCode,
  period: zManufacturingPeriod,
  quantity: z.number(),
});
export type DistributionSelloutRow = z.infer<typeof zDistributionSelloutRow>;
