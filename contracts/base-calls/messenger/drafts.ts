import * as z from 'zod';
import { list, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

const MAX_DRAFT_LENGTH = 8000;

export const zChatDraftBody = text(1, MAX_DRAFT_LENGTH);

/** A user's own draft in one channel. */
export const zChatDraftRow = z.object({
  channel_id: zId,
  body: zChatDraftBody,
  reply_to_id: zId.nullable(),
  updated_at: zTimestamp,
});
export type ChatDraftRow = z.infer<typeof zChatDraftRow>;

export const zChatDraft = zChatDraftRow.extend({
  tenant_id: zId,
  user_id: zId,
});
export type ChatDraft = z.infer<typeof zChatDraft>;

/** The parameters of the service's procedure that saves a draft. */
export const zChatDraftSaveArgs = z.object({
  p_channel: zId,
  p_body: text(0, MAX_DRAFT_LENGTH),
  p_reply_to: zId.nullable().default(null),
  /** The `updated_at` of the draft that the client read last. */
  p_base_at: zTimestamp.nullable().default(null),
});
export type ChatDraftSaveArgs = z.infer<typeof zChatDraftSaveArgs>;

export const zChatDraftSaveResult = zTimestamp.nullable();

export const zChatDraftsMineResult = list(zChatDraftRow);
