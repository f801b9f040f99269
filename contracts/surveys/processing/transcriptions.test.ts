/*
 * Tries the limits of a transcription request, then the fields that a stored transcription must or
 * must not have in each status. The samples build on one window of exactly a minute, and each case
 * changes a field or two of a valid sample and names the issues that follow.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id } from '../../testing/samples.ts';
import { zSurveyTranscription, zSurveyTranscriptionRequest } from './transcriptions.ts';

/**
 * The shortest slice that is allowed, 1 ms long.
 */
const slice = { segment_id: id, audio_hash: hash, started_ms: 1000, ended_ms: 1001 };
const minute = {
  voice_run_id: id,
  question_id: 'q1',
  started_ms: 1000,
  ended_ms: 61_000,
  audio_hash: hash,
  slices: [slice],
};
/**
 * 59,999 + 1 = 60,000, so this input ends exactly where the window does.
 */
const lastMillisecond = { algorithm: 'exact-zero-outer-v1', offset_ms: 59_999, duration_ms: 1, audio_hash: hash };

// A window from 1000 to 1000 breaks two rules at once, hence two issues: it has no length, and the
// input no longer fits in it. At 61,001 the window is too long, but the input still fits, so there
// is one.
testChanges(
  'a request for the last millisecond of a minute',
  zSurveyTranscriptionRequest,
  {
    ...minute,
    asr_input: lastMillisecond,
    quality_policy: { version: 'whisper-quality-v1', max_no_speech_prob: 0.6, min_avg_logprob: -1 },
  },
  [
    [{ ended_ms: 61_001 }, ['custom']],
    [{ asr_input: { ...lastMillisecond, duration_ms: 2 } }, ['custom']],
    [{ ended_ms: 1000 }, ['custom', 'custom']],
    [{ slices: [{ ...slice, ended_ms: 1000 }] }, ['slices.0: custom']],
  ],
);

/**
 * Leaves out the fields that have defaults, which the last test relies on.
 */
const pending = {
  ...minute,
  id,
  session_id: id,
  processing_run_id: id,
  source_hash: hash,
  window_key: hash,
  attempt_epoch: 0,
  model: 'openai/whisper-1',
  status: 'pending',
  text: null,
  agent_run_id: null,
  created_at: at,
  completed_at: null,
};

testChanges('a pending transcription', zSurveyTranscription, pending, [
  [{ ended_ms: 61_001 }, ['custom']],
  [{ text: '' }, ['custom']],
  [{ completed_at: at }, ['custom']],
  [{ agent_run_id: id }, ['custom']],
]);

// The change to "empty" with an empty text has no issues: hearing nothing is a valid end, as long
// as the text is exactly empty.
testChanges(
  'a finished transcription',
  zSurveyTranscription,
  { ...pending, status: 'succeeded', text: 'Yes', completed_at: at },
  [
    [{ completed_at: null }, ['custom']],
    [{ text: null }, ['custom']],
    [{ text: ' ' }, ['custom']],
    [{ status: 'empty', text: '' }, []],
    [{ status: 'empty', text: ' ' }, ['custom']],
  ],
);

test('a transcription that was never graded reads as unverified', () =>
  expect(zSurveyTranscription.parse(pending)).toEqual({
    ...pending,
    asr_input: null,
    quality_policy: null,
    diagnostics: null,
    quality_status: 'unverified',
    quality_reason: null,
  }));
