import * as z from 'zod';
import { integer, oneOf } from '../../validation/vocabulary.ts';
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
  active: z.boolean(),
  count: integer(0),
  recording: z.boolean(),
  media: callMedia.nullable(),
  /** The reader is in the call. */
  selfInRoom: z.boolean().optional(),
});
export type CallStatusSnapshot = z.infer<typeof zCallStatusSnapshot>;

export const zCallStatusRead = z.discriminatedUnion('status', [zCallStatusSnapshot, zCallReadFailure]);
export type CallStatusRead = z.infer<typeof zCallStatusRead>;

/** The phone learns what would be recorded apart from whether a recording is running. */
export const zMobileCallStatusRead = z.discriminatedUnion('status', [
  zCallStatusSnapshot.extend({ recording: zVideoRecordingPolicy, recordingActive: z.boolean() }),
  zCallReadFailure,
]);
export type MobileCallStatusRead = z.infer<typeof zMobileCallStatusRead>;
