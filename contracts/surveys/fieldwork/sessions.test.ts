/*
 * Tests the two time rules of the session schemas at their boundaries, by changing one field of a
 * valid sample and naming the expected messages.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id, later } from '../../testing/samples.ts';
import { zSurveyAccessToken, zSurveyTurn } from './sessions.ts';

const turn = {
  id,
  session_id: id,
  event_key: 'speech:1',
  question_id: 'why',
  speaker: 'respondent',
  text: 'Because.',
  locale: 'en',
  started_ms: 500,
  ended_ms: 500,
  question_state: 'listening',
  created_at: at,
};

// Ending at 500 after starting at 500 is allowed; 499 is the first value that fails.
testChanges('a turn of no length', zSurveyTurn, turn, [[{ ended_ms: 499 }, ['Turn ends before it starts']]]);

const token = {
  id,
  session_id: id,
  token_hash: hash,
  purpose: 'resume',
  expires_at: later,
  revoked_at: null,
  consumed_at: null,
  created_at: '2026-03-02T10:00:00Z',
};

// Instants are compared, not strings: 05:00:01-05:00 is 10:00:01Z, one second after creation,
// while 13:00:00+03:00 is exactly 10:00:00Z and too early. An impossible offset must fail even
// with a date a year later.
testChanges('an access token', zSurveyAccessToken, token, [
  [{ expires_at: '2026-03-02T05:00:01-05:00' }, []],
  [{ expires_at: '2026-03-02T13:00:00+03:00' }, ['Expired at creation']],
  [{ expires_at: '2027-03-02T10:00:00+99:99' }, ['Expired at creation']],
]);
