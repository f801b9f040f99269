/*
 * Defines the input fields of the purchasing commands and the limits on their lines. Planned and
 * unplanned receipts draw on the same lot fields, but only unplanned lines are checked for
 * conflicting dates. The payloads are plain field maps rather than schemas, so a rule across
 * several fields has to sit on a nested line schema, as it does here.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { currencyCode, flag, list, oneOf, safeInteger, trimmedText } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingDate, zManufacturingQualityDocumentPath } from '../values.ts';
import { procurementUnplannedReasons } from './orders.ts';
import { procurementDiscrepancyReasons, procurementReturnReasons } from './receiving.ts';
import { termFields } from './supplier-terms.ts';

/**
 * Also caps the drafts built from purchase suggestions, so that a draft never has more lines than
 * `create_purchase` accepts.
 */
export const MAX_PURCHASE_LINES = 50;

/**
 * The price may be left out or null. The single-item form of `create_purchase` takes its price
 * rule from this shape, so a change here reaches both forms.
 */
const purchaseLine = z.strictObject({
  item_id: zId,
  quantity: positiveQuantity,
  unit_price_amount_minor: safeInteger(0).nullish(),
});

/**
 * Kept as bare fields so that they can be spread into a payload and into a line schema.
 */
const receiptLotFields = {
  lot_code: trimmedText(1, 100).optional(),
  supplier_lot_code: trimmedText(1, 100).optional(),
  best_before: zManufacturingDate.optional(),
  produced_at: zTimestamp.optional(),
  quality_document_path: zManufacturingQualityDocumentPath.optional(),
};

/**
 * Either date alone or neither passes; both together fail, and the issue is put on `best_before`.
 */
const unplannedLine = z
  .strictObject({ item_id: zId, quantity: positiveQuantity, ...receiptLotFields })
  .refine(({ best_before, produced_at }) => best_before === undefined || produced_at === undefined, {
    error: 'Best before or produced on',
    path: ['best_before'],
  });

/** The fields of the purchasing commands, which the registry closes into strict records. */
export const manufacturingPurchasingCommandPayloads = {
  create_purchase: {
    id: zId.optional(),
    supplier_id: zId,
    needed_at: zTimestamp.nullish(),
    currency: currencyCode.optional(),
    // The goods come as lines or as one item. Both forms, or neither, are for the service to refuse.
    lines: list(purchaseLine, 1, MAX_PURCHASE_LINES).optional(),
    item_id: zId.optional(),
    quantity: positiveQuantity.optional(),
    unit_price_amount_minor: purchaseLine.shape.unit_price_amount_minor,
  },
  cancel_purchase: { order_id: zId },
  receive_purchase: {
    line_id: zId,
    quantity: positiveQuantity,
    ...receiptLotFields,
    discrepancy_reason: oneOf(procurementDiscrepancyReasons).optional(),
    final_delivery: flag.optional(),
  },
  receive_unplanned: {
    supplier_id: zId,
    reason: oneOf(procurementUnplannedReasons),
    lines: list(unplannedLine, 1, MAX_PURCHASE_LINES),
  },
  return_to_supplier: {
    line_id: zId,
    quantity: positiveQuantity,
    reason: oneOf(procurementReturnReasons),
    replacement: flag,
    lot_id: zId.optional(),
  },
  save_supplier_terms: {
    item_id: zId,
    supplier_id: zId,
    ...termFields,
    preferred: flag.optional(),
    remove: z.literal(true).optional(),
  },
};
