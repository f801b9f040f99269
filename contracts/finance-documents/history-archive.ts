import * as z from 'zod';
import { zTimestamp } from '../base-calls/base-types.ts';
import { digest, findings, integer, mapOf, matching, realDay, text, trimmedText } from '../validation/vocabulary.ts';

/** The name of an archive of finance history: 1 to 64 characters. */
export const zFinanceHistoryArchiveKey = matching(/^[a-z0-9](?:[a-z0-9_-]{0,62}[a-z0-9])?$/);
export type FinanceHistoryArchiveKey = z.infer<typeof zFinanceHistoryArchiveKey>;

/** The description that travels with a delivered archive of a company's finance history. */
export const zFinanceHistoryArchiveDeliveryManifest = z
  .object({
    schema: z.literal('kvd.finance.history-archive.delivery/v1'),
    brand: trimmedText(1, 80),
    /** Where the history was taken from. */
    source_system: trimmedText(1, 80),
    archive_key: zFinanceHistoryArchiveKey,
    prepared_at_utc: zTimestamp,
    source_capture_date: realDay,
    document_count: integer(0),
    /** By kind of document. */
    document_counts: mapOf(text(), integer(0)),
    /** The attachments that the documents refer to, whether or not their files could be fetched. */
    attachment_reference_count: integer(0),
    attachment_binary_downloaded_count: integer(0),
    attachment_binary_unavailable_count: integer(0),
    attachment_binary_bytes: integer(0),
    /** The fetched files, with equal ones counted once. */
    attachment_binary_unique_content_count: integer(0),
    attachment_binary_unique_bytes: integer(0),
    detail_rows_preserved: integer(0),
    bundle_file: z.literal('archive-package.zip'),
    bundle_bytes: integer(1),
    bundle_sha256: digest,
  })
  .check(
    findings(function* (manifest) {
      const {
        attachment_binary_downloaded_count: downloaded,
        attachment_binary_unavailable_count: unavailable,
        attachment_binary_bytes: bytes,
        attachment_binary_unique_content_count: unique,
        attachment_binary_unique_bytes: uniqueBytes,
      } = manifest;
      const documents = Object.values(manifest.document_counts).reduce((sum, ofKind) => sum + ofKind, 0);

      if (documents !== manifest.document_count)
        yield { message: 'document_counts must sum to document_count', path: ['document_counts'] };
      if (downloaded + unavailable !== manifest.attachment_reference_count)
        yield {
          message: 'downloaded and unavailable attachment counts must cover all references',
          path: ['attachment_reference_count'],
        };
      if (unique > downloaded || uniqueBytes > bytes || (unique === 0 && uniqueBytes > 0))
        yield {
          message: 'unique attachment content cannot exceed downloaded references or bytes',
          path: ['attachment_binary_unique_content_count'],
        };
    }),
  );
export type FinanceHistoryArchiveDeliveryManifest = z.infer<typeof zFinanceHistoryArchiveDeliveryManifest>;
