/*
 * Checks the rules of this folder that a type can't express: the ranking of roles, the mapping of
 * statuses to work states, and the refinements across fields. For the refinements, a valid sample
 * is altered a little per row, and the row lists the issues expected in order.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, entity, hash, id } from '../../testing/samples.ts';
import { boardRoleRank } from './boards.ts';
import { zBoardCard } from './cards.ts';
import { zTaskCommandReceipt, zTaskOccurrenceResult } from './task-commands.ts';
import { taskStatusToWorkState } from './work-states.ts';

// Roles are found by value and by exact case, so 'Admin' and 'constructor' give index -1, which
// becomes rank 0.
test('roles rank from viewer to admin, and what is no role below them', () => {
  expect(['viewer', 'commenter', 'editor', 'admin', 'Admin', 'constructor', null].map(boardRoleRank)).toEqual([
    1, 2, 3, 4, 0, 0, 0,
  ]);
});

// 'toString' exists on every plain object by inheritance. A bare lookup would return that
// function, so the row holds the mapping to own keys and to the fallback 'open'.
test.each([
  ['new', 'backlog'],
  ['rejected', 'dropped'],
  ['toString', 'open'],
])('a task that is %o is in the work state %o', (status, state) => expect(taskStatusToWorkState(status)).toBe(state));

const card = {
  ...entity,
  board_id: id,
  list_id: id,
  title: { en: 'Call back' },
  description: null,
  owner_position_id: null,
  due_at: null,
  done_at: null,
  sort: 1.5,
  tags: [],
  entity_type: 'lead',
  entity_id: null,
  reminders: [],
  restricted: false,
  list_changed_at: at,
  created_by: null,
  archived_at: null,
};
/**
 * An issue with a path reads "path: message". The messages further down stand bare because their
 * refinements set no path.
 */
const needsCompany = 'entity_id: A company context requires its company ID';

// The last row breaks two rules at once: four reminders exceed three, and the company still lacks
// an ID. Both must be reported, not just the first.
testChanges('a card', zBoardCard, card, [
  [{ entity_type: 'company', entity_id: id }, []],
  [{ entity_type: 'company' }, [needsCompany]],
  [{ entity_type: 'company', reminders: [1, 2, 3, 4] }, ['reminders: too_big', needsCompany]],
]);

const needsTask = 'Created occurrence requires a task ID';
const notCreated = 'Legacy-unknown occurrence cannot be created';

// The last row has no taskId either, so it fails both refinements, in the order in which they are
// chained.
testChanges('an occurrence result', zTaskOccurrenceResult, { created: false }, [
  [{ legacyUnknown: true }, []],
  [{ created: true, taskId: id, legacyUnknown: false }, []],
  [{ created: true }, [needsTask]],
  [{ created: true, legacyUnknown: true }, [needsTask, notCreated]],
]);

const receipt = {
  ...entity,
  tenant_id: id,
  operation: 'board_create',
  request_id: id,
  actor_id: id,
  request_hash: hash,
  result_task_id: id,
};
const wrongActor = 'Receipt actor must match its operation';

// The rule compares two booleans. A recurrence without an actor gives false === false and passes;
// a recurrence with one, or a board_create without one, gives unequal sides.
testChanges('a receipt', zTaskCommandReceipt, receipt, [
  [{ operation: 'recurrence', actor_id: null }, []],
  [{ operation: 'recurrence' }, [wrongActor]],
  [{ actor_id: null }, [wrongActor]],
]);
