import * as z from 'zod';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zChatEntityType } from './channels.ts';

/** Whether people come in through the work object of a channel or through a link. */
export const chatInviteKinds = ['entity', 'link'] as const;
export const zChatInviteKind = oneOf(chatInviteKinds);
export type ChatInviteKind = z.infer<typeof zChatInviteKind>;

export const zChatInvite = z.object({
  id: zId,
  kind: zChatInviteKind,
  channel_id: zId.nullable(),
  entity_type: zChatEntityType.nullable(),
  entity_id: zId.nullable(),
  token: text(),
  /** Null means no limit. */
  max_uses: integer().nullable(),
  used_count: integer(),
  expires_at: zTimestamp.nullable(),
  revoked_at: zTimestamp.nullable(),
  created_by: zId,
  created_at: zTimestamp,
});
export type ChatInvite = z.infer<typeof zChatInvite>;

/** Somebody from outside who came in through an invitation. */
export const zChatGuest = z.object({
  user_id: zId,
  display_name: text(),
  /** As the guest typed it, in any form. */
  email: text(),
  invite_id: zId,
  created_at: zTimestamp,
  deactivated_at: zTimestamp.nullable(),
});
export type ChatGuest = z.infer<typeof zChatGuest>;
