import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { answerText, endsAfterStart, endsNotBeforeStart } from '../speech.ts';

/** One answer. It shares its identifier with the one turn, fragment or transcription that it is drawn from. */
export const zSurveyAnswer = z
  .object({
    id: zId,
    source_turn_id: zId.nullable(),
    source_fragment_id: zId.nullable(),
    source_transcription_id: zId.nullable(),
    session_id: zId,
    voice_run_id: zId,
    question_id: text(1),
    locale: zSurveyLocale,
    original_text: answerText,
    translation_ru: answerText.nullable(),
    substantive: flag,
    redacted: flag,
    started_ms: integer(0),
    ended_ms: integer(0),
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine((answer) => {
    const { source_turn_id, source_fragment_id, source_transcription_id } = answer;
    const sources = [source_turn_id, source_fragment_id, source_transcription_id].filter((id) => id !== null);
    return sources.length === 1 && sources[0] === answer.id && endsNotBeforeStart(answer);
  });
export type SurveyAnswer = z.infer<typeof zSurveyAnswer>;

export const surveyQuestionOutcomes = ['answered', 'skipped', 'no_answer'] as const;

/** What became of one question in one session. */
export const zSurveyQuestionResult = z.object({
  session_id: zId,
  question_id: text(1),
  outcome: oneOf(surveyQuestionOutcomes),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type SurveyQuestionResult = z.infer<typeof zSurveyQuestionResult>;

/** A stretch of the respondent's audio that is kept with the results. */
export const zSurveyResultAudio = z
  .object({
    id: zId,
    /** The recording that it comes from. */
    source_segment_id: zId,
    session_id: zId,
    voice_run_id: zId,
    /** `{session_id}/{source_segment_id}/{audio_hash}.wav`: the path of a recording begins with the run instead. */
    storage_path: text(),
    audio_hash: digest,
    started_ms: integer(0),
    ended_ms: integer(1),
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine(
    (audio) =>
      endsAfterStart(audio) &&
      audio.storage_path === `${audio.session_id}/${audio.source_segment_id}/${audio.audio_hash}.wav`,
  );
export type SurveyResultAudio = z.infer<typeof zSurveyResultAudio>;
