import * as z from 'zod';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';
import { zId } from '../base-types.ts';

/** What can own a video room and its recordings. */
export const meetingRecordingEntityTypes = ['chat', 'classroom', 'meeting'] as const;
export const zMeetingRecordingEntityType = oneOf(meetingRecordingEntityTypes);
export type MeetingRecordingEntityType = z.infer<typeof zMeetingRecordingEntityType>;

export const zVideoRoomTarget = z.object({
  entityType: zMeetingRecordingEntityType,
  entityId: zId,
});
export type VideoRoomTarget = z.infer<typeof zVideoRoomTarget>;

export const zMessengerRoomTarget = zVideoRoomTarget.extend({ entityType: oneOf(['chat', 'meeting']) });
export type MessengerRoomTarget = z.infer<typeof zMessengerRoomTarget>;

export const zVideoCaptionsState = z.object({
  /** Whether the room offers captions at all. */
  enabled: flag,
  byDefault: flag,
  /** Whether they are running now. */
  active: flag,
});
export type VideoCaptionsState = z.infer<typeof zVideoCaptionsState>;

export const zVideoRecordingPolicy = z.object({
  record: flag,
  transcribe: flag,
});
export type VideoRecordingPolicy = z.infer<typeof zVideoRecordingPolicy>;

/** The answer to a request to join a video room. */
export const zVideoJoinResult = z.discriminatedUnion('status', [
  z.object({
    status: z.literal('ready'),
    target: zVideoRoomTarget,
    /** The media server's access token. */
    token: text(1),
    /** The media server's address. */
    url: text(1),
    room: text(1),
    isHost: flag,
    captions: zVideoCaptionsState,
    recording: zVideoRecordingPolicy.nullable(),
  }),
  z.object({ status: z.literal('waiting'), target: zVideoRoomTarget }),
  z.object({ status: z.literal('denied'), target: zVideoRoomTarget }),
  z.object({ status: z.literal('locked'), target: zVideoRoomTarget }),
  z.object({
    status: z.literal('error'),
    error: oneOf(['unauthorized', 'forbidden', 'not_found', 'bad_request', 'not_configured', 'unavailable']),
  }),
]);
export type VideoJoinResult = z.infer<typeof zVideoJoinResult>;
