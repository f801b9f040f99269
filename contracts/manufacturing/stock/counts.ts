import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text, trimmedText, valueMap } from '../../validation/vocabulary.ts';
import { manufacturingItemKinds } from '../catalogue/items.ts';
import { MANUFACTURING_WAREHOUSE_AREA } from '../floor/stages.ts';
import { zManufacturingQuantity } from '../values.ts';

/** What a count was opened from. */
export const manufacturingCountSources = ['recount', 'accounting_snapshot', 'discrepancy'] as const;
export type ManufacturingCountSource = (typeof manufacturingCountSources)[number];

export const manufacturingCountStatuses = ['open', 'posted', 'cancelled'] as const;
export type ManufacturingCountStatus = (typeof manufacturingCountStatuses)[number];

/** One lot's share of what was counted of an item. */
const lotAllocation = z.strictObject({
  lot_id: zId,
  quantity: zManufacturingQuantity,
  blocked_quantity: zManufacturingQuantity,
});

export const zManufacturingCountSession = z.object({
  id: zId,
  tenant_id: zId,
  source: oneOf(manufacturingCountSources),
  status: oneOf(manufacturingCountStatuses),
  /** Those who count don't see the expected quantities. */
  blind: flag,
  /** It sets the opening stock. */
  is_opening: flag.default(false),
  period: text(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingCountSession = z.infer<typeof zManufacturingCountSession>;

/** One item of a session, as those who count see it. */
export const zManufacturingCountRow = z.object({
  id: zId,
  session_id: zId,
  item_id: zId,
  /** Null until it is counted. */
  fact_quantity: zManufacturingQuantity.nullable(),
  changed: flag,
  reason: text().nullable(),
});
export type ManufacturingCountRow = z.infer<typeof zManufacturingCountRow>;

const baselines = {
  /** The quantity that the accounting system has. */
  accounting_baseline: zManufacturingQuantity,
  /** The quantity that the platform has. */
  physical_baseline: zManufacturingQuantity,
};

export const zManufacturingCountReviewRow = zManufacturingCountRow.extend({
  ...baselines,
  accounting_delta: integer().nullable(),
  lot_delta: integer().nullable(),
  allocations: list(lotAllocation).default([]),
});
export type ManufacturingCountReviewRow = z.infer<typeof zManufacturingCountReviewRow>;

/** A session without the expected quantities. */
export const zManufacturingCountProjection = z.object({
  session: zManufacturingCountSession,
  rows: list(zManufacturingCountRow),
});
export type ManufacturingCountProjection = z.infer<typeof zManufacturingCountProjection>;

export const zManufacturingCountReview = z.object({
  session: zManufacturingCountSession,
  rows: list(zManufacturingCountReviewRow),
});
export type ManufacturingCountReview = z.infer<typeof zManufacturingCountReview>;

export const zManufacturingCountStoredRow = z.object({
  id: zId,
  tenant_id: zId,
  session_id: zId,
  item_id: zId,
  ...baselines,
  /** What was kept with the row when it was opened. */
  snapshot: valueMap,
  fact_quantity: zManufacturingQuantity.nullable(),
  reason: text(1, 1000).nullable(),
  allocations: list(lotAllocation),
  active: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingCountStoredRow = z.infer<typeof zManufacturingCountStoredRow>;

export const zManufacturingCountStart = z.object({
  id: zId,
  tenant_id: zId,
  session_id: zId,
  created_at: zTimestamp,
});
export type ManufacturingCountStart = z.infer<typeof zManufacturingCountStart>;

export const zManufacturingCountListEntry = zManufacturingCountSession.omit({ tenant_id: true }).extend({
  warehouse: z.literal(MANUFACTURING_WAREHOUSE_AREA),
  created_by: zId.nullable(),
  row_count: integer(0),
  /** The rows counted so far. */
  recorded_count: integer(0),
});
export type ManufacturingCountListEntry = z.infer<typeof zManufacturingCountListEntry>;

/** The fields of the count commands, which the registry closes into strict records. */
export const manufacturingCountCommandPayloads = {
  count_open: {
    initial: flag.optional(),
    source: oneOf(manufacturingCountSources),
    blind: flag.default(true),
    item_ids: list(zId, 1, 500).optional(),
    item_kind: oneOf(manufacturingItemKinds).optional(),
  },
  count_record: {
    row_id: zId,
    fact_quantity: zManufacturingQuantity.nullable(),
    reason: trimmedText(1, 1000).nullish(),
    allocations: list(lotAllocation, 0, 500).optional(),
  },
  count_post: { session_id: zId },
  count_cancel: { session_id: zId },
};
