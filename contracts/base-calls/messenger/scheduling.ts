// What the messenger does at a set time: later messages, reminders and the chase after overdue replies.
import * as z from 'zod';
import { text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zChatAttachment } from './attachments.ts';
import { zChatMessageKind, zChatMgmt } from './messages.ts';

export const zChatScheduledMessage = z.object({
  id: zId,
  channel_id: zId,
  author_id: zId,
  kind: zChatMessageKind,
  body: text().nullable(),
  attachment: zChatAttachment.nullable(),
  reply_to_id: zId.nullable(),
  mgmt: zChatMgmt.nullable(),
  send_at: zTimestamp,
  created_at: zTimestamp,
  sent_message_id: zId.nullable(),
  sent_at: zTimestamp.nullable(),
  canceled_at: zTimestamp.nullable(),
  /** Why sending failed. */
  error: text().nullable(),
});
export type ChatScheduledMessage = z.infer<typeof zChatScheduledMessage>;

export const zChatMessageReminder = z.object({
  id: zId,
  user_id: zId,
  channel_id: zId,
  message_id: zId,
  remind_at: zTimestamp,
  created_at: zTimestamp,
  fired_at: zTimestamp.nullable(),
});
export type ChatMessageReminder = z.infer<typeof zChatMessageReminder>;

/** A message whose reply did not come in time. */
export const zChatReplyOverdueLog = z.object({
  id: zId,
  tenant_id: zId,
  message_id: zId,
  channel_id: zId,
  author_id: zId,
  /** The deadline that was missed. */
  respond_by: zTimestamp,
  fired_at: zTimestamp,
  next_attempt_at: zTimestamp,
  notified_at: zTimestamp.nullable(),
});
export type ChatReplyOverdueLog = z.infer<typeof zChatReplyOverdueLog>;

/** Somebody who is reminded that a reply is due. */
export const zChatReplyNudgeTarget = z.object({
  user_id: zId,
  name: text(),
});
export type ChatReplyNudgeTarget = z.infer<typeof zChatReplyNudgeTarget>;
