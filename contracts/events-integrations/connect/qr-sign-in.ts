// A browser starts a sign-in and polls it with a secret of its own, while whoever scanned its code decides.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { list, matching, oneOf, text, urlSafeToken } from '../../validation/vocabulary.ts';
import { redirectUri, resourceIndicator } from './clients.ts';
import { zConnectScope } from './scopes.ts';

/** The browser's secret, in URL-safe Base64 without padding. */
export const zConnectQrSecret = matching(/^[A-Za-z0-9_-]{43,86}$/);
export type ConnectQrSecret = z.infer<typeof zConnectQrSecret>;

/** The client's OAuth authorisation request with its PKCE challenge. */
export const zConnectQrStart = z.strictObject({
  request_id: zId,
  browser_secret: zConnectQrSecret,
  response_type: z.literal('code'),
  client_id: zId,
  redirect_uri: redirectUri,
  /** Not read here: `parseConnectScopeParam` does that. */
  scope: text(1, 4096),
  state: text(1, 512),
  /** The SHA-256 digest of the client's code verifier, in URL-safe Base64 without padding. */
  code_challenge: urlSafeToken,
  code_challenge_method: z.literal('S256'),
  /** In either letter case, unlike an identity's: compare it in lower case. */
  organization_id: zId,
  /** Any URL, even one that is no `zConnectResourceAudience`. */
  resource: resourceIndicator,
});
export type ConnectQrStart = z.infer<typeof zConnectQrStart>;

export const zConnectQrPoll = z.strictObject({
  /** Of the sign-in request. */
  id: zId,
  browser_secret: zConnectQrSecret,
});
export type ConnectQrPoll = z.infer<typeof zConnectQrPoll>;

export const zConnectQrDecision = z.strictObject({
  /** Of the sign-in request. */
  id: zId,
  decision: oneOf(['approve', 'deny']),
  /** Whatever the approving side sent, even with "deny": the service must bound them by the requested ones. */
  scopes: list(zConnectScope, 0, 64),
});
export type ConnectQrDecision = z.infer<typeof zConnectQrDecision>;
