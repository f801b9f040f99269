// A document opens inside the platform, in the provider's editor, or after its reader has authorised the provider.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { strictUserDocument } from '../../platform/projects/user-documents.ts';
import { flag, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';
import { zDocumentProviderOpenHandoff } from '../document-provider/connection.ts';
import { canonicalWorkspaceId, DOCUMENT_PROVIDER_KEY, providerNumber } from '../document-provider/fields.ts';

export const workspaceDocumentOpenErrors = [
  'denied',
  'invalid_request',
  'invalid_response',
  'stale',
  'busy',
  'attempt_limit',
  'needs_reconcile',
  'reauth_required',
  'unavailable',
  'unsupported',
] as const;
export const zWorkspaceDocumentOpenError = oneOf(workspaceDocumentOpenErrors);
export type WorkspaceDocumentOpenError = z.infer<typeof zWorkspaceDocumentOpenError>;

const localDocument = z.strictObject({ kind: z.literal('local'), document: strictUserDocument });

export const zWorkspaceDocumentOpenDecision = z.discriminatedUnion('kind', [
  localDocument,
  z.strictObject({ kind: z.literal(DOCUMENT_PROVIDER_KEY), handoff: zDocumentProviderOpenHandoff }),
  z.strictObject({ kind: z.literal('authorize'), documentId: zId }),
]);
export type WorkspaceDocumentOpenDecision = z.infer<typeof zWorkspaceDocumentOpenDecision>;

/** Whether a document belongs to the platform or to the provider. */
export const zWorkspaceDocumentOpenClassification = z.discriminatedUnion('kind', [
  localDocument,
  z.strictObject({ kind: z.literal(DOCUMENT_PROVIDER_KEY), document: strictUserDocument }),
]);
export type WorkspaceDocumentOpenClassification = z.infer<typeof zWorkspaceDocumentOpenClassification>;

/** The path at which the platform's web side opens a document. */
export const zWorkspaceDocumentBrowserHandoff = z
  .strictObject({
    kind: z.literal('browser_handoff'),
    documentId: zId,
    browserPath: text(0, 100),
    authorizationRequired: flag,
    checkedAt: zTimestamp.optional(),
  })
  .refine(({ documentId, browserPath }) => browserPath === `/me/documents/${documentId}`)
  .refine(({ authorizationRequired, checkedAt }) => !authorizationRequired || checkedAt === undefined);
export type WorkspaceDocumentBrowserHandoff = z.infer<typeof zWorkspaceDocumentBrowserHandoff>;

/** A local document bound to one file of the provider. */
export const zWorkspaceDocumentProviderMapping = z
  .strictObject({
    documentId: zId,
    /** The version of the document that the mapping was made from. */
    documentUpdatedAt: zTimestamp,
    /** The external reference that holds the binding. */
    refId: zId,
    refUpdatedAt: zTimestamp,
    externalId: text(0, 71),
    workspaceId: canonicalWorkspaceId,
    fileId: providerNumber,
    configRevision: safeInteger(1),
  })
  .refine(
    ({ externalId, workspaceId, fileId }) => externalId === `workspace:${workspaceId}:file:${fileId}`,
    'Canonical identity must match workspace and file',
  );
export type WorkspaceDocumentProviderMapping = z.infer<typeof zWorkspaceDocumentProviderMapping>;
