/*
 * Describes lots, the links between them, and the requests that move a lot to its next stage or
 * decide on its quality. Lots and links are records whose refinements compare two fields with each
 * other, which no single field's type could do. The two requests are strict objects, so an unknown
 * key is rejected instead of being dropped, and both name the lot and a positive quantity of it.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity, zManufacturingTenantRecord } from '../fields.ts';
import {
  manufacturingHoldKinds,
  zManufacturingAreaCode,
  zManufacturingDate,
  zManufacturingNote,
  zManufacturingQualityDocumentPath,
  zManufacturingQuantity,
  zManufacturingStageCode,
} from '../values.ts';

/**
 * A parsed lot never has more blocked than it holds, so quantity minus blocked_quantity, the free
 * balance, can't be negative: 10 of 10 passes, 11 of 10 fails with the error placed on
 * blocked_quantity. Fields with a default may be absent from the input, whereas merely nullable
 * ones such as job_id must be present, even if null.
 */
export const zManufacturingLot = z
  .object({
    id: zId,
    tenant_id: zId,
    item_id: zId,
    /** The job that produced it. */
    job_id: zId.nullable(),
    code: text(1, 100),
    produced_at: zTimestamp,
    area: zManufacturingAreaCode,
    stage: zManufacturingStageCode,
    /** The balance, its blocked part included. */
    quantity: zManufacturingQuantity,
    blocked_quantity: zManufacturingQuantity,
    blocked_since: zTimestamp.nullable().default(null),
    rework_for_job_id: zId.nullable(),
    /** When the warehouse accepted it. */
    accepted_at: zTimestamp.nullable(),
    best_before: zManufacturingDate.nullable().default(null),
    expiry_unknown: flag.default(false),
    /** The purchase line that delivered it. */
    procurement_line_id: zId.nullable().default(null),
    supplier_lot_code: text(1, 100).nullable().default(null),
    quality_document_path: zManufacturingQualityDocumentPath.nullable().default(null),
    hold_kind: oneOf(manufacturingHoldKinds).nullable().default(null),
    hold_reason_id: zId.nullable().default(null),
    batch_shift_at: zTimestamp.nullable().default(null),
  })
  .refine((lot) => lot.blocked_quantity <= lot.quantity, {
    error: 'Blocked quantity exceeds lot balance',
    path: ['blocked_quantity'],
  });
/**
 * Inferred from the parsed output, so fields with a default are always present here.
 */
export type ManufacturingLot = z.infer<typeof zManufacturingLot>;

/** How much of one lot went into another. */
export const zManufacturingLotLink = zManufacturingTenantRecord
  .extend({
    source_lot_id: zId,
    output_lot_id: zId,
    consumed_quantity: positiveQuantity,
  })
  .refine((link) => link.source_lot_id !== link.output_lot_id, 'Self-link is invalid');
export type ManufacturingLotLink = z.infer<typeof zManufacturingLotLink>;

/**
 * The note may be null but its key can't be left out.
 */
export const zManufacturingStageTransfer = z.strictObject({
  request_id: zId,
  lot_id: zId,
  quantity: positiveQuantity,
  next_stage: zManufacturingStageCode,
  note: zManufacturingNote.nullable(),
});
export type ManufacturingStageTransfer = z.infer<typeof zManufacturingStageTransfer>;

/**
 * Unlike in a transfer, the note can't be null. The job and the reason may be absent or null
 * whatever the decision, as this shape doesn't tie them to it.
 */
export const zManufacturingQualityDecision = z.strictObject({
  request_id: zId,
  lot_id: zId,
  quantity: positiveQuantity,
  decision: oneOf(['block', 'release', 'rework', 'scrap']),
  rework_job_id: zId.nullish(),
  reason_id: zId.nullish(),
  note: zManufacturingNote,
});
export type ManufacturingQualityDecision = z.infer<typeof zManufacturingQualityDecision>;
