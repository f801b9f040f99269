/*
 * Checks that the reviews of one session and of several keep the same rule between status and
 * reason.
 */
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zSurveyReviewResultInput, zSurveyReviewResultsInput } from './reviews.ts';

// The sample carries both `session_id` and `session_ids`, since a Zod object drops the key it
// doesn't know.
for (const [what, schema] of [
  ['the review of a session', zSurveyReviewResultInput],
  ['the review of several sessions', zSurveyReviewResultsInput],
] as const)
  testChanges(what, schema, { session_id: id, session_ids: [id], status: 'valid', reason: 'none' }, [
    [{ status: 'quarantined', reason: 'fraud' }, []],
    [{ status: 'quarantined' }, ['custom']],
    [{ reason: 'technical' }, ['custom']],
  ]);
