import * as z from 'zod';
import { integer, oneOf } from '../../validation/vocabulary.ts';

/** To be spread into a record, which then needs `playbackReceiptRule` too. */
export const playbackReceiptFields = {
  playback_status: oneOf(['unknown', 'started', 'ended', 'interrupted']),
  playback_started_ms: integer(0).nullable(),
  playback_stopped_ms: integer(0).nullable(),
};

export type SurveyInterviewerPlayback = z.infer<z.ZodObject<typeof playbackReceiptFields>>;

function timesFitStatus(receipt: SurveyInterviewerPlayback): boolean {
  const { playback_started_ms: start, playback_stopped_ms: stop } = receipt;
  switch (receipt.playback_status) {
    case 'unknown':
      return start === null && stop === null;
    case 'started':
      return start !== null && stop === null;
    case 'ended':
      return start !== null && stop !== null && stop >= start;
    case 'interrupted':
      return stop !== null && (start === null || stop >= start);
  }
}

/** For `.check()` of every record that holds the receipt's fields. */
export const playbackReceiptRule = z.refine<SurveyInterviewerPlayback>(
  timesFitStatus,
  'Inconsistent provider playback receipt',
);

/** What the media provider reports about the playing of one stretch of the interviewer's audio. */
export const zSurveyInterviewerPlayback = z.object(playbackReceiptFields).check(playbackReceiptRule);
