// The ledger of single e-mails that are sent once for each idempotency key, to recipients known only by a hash.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, matching, oneOf } from '../../validation/vocabulary.ts';

const idempotencyKey = matching(/^[A-Za-z0-9/_-]{1,256}$/);
const recipientNamespace = matching(/^[A-Za-z0-9_-]{1,64}$/);
const outcome = oneOf(['accepted', 'rejected', 'unknown']);
const reportedStatuses = ['sent', 'delivered', 'bounced', 'complained', 'failed'] as const;
const entryStatuses = ['pending', ...reportedStatuses] as const;

export const zRestrictedEmailIdentity = z.object({
  id: zId,
  idempotencyKey,
  recipientNamespace,
  recipientHash: digest,
  requestHash: digest,
});
export type RestrictedEmailIdentity = z.infer<typeof zRestrictedEmailIdentity>;

/** What a report of the sending provider can say. */
export const zEmailDeliveryStatus = oneOf(reportedStatuses);
export type EmailDeliveryStatus = z.infer<typeof zEmailDeliveryStatus>;

/** One entry of the ledger. */
export const zRestrictedEmailDelivery = z.object({
  id: zId,
  idempotency_key: idempotencyKey,
  recipient_namespace: recipientNamespace,
  recipient_hash: digest,
  request_hash: digest,
  /** The sending provider's identifier of the message. */
  provider_id: zId.nullable(),
  outcome,
  status: oneOf(entryStatuses),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type RestrictedEmailDelivery = z.infer<typeof zRestrictedEmailDelivery>;

/** The answer to the reservation of a send. */
export const zRestrictedEmailReservation = z.object({
  /** The reservation made a new entry. */
  created: flag,
  outcome,
  status: oneOf([...entryStatuses, 'suppressed']),
  provider_id: zId.nullable(),
});
export type RestrictedEmailReservation = z.infer<typeof zRestrictedEmailReservation>;

export const OUTREACH_CRM_ERASURE_NAMESPACE = 'crm_contact_erasure';

/** A recipient who must not be mailed. */
export const zRestrictedEmailSuppression = z
  .object({
    recipient_namespace: recipientNamespace,
    recipient_hash: digest,
    reason: oneOf(['hard_bounce', 'complaint', 'erasure']),
    created_at: zTimestamp,
  })
  .refine(
    ({ reason, recipient_namespace }) => reason !== 'erasure' || recipient_namespace === OUTREACH_CRM_ERASURE_NAMESPACE,
    { error: 'Erasure suppression belongs to the CRM marketing namespace', path: ['reason'] },
  );
export type RestrictedEmailSuppression = z.infer<typeof zRestrictedEmailSuppression>;

/** A delivery report of the sending provider. */
export const zEmailDeliveryReceipt = z.object({
  receipt_id: matching(/^[A-Za-z0-9_-]{1,200}$/),
  provider_id: zId,
  /** The entry of the ledger that it applies to. */
  delivery_id: zId.nullable(),
  status: zEmailDeliveryStatus,
  occurred_at: zTimestamp,
  created_at: zTimestamp,
  /** When it was applied to that entry. */
  applied_at: zTimestamp.nullable(),
});
export type EmailDeliveryReceipt = z.infer<typeof zEmailDeliveryReceipt>;
