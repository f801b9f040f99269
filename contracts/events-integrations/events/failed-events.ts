import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zEventType } from './labels.ts';

export const failedEventStatuses = ['pending', 'retrying', 'dead'] as const;
export const zFailedEventStatus = oneOf(failedEventStatuses);
export type FailedEventStatus = z.infer<typeof zFailedEventStatus>;

/** An event whose handling failed, kept for a retry. */
export const zFailedEvent = z.object({
  id: zId,
  event_id: zId,
  type: zEventType,
  /** Unchecked, for a broken payload may be the very failure. */
  payload: z.unknown().optional(),
  error: text(),
  /** Made so far. */
  retries: integer(0),
  next_retry_at: zTimestamp.nullable(),
  status: zFailedEventStatus,
  failed_at: zTimestamp,
});
export type FailedEvent = z.infer<typeof zFailedEvent>;
