/*
 * Describes the things that ask for a user's attention and, separately, what the user has done
 * with each. An item and its state share `item_key`, checked by one schema of 3 to 200 characters,
 * so a key valid in one is valid in the other.
 */
import * as z from 'zod';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zChatMessageKind } from './messages.ts';

/**
 * `as const` keeps the literals, so the validator and the type both follow from this list. It is
 * separate from the message kinds that `preview_kind` takes, though "csw" and "order" occur in
 * both.
 */
export const chatAttentionKinds = [
  'mention',
  'reply',
  'dm',
  'csw',
  'order',
  'respond_by',
  'awaiting_reply',
  'reminder',
  'missed_call',
  'meeting_invite',
] as const;
export const zChatAttentionKind = oneOf(chatAttentionKinds);
export type ChatAttentionKind = z.infer<typeof zChatAttentionKind>;

/** What a user can do with an item. */
export const chatAttentionActions = ['done', 'snooze', 'unread', 'restore'] as const;
export const zChatAttentionAction = oneOf(chatAttentionActions);
export type ChatAttentionAction = z.infer<typeof zChatAttentionAction>;

/** Stays the same for as long as the item asks for attention. */
const itemKey = text(3, 200);

/** One thing that asks for a user's attention. */
export const zChatAttentionItem = z.object({
  item_key: itemKey,
  kind: zChatAttentionKind,
  channel_id: zId.nullable(),
  message_id: zId.nullable(),
  meeting_id: zId.nullable(),
  author_id: zId.nullable(),
  author_name: text().nullable(),
  title: text().nullable(),
  preview: text().nullable(),
  preview_kind: zChatMessageKind.nullable(),
  at: zTimestamp,
  due_at: zTimestamp.nullable(),
  reply_expected: integer(0).nullish(),
  reply_answered: integer(0).nullish(),
  unread_count: integer(0),
  unread: flag,
  marked_unread: flag,
  snoozed_until: zTimestamp.nullable(),
  snoozed_at: zTimestamp.nullable(),
});
/**
 * Nullable fields must be present even when null; only the two reply counts may be left out.
 */
export type ChatAttentionItem = z.infer<typeof zChatAttentionItem>;

/** What a user has done with one item. */
export const zChatAttentionState = z.object({
  user_id: zId,
  item_key: itemKey,
  done_at: zTimestamp.nullable(),
  snoozed_until: zTimestamp.nullable(),
  snoozed_at: zTimestamp.nullable(),
  marked_unread_at: zTimestamp.nullable(),
  channel_id: zId.nullable(),
  updated_at: zTimestamp,
});
/**
 * Holds the time of an unread mark, where the item has just a flag.
 */
export type ChatAttentionState = z.infer<typeof zChatAttentionState>;
