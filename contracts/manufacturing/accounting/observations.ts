// What the document reader delivers.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { distinctBy, findings, flag, integer, list, matching, oneOf, text } from '../../validation/vocabulary.ts';
import { zManufacturingQuantity } from '../values.ts';
import { zAccountingDocumentRole } from './document-roles.ts';
import { accountingSystem, dataVersion, externalId, haveDistinctExternalIds } from './fields.ts';

/** The tabular sections of a document. */
export const accountingDocumentSections = ['output', 'material', 'goods', 'waste'] as const;
export type AccountingDocumentSection = (typeof accountingDocumentSections)[number];

export const zAccountingDocumentLineObservation = z.strictObject({
  section: oneOf(accountingDocumentSections),
  /** Counted within its section. */
  line_no: integer(1, 10_000),
  item_external_id: externalId,
  quantity: zManufacturingQuantity,
  /** The storage place. */
  place_external_id: externalId.nullable(),
  series_external_id: externalId.nullish(),
});
export type AccountingDocumentLineObservation = z.infer<typeof zAccountingDocumentLineObservation>;

export const zAccountingDocumentObservation = z.strictObject({
  external_id: externalId,
  role: zAccountingDocumentRole,
  number: text(1, 64).nullable(),
  /** Stricter than other instants: six digits of a fraction at most, and a colon in the offset. */
  document_at: matching(/^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}(\.\d{1,6})?(Z|[+-]\d{2}:\d{2})$/, zTimestamp),
  data_version: dataVersion,
  posted: flag,
  deletion_mark: flag,
  /** `lines` holds every line of the document. */
  lines_complete: flag,
  lines: list(zAccountingDocumentLineObservation, 0, 500),
  /** Null when the document carries none. */
  platform_key: zId.nullable(),
});
export type AccountingDocumentObservation = z.infer<typeof zAccountingDocumentObservation>;

const MAX_LINES_IN_BATCH = 20_000;

const areDistinctLines = distinctBy(
  ({ section, line_no }: AccountingDocumentLineObservation) => `${section} ${line_no}`,
);

export const zAccountingDocumentBatch = z
  .strictObject({
    system: accountingSystem,
    documents: list(zAccountingDocumentObservation, 0, 500),
    /** The documents that the accounting system no longer has. */
    removed: list(externalId, 0, 500),
  })
  .check(
    findings(function* ({ documents, removed }) {
      const removedIds = new Set(removed);
      if (!haveDistinctExternalIds(documents) || documents.some(({ external_id }) => removedIds.has(external_id)))
        yield 'A document appears once per batch';
      if (documents.reduce((sum, { lines }) => sum + lines.length, 0) > MAX_LINES_IN_BATCH)
        yield 'Too many lines in one batch';
      for (const { lines } of documents) if (!areDistinctLines(lines)) yield 'A line appears once per document';
    }),
  );
export type AccountingDocumentBatch = z.infer<typeof zAccountingDocumentBatch>;
