/*
 * Checks the manifest schema by changing a few fields of one valid manifest at a time and listing
 * the findings expected. An empty list means the changed manifest still passes. Failures of the
 * cross-field rules are written as path, colon and message, those of a single field as path and
 * issue code.
 */
import { testChanges } from '../testing/issues.ts';
import { at, hash } from '../testing/samples.ts';
import { zFinanceHistoryArchiveDeliveryManifest } from './history-archive.ts';

/**
 * The totals just fit: 2 + 3 = 5 documents and 7 + 3 = 10 references. Unique count and bytes equal
 * the downloaded ones, so raising either by one breaks the rule.
 */
const manifest = {
  schema: 'kvd.finance.history-archive.delivery/v1',
  brand: 'Delta',
  source_system: 'Old books',
  archive_key: 'd',
  prepared_at_utc: at,
  source_capture_date: '2026-03-01',
  document_count: 5,
  document_counts: { bill: 2, invoice: 3 },
  attachment_reference_count: 10,
  attachment_binary_downloaded_count: 7,
  attachment_binary_unavailable_count: 3,
  attachment_binary_bytes: 700,
  attachment_binary_unique_content_count: 7,
  attachment_binary_unique_bytes: 700,
  detail_rows_preserved: 40,
  bundle_file: 'archive-package.zip',
  bundle_bytes: 900,
  bundle_sha256: hash,
};

const documents = 'document_counts: document_counts must sum to document_count';
const references = 'attachment_reference_count: downloaded and unavailable attachment counts must cover all references';
const unique =
  'attachment_binary_unique_content_count: unique attachment content cannot exceed downloaded references or bytes';

// A malformed digest still lets the sums be checked, but a wrong bundle_file leaves only its own
// finding, though 6 documents don't match 2 + 3.
testChanges('a manifest', zFinanceHistoryArchiveDeliveryManifest, manifest, [
  [{ document_count: 6 }, [documents]],
  [{ document_count: 0, document_counts: {} }, []],
  [{ attachment_binary_unavailable_count: 2 }, [references]],
  [{ attachment_binary_unique_content_count: 8 }, [unique]],
  [{ attachment_binary_unique_bytes: 701 }, [unique]],
  [{ attachment_binary_unique_content_count: 0 }, [unique]],
  [{ attachment_binary_unique_content_count: 0, attachment_binary_unique_bytes: 0 }, []],
  [
    { document_count: 4, attachment_binary_downloaded_count: 6, attachment_binary_bytes: 1 },
    [documents, references, unique],
  ],
  [{ document_count: 6, bundle_sha256: hash.toUpperCase() }, ['bundle_sha256: invalid_format', documents]],
  [{ document_count: 6, bundle_file: 'other.zip' }, ['bundle_file: invalid_value']],
  [{ archive_key: 'd'.repeat(64) }, []],
  [{ archive_key: 'd'.repeat(65) }, ['archive_key: invalid_format']],
  [{ archive_key: 'delta-' }, ['archive_key: invalid_format']],
]);
