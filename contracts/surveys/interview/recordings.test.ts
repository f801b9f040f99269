/*
 * Tests the rules that tie together the fields of the three recording schemas: paths against ids
 * and hashes, audio source against hash, and playback status against times. Each row changes a
 * valid record and names the issues expected.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, hash, id, otherId as runId } from '../../testing/samples.ts';
import { zSurveyAudioSegment, zSurveyInterviewerAudio, zSurveyQuestionPlayback } from './recordings.ts';

const wrongPath = 'Recording path/hash mismatch';

// "07" fits the path pattern, but sequence 7 is written as "7", so the comparison fails. The last
// row breaks two refinements, and both are reported.
testChanges(
  'a recording of the respondent',
  zSurveyAudioSegment,
  {
    id,
    voice_run_id: runId,
    sequence: 7,
    storage_path: `${runId}/7/${hash}.wav`,
    audio_hash: hash,
    started_ms: 100,
    ended_ms: 101,
    privacy_status: 'pending',
    created_at: at,
  },
  [
    [{ storage_path: `${runId}/07/${hash}.wav` }, [wrongPath]],
    [{ audio_hash: 'b'.repeat(64) }, [wrongPath]],
    [{ voice_run_id: runId.toUpperCase() }, [wrongPath]],
    [{ ended_ms: 100, sequence: 8 }, ['custom', wrongPath]],
  ],
);

const wrongSource = 'Playback source/hash mismatch';

// With `source` absent the playing counts as a clip and needs a hash.
testChanges(
  'the playing of a question',
  zSurveyQuestionPlayback,
  {
    id,
    voice_run_id: runId,
    session_id: id,
    question_id: 'q1',
    event_key: 'ask-1',
    audio_hash: hash,
    started_ms: 100,
    stopped_ms: 50,
    interrupted: false,
    created_at: at,
  },
  [
    [{ audio_hash: null }, [wrongSource]],
    [{ source: 'clip', audio_hash: null }, [wrongSource]],
    [{ source: 'realtime' }, [wrongSource]],
    [{ source: 'realtime', audio_hash: null }, []],
  ],
);

// A null path fails as a field, so neither the path comparison nor the playback rule runs, and one
// issue is left.
testChanges(
  'a recording of the interviewer',
  zSurveyInterviewerAudio,
  {
    ...entity,
    voice_run_id: runId,
    sequence: 7,
    utterance_id: runId,
    question_id: null,
    storage_path: `${runId}/${id}/${hash}.wav`,
    audio_hash: hash,
    sample_count: 24_000,
    observed_at_ms: 0,
    playback_status: 'unknown',
    playback_started_ms: null,
    playback_stopped_ms: null,
  },
  [
    [
      { storage_path: `${runId}/7/${hash}.wav`, playback_status: 'ended' },
      ['Interviewer recording path/hash mismatch', 'Inconsistent provider playback receipt'],
    ],
    [{ storage_path: null, playback_status: 'ended' }, ['storage_path: invalid_type']],
  ],
);
