import * as z from 'zod';
import { integer } from '../../validation/vocabulary.ts';
import {
  averageLogProbability,
  isDurationWithin,
  type SurveySpeechQualityReason,
  surveySpeechQuality,
} from '../moderation/speech-quality.ts';
import { noSpeechProbability } from '../speech.ts';

/** The longest stretch of audio that is transcribed at once. */
export const MAX_WINDOW_MS = 60_000;

const firstVersion = z.literal('whisper-quality-v1');
const secondVersion = z.literal('whisper-quality-v2');
const endTolerance = integer(0, 750);

const thresholds = { max_no_speech_prob: noSpeechProbability, min_avg_logprob: averageLogProbability };

/** The thresholds that a transcription is graded by, as they are stored with it: no field may be absent. */
export const zSurveyTranscriptionPolicy = z.discriminatedUnion('version', [
  z.object({ version: firstVersion, ...thresholds }),
  z.strictObject({ version: secondVersion, ...thresholds, final_end_tolerance_ms: endTolerance }),
]);
export type SurveyTranscriptionPolicy = z.infer<typeof zSurveyTranscriptionPolicy>;

const thresholdsOrDefaults = {
  max_no_speech_prob: noSpeechProbability.default(0.6),
  min_avg_logprob: averageLogProbability.default(-1),
};

/** A quality policy as it is set, with defaults for all that is absent. Without a version it is the first. */
export const zSurveyTranscriptionQualitySettings = z
  .union([
    z.object({ version: firstVersion.default(firstVersion.value), ...thresholdsOrDefaults }),
    z.strictObject({
      version: secondVersion,
      ...thresholdsOrDefaults,
      final_end_tolerance_ms: endTolerance.default(750),
    }),
  ])
  .prefault({});
export type SurveyTranscriptionQualitySettings = z.infer<typeof zSurveyTranscriptionQualitySettings>;

/** Grades the transcription of a window. It never throws: a policy that can't be read gives "invalid_diagnostics". */
export function surveyTranscriptionQuality(
  transcript: string,
  diagnostics: unknown,
  durationMs: number,
  qualityPolicy: unknown,
): SurveySpeechQualityReason {
  if (!isDurationWithin(durationMs, MAX_WINDOW_MS)) return 'timing';
  const policy = zSurveyTranscriptionPolicy.safeParse(qualityPolicy).data;
  if (!policy) return 'invalid_diagnostics';
  return surveySpeechQuality(transcript, diagnostics, durationMs, {
    max_duration_ms: MAX_WINDOW_MS,
    segment_padding_ms: 0,
    max_no_speech_prob: policy.max_no_speech_prob,
    min_avg_logprob: policy.min_avg_logprob,
    allow_empty: true,
    final_end_tolerance_ms: policy.version === 'whisper-quality-v2' ? policy.final_end_tolerance_ms : 0,
  });
}
