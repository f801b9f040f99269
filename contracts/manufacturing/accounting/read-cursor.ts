import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { jsonBytes } from '../../validation/bytes.ts';
import { frozen } from '../../validation/constants.ts';
import { flag, hex, integer, list, matching, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';

export const MANUFACTURING_ACCOUNTING_DOCUMENT_READER_KEY = 'manufacturing.accounting_document_reader';

export const accountingDocumentReaderDefaults = frozen({ window_months: 2, deep_months: 6, requests: 60 });

export const zAccountingDocumentReaderSettings = z
  .strictObject({
    /** How far back each regular read goes. */
    window_months: integer(1, 3).default(accountingDocumentReaderDefaults.window_months),
    /** How far back the deep pass goes. */
    deep_months: integer(1, 12).default(accountingDocumentReaderDefaults.deep_months),
    /** The most that one read may send to the accounting system. */
    requests: integer(10, 150).default(accountingDocumentReaderDefaults.requests),
  })
  .refine(({ window_months, deep_months }) => deep_months >= window_months, 'Deep pass covers the window');
export type AccountingDocumentReaderSettings = z.infer<typeof zAccountingDocumentReaderSettings>;

export const ACCOUNTING_INVALID_VERSIONS_MAX = 150;

/** The name under which the document reader's cursor is stored. */
export const ACCOUNTING_DOCUMENT_CURSOR_STREAM = 'documents';

/** Measured on JSON with a blank after every colon and comma. */
export const ACCOUNTING_DOCUMENT_CURSOR_MAX_BYTES = 16_777_216;

const signature = hex(12);
const position = integer(0, 10_000);
const counter = integer(0, 1_000_000);
const wholePagesUpTo = (max: number) => integer(0, max).multipleOf(100);

const listedGroup = z.strictObject({
  key: text(1, 100),
  ids: list(zId, 0, 100_000),
  objects: integer(0, 100),
  complete: flag,
});

/** Where an interrupted listing of one accounting object and month goes on. */
const resumePoint = z.strictObject({
  signature,
  object: text(1, 200),
  period: matching(/^\d{4}-\d{2}$/),
  /** The month's documents are listed first, and then those are looked for that were removed since. */
  phase: oneOf(['listing', 'removals']),
  remaining: integer(1, 1000),
  removal_after: zId.nullable(),
  /** The entries already listed. */
  skip: wholePagesUpTo(10_100),
  ids: list(zId, 0, 10_100),
  complete: flag,
  groups: list(listedGroup, 0, 200),
});

/** A unit of measure with its ratio to the base unit of its dimension. */
const cachedUnit = z.strictObject({
  id: zId,
  dimension: oneOf(['mass', 'volume', 'length', 'pieces']),
  numerator: safeInteger(1),
  denominator: safeInteger(1),
});

const unitCache = z.strictObject({
  /** Of the set of items that the cache belongs to. */
  fingerprint: signature,
  phase: oneOf(['items', 'units', 'ready']),
  /** The entries already read in this phase. */
  skip: wholePagesUpTo(2000),
  items: list(z.strictObject({ id: zId, unit: zId }), 0, 2000),
  units: list(cachedUnit, 0, 2000),
});

const lastRead = z.strictObject({
  requests: integer(0, 10_000),
  listed: counter,
  fetched: counter,
  removed: counter,
  invalid: counter,
  series: counter,
  skipped: integer(0, 10_000).default(0),
  deep: flag,
});

/** How many colons and commas part the members of a value's JSON. Only for a validated cursor, whose depth is fixed. */
function separatorsIn(value: unknown): number {
  if (typeof value !== 'object' || value === null) return 0;
  const members: unknown[] = Object.values(value);
  const colons = Array.isArray(value) ? 0 : members.length;
  const commas = Math.max(members.length - 1, 0);
  return members.reduce<number>((sum, member) => sum + separatorsIn(member), colons + commas);
}

/** The state with which the document reader resumes. */
export const zAccountingDocumentCursor = z
  .strictObject({
    version: z.literal(1),
    /** Where the regular pass resumes. */
    next: position,
    deep_next: position,
    deep_completed_at: zTimestamp.nullable(),
    counterparty_after: zId.nullable().default(null),
    /** The series already read. */
    series_skip: position,
    /** The document versions that failed validation. */
    invalid_versions: list(signature, 0, ACCOUNTING_INVALID_VERSIONS_MAX).default([]),
    /** Of the set of items that the reader last worked with. */
    items_fingerprint: signature.nullable().default(null),
    resume: resumePoint.nullable().default(null),
    deep_resume: resumePoint.nullable().default(null),
    unit_cache: unitCache.nullable().default(null),
    last: lastRead,
  })
  .refine(
    (cursor) => jsonBytes(cursor) + separatorsIn(cursor) <= ACCOUNTING_DOCUMENT_CURSOR_MAX_BYTES,
    'Accounting cursor exceeds byte limit',
  );
export type AccountingDocumentCursor = z.infer<typeof zAccountingDocumentCursor>;
