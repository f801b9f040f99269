import * as z from 'zod';
import { flag, list } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

/** The record that a user has listened to a voice message. */
export const zChatVoiceListen = z.object({
  tenant_id: zId,
  user_id: zId,
  message_id: zId,
  channel_id: zId,
  listened_at: zTimestamp,
});
export type ChatVoiceListen = z.infer<typeof zChatVoiceListen>;

export const zChatVoiceMarkListenedArgs = z.object({ p_message: zId });
export type ChatVoiceMarkListenedArgs = z.infer<typeof zChatVoiceMarkListenedArgs>;
export const zChatVoiceMarkListenedResult = flag;

export const zChatVoiceListenedArgs = z.object({ p_channel: zId });
export type ChatVoiceListenedArgs = z.infer<typeof zChatVoiceListenedArgs>;
/** The voice messages of the channel that the caller has listened to. */
export const zChatVoiceListenedResult = list(zId);
