/*
 * Checks when a funnel step may carry a reason, and what an empty report reads as.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { zSurveyFunnelStepFields, zSurveyFunnelStepInput } from './funnel.ts';

// The rule belongs to the whole object, so either mismatch gives "custom" without a field name.
testChanges('a failed connection', zSurveyFunnelStepInput, { step: 'voice_failed', reason: 'timeout' }, [
  [{ reason: undefined }, ['custom']],
  [{ step: 'start_viewed' }, ['custom']],
  [{ step: 'start_viewed', reason: undefined }, []],
]);

// The fields are a plain object, so the test wraps them in a schema before parsing.
test('a report without the funnel fields has counted nothing', () => {
  expect(z.object(zSurveyFunnelStepFields).parse({})).toEqual({
    bot_visits: 0,
    loads: 0,
    sessions_without_voice: 0,
    steps: {},
    voice_failed: {},
    segments: [],
  });
});
