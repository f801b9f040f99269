import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { flag, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { manufacturingItemKinds } from '../catalogue/items.ts';
import { positiveQuantity, sortPosition } from '../fields.ts';
import { zManufacturingQualityDocumentPath, zManufacturingStageCode } from '../values.ts';
import { manufacturingReasonPurposes, manufacturingWriteOffScopes, zManufacturingReasonCode } from './reasons.ts';

/** The fields of the quality commands, which the registry closes into strict records. */
export const manufacturingQualityCommandPayloads = {
  save_reason: {
    purpose: oneOf(manufacturingReasonPurposes),
    code: zManufacturingReasonCode,
    name: zLocalized,
    write_off_scope: oneOf(manufacturingWriteOffScopes).nullish(),
    sort: sortPosition.optional(),
    archived: flag.optional(),
  },
  save_kind_settings: { kind: oneOf(manufacturingItemKinds), receive_on_inspection: flag },
  write_off: {
    /** The photo that was uploaded for it. */
    evidence_path: zManufacturingQualityDocumentPath.optional(),
    lot_id: zId,
    quantity: positiveQuantity,
    reason_id: zId,
  },
  report_stage_scrap: {
    job_id: zId,
    quantity: positiveQuantity,
    reason_id: zId,
    stage: zManufacturingStageCode.optional(),
    lot_code: trimmedText(1, 100).optional(),
  },
};
