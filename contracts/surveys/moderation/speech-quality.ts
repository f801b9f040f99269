import * as z from 'zod';
import { collapseWhiteSpace } from '../../validation/plain-text.ts';
import { list, oneOf } from '../../validation/vocabulary.ts';
import { noSpeechProbability, speechTextOrEmpty } from '../speech.ts';

const seconds = z.number().min(0);
export const averageLogProbability = z.number().min(-100).max(0);

/** One segment as a speech recogniser reports it. Its times are seconds. */
export const zSurveySpeechDiagnostics = z
  .object({
    start: seconds,
    end: seconds,
    text: speechTextOrEmpty,
    noSpeechProb: noSpeechProbability,
    avgLogprob: averageLogProbability,
  })
  .refine(({ start, end }) => end >= start);
export type SurveySpeechDiagnostics = z.infer<typeof zSurveySpeechDiagnostics>;

export const zSurveySpeechQualityReason = oneOf([
  'passed',
  'missing_diagnostics',
  'invalid_diagnostics',
  'timing',
  'low_confidence',
  'text_mismatch',
]);
export type SurveySpeechQualityReason = z.infer<typeof zSurveySpeechQualityReason>;

/** Taken on trust: nothing validates them. */
export interface SurveySpeechQualitySettings {
  max_duration_ms: number;
  /** How far any segment may reach beyond the end of the audio. */
  segment_padding_ms: number;
  max_no_speech_prob: number;
  min_avg_logprob: number;
  /** Whether silence passes, that is no segments and a blank transcript. Absent means false. */
  allow_empty?: boolean;
  /** How much further the last segment may reach. Absent means 0. */
  final_end_tolerance_ms?: number;
}

const segmentList = list(zSurveySpeechDiagnostics, 0, 200);

export const isDurationWithin = (durationMs: number, maxMs: number) =>
  Number.isFinite(durationMs) && durationMs > 0 && durationMs <= maxMs;

/** The first segment's fault decides, whichever kind it is. */
function faultOfSegments(
  segments: readonly SurveySpeechDiagnostics[],
  durationMs: number,
  settings: SurveySpeechQualitySettings,
): 'timing' | 'low_confidence' | undefined {
  let previousEnd = 0;
  for (const [at, { start, end, noSpeechProb, avgLogprob }] of segments.entries()) {
    const toleranceMs = at === segments.length - 1 ? (settings.final_end_tolerance_ms ?? 0) : 0;
    // Compared in seconds: 16.1 × 1000 is a little more than 16,100, which would fail a good transcript.
    const latestEnd = (durationMs + settings.segment_padding_ms + toleranceMs) / 1000;
    if (start < previousEnd || start >= durationMs / 1000 || end > latestEnd) return 'timing';
    if (noSpeechProb > settings.max_no_speech_prob || avgLogprob < settings.min_avg_logprob) return 'low_confidence';
    previousEnd = end;
  }
  return undefined;
}

/**
 * Whether a recogniser's segments confirm a transcript, and if not, why. It never throws.
 * Segments are joined by a blank, so several of them can't confirm a language that is written without blanks.
 */
export function surveySpeechQuality(
  transcript: string,
  diagnostics: unknown,
  durationMs: number,
  settings: SurveySpeechQualitySettings,
): SurveySpeechQualityReason {
  if (!isDurationWithin(durationMs, settings.max_duration_ms)) return 'timing';
  if (diagnostics == null) return 'missing_diagnostics';
  const segments = segmentList.safeParse(diagnostics).data;
  if (!segments) return 'invalid_diagnostics';

  const claimed = collapseWhiteSpace(transcript);
  const last = segments.at(-1);
  if (!last) return settings.allow_empty && claimed === '' ? 'passed' : 'text_mismatch';
  if (claimed === '') return 'text_mismatch';

  const fault = faultOfSegments(segments, durationMs, settings);
  if (fault) return fault;
  const heard = collapseWhiteSpace(segments.map((segment) => segment.text).join(' '));
  return last.end > 0 && heard === claimed ? 'passed' : 'text_mismatch';
}
