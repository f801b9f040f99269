// Archiving and restoring bills and invoices.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { allOrNone, exactlyOne, flag, integer, list, oneOf } from '../../validation/vocabulary.ts';
import { zFpBankDocumentKind } from './document-kind.ts';

/** Which documents a list shows. */
export const zFpDocumentArchiveScope = oneOf(['active', 'archived', 'all']);
export type FpDocumentArchiveScope = z.infer<typeof zFpDocumentArchiveScope>;

/** What a document's row says of its archive mark. */
export const zFpDocumentArchiveFields = z.object({
  /** Null while the document is active. */
  archived_at: zTimestamp.nullable(),
  /** When the mark last changed: the version that a command names. */
  archive_updated_at: zTimestamp.nullable(),
});
export type FpDocumentArchiveFields = z.infer<typeof zFpDocumentArchiveFields>;

export const zFpDocumentArchiveCommand = z.strictObject({
  kind: zFpBankDocumentKind,
  documentId: zId,
  /** False restores. */
  archived: flag,
  /** The `archive_updated_at` that the caller read. */
  expectedUpdatedAt: zTimestamp.nullable(),
});
export type FpDocumentArchiveCommand = z.infer<typeof zFpDocumentArchiveCommand>;

export const zFpDocumentArchiveState = z.strictObject({
  ...zFpDocumentArchiveFields.shape,
  kind: zFpBankDocumentKind,
  documentId: zId,
});
export type FpDocumentArchiveState = z.infer<typeof zFpDocumentArchiveState>;

export const zFpDocumentArchiveBatchCommand = z.strictObject({
  kind: zFpBankDocumentKind,
  documentIds: list(zId, 1, 500),
  /** False restores. */
  archived: flag,
});
export type FpDocumentArchiveBatchCommand = z.infer<typeof zFpDocumentArchiveBatchCommand>;

export const zFpDocumentArchiveBatchResult = z.object({
  done: integer(0),
  /** One for each document. */
  rows: list(
    z.object({
      id: zId,
      ok: flag,
      /** "fp_archive_stale" where the mark has changed since it was read. A row may fail without a code. */
      error: oneOf(['fp_archive_forbidden', 'fp_archive_stale', 'fp_archive_invalid', 'fp_archive_failed']).optional(),
    }),
  ),
});
export type FpDocumentArchiveBatchResult = z.infer<typeof zFpDocumentArchiveBatchResult>;

/** The stored archive mark of one bill or one invoice. */
export const zFpDocumentArchive = z
  .strictObject({
    /** Null once the document is restored. */
    archived_at: zTimestamp.nullable(),
    id: zId,
    tenant_id: zId,
    bill_id: zId.nullable(),
    invoice_id: zId.nullable(),
    archived_by: zId.nullable(),
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine(({ bill_id, invoice_id }) => exactlyOne(bill_id, invoice_id), 'Exactly one native source required')
  .refine(({ archived_at, archived_by }) => allOrNone(archived_at, archived_by), 'Archive actor required');
export type FpDocumentArchive = z.infer<typeof zFpDocumentArchive>;
