// A privacy erasure in a tenant's documents and CRM activities: previewed, decided by a reviewer, stored item by item,
// executed, and at last cleaned out of file storage.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zUserDocumentKind } from '../../platform/projects/user-documents.ts';
import { isBlank } from '../../validation/plain-text.ts';
import {
  areDistinctIds,
  digest,
  flag,
  hex,
  integer,
  list,
  oneOf,
  safeInteger,
  sameId,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';

const MAX_CLEAN_TITLE = 500;
const MAX_CLEAN_BODY = 8000;

/** The preview issues one for each activity, and a decision on that activity carries it back. */
const contextToken = hex(32);
const activityDecision = oneOf(['keep', 'delete']);
const documentDecision = oneOf(['delete', 'replace']);

export const zWorkspaceOutreachErasure = z.strictObject({
  copies: integer(0),
  /** Those of the copies that still wait for the sending provider. */
  pendingProvider: integer(0),
});
export type WorkspaceOutreachErasure = z.infer<typeof zWorkspaceOutreachErasure>;

const previewActivity = z.strictObject({
  id: zId,
  title: text(),
  body: text().nullable(),
  revision: safeInteger(1),
  contextToken,
  /** Null until it is decided. */
  decision: activityDecision.nullable(),
  cleanTitle: text().nullable(),
  cleanBody: text().nullable(),
  retainContactIds: list(zId).nullable(),
  canKeep: flag,
  participants: list(z.strictObject({ id: zId, name: text(), canRetain: flag })),
});

const previewDocument = z.strictObject({
  id: zId,
  title: text(),
  kind: zUserDocumentKind,
  positionId: zId.nullable(),
  updatedAt: zTimestamp,
  shared: flag,
  canReplace: flag,
  /** Null until it is decided. */
  decision: documentDecision.nullable(),
  replacementId: zId.nullable(),
});

export const zWorkspaceErasurePreview = z.strictObject({
  prepared: flag,
  outreach: zWorkspaceOutreachErasure,
  activities: list(previewActivity),
  documents: list(previewDocument),
});
export type WorkspaceErasurePreview = z.infer<typeof zWorkspaceErasurePreview>;

/** A page of the documents that may replace an erased one. */
export const zWorkspaceErasureReplacements = z.strictObject({
  total: integer(0),
  rows: list(z.strictObject({ id: zId, title: text(), updatedAt: zTimestamp })),
});
export type WorkspaceErasureReplacements = z.infer<typeof zWorkspaceErasureReplacements>;

const documentAsSeen = z.strictObject({ id: zId, expectedUpdatedAt: zTimestamp });

/** The reviewer's decision on one document. */
export const zWorkspaceErasureChoice = z.discriminatedUnion('decision', [
  documentAsSeen.extend({ decision: z.literal('delete') }),
  documentAsSeen
    .extend({ decision: z.literal('replace'), replacementId: zId, replacementExpectedUpdatedAt: zTimestamp })
    .refine(({ id, replacementId }) => !sameId(id, replacementId)),
]);
export type WorkspaceErasureChoice = z.infer<typeof zWorkspaceErasureChoice>;

const activityAsSeen = z.strictObject({
  id: zId,
  expectedRevision: safeInteger(1),
  contextToken,
  reviewed: z.literal(true),
});

/** The reviewer's decision on one CRM activity: to keep it in a cleaned form, or to delete it. */
export const zWorkspaceActivityErasureChoice = z.discriminatedUnion('decision', [
  activityAsSeen.extend({
    decision: z.literal('keep'),
    cleanTitle: trimmedText(1, MAX_CLEAN_TITLE),
    cleanBody: text(0, MAX_CLEAN_BODY).nullable(),
    retainContactIds: list(zId, 0, 100).refine(areDistinctIds),
  }),
  activityAsSeen.extend({
    decision: z.literal('delete'),
    cleanTitle: z.null(),
    cleanBody: z.null(),
    retainContactIds: list(zId, 0, 0),
  }),
]);
export type WorkspaceActivityErasureChoice = z.infer<typeof zWorkspaceActivityErasureChoice>;

const decideEachOnce = (choices: readonly { id: string }[]) => areDistinctIds(choices.map(({ id }) => id));

/** A replacement may be one that the same command deletes: the service has to refuse that. */
export const zWorkspaceErasureCommand = z.strictObject({
  requestId: zId,
  activities: list(zWorkspaceActivityErasureChoice).refine(decideEachOnce),
  choices: list(zWorkspaceErasureChoice).refine(decideEachOnce),
});
export type WorkspaceErasureCommand = z.infer<typeof zWorkspaceErasureCommand>;

/** An erasure that has been prepared. */
export const zWorkspaceDocumentErasure = z.strictObject({
  request_id: zId,
  tenant_id: zId,
  prepared_at: zTimestamp,
});
export type WorkspaceDocumentErasure = z.infer<typeof zWorkspaceDocumentErasure>;

export const zWorkspaceDocumentErasureItem = z
  .strictObject({
    request_id: zId,
    document_id: zId,
    tenant_id: zId,
    expected_updated_at: zTimestamp,
    decision: documentDecision,
    replacement_document_id: zId.nullable(),
    /** Null for a document without a stored file. */
    physical_path: text(1).nullable(),
  })
  .refine(
    ({ decision, document_id, replacement_document_id: replacement }) =>
      (decision === 'replace') === (replacement !== null) && !sameId(replacement, document_id),
  );
export type WorkspaceDocumentErasureItem = z.infer<typeof zWorkspaceDocumentErasureItem>;

export const zCrmActivityErasureItem = z
  .strictObject({
    request_id: zId,
    activity_id: zId,
    tenant_id: zId,
    expected_revision: integer(1),
    context_token: contextToken,
    decision: activityDecision,
    clean_title: text().nullable(),
    clean_body: text().nullable(),
    retain_contact_ids: list(zId),
    /** The subjects that earlier requests have cleared from the activity. */
    previous_cleared_subject_ids: list(zId),
    reviewed_by: zId.nullable(),
    prepared_at: zTimestamp,
  })
  .refine(({ decision, clean_title: title, clean_body: body, retain_contact_ids: retained }) => {
    if (decision === 'delete') return title === null && body === null && retained.length === 0;
    const hasTitle = title !== null && !isBlank(title) && title.length <= MAX_CLEAN_TITLE;
    return hasTitle && (body === null || body.length <= MAX_CLEAN_BODY);
  });
export type CrmActivityErasureItem = z.infer<typeof zCrmActivityErasureItem>;

/** The subjects that have been cleared from a kept activity. */
export const zCrmActivityPrivacyClearance = z.strictObject({
  activity_id: zId,
  tenant_id: zId,
  revision: integer(1),
  request_id: zId,
  cleared_subject_ids: list(zId, 1),
  reviewed_by: zId.nullable(),
  reviewed_at: zTimestamp,
});
export type CrmActivityPrivacyClearance = z.infer<typeof zCrmActivityPrivacyClearance>;

/** Which subject was tied to which activity, and when. */
export const zCrmActivitySubjectHistory = z.strictObject({
  activity_id: zId,
  subject_id: zId,
  tenant_id: zId,
  recorded_at: zTimestamp,
});
export type CrmActivitySubjectHistory = z.infer<typeof zCrmActivitySubjectHistory>;

export const zCrmPrivacyExecution = z.strictObject({
  request_id: zId,
  tenant_id: zId,
  transaction_id: text(1),
  changed_activity_ids: list(zId),
  actor_id: zId,
  started_at: zTimestamp,
});
export type CrmPrivacyExecution = z.infer<typeof zCrmPrivacyExecution>;

/** One batch of storage paths to clean. They are handed out only for an erasure that has been prepared. */
export const zWorkspaceErasureManifest = z.strictObject({
  tenantId: zId,
  prepared: z.literal(true),
  outreach: zWorkspaceOutreachErasure,
  /** The paths still to clean after this batch. */
  remaining: integer(0),
  paths: list(text(1), 0, 100),
});
export type WorkspaceErasureManifest = z.infer<typeof zWorkspaceErasureManifest>;

/** All that is left of an erased stored object. */
export const zStorageErasureTombstone = z.strictObject({ path_digest: digest });
export type StorageErasureTombstone = z.infer<typeof zStorageErasureTombstone>;
