// While a kind is in the stage "shadow", what the platform would write is compared with what the accountants enter.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, integer, list, mapOf, matching, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';

const quantities = mapOf(zId, safeInteger(Number.MIN_SAFE_INTEGER)).nullable().default(null);
const candidateDocument = z.strictObject({ document_id: zId, data_version: text().nullable() });

/** The comparison of one revision of an aggregate with the accountants' documents. */
export const zManufacturingAccountingShadowResult = z.object({
  id: zId,
  tenant_id: zId,
  aggregate_id: zId,
  accounting_kind: text(),
  source_revision: integer(1),
  /** Of what the platform would write. */
  fingerprint: digest,
  /** The document that it was compared with. */
  document_id: zId.nullable(),
  document_data_version: text().nullable(),
  outcome: oneOf(['matched', 'different', 'missing', 'ambiguous', 'invalid']),
  differences: list(oneOf(['quantity', 'lines', 'source', 'document'])),
  created_at: zTimestamp,
  updated_at: zTimestamp,
  /** 0 for a result that was stored without the fields from here on. */
  evidence_version: z.literal([0, 1]).default(0),
  document_set_fingerprint: matching(/^$|^[a-f0-9]{64}$/).default(''),
  /** The documents that were considered. */
  candidate_documents: list(candidateDocument, 0, 1000).nullable().default(null),
  observed_at: zTimestamp.nullable().default(null),
  source_data_fingerprint: digest.nullable().default(null),
  /** Of the platform's side, like `candidate_inputs`. */
  candidate_quantities: quantities,
  accountant_quantities: quantities,
  candidate_inputs: quantities,
  accountant_inputs: quantities,
  document_number: text(0, 64).nullable().default(null),
});
export type ManufacturingAccountingShadowResult = z.infer<typeof zManufacturingAccountingShadowResult>;

/** The figures of one kind's comparisons. The outcome "different" has no count of its own. */
export const zManufacturingAccountingShadowMetric = z.object({
  accounting_kind: text(),
  matched: integer(0),
  compared: integer(0),
  missing: integer(0),
  ambiguous: integer(0),
  invalid: integer(0),
  stale: integer(0).default(0),
  unmeasured: integer(0).default(0),
  window_days: z.literal(14).nullable().default(null),
  window_from: zTimestamp.nullable().default(null),
  window_to: zTimestamp.nullable().default(null),
});
export type ManufacturingAccountingShadowMetric = z.infer<typeof zManufacturingAccountingShadowMetric>;
