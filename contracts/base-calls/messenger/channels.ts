import * as z from 'zod';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

/** What a channel is for; "dm" is a direct conversation of two users. */
export const chatChannelKinds = ['dm', 'group', 'broadcast', 'assistant'] as const;
export const zChatChannelKind = oneOf(chatChannelKinds);
export type ChatChannelKind = z.infer<typeof zChatChannelKind>;

/** The work objects that a channel can belong to; "rf_run" is a run of a routing form. */
export const chatEntityTypes = ['task', 'lead', 'project', 'board_card', 'deal', 'rf_run'] as const;
export const zChatEntityType = oneOf(chatEntityTypes);
export type ChatEntityType = z.infer<typeof zChatEntityType>;

export const zChatChannel = z.object({
  id: zId,
  kind: zChatChannelKind,
  title: text().nullable(),
  description: text().nullable(),
  avatar_path: text().nullable(),
  org_unit_id: zId.nullable(),
  entity_type: zChatEntityType.nullable(),
  entity_id: zId.nullable(),
  /** Identifies a direct conversation. */
  dm_key: text().nullable(),
  /** The number of the newest message. */
  last_seq: integer(0),
  created_by: zId.nullable(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type ChatChannel = z.infer<typeof zChatChannel>;

export const chatMemberKinds = ['user', 'guest', 'bot', 'position'] as const;
export const zChatMemberKind = oneOf(chatMemberKinds);
export type ChatMemberKind = z.infer<typeof zChatMemberKind>;

export const chatMemberRoles = ['owner', 'admin', 'member', 'cc'] as const;
export const zChatMemberRole = oneOf(chatMemberRoles);
export type ChatMemberRole = z.infer<typeof zChatMemberRole>;

export const chatNotifyLevels = ['all', 'mentions', 'none'] as const;
export const zChatNotifyLevel = oneOf(chatNotifyLevels);
export type ChatNotifyLevel = z.infer<typeof zChatNotifyLevel>;

export const zChatChannelMember = z.object({
  id: zId,
  channel_id: zId,
  member_kind: zChatMemberKind,
  /** Set for users and guests. */
  user_id: zId.nullable(),
  position_id: zId.nullable(),
  bot_id: zId.nullable(),
  role: zChatMemberRole,
  muted_until: zTimestamp.nullable(),
  notify_level: zChatNotifyLevel.nullish(),
  pinned: flag,
  joined_at: zTimestamp,
  left_at: zTimestamp.nullable(),
});
export type ChatChannelMember = z.infer<typeof zChatChannelMember>;

/** How far a user has read a channel. */
export const zChatReadCursor = z.object({
  channel_id: zId,
  user_id: zId,
  last_read_seq: integer(0),
  updated_at: zTimestamp,
});
export type ChatReadCursor = z.infer<typeof zChatReadCursor>;

/** A user's mark that a channel is unread from a message on. */
export const zChatUnreadAnchor = z.object({
  tenant_id: zId,
  user_id: zId,
  channel_id: zId,
  from_seq: integer(1),
  created_at: zTimestamp,
});
export type ChatUnreadAnchor = z.infer<typeof zChatUnreadAnchor>;

export const zChatBot = z.object({
  id: zId,
  slug: text(),
  display_name: text(),
  avatar_path: text().nullable(),
  description: text().nullable(),
  created_at: zTimestamp,
});
export type ChatBot = z.infer<typeof zChatBot>;

/** Tells clients to fetch a channel again, or only the item in it that `id` names. */
export const zChatRoomInvalidation = z.strictObject({
  channel_id: zId,
  id: zId.optional(),
});
export type ChatRoomInvalidation = z.infer<typeof zChatRoomInvalidation>;
