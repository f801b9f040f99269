/*
 * Checks the setup checklist and the change of its preferences by altering one valid sample of
 * each and comparing the issues that result.
 */
import { testChanges } from '../../testing/issues.ts';
import { manufacturingSetupStepIds, zManufacturingSetup, zManufacturingSetupPreferenceChange } from './checklist.ts';

const steps = manufacturingSetupStepIds.map((id) => ({ id, state: 'todo', reason: null, dependencies: [] }));
const checklist = {
  preferences: { source_mode: 'unknown', terminal_skip: false, revision: 0 },
  steps,
  completed_at: null,
  complete: false,
  explicit_hide: false,
  visible: true,
};
const notOnce = 'steps: Every setup step must occur exactly once';

// The first change leaves a step out; the second keeps the count right but repeats a step, which
// only the check for distinct ids can notice.
testChanges('a checklist', zManufacturingSetup, checklist, [
  [{ steps: steps.slice(1) }, ['steps: too_small', notOnce]],
  [{ steps: [steps[1], ...steps.slice(1)] }, [notOnce]],
]);

// A note alone changes nothing and is refused, whereas a false terminal_skip counts as a change.
testChanges(
  'a change of the preferences',
  zManufacturingSetupPreferenceChange,
  { expected_revision: 0, terminal_skip: false, note: { locale: 'en', original: 'We have terminals now' } },
  [
    [{ terminal_skip: undefined }, ['custom']],
    [{ terminal_skip: undefined, source_mode: 'onec' }, []],
    [{ note: { locale: 'en', original: ' \n' } }, ['note: custom']],
  ],
);
