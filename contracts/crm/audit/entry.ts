/*
 * Defines the shape of the audit history: single changes, a page of them, and the labels shown for
 * identifiers. Each audited table gets its own entry schema, which joins the table's snapshot
 * columns to the way its rows are identified. `source` selects among these schemas, and a rule
 * over the whole union then ties the presence of the snapshots to the action.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zUserDocumentKind } from '../../platform/projects/user-documents.ts';
import { flag, list, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';
import { auditAction, auditPageNumber } from './query.ts';
import { crmAuditSnapshots } from './snapshots.ts';

/**
 * Derived from the snapshot table, while the union below lists its members by hand. A new table
 * needs an `entryOf` line there too, or its entries are refused.
 */
export type CrmAuditSource = keyof typeof crmAuditSnapshots;

const plainRow = { rowId: zId, rowKey: text().nullable() };

/** A link row is known by the two records that it joins. */
const linkRow = {
  rowId: zId.nullable(),
  rowKey: text().refine((key) => {
    // The limit of 3 keeps a surplus part visible: "a:b:c" gives three parts and fails the length
    // check, whereas a limit of 2 would drop "c" and let the key through.
    const ids = key.split(':', 3);
    return ids.length === 2 && ids.every((id) => zId.safeParse(id).success);
  }, 'Invalid composite audit key'),
};

/**
 * The type parameter keeps `source` a literal, so checking it narrows `oldData` and `newData` to
 * that table's columns.
 */
function entryOf<Source extends CrmAuditSource, Row extends z.ZodRawShape>(source: Source, row: Row) {
  // Null means that there is no snapshot, and an empty object means one without recorded columns.
  // An update may therefore hold two empty objects, but not a null.
  const snapshot = z.nullable(crmAuditSnapshots[source]);
  return z.strictObject({
    id: zId,
    source: z.literal(source),
    ...row,
    action: auditAction,
    changedAt: zTimestamp,
    actorId: zId.nullable(),
    actorName: text().nullable(),
    oldData: snapshot,
    newData: snapshot,
  });
}

/** One change of one row. An insert has no `oldData` and a delete no `newData`. */
export const zCrmAuditEntry = z
  .discriminatedUnion('source', [
    entryOf('crm_companies', plainRow),
    entryOf('crm_counterparty_legal_entities', plainRow),
    entryOf('crm_company_bank_accounts', plainRow),
    entryOf('contacts', plainRow),
    entryOf('contact_channels', plainRow),
    entryOf('crm_company_contacts', linkRow),
    entryOf('crm_deals', plainRow),
    entryOf('crm_activities', plainRow),
    entryOf('crm_activity_contacts', linkRow),
    entryOf('user_documents', plainRow),
    entryOf('workspace_document_crm_links', plainRow),
  ])
  .refine(
    ({ action, oldData, newData }) =>
      (oldData === null) === (action === 'insert') && (newData === null) === (action === 'delete'),
    'Invalid audit snapshots',
  );
export type CrmAuditEntry = z.infer<typeof zCrmAuditEntry>;

export const zCrmAuditPage = z.strictObject({
  rows: list(zCrmAuditEntry, 0, 25),
  total: safeInteger(0),
  page: auditPageNumber,
  /** The people who made changes. */
  actors: list(z.strictObject({ id: zId, name: text().nullable() })),
});
export type CrmAuditPage = z.infer<typeof zCrmAuditPage>;

/** What the history shows for an identifier in a snapshot. */
export const zCrmAuditReference = z.strictObject({
  kind: oneOf([
    'company',
    'person',
    'deal',
    'activity',
    'document',
    'pipeline',
    'stage',
    'category',
    'position',
    'currency',
    'reason',
    'project',
  ]),
  id: zId,
  label: text(),
  code: text().nullable(),
  companyId: zId.nullable(),
  pipelineId: zId.nullable(),
  archived: flag,
  documentKind: zUserDocumentKind.nullable().default(null),
});
/**
 * This is the parsed type, so `documentKind` is present even where the input left it out; it is
 * then null.
 */
export type CrmAuditReference = z.infer<typeof zCrmAuditReference>;
