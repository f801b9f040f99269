// The photo that goes with a write-off: an intent is prepared, the bytes go to its path, and the command cites the path.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf } from '../../validation/vocabulary.ts';
import { zManufacturingQualityDocumentPath } from '../values.ts';

/** What a service announces that its warehouse commands support. */
export const zManufacturingWarehouseCommandSafety = z.strictObject({
  version_guard_supported: flag,
  write_off_evidence_supported: flag,
});
export type ManufacturingWarehouseCommandSafety = z.infer<typeof zManufacturingWarehouseCommandSafety>;

/** Whether a service takes upload intents. */
export const zManufacturingDirectUploadSafety = z.strictObject({ direct_upload_intent_supported: flag });
export type ManufacturingDirectUploadSafety = z.infer<typeof zManufacturingDirectUploadSafety>;

export const zManufacturingWriteOffEvidence = z.strictObject({ path: zManufacturingQualityDocumentPath });
export type ManufacturingWriteOffEvidence = z.infer<typeof zManufacturingWriteOffEvidence>;

export const MANUFACTURING_PRIVATE_UPLOAD_MAX_BYTES = 10 * 1024 * 1024;
const uploadBytes = integer(1, MANUFACTURING_PRIVATE_UPLOAD_MAX_BYTES);

export const zManufacturingPrivateUploadMime = oneOf(['image/jpeg', 'image/png', 'image/heic', 'image/webp']);
export type ManufacturingPrivateUploadMime = z.infer<typeof zManufacturingPrivateUploadMime>;

/** Asks for an intent. */
export const zManufacturingPrepareWriteOffUpload = z.strictObject({
  /** Chosen by the client. */
  request_id: zId,
  lot_id: zId,
  reason_id: zId,
  size: uploadBytes,
  mime: zManufacturingPrivateUploadMime,
});
export type ManufacturingPrepareWriteOffUpload = z.infer<typeof zManufacturingPrepareWriteOffUpload>;

export const zManufacturingWriteOffUploadRequest = z.strictObject({ request_id: zId });
export type ManufacturingWriteOffUploadRequest = z.infer<typeof zManufacturingWriteOffUploadRequest>;

export const zManufacturingWriteOffUploadIntent = z.strictObject({
  id: zId,
  request_id: zId,
  path: zManufacturingQualityDocumentPath,
  size: uploadBytes,
  mime: zManufacturingPrivateUploadMime,
  expires_at: zTimestamp,
  state: oneOf(['pending', 'ready', 'aborted', 'expired', 'consumed']),
  cleanup_required: flag,
});
export type ManufacturingWriteOffUploadIntent = z.infer<typeof zManufacturingWriteOffUploadIntent>;

/** The answer to an abort. */
export const zManufacturingAbortWriteOffUpload = z.strictObject({
  aborted: z.literal(true),
  path: zManufacturingQualityDocumentPath,
  /** Stored bytes still have to be removed. */
  cleanup_required: flag,
});
export type ManufacturingAbortWriteOffUpload = z.infer<typeof zManufacturingAbortWriteOffUpload>;

export const zManufacturingWriteOffUploadCleanup = z.strictObject({
  clean: flag,
  path: zManufacturingQualityDocumentPath,
  checked_at: zTimestamp,
});
export type ManufacturingWriteOffUploadCleanup = z.infer<typeof zManufacturingWriteOffUploadCleanup>;
