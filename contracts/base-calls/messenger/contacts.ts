import * as z from 'zod';
import { oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

/** Where a user's current work status comes from. */
export const zWorkStatusSource = oneOf(['manual', 'calendar', 'hr', 'call']);
export type WorkStatusSource = z.infer<typeof zWorkStatusSource>;

/** A user's mark that another user is an important contact. */
export const zChatUserVip = z.object({
  id: zId,
  tenantId: zId,
  userId: zId,
  vipUserId: zId,
  createdAt: zTimestamp,
});
export type ChatUserVip = z.infer<typeof zChatUserVip>;

export const zBetweenUsKind = oneOf(['file', 'meeting', 'task']);
export type BetweenUsKind = z.infer<typeof zBetweenUsKind>;

/** Something that two users have in common. */
export const zBetweenUsItem = z.object({
  id: zId,
  kind: zBetweenUsKind,
  title: text(0, 500),
  date: zTimestamp,
  meta: text(0, 200).optional(),
});
export type BetweenUsItem = z.infer<typeof zBetweenUsItem>;
