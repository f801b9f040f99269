/*
 * Describes the stored record of a channel comment and of its answer. One list of statuses feeds
 * both the run-time check and the derived type, so the two can't drift apart. The reply's text,
 * time and author are nullable each on their own, and the schema doesn't tie them to the status.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';

export const engagementStatuses = ['new', 'replied', 'dismissed'] as const;
export const zEngagementStatus = oneOf(engagementStatuses);
export type EngagementStatus = z.infer<typeof zEngagementStatus>;

/** A comment in a Telegram channel that is to be answered. */
export const zMediaEngagementItem = z.object({
  id: zId,
  channel_id: zId,
  tg_chat_id: text(),
  tg_message_id: integer(),
  author_name: text().nullable(),
  author_username: text().nullable(),
  text: text(),
  posted_at: zTimestamp.nullable(),
  status: zEngagementStatus,
  reply_text: text().nullable(),
  replied_at: zTimestamp.nullable(),
  replied_by: zId.nullable(),
  created_at: zTimestamp,
});
export type MediaEngagementItem = z.infer<typeof zMediaEngagementItem>;
