import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, oneOf, safeInteger, text, valueMap } from '../../validation/vocabulary.ts';
import { connectionMode, dataVersion, longExternalId } from './fields.ts';

/** An operation as the platform writes it to the accounting system. */
export const zAccountingOperation = z.strictObject({
  tenant_id: zId,
  operation_id: zId,
  version: z.literal(1),
  action: text(1, 80),
  data: valueMap,
  fingerprint: digest,
});
export type AccountingOperation = z.infer<typeof zAccountingOperation>;

/** The accounting system's confirmation of a write. */
export const zAccountingReceipt = z.strictObject({
  tenant_id: zId,
  operation_id: zId,
  fingerprint: digest,
  external_id: longExternalId,
  external_version: dataVersion,
  confirmed_at: zTimestamp,
  mode: connectionMode,
  operation_version: z.literal(1).optional(),
  posted: flag.optional(),
});
export type AccountingReceipt = z.infer<typeof zAccountingReceipt>;

/** Why the accounting system refused a write; "rejected" stands for every other reason. */
export const zAccountingWriteRejection = oneOf([
  'stock_shortage',
  'period_closed',
  'series_required',
  'lock_conflict',
  'rejected',
]);
export type AccountingWriteRejection = z.infer<typeof zAccountingWriteRejection>;

/** Gathers operations and production marks into one write. */
export const zManufacturingAccountingAggregate = z.strictObject({
  id: zId,
  tenant_id: zId,
  /** The production job. */
  job_id: zId.nullable(),
  lot_id: zId.nullable(),
  stage: text().nullable(),
  shift_at: zTimestamp.nullable(),
  /** Grows as its sources change. */
  source_revision: integer(1),
  protocol_version: z.literal(1),
  state: oneOf(['open', 'ready', 'blocked', 'empty']),
  /** Why it is blocked. */
  reason: text().nullable(),
  action: text(),
  data: valueMap,
  source_at: zTimestamp,
  finalized_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingAccountingAggregate = z.infer<typeof zManufacturingAccountingAggregate>;

export const zManufacturingAccountingAggregateLine = z.strictObject({
  item_id: zId,
  quantity: safeInteger(1),
});
export type ManufacturingAccountingAggregateLine = z.infer<typeof zManufacturingAccountingAggregateLine>;

/** An operation or a production mark in an aggregate. */
export const zManufacturingAccountingAggregateMember = z.strictObject({
  id: zId,
  aggregate_id: zId,
  tenant_id: zId,
  operation_id: zId.nullable(),
  mark_id: zId.nullable(),
});
export type ManufacturingAccountingAggregateMember = z.infer<typeof zManufacturingAccountingAggregateMember>;
