import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { link, oneOf, text } from '../../validation/vocabulary.ts';

export const userDocumentKinds = ['file', 'link'] as const;
export const zUserDocumentKind = oneOf(userDocumentKinds);
export type UserDocumentKind = z.infer<typeof zUserDocumentKind>;

/** A stored file or a link that belongs to a user, to a position or to neither. No field is tied to the kind. */
export const zUserDocument = z.object({
  id: zId,
  tenant_id: zId,
  owner_user_id: zId.nullable(),
  position_id: zId.nullable(),
  kind: zUserDocumentKind,
  title: text(),
  url: link().nullable(),
  storage_path: text().nullable(),
  file_name: text().nullable(),
  size_bytes: z.number().nullable(),
  mime_type: text().nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
  /** Null until the document is ready. */
  ready_at: zTimestamp.nullable(),
  archived_at: zTimestamp.nullable(),
});
export type UserDocument = z.infer<typeof zUserDocument>;

/** `zUserDocument` for the records that refuse a document with undeclared fields. */
export const strictUserDocument = z.strictObject(zUserDocument.shape);
