import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zManufacturingTenantRecord } from '../fields.ts';
import { manufacturingAccountingQueuedStages } from './write-policy.ts';

export const manufacturingSyncStates = [
  'pending',
  'processing',
  'confirmed',
  'failed',
  'uncertain',
  'platform_only',
] as const;
export type ManufacturingSyncState = (typeof manufacturingSyncStates)[number];

/** The entry of the write queue that carries one operation to the accounting system. */
export const zManufacturingSyncJob = zManufacturingTenantRecord
  .extend({
    operation_id: zId,
    adapter: oneOf(['test', 'onec']),
    state: oneOf(manufacturingSyncStates),
    /** The attempts made so far. */
    attempt: integer(0),
    /** The written document in the accounting system. */
    external_id: text().nullable(),
    last_error: text().nullable(),
    confirmed_at: zTimestamp.nullable(),
    /** Of the worker that holds the entry. */
    lease_token: zId.nullable(),
    lease_until: zTimestamp.nullable(),
    write_stage: oneOf(manufacturingAccountingQueuedStages).nullable(),
    /** It isn't taken up before then. */
    due_at: zTimestamp.optional(),
    lookup_only: flag.optional(),
    expected_fingerprint: digest.nullish(),
    alert_error: text().nullish(),
  })
  .refine(
    ({ state, external_id, confirmed_at }) => state !== 'confirmed' || (Boolean(external_id) && confirmed_at !== null),
    'Confirmation requires an external receipt',
  );
export type ManufacturingSyncJob = z.infer<typeof zManufacturingSyncJob>;

/** What the test adapter records of a written operation. */
export const zManufacturingTestReceipt = zManufacturingTenantRecord.extend({
  operation_id: zId,
  fingerprint: digest,
  external_id: text(),
  external_version: z.literal('test-v1'),
  posted: flag.default(true),
  confirmed_at: zTimestamp,
});
export type ManufacturingTestReceipt = z.infer<typeof zManufacturingTestReceipt>;

export const zManufacturingAccountingRetryResult = z.object({
  /** The entry of the write queue, not a production job. */
  job_id: zId,
  status: oneOf(['queued', 'already_posted']),
});
export type ManufacturingAccountingRetryResult = z.infer<typeof zManufacturingAccountingRetryResult>;
