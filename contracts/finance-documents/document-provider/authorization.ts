// The OAuth attempt with which a user connects an account of the provider.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { areDistinct, digest, list, oneOf, safeInteger } from '../../validation/vocabulary.ts';
import { authorizationUrl, publicUrl } from './addresses.ts';

export const documentProviderScopes = [
  'accounts.self:read',
  'files:read',
  'files:write',
  'rooms:read',
  'openid',
] as const;
export const zDocumentProviderScope = oneOf(documentProviderScopes);
export type DocumentProviderScope = z.infer<typeof zDocumentProviderScope>;

/** In the order in which an authorisation URL names them. */
export const documentProviderReadScopes = frozen([
  'accounts.self:read',
  'files:read',
  'rooms:read',
] as const satisfies readonly DocumentProviderScope[]);

/** In the order in which an authorisation URL names them, which is not that of `documentProviderScopes`. */
export const documentProviderWriteScopes = frozen([
  ...documentProviderReadScopes,
  'files:write',
] as const satisfies readonly DocumentProviderScope[]);

export const documentProviderAttemptStates = ['pending', 'exchanging', 'completed', 'failed', 'cancelled'] as const;

export const documentProviderFailureCodes = [
  'provider_denied',
  'invalid_grant',
  'invalid_client',
  'exchange_outcome_unknown',
  'invalid_response',
] as const;

/** Where a user is sent to grant the read scopes. */
export const zDocumentProviderOAuthRedirect = z.strictObject({
  authorizationUrl: authorizationUrl(documentProviderReadScopes),
});
export type DocumentProviderOAuthRedirect = z.infer<typeof zDocumentProviderOAuthRedirect>;

export const zDocumentProviderWriteOAuthRedirect = z.strictObject({
  authorizationUrl: authorizationUrl(documentProviderWriteScopes),
});
export type DocumentProviderWriteOAuthRedirect = z.infer<typeof zDocumentProviderWriteOAuthRedirect>;

export const zDocumentProviderAttemptBegin = z.strictObject({
  id: zId,
  /** Of the OAuth state value. */
  state_digest: digest,
  /** Of the value that ties the attempt to the browser that began it. */
  browser_digest: digest,
  redirect_uri: publicUrl,
  scopes: list(zDocumentProviderScope, 1, documentProviderScopes.length)
    .refine(areDistinct)
    .refine((scopes) => scopes.includes('accounts.self:read')),
});
export type DocumentProviderAttemptBegin = z.infer<typeof zDocumentProviderAttemptBegin>;

export const zDocumentProviderAttempt = z.strictObject({
  id: zId,
  connection_id: zId,
  connection_revision: safeInteger(0),
  config_revision: safeInteger(0),
  workspace_id: zId,
  session_id: zId,
  expires_at: zTimestamp,
});
export type DocumentProviderAttempt = z.infer<typeof zDocumentProviderAttempt>;
