import * as z from 'zod';
import { flag, integer, list, oneOf } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { callMedia } from '../call-media.ts';

/** How the ringing of a call stands or ended. */
export const callRingStatuses = ['ringing', 'answered', 'declined', 'missed', 'cancelled', 'busy'] as const;
export const zCallRingStatus = oneOf(callRingStatuses);
export type CallRingStatus = z.infer<typeof zCallRingStatus>;

/** Which entries of a user's own call log are listed. */
export const zCallLogFilter = oneOf(['all', 'incoming', 'outgoing', 'missed', 'groups']);
export type CallLogFilter = z.infer<typeof zCallLogFilter>;

export const zMyCallLogEntry = z.object({
  id: zId,
  channel_id: zId,
  caller_id: zId,
  message_id: zId.nullable(),
  /** The call that this one returns. */
  callback_of: zId.nullable(),
  media: callMedia,
  status: zCallRingStatus,
  /** As the owner of the log sees it. */
  direction: oneOf(['incoming', 'outgoing']),
  group_call: flag,
  started_at: zTimestamp,
  ended_at: zTimestamp.nullable(),
  duration_sec: integer(0),
});
export type MyCallLogEntry = z.infer<typeof zMyCallLogEntry>;

/** Whom a call rang and which call it returned, as kept with the call. */
export const zCallInvitation = z.object({
  callback_of: zId.nullable(),
  invited_user_ids: list(zId).nullable(),
});
export type CallInvitation = z.infer<typeof zCallInvitation>;

/** What a chat client is told about a call that rings. */
export const zRingStateHint = z.object({
  call_id: zId,
  channel_id: zId,
  status: zCallRingStatus,
  /** The reader set the status, perhaps on another device. */
  by_me: flag.optional(),
  connected: flag.optional(),
});
export type RingStateHint = z.infer<typeof zRingStateHint>;
