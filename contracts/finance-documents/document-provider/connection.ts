// A tenant configures the document provider once; each user then connects an account of their own.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, matching, oneOf, safeInteger, text, trimmedText } from '../../validation/vocabulary.ts';
import { editorUrl, portalOrigin, publicUrl, webOrigin } from './addresses.ts';
import { zDocumentProviderScope } from './authorization.ts';
import { providerNumber } from './fields.ts';

const revision = safeInteger(0);
/** The provider's identifier of a connected account. */
const providerSubject = text(1, 200);

export const zDocumentProviderSettings = z.strictObject({
  workspaceId: zId,
  apiOrigin: portalOrigin,
  /** What users open in the browser. */
  webOrigin,
  /** The OAuth client at the provider. */
  clientId: zId,
  redirectUri: publicUrl,
  privacyPolicyUrl: publicUrl,
  termsOfServiceUrl: publicUrl,
  enabled: flag,
  /** The provider's folder in which files are created and uploaded. */
  writeRoot: z.strictObject({ folderId: providerNumber }).nullish(),
});
export type DocumentProviderSettings = z.infer<typeof zDocumentProviderSettings>;

export const zDocumentProviderConfig = zDocumentProviderSettings.extend({ revision });
export type DocumentProviderConfig = z.infer<typeof zDocumentProviderConfig>;

export const documentProviderConnectionStates = ['active', 'reauth_required', 'revoked'] as const;

/** One user's connection to the provider. */
export const zDocumentProviderConnection = z
  .strictObject({
    id: zId,
    workspace_id: zId,
    provider_subject: providerSubject.nullable(),
    status: oneOf(documentProviderConnectionStates),
    revision,
    /** The revision of the settings under which it was made. */
    config_revision: revision,
    requested_scopes: list(zDocumentProviderScope),
    granted_scopes: list(zDocumentProviderScope).nullable(),
    updated_at: zTimestamp,
  })
  .refine(({ status, provider_subject }) => status !== 'active' || provider_subject !== null);
export type DocumentProviderConnection = z.infer<typeof zDocumentProviderConnection>;

export const zDocumentProviderStatus = z.strictObject({
  configured: flag,
  enabled: flag,
  connection: zDocumentProviderConnection.nullable(),
});
export type DocumentProviderStatus = z.infer<typeof zDocumentProviderStatus>;

export const zDocumentProviderPersonalStatus = z.strictObject({
  state: oneOf(['not_connected', 'saved', 'reauth_required']),
  workspaceUrl: webOrigin,
});
export type DocumentProviderPersonalStatus = z.infer<typeof zDocumentProviderPersonalStatus>;

export const zDocumentProviderIdentityCheck = z.strictObject({
  displayName: trimmedText(1, 200).nullable(),
  checkedAt: zTimestamp,
});
export type DocumentProviderIdentityCheck = z.infer<typeof zDocumentProviderIdentityCheck>;

export const zDocumentProviderDocumentMetadataCheck = z.strictObject({
  documentId: zId,
  checkedAt: zTimestamp,
});
export type DocumentProviderDocumentMetadataCheck = z.infer<typeof zDocumentProviderDocumentMetadataCheck>;

/** Where a user is sent to open a document in the provider's editor. */
export const zDocumentProviderOpenHandoff = zDocumentProviderDocumentMetadataCheck.extend({ targetUrl: editorUrl });
export type DocumentProviderOpenHandoff = z.infer<typeof zDocumentProviderOpenHandoff>;

export const zDocumentProviderReadPublication = z.strictObject({
  connectionId: zId,
  revision,
  workspaceId: zId,
  configRevision: revision,
  providerSubject,
  expiresAt: safeInteger(1),
});
export type DocumentProviderReadPublication = z.infer<typeof zDocumentProviderReadPublication>;

export const zDocumentProviderLease = z.strictObject({
  id: zId,
  lease: zId,
  revision,
  config_revision: revision,
  workspace_id: zId,
});
export type DocumentProviderLease = z.infer<typeof zDocumentProviderLease>;

/** Shows that a token refresh was dispatched under a lease. */
export const zDocumentProviderRefreshDispatchProof = zDocumentProviderLease.extend({ dispatch_id: zId });
export type DocumentProviderRefreshDispatchProof = z.infer<typeof zDocumentProviderRefreshDispatchProof>;

const token = matching(/^[!-~]+$/, text(1, 16_384));

/** Secret: it holds both tokens in the clear. Seal it before it is stored, and never log it. */
export const zDocumentProviderCredential = z.strictObject({
  tenant_id: zId,
  /** The user. */
  owner_id: zId,
  workspace_id: zId,
  provider_subject: providerSubject,
  client_id: zId,
  access_token: token,
  refresh_token: token.optional(),
  expires_at: z.number().positive(),
});
export type DocumentProviderCredential = z.infer<typeof zDocumentProviderCredential>;
