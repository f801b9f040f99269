/*
 * Describes the stored audio of a voice run, the respondent's and the interviewer's, and the
 * playing of questions. Fields are checked one by one first, then refinements compare them with
 * each other. Both audio records rebuild their path from their own ids and hash and compare it
 * exactly, so a change to one of those values needs a new path too.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, matching, oneOf, text } from '../../validation/vocabulary.ts';
import { questionId } from '../keys.ts';
import { endsAfterStart, interviewerSampleCount } from '../speech.ts';
import { playbackReceiptFields, playbackReceiptRule } from './playback-receipt.ts';

/** One stored stretch of the respondent's audio. */
export const zSurveyAudioSegment = z
  .object({
    id: zId,
    voice_run_id: zId,
    sequence: integer(0),
    /** `{voice_run_id}/{sequence}/{audio_hash}.wav` */
    storage_path: matching(/^[a-f0-9-]{36}\/[0-9]+\/[a-f0-9]{64}\.wav$/),
    audio_hash: digest,
    started_ms: integer(0),
    ended_ms: integer(0),
    privacy_status: oneOf(['pending', 'redacted', 'blocked']),
    created_at: zTimestamp,
    capture_contiguous: flag.nullish(),
  })
  .refine(endsAfterStart)
  .refine(
    (audio) => audio.storage_path === `${audio.voice_run_id}/${audio.sequence}/${audio.audio_hash}.wav`,
    'Recording path/hash mismatch',
  );
/**
 * The type doesn't carry the refinements: only parsing proves that the path matches and the times
 * are in order.
 */
export type SurveyAudioSegment = z.infer<typeof zSurveyAudioSegment>;

/** One playing of a question to the respondent. */
export const zSurveyQuestionPlayback = z
  .object({
    id: zId,
    voice_run_id: zId,
    session_id: zId,
    question_id: text(),
    event_key: text(),
    /** Of the clip that was played; null when the realtime engine spoke. */
    audio_hash: digest.nullable(),
    /** Absent means "clip". */
    source: oneOf(['clip', 'realtime']).optional(),
    started_ms: integer(0),
    stopped_ms: integer(0).nullable(),
    interrupted: flag,
    created_at: zTimestamp,
  })
  .refine(
    ({ source, audio_hash }) => (source === 'realtime') === (audio_hash === null),
    'Playback source/hash mismatch',
  );
/**
 * A hash must be null exactly when `source` is "realtime"; an absent source with a null hash is
 * refused.
 */
export type SurveyQuestionPlayback = z.infer<typeof zSurveyQuestionPlayback>;

/** One stored stretch of the interviewer's audio, with what the provider reported about playing it. */
export const zSurveyInterviewerAudio = z
  .object({
    id: zId,
    voice_run_id: zId,
    sequence: integer(0),
    utterance_id: zId,
    question_id: questionId.nullable(),
    /** `{voice_run_id}/{id}/{audio_hash}.wav` */
    storage_path: text(),
    audio_hash: digest,
    sample_count: interviewerSampleCount,
    observed_at_ms: integer(0),
    created_at: zTimestamp,
    updated_at: zTimestamp,
    ...playbackReceiptFields,
  })
  .refine(
    (audio) => audio.storage_path === `${audio.voice_run_id}/${audio.id}/${audio.audio_hash}.wav`,
    'Interviewer recording path/hash mismatch',
  )
  .check(playbackReceiptRule);
/**
 * The path holds the record's `id`, not its `sequence` as the respondent's does. `storage_path`
 * needs no pattern, because the refinement allows just one exact string.
 */
export type SurveyInterviewerAudio = z.infer<typeof zSurveyInterviewerAudio>;
