/*
 * Checks that a decision may carry a misuse marker such as "j1" but not "m11".
 */
import { testChanges } from '../../testing/issues.ts';
import { zSurveySpeechDecision } from './speech-decision.ts';

testChanges('a decision', zSurveySpeechDecision, { intent: 'answer', evidence: '', clarification: null }, [
  [{ misuse: { marker: 'j1', evidence: '' } }, []],
  [{ misuse: { marker: 'm11', evidence: '' } }, ['misuse.marker: invalid_value']],
]);
