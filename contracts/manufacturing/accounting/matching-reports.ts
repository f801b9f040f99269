import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, safeInteger } from '../../validation/vocabulary.ts';
import { zAccountingDocument } from './documents.ts';
import { zAccountingCounterparty } from './matching.ts';

/** The counters of the accounting overview. */
export const zAccountingSyncCounts = z.object({
  /** Proposed pairs that wait for a decision. */
  pairs: integer(0),
  unassigned: integer(0),
  /** Linked documents that have changed. */
  changed: integer(0),
  duplicates: integer(0),
  /** Of the stock. */
  mismatches: integer(0).nullable(),
  sales_without_order: integer(0).nullable(),
  sales_unmapped: integer(0).nullable(),
});
export type AccountingSyncCounts = z.infer<typeof zAccountingSyncCounts>;

const sharesOfLines = list(z.object({ line_id: zId, quantity: integer(1) }));

/** How the quantity of one document is spread. */
export const zAccountingFactAllocations = z.object({
  order_lines: sharesOfLines,
  purchase_lines: sharesOfLines.nullable(),
  jobs: list(z.object({ job_id: zId, quantity: integer(1) })),
});
export type AccountingFactAllocations = z.infer<typeof zAccountingFactAllocations>;

/** How many documents were matched in which way. */
export const zAccountingMatchMetrics = z.object({
  by_key: integer(0),
  by_pair: integer(0),
  unmatched: integer(0),
  until: zTimestamp,
});
export type AccountingMatchMetrics = z.infer<typeof zAccountingMatchMetrics>;

/** One page of the sales documents that remain unmatched. */
export const zManufacturingUnmatchedRealisationPage = z.strictObject({
  rows: list(z.strictObject({ document: zAccountingDocument, counterparty: zAccountingCounterparty })),
  /** The rows on all pages. */
  total: safeInteger(0),
  page: integer(1),
});
export type ManufacturingUnmatchedRealisationPage = z.infer<typeof zManufacturingUnmatchedRealisationPage>;
