import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, safeInteger } from '../../validation/vocabulary.ts';
import { zAccountingDocument } from './documents.ts';
import { zAccountingCounterparty } from './matching.ts';

const count = integer(0);

/** The counters of the accounting overview. */
export const zAccountingSyncCounts = z.object({
  /** Proposed pairs that wait for a decision. */
  pairs: count,
  unassigned: count,
  /** Linked documents that have changed. */
  changed: count,
  duplicates: count,
  /** Of the stock. */
  mismatches: count.nullable(),
  sales_without_order: count.nullable(),
  sales_unmapped: count.nullable(),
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
  by_key: count,
  by_pair: count,
  unmatched: count,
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
