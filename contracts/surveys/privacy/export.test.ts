/*
 * Checks what the schemas of the privacy export let through: which faults of a stored recording
 * are reported, which keys survive parsing, and which sections have files to request.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { hash, id } from '../../testing/samples.ts';
import {
  zSurveyPrivacyAudioInput,
  zSurveyPrivacyInterviewerAudio,
  zSurveyPrivacyStoredInterviewerAudio,
} from './export.ts';

const row = {
  id,
  session_id: id,
  bucket: 'survey-recordings',
  audio_hash: hash,
  observed_at_ms: 0,
  sample_count: 480_000,
  available: true,
  playback_status: 'started',
  playback_started_ms: 10,
  playback_stopped_ms: null,
};
const stored = { ...row, path: 'run/1.wav' };

// The three parts of the intersection report together: the row, the receipt (ended, yet without a
// stop time) and the path.
testChanges('a stored recording of the interviewer', zSurveyPrivacyStoredInterviewerAudio, stored, [
  [
    { bucket: 'survey-result-audio', playback_status: 'ended', path: '' },
    ['bucket: invalid_value', 'Inconsistent provider playback receipt', 'path: too_small'],
  ],
]);

test('the exported row of a recording keeps its receipt and loses its path', () => {
  // `lease_id` disappears because no part of the intersection knows it.
  expect(zSurveyPrivacyStoredInterviewerAudio.parse({ ...stored, lease_id: id })).toEqual(stored);
  expect(zSurveyPrivacyInterviewerAudio.parse(stored)).toEqual(row);
});

// "answers" can be exported as a section but has no audio file.
testChanges('the request for a file', zSurveyPrivacyAudioInput, { respondent_id: id, section: 'raw_audio', id }, [
  [{ section: 'answers' }, ['section: invalid_value']],
]);
