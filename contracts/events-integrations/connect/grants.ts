import * as z from 'zod';
import { integer, list, text } from '../../validation/vocabulary.ts';
import { canonicalId, zConnectIdentity } from './identity.ts';
import { zConnectScope } from './scopes.ts';

const scopes = list(zConnectScope);

/** What a client learns about its grant. */
export const zConnectGrantInfo = z.object({
  identity: zConnectIdentity,
  grant_id: canonicalId,
  /** As granted. */
  scopes,
  /** As in effect for the subject. */
  effective_scopes: scopes,
  organization_label: text(),
  subject_label: text(),
});
export type ConnectGrantInfo = z.infer<typeof zConnectGrantInfo>;

export const zConnectTokenResponse = z.object({
  access_token: text(),
  token_type: z.literal('Bearer'),
  /** The seconds that the access token lives. */
  expires_in: integer(),
  refresh_token: text(),
  /** The granted scopes in one text, as `parseConnectScopeParam` reads it. */
  scope: text(),
  grant: zConnectGrantInfo,
});
export type ConnectTokenResponse = z.infer<typeof zConnectTokenResponse>;

export const connectErrorCodes = [
  'invalid_request',
  'invalid_token',
  'insufficient_scope',
  'forbidden',
  'organization_mismatch',
  'not_found',
  'conflict',
  'idempotency_conflict',
  'request_in_progress',
  'unprocessable',
  'rate_limited',
  'not_configured',
  'internal',
] as const;
export type ConnectErrorCode = (typeof connectErrorCodes)[number];
