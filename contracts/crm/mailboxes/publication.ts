// How a personal message gets into the CRM: its owner asks, and the connection to the mailbox publishes it.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinct, digest, integer, list, oneOf, urlOfAnyScheme } from '../../validation/vocabulary.ts';
import { mailPartId, zPersonalMail, zPersonalMailRef } from './personal-mail.ts';

const MAX_FILES = 10;
const MAX_FILE_BYTES = 10 * 1024 * 1024;

/** A message goes to a deal alone, or else to a company, a contact or both. */
function hasTarget(dealId: string | null | undefined, companyId: string | null, contactId: string | null) {
  const namesPartner = companyId !== null || contactId !== null;
  return dealId == null ? namesPartner : !namesPartner;
}

export const zCrmMailShareInput = z
  .strictObject({
    requestId: zId,
    companyId: zId.nullable(),
    contactId: zId.nullable(),
    dealId: zId.nullish(),
    ref: zPersonalMailRef,
    /** The attachments to take along. */
    parts: list(mailPartId, 0, MAX_FILES).refine(areDistinct),
    /** Needed as soon as an attachment is taken along. */
    positionId: zId.nullable(),
  })
  .refine((input) => input.parts.length === 0 || input.positionId !== null)
  .refine((input) => hasTarget(input.dealId, input.companyId, input.contactId));
export type CrmMailShareInput = z.infer<typeof zCrmMailShareInput>;

const connectionStatus = oneOf(['active', 'disconnected']);
const origin = urlOfAnyScheme();

/** A member's communication connection. */
export const zCommConnection = z.object({
  id: zId,
  tenant_id: zId,
  owner_id: zId,
  provider: z.literal('communicator'),
  origin,
  status: connectionStatus,
  revision: integer(0),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CommConnection = z.infer<typeof zCommConnection>;

export const zCommConnectionLease = z.object({
  /** The connection's. */
  id: zId,
  revision: integer(0),
  /** The token, in plain text: keep it out of logs. */
  lease: zId,
  status: connectionStatus,
  origin,
});
export type CommConnectionLease = z.infer<typeof zCommConnectionLease>;

/** An attachment that was filed as a document. */
export const zCrmMailFileProof = z.strictObject({
  part_id: mailPartId,
  document_id: zId,
  /** In bytes. */
  size: integer(1, MAX_FILE_BYTES),
  sha256: digest,
});
export type CrmMailFileProof = z.infer<typeof zCrmMailFileProof>;

/** A message on its way into the CRM, under a lease of its owner's connection. */
export const zCrmMailPublication = z
  .object({
    id: zId,
    tenant_id: zId,
    owner_id: zId,
    session_id: zId,
    connection_id: zId,
    lease_token: zId,
    lease_revision: integer(0),
    company_id: zId.nullable(),
    contact_id: zId.nullable(),
    deal_id: zId.nullish(),
    mail: zPersonalMail.nullable(),
    files: list(zCrmMailFileProof, 0, MAX_FILES),
    fingerprint: digest,
    /** The shared mail that came of it; null while there is none. */
    shared_mail_id: zId.nullable(),
    created_at: zTimestamp,
    expires_at: zTimestamp,
  })
  .refine((publication) => hasTarget(publication.deal_id, publication.company_id, publication.contact_id));
export type CrmMailPublication = z.infer<typeof zCrmMailPublication>;
