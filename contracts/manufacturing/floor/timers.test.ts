/*
 * Checks that a timer can't end before it starts, judged by instants and not by text.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, id } from '../../testing/samples.ts';
import { zManufacturingTimer } from './timers.ts';

const running = {
  ...entity,
  tenant_id: id,
  job_id: id,
  stage: 'cooking',
  started_at: at,
  ended_at: null,
  kind: 'working',
  reason: null,
  actor_id: null,
};

// 10:00 at +0300 is 07:00 UTC, so an end at 07:30Z is later although its text sorts earlier. The
// offset +99:99 names no moment, and such an end passes.
testChanges('a timer', zManufacturingTimer, running, [
  [{ ended_at: at }, []],
  [{ ended_at: '2026-03-02T09:59:59.999Z' }, ['Timer cannot end before it starts']],
  [{ started_at: '2026-03-02T10:00:00+0300', ended_at: '2026-03-02T07:30:00Z' }, []],
  [{ ended_at: '2026-03-02T12:00:00+03:00' }, ['Timer cannot end before it starts']],
  [{ ended_at: '2026-03-02T09:00:00+99:99' }, []],
]);
