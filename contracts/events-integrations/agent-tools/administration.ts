/*
 * Schemas for three administrative requests of an agent: giving a person a staff account,
 * registering a public client and adding scopes to a client. They are strict objects, so an
 * unknown or misspelt key is refused instead of dropped. All three share one `dryRun` field, and
 * the two client requests share one list of scopes, so an edit to either constant reaches each
 * request that uses it.
 */
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { emailAddress, flag, list, text, trimmedText } from '../../validation/vocabulary.ts';
import { redirectUri } from '../connect/clients.ts';
import { connectScopeRequires, zConnectScope } from '../connect/scopes.ts';

/**
 * A request that leaves this out is read as `true`; real work takes an explicit `false`.
 */
const dryRun = flag.default(true).describe('Nothing is changed unless this is false.');

/**
 * Read from the table itself, so a scope added there appears in the description too.
 */
const scopesWithBase = Object.keys(connectScopeRequires).join(', ');
const scopes = list(zConnectScope, 1).describe(
  `A client needs the ":read" scope of the same area beside each of these: ${scopesWithBase}.`,
);

export const zStaffProvisionRequest = z.strictObject({
  email: emailAddress(trimmedText(0, 254)),
  fullName: trimmedText(1, 200),
  personId: zId.describe('The person whom the account belongs to.'),
  /** Any texts, "*" included: the service must not give more than the approver holds. */
  capabilities: list(text(1, 100), 1, 100).describe('Keys of the capability catalogue, such as "crm.view".'),
  dryRun,
});
export type StaffProvisionRequest = z.infer<typeof zStaffProvisionRequest>;

/** Registers a client of the connect API that has no secret. */
export const zPublicClientRegistration = z.strictObject({
  requestId: zId.describe('A UUID of your own that names this request.'),
  name: trimmedText(1, 120),
  redirectUris: list(redirectUri, 1, 5).describe(
    'Where the browser may be sent after a sign-in. Any scheme but javascript, data and vbscript.',
  ),
  scopes,
  publicClient: z.literal(true),
  dryRun,
});
export type PublicClientRegistration = z.infer<typeof zPublicClientRegistration>;

/** Adds scopes to a registered client. */
export const zClientScopeExtension = z.strictObject({
  clientId: zId,
  addScopes: scopes,
  dryRun,
});
export type ClientScopeExtension = z.infer<typeof zClientScopeExtension>;
