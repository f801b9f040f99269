import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { currencyCode, flag, integer, oneOf } from '../../validation/vocabulary.ts';
import { externalId } from '../accounting/fields.ts';
import { positiveQuantity } from '../fields.ts';

/** Whether terms were entered on the platform or read from the accounting system. */
export const manufacturingSupplierTermSources = ['platform', 'onec'] as const;
export type ManufacturingSupplierTermSource = (typeof manufacturingSupplierTermSources)[number];

export const termFields = {
  lead_time_days: integer(0, 365).nullable(),
  /** Orders are whole packs of this size. */
  pack_quantity: positiveQuantity.nullable(),
  min_order_quantity: positiveQuantity.nullable(),
};

/** What one supplier offers for one item. */
export const zManufacturingSupplierTerms = z.object({
  id: zId,
  tenant_id: zId,
  item_id: zId,
  supplier_id: zId,
  source: oneOf(manufacturingSupplierTermSources),
  ...termFields,
  preferred: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingSupplierTerms = z.infer<typeof zManufacturingSupplierTerms>;

/** A supplier's terms as they were read from the accounting system. */
export const zAccountingSupplierTerms = z.strictObject({
  item_external_id: externalId,
  supplier_external_id: externalId,
  ...termFields,
});
export type AccountingSupplierTerms = z.infer<typeof zAccountingSupplierTerms>;

/** From whom an item was bought last. */
export const zManufacturingLastPurchaseSupplier = z.object({
  item_id: zId,
  supplier_id: zId,
  currency: currencyCode.nullable(),
});
export type ManufacturingLastPurchaseSupplier = z.infer<typeof zManufacturingLastPurchaseSupplier>;
