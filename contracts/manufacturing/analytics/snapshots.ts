// Output and shipments are read from the accounting system month by month: what is kept of that, and when it is done.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { versionedFieldsOr } from '../../validation/stored-values.ts';
import type { Frozen } from '../../validation/types.ts';
import { dayByForm, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zAccountingImportFailure } from '../accounting/runs.ts';
import { shiftManufacturingPeriod } from '../calendar/months.ts';
import { zManufacturingAnalyticsCategory } from '../classification/categories.ts';
import { zManufacturingPeriod } from '../values.ts';

/** The fact sets that are filled from snapshots. */
export const zManufacturingSnapshotFact = oneOf(['output', 'shipments']);
export type ManufacturingSnapshotFact = z.infer<typeof zManufacturingSnapshotFact>;

/** The fact that a kind of snapshot feeds. Every kind but "production" counts as shipments. */
export const manufacturingSnapshotFact = (kind: string): ManufacturingSnapshotFact =>
  kind === 'production' ? 'output' : 'shipments';

/** How a tenant's snapshot of one fact for one month stands. */
export const zManufacturingAnalyticsPeriodState = z.strictObject({
  tenant_id: zId,
  fact: zManufacturingSnapshotFact,
  period: zManufacturingPeriod,
  /** Of the latest attempt. */
  status: oneOf(['ok', 'failed']),
  failure: zAccountingImportFailure.nullable(),
  /** Null for a month whose data was never observed. */
  observed_at: zTimestamp.nullable(),
  attempted_at: zTimestamp,
  documents: integer(0).nullable(),
  return_documents: integer(0).nullable(),
  classification_version: text(1, 100).nullable(),
  rows: integer(0).nullable(),
  /** The entries that were not mapped to an item. */
  unmapped: integer(0).nullable(),
});
export type ManufacturingAnalyticsPeriodState = z.infer<typeof zManufacturingAnalyticsPeriodState>;

const totalInUnit = { unit: text(1), unit_id: text(1), quantity: z.number() };

export const zManufacturingAnalyticsMonthSummary = z.strictObject({
  /** One for each source item. */
  items: list(
    z.strictObject({ source_item: text(1), category: zManufacturingAnalyticsCategory, name: text(1), ...totalInUnit }),
  ),
  /** One for each category, day and unit. */
  days: list(z.strictObject({ category: zManufacturingAnalyticsCategory, date: dayByForm, ...totalInUnit })),
});
export type ManufacturingAnalyticsMonthSummary = z.infer<typeof zManufacturingAnalyticsMonthSummary>;

export const MANUFACTURING_ANALYTICS_POLICY_KEY = 'manufacturing.analytics_policy';

const hourOfDay = integer(0, 23);

/** The hours at which snapshots are taken. */
export const zManufacturingAnalyticsPolicy = z.strictObject({
  version: z.literal(1),
  window_start_hour: hourOfDay,
  /** Included. If it lies before the start, the window runs through midnight. */
  window_end_hour: hourOfDay,
  night_hour: hourOfDay,
  /** Up to this day of a month, the nightly run reads the month before again. */
  previous_month_until_day: integer(1, 28),
});
export type ManufacturingAnalyticsPolicy = z.infer<typeof zManufacturingAnalyticsPolicy>;

export const DEFAULT_MANUFACTURING_ANALYTICS_POLICY = frozen({
  version: 1,
  window_start_hour: 8,
  window_end_hour: 20,
  night_hour: 2,
  previous_month_until_day: 10,
}) satisfies Frozen<ManufacturingAnalyticsPolicy>;

/** Reads the stored setting: another version gives the whole default, a bad field its own. */
export const parseManufacturingAnalyticsPolicy: (stored: unknown) => ManufacturingAnalyticsPolicy = versionedFieldsOr(
  zManufacturingAnalyticsPolicy,
  DEFAULT_MANUFACTURING_ANALYTICS_POLICY,
);

/** Whether an hour is the night hour or lies in the window. */
export function manufacturingAnalyticsSnapshotDue(policy: ManufacturingAnalyticsPolicy, hour: number): boolean {
  if (hour === policy.night_hour) return true;
  const { window_start_hour: start, window_end_hour: end } = policy;
  return start <= end ? hour >= start && hour <= end : hour >= start || hour <= end;
}

export interface ManufacturingAnalyticsSnapshotRequest {
  policy: ManufacturingAnalyticsPolicy;
  /** Day and hour are taken as they are, in whatever time zone the caller keeps. */
  today: string;
  hour: number;
  /** The months whose snapshot has been observed. */
  observed: ReadonlySet<string>;
}

/** The months to read now, the latest first. At a snapshot hour, a `today` without a real month throws. */
export function manufacturingAnalyticsSnapshotPlan(request: ManufacturingAnalyticsSnapshotRequest): string[] {
  const { policy, today, hour, observed } = request;
  if (!manufacturingAnalyticsSnapshotDue(policy, hour)) return [];
  const current = today.slice(0, 7);
  const previous = shiftManufacturingPeriod(current, -1);
  const beforePrevious = shiftManufacturingPeriod(current, -2);
  const readsAgain = hour === policy.night_hour && Number(today.slice(8, 10)) <= policy.previous_month_until_day;

  const months = [current];
  if (readsAgain || !observed.has(previous)) months.push(previous);
  if (!observed.has(beforePrevious)) months.push(beforePrevious);
  return months;
}
