/*
 * Follows a quality policy from the settings as they are written, through the defaults, to the
 * grade of a transcription. The first tables check which settings are completed and which are
 * refused, and the later cases grade one segment against finished policies, mostly right at a
 * limit.
 */
import { expect, test } from 'vitest';
import {
  surveyTranscriptionQuality,
  zSurveyTranscriptionPolicy,
  zSurveyTranscriptionQualitySettings,
} from './transcription-quality.ts';

const first = { version: 'whisper-quality-v1', max_no_speech_prob: 0.6, min_avg_logprob: -1 };
const second = { ...first, version: 'whisper-quality-v2', final_end_tolerance_ms: 750 };

// The first version drops an undeclared tolerance instead of refusing it, so the third row yields
// the plain first policy. An explicit tolerance of 0 is kept, not replaced by 750.
test.each([
  [undefined, first],
  [{ min_avg_logprob: -2 }, { ...first, min_avg_logprob: -2 }],
  [{ final_end_tolerance_ms: 100 }, first],
  [{ version: second.version }, second],
  [
    { version: second.version, final_end_tolerance_ms: 0 },
    { ...second, final_end_tolerance_ms: 0 },
  ],
])('the settings %o become the policy %o', (settings, policy) => {
  const read = zSurveyTranscriptionQualitySettings.parse(settings);
  expect(read).toEqual(policy);
  // The policy schema has no defaults, so this shows that settings, once read, are complete enough
  // to be stored.
  expect(zSurveyTranscriptionPolicy.parse(read)).toEqual(policy);
});

// Null is refused because only an absent value is replaced by an empty object.
test.each([null, { version: 'whisper-quality-v3' }, { ...second, language: 'en' }, { max_no_speech_prob: 2 }])(
  'the settings %o are refused',
  (settings) => expect(zSurveyTranscriptionQualitySettings.safeParse(settings).success).toBe(false),
);

/**
 * Segment times are in seconds, while the length of the window is in milliseconds.
 */
const endsAt = (end: number) => [{ start: 0, end, text: 'Yes', noSpeechProb: 0.5, avgLogprob: -0.5 }];

// With a tolerance of 750, a window of 2000 ms may end at 2750 ms: 2.75 s passes and 2.751 s
// doesn't. The first version counts a tolerance of 0 whatever its policy says, so 2.1 s is too
// late. The length is checked before the policy, which is why 60,001 ms gives "timing" even with a
// null policy.
test.each([
  ['a full minute', endsAt(60), 60_000, first, 'passed'],
  ['more than a minute, whatever the policy', endsAt(2), 60_001, null, 'timing'],
  ['a late end under the second version', endsAt(2.75), 2000, second, 'passed'],
  ['an end beyond its tolerance', endsAt(2.751), 2000, second, 'timing'],
  ['a tolerance under the first version', endsAt(2.1), 2000, { ...first, final_end_tolerance_ms: 500 }, 'timing'],
  ['a policy that fears silence', endsAt(2), 2000, { ...first, max_no_speech_prob: 0.4 }, 'low_confidence'],
  ['a policy that wants surer words', endsAt(2), 2000, { ...first, min_avg_logprob: -0.4 }, 'low_confidence'],
  ['a policy without a version', endsAt(2), 2000, { ...first, version: undefined }, 'invalid_diagnostics'],
  ['an undeclared field in the second', endsAt(2), 2000, { ...second, language: 'en' }, 'invalid_diagnostics'],
  ['a bad policy and no diagnostics', null, 2000, { ...second, final_end_tolerance_ms: 751 }, 'invalid_diagnostics'],
])('a transcription is graded with %s', (_what, diagnostics, durationMs, policy, reason) =>
  expect(surveyTranscriptionQuality('Yes', diagnostics, durationMs, policy)).toBe(reason),
);

test('a window in which nothing was said passes', () =>
  expect(surveyTranscriptionQuality('', [], 2000, first)).toBe('passed'));
