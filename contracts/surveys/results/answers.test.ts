/*
 * Checks the rules that tie the fields of an answer and of a result's audio together: where each
 * comes from, and in which order its times stand.
 */
import { testChanges } from '../../testing/issues.ts';
import { entity, hash, id, otherId, thirdId } from '../../testing/samples.ts';
import { zSurveyAnswer, zSurveyResultAudio } from './answers.ts';

/**
 * Session and run get different identifiers, so that one in the place of the other shows up.
 */
const ofSession = { ...entity, session_id: otherId, voice_run_id: thirdId };

testChanges(
  'an answer from a turn',
  zSurveyAnswer,
  {
    ...ofSession,
    source_turn_id: id,
    source_fragment_id: null,
    source_transcription_id: null,
    question_id: 'q1',
    locale: 'de',
    original_text: 'Zu teuer',
    translation_ru: null,
    substantive: true,
    redacted: false,
    started_ms: 500,
    ended_ms: 500,
  },
  [
    [{ source_turn_id: null, source_fragment_id: id }, []],
    [{ source_turn_id: null, source_transcription_id: id }, []],
    [{ source_turn_id: null }, ['custom']],
    [{ source_fragment_id: id }, ['custom']],
    [{ source_turn_id: otherId }, ['custom']],
    [{ ended_ms: 499 }, ['custom']],
    [{ original_text: '   ' }, ['original_text: custom']],
  ],
);

// The first change begins the path with the run instead of the session. The second leaves audio of
// no length, which is refused here although an answer may start and end at 500.
testChanges(
  'the audio of a result',
  zSurveyResultAudio,
  {
    ...ofSession,
    id: thirdId,
    source_segment_id: id,
    storage_path: `${otherId}/${id}/${hash}.wav`,
    audio_hash: hash,
    started_ms: 500,
    ended_ms: 501,
  },
  [
    [{ storage_path: `${thirdId}/${id}/${hash}.wav` }, ['custom']],
    [{ ended_ms: 500 }, ['custom']],
  ],
);
