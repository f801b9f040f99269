/*
 * Tests the rules that span several fields or rows in the contracts for company activities, each
 * as changes to a valid sample with the issues they cause.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCrmCompanyCurrentTasks } from './company-tasks.ts';
import { zCrmCompanyActivityQuery } from './history.ts';
import { zCrmMailSourceLink } from './mail-sources.ts';

// The valid sample starts and ends on the same day, so both ends are inclusive or equal at least;
// an open end is allowed too.
testChanges(
  'a history query',
  zCrmCompanyActivityQuery,
  { query: '', kind: null, authorId: null, fromDate: '2026-03-02', toDate: '2026-03-02', page: 1 },
  [
    [{ toDate: '2026-03-01' }, ['Invalid date range']],
    [{ toDate: null }, []],
  ],
);

// An activity cannot be its own canonical one, and writing the id in capitals does not get past
// the comparison.
testChanges(
  'a mail source link',
  zCrmMailSourceLink,
  {
    tenant_id: id,
    source_activity_id: id,
    canonical_activity_id: otherId,
    source_ref_id: id,
    created_by: id,
    created_at: at,
  },
  [[{ canonical_activity_id: id.toUpperCase() }, ['custom']]],
);

const task = {
  id,
  status: 'review',
  executor_position_id: id,
  initiator_position_id: null,
  due_at: null,
  completed_at: null,
  created_at: at,
  title: { ru: 'Позвонить' },
  report: null,
};

// A total of 7 beside three rows is valid, since the total is not tied to the rows shown.
testChanges('a list of current tasks', zCrmCompanyCurrentTasks, { rows: [task, task, task], total: 7 }, [
  [{ rows: [task, task, task, task] }, ['rows: too_big']],
  [{ rows: [task, { ...task, status: 'done' }] }, ['rows: custom']],
]);
