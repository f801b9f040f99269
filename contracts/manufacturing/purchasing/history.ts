/*
 * Describes one page of a purchase order's history: up to 50 events, with a flag for whether more
 * exist. The constant lists drive both the runtime checks and the union types, so the two can't
 * drift apart. Each event carries its own list of sync deviations.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingNote } from '../values.ts';
import { procurementDiscrepancyReasons } from './receiving.ts';

/** The commands that change a purchase. */
export const manufacturingPurchaseHistoryActions = [
  'create_purchase',
  'order_purchase',
  'cancel_purchase',
  'receive_purchase',
  'receive_unplanned',
  'close_purchase_line',
  'return_to_supplier',
] as const;
/**
 * Derived from the list, so a new action there widens this type and the event check together.
 */
export type ManufacturingPurchaseHistoryAction = (typeof manufacturingPurchaseHistoryActions)[number];

export const manufacturingPurchaseHistorySyncStates = [
  'failed',
  'uncertain',
  'diverged',
  'duplicate',
  'rejected',
  'stale',
] as const;
export type ManufacturingPurchaseHistorySyncState = (typeof manufacturingPurchaseHistorySyncStates)[number];

/**
 * `rejected` is also a sync state. The two lists are checked separately, and no rule ties a state
 * to a code.
 */
export const manufacturingPurchaseHistoryFailureCodes = [
  'unavailable',
  'receipt_mismatch',
  'not_configured',
  'rejected',
  'stock_shortage',
  'period_closed',
  'series_required',
  'lock_conflict',
] as const;
export type ManufacturingPurchaseHistoryFailureCode = (typeof manufacturingPurchaseHistoryFailureCodes)[number];

/**
 * The code may be null, but its key must be present.
 */
const syncDeviation = z.strictObject({
  state: oneOf(manufacturingPurchaseHistorySyncStates),
  failure_code: oneOf(manufacturingPurchaseHistoryFailureCodes).nullable(),
});

/**
 * Fields that don't apply to an action are null, not absent: leaving out a key fails the parse, as
 * does adding an unknown one.
 */
export const zManufacturingPurchaseHistoryEvent = z.strictObject({
  id: zId,
  created_at: zTimestamp,
  actor_id: zId.nullable(),
  action: oneOf(manufacturingPurchaseHistoryActions),
  line_id: zId.nullable(),
  quantity: positiveQuantity.nullable(),
  note: zManufacturingNote.nullable(),
  discrepancy_reason: oneOf(procurementDiscrepancyReasons).nullable(),
  replacement_expected: flag.nullable(),
  final_receipt: flag.nullable(),
  /** What went wrong between this event and the accounting system; empty when nothing did. */
  sync_deviations: list(syncDeviation),
});
export type ManufacturingPurchaseHistoryEvent = z.infer<typeof zManufacturingPurchaseHistoryEvent>;

/** One page of what happened to a purchase order. */
export const zManufacturingPurchaseHistory = z.strictObject({
  events: list(zManufacturingPurchaseHistoryEvent, 0, 50),
  more: flag,
});
export type ManufacturingPurchaseHistory = z.infer<typeof zManufacturingPurchaseHistory>;
