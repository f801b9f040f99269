/*
 * Checks the grading of transcripts with a table keyed by the expected reason. Each row changes a
 * passing sample, `grade` fills in the rest and calls `surveySpeechQuality`, and the result must
 * equal the row's key. Rows with two faults fix the order of the checks, so reordering them in the
 * code fails here.
 */
import { expect, test } from 'vitest';
import {
  type SurveySpeechQualityReason,
  type SurveySpeechQualitySettings,
  surveySpeechQuality,
} from './speech-quality.ts';

/**
 * Times are seconds, while `ms` in a change is milliseconds. `change` is spread last and so
 * overrides the usual confidence.
 */
const segment = (start: number, end: number, text = 'Yes', change = {}) => ({
  start,
  end,
  text,
  noSpeechProb: 0.1,
  avgLogprob: -0.2,
  ...change,
});
/**
 * Just above the usual limit of 0.6.
 */
const weak = { noSpeechProb: 0.61 };

interface Change extends Partial<SurveySpeechQualitySettings> {
  text?: string;
  /**
   * Unknown, so that rows can pass null, a string or a list that is too long.
   */
  segments?: unknown;
  ms?: number;
}

/** Grades two seconds of "Yes", with one thing or another changed. */
function grade(change: Change) {
  // Spreading keeps a key that is explicitly undefined, so `segments: undefined` replaces the
  // default list. Default values in the destructuring would fill it in again, and the "nothing"
  // row would no longer test missing diagnostics.
  const { text, segments, ms, ...settings } = { text: 'Yes', segments: [segment(0, 2)], ms: 2000, ...change };
  // Without padding or tolerance, a segment of the two-second sample may end at 2 but not at
  // 2.001.
  const usual = { max_duration_ms: 20_000, segment_padding_ms: 0, max_no_speech_prob: 0.6, min_avg_logprob: -1 };
  return surveySpeechQuality(text, segments, ms, { ...usual, ...settings });
}

/**
 * The record type demands rows for every reason, so a new reason doesn't type-check until it has a
 * key here. Padding and tolerance add up: 2000 + 100 + 500 ms allow a last end of 2.6. An earlier
 * segment gets no tolerance, so an end of 2.5 is a timing fault, found before its weak confidence.
 * Conversely, a weak first segment is reported before the second one's overlap is reached.
 */
const cases: Record<SurveySpeechQualityReason, [what: string, change: Change][]> = {
  passed: [
    ['the longest audio', { ms: 20_000 }],
    ['segments that touch', { text: 'Yes no', segments: [segment(0, 1), segment(1, 2, 'no')] }],
    ['other white space', { text: '\ufeffYes\u00a0\n no ', segments: [segment(0, 1, ' Yes'), segment(1, 2, ' no')] }],
    ['an end that no double holds exactly', { ms: 16_100, segments: [segment(0, 16.1)] }],
    ['a last end within the tolerance', { segments: [segment(0, 2.5)], final_end_tolerance_ms: 500 }],
    [
      'padding and tolerance together',
      { segments: [segment(0, 2.6)], segment_padding_ms: 100, final_end_tolerance_ms: 500 },
    ],
    ['confidence at both thresholds', { segments: [segment(0, 2, 'Yes', { noSpeechProb: 0.6, avgLogprob: -1 })] }],
    ['silence where it is allowed', { text: ' ', segments: [], allow_empty: true }],
  ],
  missing_diagnostics: [
    ['null', { segments: null }],
    ['nothing', { segments: undefined }],
  ],
  invalid_diagnostics: [
    ['what is no list', { segments: '' }],
    ['201 segments', { segments: Array(201).fill(segment(0, 0)) }],
    ['an end before the start', { segments: [segment(1, 0.5)] }],
    ['a probability above 1', { segments: [segment(0, 2, 'Yes', { noSpeechProb: 1.2 })] }],
  ],
  timing: [
    ['no duration, before the diagnostics are looked at', { ms: 0, segments: null }],
    ['a duration that is no number', { ms: Number.NaN }],
    ['an endless duration', { ms: Number.POSITIVE_INFINITY, max_duration_ms: Number.POSITIVE_INFINITY }],
    ['too long audio', { ms: 20_001 }],
    ['an overlap', { segments: [segment(0, 1), segment(0.9, 2)] }],
    ['a start at the end of the audio', { segments: [segment(2, 2)], segment_padding_ms: 500 }],
    ['a late end', { segments: [segment(0, 2.001)] }],
    [
      'a late end that is not the last',
      { segments: [segment(0, 2.5, 'Yes', weak), segment(2.5, 2.5)], final_end_tolerance_ms: 500 },
    ],
  ],
  low_confidence: [
    ['likely silence', { segments: [segment(0, 2, 'Yes', weak)] }],
    ['unlikely words', { segments: [segment(0, 2, 'Yes', { avgLogprob: -1.01 })] }],
    ['a weak segment before an overlap', { segments: [segment(0, 1, 'Yes', weak), segment(0.9, 2)] }],
  ],
  text_mismatch: [
    ['another letter case', { text: 'yes' }],
    ['a text without segments', { segments: [], allow_empty: true }],
    ['silence where it is not allowed', { text: '', segments: [] }],
    ['a blank text, before the timing is looked at', { text: ' ', segments: [segment(0, 9, ' ')], allow_empty: true }],
    ['segments that all end at 0', { segments: [segment(0, 0)] }],
  ],
};

for (const [reason, rows] of Object.entries(cases))
  test.each(rows)(`the reason is "${reason}" for %s`, (_what, change) => expect(grade(change)).toBe(reason));
