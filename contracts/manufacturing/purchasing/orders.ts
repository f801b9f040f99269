import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { currencyCode, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';
import { positiveQuantity, zManufacturingTenantRecord } from '../fields.ts';
import { zManufacturingNote, zManufacturingQuantity } from '../values.ts';

export const procurementStatuses = ['draft', 'ordered', 'partial', 'received', 'cancelled'] as const;
export type ProcurementStatus = (typeof procurementStatuses)[number];

/** Whether goods were ordered in advance or came without a purchase order. */
export const procurementOrigins = ['order', 'unplanned'] as const;
export type ProcurementOrigin = (typeof procurementOrigins)[number];

/** Why goods came without a purchase order. */
export const procurementUnplannedReasons = ['urgent', 'no_request', 'other'] as const;
export type ProcurementUnplannedReason = (typeof procurementUnplannedReasons)[number];

/** A purchase order to one supplier. */
export const zProcurementOrder = z.object({
  id: zId,
  tenant_id: zId,
  supplier_id: zId,
  status: oneOf(procurementStatuses),
  needed_at: zTimestamp.nullable(),
  currency: currencyCode,
  created_by: zId,
  created_at: zTimestamp,
  origin: oneOf(procurementOrigins).default('order'),
  unplanned_reason: oneOf(procurementUnplannedReasons).nullable().default(null),
});
export type ProcurementOrder = z.infer<typeof zProcurementOrder>;

export const zProcurementLine = zManufacturingTenantRecord.extend({
  order_id: zId,
  item_id: zId,
  /** As ordered. */
  quantity: positiveQuantity,
  received_quantity: zManufacturingQuantity,
  /** Where it is set, what is to be delivered in all, whatever was ordered. */
  manufacturing_target_quantity: zManufacturingQuantity.nullish(),
  closed_at: zTimestamp.nullable(),
  /** In minor units of the order's currency. */
  unit_price_amount_minor: safeInteger(0).nullable(),
  returned_quantity: zManufacturingQuantity.default(0),
});
export type ProcurementLine = z.infer<typeof zProcurementLine>;

/** The form on which one delivery against a line is received. */
export const zProcurementReceipt = z.strictObject({
  request_id: zId,
  line_id: zId,
  quantity: positiveQuantity,
  lot_code: text(1, 100),
  produced_at: zTimestamp,
  discrepancy: zManufacturingNote.nullable(),
});
export type ProcurementReceipt = z.infer<typeof zProcurementReceipt>;

/** An open purchase line as the receiving side sees it. */
export const zManufacturingExpectedDelivery = z.object({
  order_id: zId,
  line_id: zId,
  item_id: zId,
  /** As ordered. */
  quantity: positiveQuantity,
  received_quantity: zManufacturingQuantity,
  outstanding_quantity: zManufacturingQuantity.optional(),
  needed_at: zTimestamp.nullable(),
  supplier_name: text(),
  status: oneOf(['ordered', 'partial']),
});
export type ManufacturingExpectedDelivery = z.infer<typeof zManufacturingExpectedDelivery>;

/** What is still to be delivered of a purchase line or an expected delivery. */
export function manufacturingPurchaseOutstanding(line: {
  quantity: number;
  received_quantity: number;
  outstanding_quantity?: number | undefined;
  manufacturing_target_quantity?: number | null | undefined;
  closed_at?: string | null;
}): number {
  if (line.outstanding_quantity !== undefined) return line.outstanding_quantity;
  const target = line.manufacturing_target_quantity ?? (line.closed_at ? line.received_quantity : line.quantity);
  return Math.max(0, target - line.received_quantity);
}
