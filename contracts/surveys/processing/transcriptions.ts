// The second, independent transcription of the respondent's audio, window by window.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { digest, flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { questionReference } from '../keys.ts';
import { zSurveySpeechQualityReason } from '../moderation/speech-quality.ts';
import { endsAfterStart, type Stretch, speechTextOrEmpty } from '../speech.ts';
import { MAX_WINDOW_MS, zSurveyTranscriptionPolicy } from './transcription-quality.ts';

/**
 * The processing limits use this literal too, so they and the stored transcriptions accept the
 * same model. If it were replaced, rows stored with the old name would no longer parse.
 */
export const recogniserModel = z.literal('openai/whisper-1');
/**
 * "empty" is a finished state, in which nothing was heard. It differs from "pending", where the
 * text is still null.
 */
export const transcriptionStatus = oneOf(['pending', 'succeeded', 'empty']);

/**
 * May be zero or negative, since a later refinement can run on a window that `fitsWindow` has
 * refused. The check of a request then fails as well, because offset and duration add up to at
 * least 1.
 */
const durationOf = (stretch: Stretch) => stretch.ended_ms - stretch.started_ms;
/**
 * Both tests are needed: a stretch that ends before it starts has a negative length, which would
 * pass the second one. Exactly a minute fits, such as 1000 to 61,000.
 */
const fitsWindow = (stretch: Stretch) => endsAfterStart(stretch) && durationOf(stretch) <= MAX_WINDOW_MS;

/** The stretch of a window that goes to the recogniser. */
export const zSurveyTranscriptionInput = z.object({
  algorithm: z.literal('exact-zero-outer-v1'),
  /** From the start of the window. */
  offset_ms: integer(0, MAX_WINDOW_MS - 1),
  duration_ms: integer(1, MAX_WINDOW_MS),
  audio_hash: digest,
});
export type SurveyTranscriptionInput = z.infer<typeof zSurveyTranscriptionInput>;

/** What a window takes from one recording of the respondent. */
export const zSurveyTranscriptionSlice = z
  .object({
    segment_id: zId,
    audio_hash: digest,
    started_ms: integer(0),
    ended_ms: integer(1),
  })
  .refine(endsAfterStart);
export type SurveyTranscriptionSlice = z.infer<typeof zSurveyTranscriptionSlice>;

/**
 * Shared by the window that is asked for and the transcription that is stored, so both have the
 * same bounds. A slice's times are compared with each other, not with those of the window.
 */
const windowAudio = {
  started_ms: integer(0),
  ended_ms: integer(1),
  audio_hash: digest,
  slices: list(zSurveyTranscriptionSlice, 1, 10_000),
};

/** Up to a minute of the respondent's audio that belongs to one question. */
export const zSurveyTranscriptionWindow = z
  .object({ voice_run_id: zId, question_id: questionReference, ...windowAudio })
  .refine(fitsWindow);
export type SurveyTranscriptionWindow = z.infer<typeof zSurveyTranscriptionWindow>;

/**
 * The window's own refinement stays in force, and this one adds that the input must end within the
 * window. In a window of 60,000 ms, an offset of 59,999 leaves room for 1 ms, and a duration of 2
 * is refused.
 */
export const zSurveyTranscriptionRequest = zSurveyTranscriptionWindow
  .extend({ asr_input: zSurveyTranscriptionInput, quality_policy: zSurveyTranscriptionPolicy })
  .refine((request) => request.asr_input.offset_ms + request.asr_input.duration_ms <= durationOf(request));
export type SurveyTranscriptionRequest = z.infer<typeof zSurveyTranscriptionRequest>;

/**
 * One record serves from the request to the result, so its nullable fields depend on the status.
 * The fields with defaults may be absent: a row without any grading reads as "unverified" instead
 * of failing.
 */
export const zSurveyTranscription = z
  .object({
    id: zId,
    session_id: zId,
    processing_run_id: zId,
    source_hash: digest,
    window_key: digest,
    attempt_epoch: integer(0),
    voice_run_id: zId,
    question_id: text(),
    ...windowAudio,
    model: recogniserModel,
    status: transcriptionStatus,
    text: speechTextOrEmpty.nullable(),
    agent_run_id: zId.nullable(),
    created_at: zTimestamp,
    completed_at: zTimestamp.nullable(),
    asr_input: zSurveyTranscriptionInput.nullable().default(null),
    quality_policy: zSurveyTranscriptionPolicy.nullable().default(null),
    diagnostics: z.unknown().default(null),
    quality_status: oneOf(['unverified', 'passed', 'uncertain']).default('unverified'),
    quality_reason: zSurveySpeechQualityReason.nullable().default(null),
  })
  .refine(fitsWindow)
  .refine(({ status, text: heard, completed_at, agent_run_id }) => {
    // A pending transcription may not carry any part of a result, not even an empty text.
    if (status === 'pending') return heard === null && completed_at === null && agent_run_id === null;
    // Once finished it needs both a text and a time, whereas the agent run may still be null.
    if (heard === null || completed_at === null) return false;
    // White space fits neither state: "empty" takes only a text of no characters, and "succeeded"
    // needs something that isn't blank.
    return status === 'empty' ? heard === '' : !isBlank(heard);
  });
export type SurveyTranscription = z.infer<typeof zSurveyTranscription>;

/** The answer to a request for a transcription. */
export const zSurveyTranscriptionAdmission = z.object({
  created: flag,
  transcript: zSurveyTranscription,
});
export type SurveyTranscriptionAdmission = z.infer<typeof zSurveyTranscriptionAdmission>;
