import * as z from 'zod';
import { flag, integer, list, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { chatChannelKinds, zChatChannelKind, zChatEntityType, zChatMemberRole } from './channels.ts';
import { zChatMessageKind } from './messages.ts';

/** One channel as a user finds it in the inbox. */
export const zChatInboxEntry = z.object({
  channel_id: zId,
  kind: zChatChannelKind,
  title: text().nullable(),
  entity_type: zChatEntityType.nullable(),
  entity_id: zId.nullable(),
  last_seq: integer(),
  last_read_seq: integer(),
  unread: integer(),
  /** Unread messages that answer no other one. */
  root_unread: integer(0).optional(),
  mention_unread: integer().default(0),
  muted_until: zTimestamp.nullable(),
  pinned: flag,
  archived_at: zTimestamp.nullable(),
  member_role: zChatMemberRole.nullable(),
  /** The other side of a direct conversation. */
  counterpart: valueMap.nullable(),
  channel_avatar_path: text().nullable(),
  last_message_at: zTimestamp.nullable(),
  last_message_kind: zChatMessageKind.nullable(),
  last_message_body: text().nullable(),
  /** The author's name. */
  last_message_author: text().nullable(),
  marked_unread: flag.optional(),
  last_message_author_id: zId.nullish(),
  last_message_seq: integer().nullish(),
  /** How far the other side has read. */
  peer_read_seq: integer().nullish(),
  entity_status: text().nullish(),
  entity_my_role: oneOf(['executor', 'initiator', 'collaborator']).nullish(),
});
export type ChatInboxEntry = z.infer<typeof zChatInboxEntry>;

/** A user's own selection of channels. */
export const zChatFolder = z.object({
  id: zId,
  user_id: zId,
  title: text(1, 40),
  position: integer(),
  /** "task" selects the channels that belong to a task. */
  kinds: list(oneOf([...chatChannelKinds, 'task'])),
  unread_only: flag,
  include_channels: list(zId),
  exclude_channels: list(zId),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ChatFolder = z.infer<typeof zChatFolder>;
