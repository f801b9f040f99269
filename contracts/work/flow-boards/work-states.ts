import type * as z from 'zod';
import type { TaskStatus } from '../../platform/tasks/tasks.ts';
import { ownEntry } from '../../validation/constants.ts';
import { oneOf } from '../../validation/vocabulary.ts';

/** How far a piece of work has come, in words that tasks and the lists of a board share. */
export const workStates = ['backlog', 'open', 'review', 'done', 'dropped'] as const;
export const zWorkState = oneOf(workStates);
export type WorkState = z.infer<typeof zWorkState>;

const stateByStatus: Record<TaskStatus, WorkState> = {
  new: 'backlog',
  active: 'open',
  review: 'review',
  done: 'done',
  rejected: 'dropped',
  canceled: 'dropped',
};

/** A status that isn't known counts as open. */
export const taskStatusToWorkState = (status: string): WorkState => ownEntry(stateByStatus, status) ?? 'open';
