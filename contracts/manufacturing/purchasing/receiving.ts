import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingQualityDocumentPath } from '../values.ts';

/** How a delivery differs from what was ordered. */
export const procurementDiscrepancyReasons = ['short', 'mis_sort', 'damaged', 'over', 'other'] as const;
export type ProcurementDiscrepancyReason = (typeof procurementDiscrepancyReasons)[number];

export const procurementReturnReasons = ['damaged', 'mis_sort', 'other'] as const;
export type ProcurementReturnReason = (typeof procurementReturnReasons)[number];

export const zManufacturingReceiptSupplier = z.object({
  id: zId,
  name: text(),
});
export type ManufacturingReceiptSupplier = z.infer<typeof zManufacturingReceiptSupplier>;

/** The size of the packs in which a purchase line arrives. */
export const zManufacturingReceiptPackage = z.object({
  line_id: zId,
  pack_quantity: positiveQuantity.nullable(),
});
export type ManufacturingReceiptPackage = z.infer<typeof zManufacturingReceiptPackage>;

/** Holds the quality documents of receipts and the photos of write-offs. */
export const MANUFACTURING_DOCUMENTS_BUCKET = 'manufacturing-documents';

/** A document's path in the bucket. Of the file's name only the extension is kept. Throws unless both ids are UUIDs. */
export function manufacturingQualityDocumentPath(ownerId: string, documentId: string, fileName: string): string {
  const extension = /\.[A-Za-z0-9]{1,8}$/.exec(fileName.trim())?.[0] ?? '';
  return zManufacturingQualityDocumentPath.parse(
    `${ownerId}/receipts/${documentId}/document${extension}`.toLowerCase(),
  );
}
