import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf } from '../../validation/vocabulary.ts';
import { readScope } from '../fields.ts';
import type { AccountingDocumentLife } from './documents.ts';
import { dataVersion } from './fields.ts';

/** How a link was made: by the platform key that the document carries, by matching, or by a person. */
export const accountingDocumentLinkMethods = ['key', 'pair', 'manual'] as const;
export type AccountingDocumentLinkMethod = (typeof accountingDocumentLinkMethods)[number];

/** What is stored of a link. People see its status, which also follows the document. */
export const accountingDocumentLinkStates = ['proposed', 'linked', 'rejected', 'duplicate'] as const;
export type AccountingDocumentLinkState = (typeof accountingDocumentLinkStates)[number];

export const accountingLinkStatuses = [
  'proposed',
  'rejected',
  'duplicate',
  'linked',
  'changed',
  'not_posted',
  'unposted',
  'marked_deleted',
  'removed',
] as const;
export type AccountingLinkStatus = (typeof accountingLinkStatuses)[number];

/** The tie between an operation of the platform and the document that records it. */
export const zAccountingDocumentLink = z.object({
  id: zId,
  tenant_id: zId,
  operation_id: zId,
  document_id: zId,
  read_scope: readScope,
  method: oneOf(accountingDocumentLinkMethods),
  state: oneOf(accountingDocumentLinkStates),
  /** The document's version when the link was made. */
  linked_version: dataVersion.nullable(),
  /** The document has changed since then. */
  diverged: flag,
  decided_by: zId.nullable(),
  decided_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AccountingDocumentLink = z.infer<typeof zAccountingDocumentLink>;

/** The status of a link as people see it and events carry it. */
export function accountingLinkStatus(
  state: AccountingDocumentLinkState,
  diverged: boolean,
  life: AccountingDocumentLife,
): AccountingLinkStatus {
  if (state !== 'linked') return state;
  if (life !== 'posted') return life;
  return diverged ? 'changed' : 'linked';
}
