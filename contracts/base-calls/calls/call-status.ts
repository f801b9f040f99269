import * as z from 'zod';
import { flag, integer, oneOf } from '../../validation/vocabulary.ts';
import { callMedia } from '../call-media.ts';
import { zVideoRecordingPolicy } from './video-room.ts';

/** The answer to every read about calls that did not succeed. */
export const zCallReadFailure = z.object({
  status: z.literal('error'),
  error: oneOf(['unavailable', 'unauthorized', 'forbidden', 'not_configured']),
});
export type CallReadFailure = z.infer<typeof zCallReadFailure>;

/** Whether a call is running in a chat or meeting, and with how many people. */
export const zCallStatusSnapshot = z.object({
  status: z.literal('ready'),
  configured: z.literal(true),
  active: flag,
  count: integer(0),
  recording: flag,
  media: callMedia.nullable(),
  /** The reader is in the call. */
  selfInRoom: flag.optional(),
});
export type CallStatusSnapshot = z.infer<typeof zCallStatusSnapshot>;

export const zCallStatusRead = z.discriminatedUnion('status', [zCallStatusSnapshot, zCallReadFailure]);
export type CallStatusRead = z.infer<typeof zCallStatusRead>;

/** The phone learns what would be recorded apart from whether a recording is running. */
export const zMobileCallStatusRead = z.discriminatedUnion('status', [
  zCallStatusSnapshot.extend({ recording: zVideoRecordingPolicy, recordingActive: flag }),
  zCallReadFailure,
]);
export type MobileCallStatusRead = z.infer<typeof zMobileCallStatusRead>;
