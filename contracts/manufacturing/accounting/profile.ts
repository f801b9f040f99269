import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, mapOf, oneOf } from '../../validation/vocabulary.ts';
import { fieldNames, zAccountingSourceName } from './discovery.ts';
import { zAccountingDocumentRole } from './document-roles.ts';
import { ERP_PROFILE } from './fields.ts';
import { manufacturingAccountingKinds } from './write-policy.ts';

export const MANUFACTURING_ACCOUNTING_PROFILE_KEY = 'manufacturing.accounting_profile';

/** The header fields of a document that the profile fixes. */
export const accountingHeaderSlots = ['organization', 'division', 'warehouse', 'destination', 'operation'] as const;
export type AccountingHeaderSlot = (typeof accountingHeaderSlots)[number];

const kindProfile = z.strictObject({
  /** The document object that records operations of this kind; null for none. */
  document: zAccountingSourceName.nullable(),
  /** Each value is a reference to an entry of the accounting system, or a named value of its configuration. */
  header: mapOf(accountingHeaderSlots, z.union([zId, zAccountingSourceName])),
});

/** How the platform writes each kind of operation to the accounting system. */
export const zManufacturingAccountingProfileSettings = z.strictObject({
  version: z.literal(1),
  profile: z.literal(ERP_PROFILE),
  kinds: mapOf(manufacturingAccountingKinds, kindProfile),
});
export type ManufacturingAccountingProfileSettings = z.infer<typeof zManufacturingAccountingProfileSettings>;

/** Who writes the documents of a kind: the platform, the accountants, or nobody. */
export const accountingDocumentWriters = ['platform', 'accounting', 'none'] as const;
export type AccountingDocumentWriter = (typeof accountingDocumentWriters)[number];

/** Why a proposed kind needs review. */
export const accountingCandidateReasons = [
  'metadata_unavailable',
  'not_published',
  'not_used',
  'alternatives_in_use',
  'order_scheme_mixed',
  'order_scheme_unknown',
  'fields_missing',
  'header_values_vary',
  'header_values_unknown',
  'key_fallback_missing',
  'series_in_use',
] as const;
export type AccountingCandidateReason = (typeof accountingCandidateReasons)[number];

const kindCandidate = z.strictObject({
  kind: oneOf(manufacturingAccountingKinds),
  writer: oneOf(accountingDocumentWriters),
  order: integer(1, 20).nullable(),
  role: zAccountingDocumentRole.nullable(),
  document: zAccountingSourceName.nullable(),
  state: oneOf(['confirmed', 'needs_review', 'not_applicable']),
  reasons: list(oneOf(accountingCandidateReasons), 0, 10),
  /** What the platform writes and the document object lacks. */
  missing_fields: fieldNames,
  /** Where the documents carry the platform key. */
  key_fallback: oneOf(['comment', 'additional_attribute']).nullable(),
});

/** The profile that a discovery proposes. Only the tenant's setting is in force. */
export const zAccountingProfileCandidate = z.strictObject({
  version: z.literal(1),
  profile: z.literal(ERP_PROFILE),
  observed_at: zTimestamp,
  complete: flag,
  kinds: list(kindCandidate, 0, 20),
});
export type AccountingProfileCandidate = z.infer<typeof zAccountingProfileCandidate>;
