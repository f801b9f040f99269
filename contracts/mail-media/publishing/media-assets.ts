/*
 * Describes an uploaded image or video as a record that points at its file by a storage key and
 * doesn't hold the content. File name, size, uploader and source asset may each be null, so
 * readers must handle a record without them.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, oneOf, text } from '../../validation/vocabulary.ts';

export const mediaAssetKinds = ['image', 'video'] as const;
export const zMediaAssetKind = oneOf(mediaAssetKinds);
export type MediaAssetKind = z.infer<typeof zMediaAssetKind>;

export const zMediaAsset = z.object({
  id: zId,
  /** Its key in file storage. */
  bucket_key: text(),
  kind: zMediaAssetKind,
  file_name: text().nullable(),
  size_bytes: integer().nullable(),
  labels: list(text()),
  uploaded_by: zId.nullable(),
  source_content_asset_id: zId.nullable(),
  created_at: zTimestamp,
});
export type MediaAsset = z.infer<typeof zMediaAsset>;
