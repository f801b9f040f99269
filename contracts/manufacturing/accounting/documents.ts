import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';
import { readScope } from '../fields.ts';
import { zAccountingDocumentRole } from './document-roles.ts';
import { accountingSystem, dataVersion, externalId } from './fields.ts';
import { zAccountingDocumentLineObservation } from './observations.ts';

/** Whether the platform wrote a document, or a person in the accounting system. */
export const accountingDocumentOrigins = ['platform', 'manual'] as const;
export type AccountingDocumentOrigin = (typeof accountingDocumentOrigins)[number];

/** Where a document stands in the accounting system. "not_posted" never was posted; "unposted" once was. */
export const accountingDocumentLives = ['posted', 'not_posted', 'unposted', 'marked_deleted', 'removed'] as const;
export type AccountingDocumentLife = (typeof accountingDocumentLives)[number];

/** The stored copy of an accounting document. */
export const zAccountingDocument = z.object({
  id: zId,
  tenant_id: zId,
  system: accountingSystem,
  external_id: externalId,
  role: zAccountingDocumentRole,
  /** What `accountingDocumentReadScope` gives for the role. */
  read_scope: readScope,
  number: text(1, 64).nullable(),
  document_at: zTimestamp,
  data_version: dataVersion,
  posted: flag,
  deletion_mark: flag,
  /** When it was found unposted. */
  unposted_at: zTimestamp.nullable(),
  /** When it was found removed. */
  removed_at: zTimestamp.nullable(),
  origin: oneOf(accountingDocumentOrigins),
  lines_complete: flag,
  life: oneOf(accountingDocumentLives),
  first_seen_at: zTimestamp,
  seen_at: zTimestamp,
  /** The run that read it last. */
  run_id: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AccountingDocument = z.infer<typeof zAccountingDocument>;

export const zAccountingDocumentLine = zAccountingDocumentLineObservation.extend({
  series_external_id: externalId.nullable(),
  tenant_id: zId,
  document_id: zId,
  read_scope: readScope,
  /** Null while `item_external_id` stands for no item of the platform. */
  item_id: zId.nullable(),
});
export type AccountingDocumentLine = z.infer<typeof zAccountingDocumentLine>;
