// The provider's events make the local view of a file stale, and a job for each file reads it again.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, integer, oneOf, safeInteger } from '../../validation/vocabulary.ts';
import { zDocumentProviderNativeIntegerId } from './fields.ts';

/**
 * An invalidation and a stored receipt both check against this list, so a trigger that is added
 * here becomes valid in both.
 */
export const zDocumentProviderFileWebhookTrigger = oneOf([
  'file.created',
  'file.uploaded',
  'file.updated',
  'file.trashed',
  'file.deleted',
  'file.restored',
  'file.copied',
  'file.moved',
]);
export type DocumentProviderFileWebhookTrigger = z.infer<typeof zDocumentProviderFileWebhookTrigger>;

/**
 * It names no tenant or subscription; a receipt row adds those through `subscriptionKey`.
 */
export const zDocumentProviderFileInvalidation = z.strictObject({
  fileId: zDocumentProviderNativeIntegerId,
  eventId: zDocumentProviderNativeIntegerId,
  trigger: zDocumentProviderFileWebhookTrigger,
});
export type DocumentProviderFileInvalidation = z.infer<typeof zDocumentProviderFileInvalidation>;

/**
 * The head of the four row schemas below. They stay strict when they extend it, so a column that
 * is not listed fails the parse. `config_revision` starts at 1 here, although a config itself may
 * have revision 0.
 */
const subscriptionKey = z.strictObject({
  tenant_id: zId,
  workspace_id: zId,
  config_revision: safeInteger(1),
  subscription_id: zDocumentProviderNativeIntegerId,
});

/**
 * The executor's key appears only as a digest, and the row is valid without one.
 */
export const zDocumentProviderWebhookSubscriptionRow = subscriptionKey.extend({
  created_at: zTimestamp,
  executor_key_digest: digest.nullable(),
});
export type DocumentProviderWebhookSubscriptionRow = z.infer<typeof zDocumentProviderWebhookSubscriptionRow>;

/** An event that has been received. */
export const zDocumentProviderWebhookReceiptRow = subscriptionKey.extend({
  event_id: zDocumentProviderNativeIntegerId,
  file_id: zDocumentProviderNativeIntegerId,
  trigger: zDocumentProviderFileWebhookTrigger,
  received_at: zTimestamp,
});
export type DocumentProviderWebhookReceiptRow = z.infer<typeof zDocumentProviderWebhookReceiptRow>;

/**
 * A job is open while `completed_generation` is below `generation`: with 3 and 2, one generation
 * is still to be read. The completed one may be 0, for a file not yet read again. Each column is
 * checked alone, so whoever writes the row must keep the generations in order and set the claim
 * columns together.
 */
export const zDocumentProviderWebhookJobRow = subscriptionKey.extend({
  file_id: zDocumentProviderNativeIntegerId,
  /** Raised by the events received for the file. */
  generation: safeInteger(1),
  /** The generation up to which the file has been read again. */
  completed_generation: safeInteger(0),
  claim_id: zId.nullable(),
  claimed_generation: safeInteger(1).nullable(),
  claim_until: zTimestamp.nullable(),
  last_observed_generation: safeInteger(1).nullable(),
  last_observed_version: safeInteger(0).nullable(),
  last_observed_at: zTimestamp.nullable(),
  first_received_at: zTimestamp,
  last_received_at: zTimestamp,
});
export type DocumentProviderWebhookJobRow = z.infer<typeof zDocumentProviderWebhookJobRow>;

/**
 * `cursor` takes the same values as the `nextCursor` of a sweep page, null included.
 */
export const zDocumentProviderWebhookSweepCheckpointRow = subscriptionKey.extend({
  cursor: zId.nullable(),
  completed_passes: safeInteger(0),
  updated_at: zTimestamp,
  next_due_at: zTimestamp,
});
export type DocumentProviderWebhookSweepCheckpointRow = z.infer<typeof zDocumentProviderWebhookSweepCheckpointRow>;

/** Reserves one generation of a file's job for one worker. */
export const zDocumentProviderWebhookClaim = z.strictObject({
  fileId: zDocumentProviderNativeIntegerId,
  generation: safeInteger(1),
  claimId: zId,
  claimUntil: zTimestamp,
});
export type DocumentProviderWebhookClaim = z.infer<typeof zDocumentProviderWebhookClaim>;

/**
 * With 4 scanned, 0 to 4 enqueued pass. A 5 fails as an issue of the whole page, not of one field.
 */
export const zDocumentProviderWebhookSweepPage = z
  .strictObject({
    /** Null when the pass is complete. */
    nextCursor: zId.nullable(),
    scanned: integer(0, 100),
    enqueued: integer(0, 100),
  })
  .refine(({ scanned, enqueued }) => enqueued <= scanned);
export type DocumentProviderWebhookSweepPage = z.infer<typeof zDocumentProviderWebhookSweepPage>;
