import { expect, test } from 'vitest';
import { taskPriorityRanks, taskStatusRanks } from './sort-ranks.ts';
import { taskPriorities, taskStatuses } from './tasks.ts';

test('the ranks follow the vocabularies, the most urgent priority first', () => {
  expect(taskStatuses.map((status) => taskStatusRanks[status])).toEqual([...taskStatuses.keys()]);
  expect(taskPriorities.map((priority) => taskPriorityRanks[priority]).reverse()).toEqual([...taskPriorities.keys()]);
});
