/*
 * Holds the lower bound of a fragment's end: with a start of 500, 499 fails as "custom", the
 * refinement having no message.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zSurveyVoiceFragment } from './voice-runs.ts';

testChanges(
  'a fragment that ends where it starts',
  zSurveyVoiceFragment,
  {
    id,
    voice_run_id: id,
    session_id: id,
    question_id: 'q1',
    provider_event_id: 'event-1',
    raw_text: ' ',
    started_ms: 500,
    ended_ms: 500,
    created_at: at,
  },
  [[{ ended_ms: 499 }, ['custom']]],
);
