import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { urlOfAnyScheme } from '../../validation/vocabulary.ts';

export const CONNECT_CONTRACT_VERSION = 1;

const ZERO_ID = '00000000-0000-0000-0000-000000000000';

/** An identifier in its one spelling, so that identities can be compared as text. */
export const canonicalId = zId.refine(
  (id) => id === id.toLowerCase() && id !== ZERO_ID,
  'canonical nonzero UUID required',
);

/** The platform setting that holds a `zOrganizationIdentitySetting`. */
export const ORGANIZATION_IDENTITY_KEY = 'organization_identity';

export const zOrganizationIdentitySetting = z.object({
  organization_id: canonicalId,
  installation_id: canonicalId,
});
export type OrganizationIdentitySetting = z.infer<typeof zOrganizationIdentitySetting>;

/** The parties of one grant. */
export const zConnectIdentity = z.strictObject({
  contract_version: z.literal(CONNECT_CONTRACT_VERSION),
  /** Who issues the tokens. */
  issuer: urlOfAnyScheme(),
  installation_id: canonicalId,
  organization_id: canonicalId,
  /** The person on whose behalf the client acts. */
  subject_id: canonicalId,
});
export type ConnectIdentity = z.infer<typeof zConnectIdentity>;
