/*
 * Pins down which voice policies the schema accepts, with a list of changes to one valid sample
 * and the issues expected for each. The sample names no engine, so the rules for "live" apply
 * until a row sets "realtime".
 */
import { testChanges } from '../../testing/issues.ts';
import { zSurveyVoicePolicy } from './voice-policy.ts';

const overBudget = 'Session reservation exceeds total budget';
const noModel = 'The live engine requires a decision model';

// Equal amounts pass, 401 against 400 fails. The last row shows that a total of 0, too small by
// itself, doesn't keep the two cross-field rules from reporting.
testChanges(
  'a voice policy',
  zSurveyVoicePolicy,
  { enabled: true, max_duration_seconds: 600, decision_model: 'decider', voice: 'warm', avatar_id: 'anna' },
  [
    [{ session_reservation_minor: 500 }, []],
    [{ total_budget_minor: 400 }, []],
    [{ session_reservation_minor: 400, total_budget_minor: 400 }, []],
    [{ session_reservation_minor: 401, total_budget_minor: 400 }, [overBudget]],
    [{ decision_model: undefined }, [noModel]],
    [{ decision_model: undefined, engine: 'live' }, [noModel]],
    [{ decision_model: undefined, engine: 'realtime' }, []],
    [
      { decision_model: undefined, session_reservation_minor: 1, total_budget_minor: 0 },
      ['total_budget_minor: too_small', overBudget, noModel],
    ],
  ],
);
