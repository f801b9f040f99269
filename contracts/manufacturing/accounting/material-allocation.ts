// A line of a document that issues material is allocated to a production job and to the lots that it was taken from.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, hex, integer, list, oneOf, text, trimmedText, valueMap } from '../../validation/vocabulary.ts';
import { nonBlankNote, positiveQuantity } from '../fields.ts';
import { zManufacturingNote } from '../values.ts';
import { zAccountingDocument, zAccountingDocumentLine } from './documents.ts';
import { dataVersion } from './fields.ts';

const protocolVersion = z.literal(1);
const section = oneOf(['goods', 'material']);
const lineFingerprint = hex(32);
const evidence = nonBlankNote('Evidence is required');
const confirmed = z.literal(true);

/** A line as the person saw it in `zManufacturingMaterialAllocationDocument`. */
const lineAsSeen = {
  document_id: zId,
  document_version: dataVersion,
  line_fingerprint: lineFingerprint,
  section,
  line_no: zAccountingDocumentLine.shape.line_no,
};

const takenFromLot = {
  quantity: positiveQuantity,
  /** The lot's quantity as the person saw it. */
  observed_quantity: positiveQuantity,
};

/** The fields of the allocation commands, which the registry closes into strict records. */
export const manufacturingMaterialAllocationPayloads = {
  assign_material_issue: {
    protocol_version: protocolVersion,
    ...lineAsSeen,
    job_id: zId,
    source_place: trimmedText(1, 128),
    destination_place: trimmedText(1, 128),
    physical_issue_confirmed: confirmed,
    source_allocation_confirmed: confirmed,
    source_not_previously_debited: confirmed,
    note: evidence,
    sources: list(z.strictObject({ lot_id: zId, ...takenFromLot }), 1, 50),
  },
  /** Confirms that an allocation still holds for the line as it stands now. */
  resolve_material_issue: {
    protocol_version: protocolVersion,
    allocation_id: zId,
    ...lineAsSeen,
    physical_effect_unchanged: confirmed,
    note: evidence,
  },
};

/** The `basis_` fields name the line on which the allocation rests, the others the line that it allocates. */
export const zManufacturingMaterialAllocation = z.object({
  id: zId,
  tenant_id: zId,
  job_id: zId,
  item_id: zId,
  document_id: zId,
  document_version: text(),
  source_fingerprint: text(),
  basis_fingerprint: text(),
  section,
  line_no: integer(),
  basis_document_id: zId,
  basis_version: text(),
  basis_section: section,
  basis_line_no: integer(),
  /** The document and the line as they stood. */
  source_document: z.object({ document: valueMap, line: valueMap }),
  quantity: positiveQuantity,
  note: zManufacturingNote,
  source_place: text(),
  destination_place: text(),
  actor_id: zId,
  created_at: zTimestamp,
});
export type ManufacturingMaterialAllocation = z.infer<typeof zManufacturingMaterialAllocation>;

export const zManufacturingMaterialAllocationSource = z.object({
  id: zId,
  tenant_id: zId,
  allocation_id: zId,
  source_lot_id: zId,
  /** The lot that the transfer produced. */
  transfer_lot_id: zId,
  ...takenFromLot,
  created_at: zTimestamp,
});
export type ManufacturingMaterialAllocationSource = z.infer<typeof zManufacturingMaterialAllocationSource>;

/** A person's word that an allocation holds for another version of its line too. */
export const zManufacturingMaterialAllocationResolution = z.object({
  id: zId,
  tenant_id: zId,
  allocation_id: zId,
  document_id: zId,
  document_version: text(),
  section,
  line_no: integer(),
  note: zManufacturingNote,
  actor_id: zId,
  created_at: zTimestamp,
});
export type ManufacturingMaterialAllocationResolution = z.infer<typeof zManufacturingMaterialAllocationResolution>;

const listedAllocation = zManufacturingMaterialAllocation.extend({
  document_number: text().nullable(),
  returned_quantity: integer(0),
  source_conflict: flag,
});

export const zManufacturingMaterialAllocationRead = z.object({
  protocol_version: protocolVersion,
  truncated: flag,
  allocations: list(listedAllocation),
});
export type ManufacturingMaterialAllocationRead = z.infer<typeof zManufacturingMaterialAllocationRead>;

/** A document prepared for allocation. */
export const zManufacturingMaterialAllocationDocument = z.object({
  protocol_version: protocolVersion,
  document: zAccountingDocument,
  lines: list(zAccountingDocumentLine.extend({ fingerprint: lineFingerprint })),
  truncated: flag,
});
export type ManufacturingMaterialAllocationDocument = z.infer<typeof zManufacturingMaterialAllocationDocument>;
