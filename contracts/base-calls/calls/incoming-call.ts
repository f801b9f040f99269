import * as z from 'zod';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { callMedia } from '../call-media.ts';
import { zChatChannelKind } from '../messenger/channels.ts';
import { zCallReadFailure } from './call-status.ts';
import { zVideoRecordingPolicy } from './video-room.ts';

const refusal = z.object({
  status: z.literal('error'),
  error: oneOf(['bad_request', 'forbidden', 'unavailable']),
});

const ringingInvitation = z
  .object({
    callId: zId,
    tenantId: zId,
    channelId: zId,
    caller: z.object({ userId: zId, displayName: text().nullable() }),
    media: callMedia,
    expiresAt: zTimestamp,
    channelKind: zChatChannelKind.optional(),
    oneToOne: flag.optional(),
  })
  .refine(
    ({ channelKind, oneToOne }) => (channelKind ? oneToOne === (channelKind === 'dm') : oneToOne === undefined),
    'inconsistent_channel_kind',
  );

/** What a phone learns about a call before it rings. */
export const zIncomingCallInspection = z.discriminatedUnion('status', [
  z.object({ status: z.literal('ready'), invitation: ringingInvitation }),
  refusal,
]);
export type IncomingCallInspection = z.infer<typeof zIncomingCallInspection>;

/** What the screen of an incoming call shows. */
export const zIncomingCallReadModel = z.object({
  tenantId: zId,
  messageId: zId,
  channelId: zId,
  callId: zId,
  channelTitle: text().nullable(),
  callerName: text().nullable(),
  startedAt: zTimestamp,
  expiresAt: zTimestamp,
  media: callMedia,
  oneToOne: flag,
  recording: zVideoRecordingPolicy,
});
export type IncomingCallReadModel = z.infer<typeof zIncomingCallReadModel>;

/** Null in place of the call means that none is coming in. */
export const zIncomingCallRead = z.discriminatedUnion('status', [
  z.object({ status: z.literal('ready'), call: zIncomingCallReadModel.nullable() }),
  zCallReadFailure,
]);
export type IncomingCallRead = z.infer<typeof zIncomingCallRead>;

export const zIncomingCallAnswerResult = z.discriminatedUnion('status', [
  z.object({
    status: z.literal('accepted'),
    callId: zId,
    /** Whether the call was answered for the first time or, in a group, once more. */
    acknowledgement: oneOf(['first_answer', 'group_followup']),
    /** How far the others could be told. */
    notification: oneOf(['attempted', 'partial', 'unavailable']),
  }),
  refusal,
]);
export type IncomingCallAnswerResult = z.infer<typeof zIncomingCallAnswerResult>;
