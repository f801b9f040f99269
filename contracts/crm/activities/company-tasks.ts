import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zTaskAssignmentOption, zTaskDisplayText } from '../../platform/tasks/display-text.ts';
import { type TaskStatus, zTask } from '../../platform/tasks/tasks.ts';
import { integer, list, trimmedText } from '../../validation/vocabulary.ts';

/** Creates a task on a company's card. */
export const zCrmCompanyTaskInput = z.strictObject({
  /** Of the task to create, chosen by the caller. */
  taskId: zId,
  companyId: zId,
  title: trimmedText(1, 300),
  description: trimmedText(0, 8000).nullish(),
  executorPositionId: zId,
  initiatorPositionId: zId.nullable(),
  dueAt: zTimestamp.nullable(),
});
export type CrmCompanyTaskInput = z.infer<typeof zCrmCompanyTaskInput>;

const taskRow = zTask
  .pick({
    id: true,
    status: true,
    executor_position_id: true,
    initiator_position_id: true,
    due_at: true,
    completed_at: true,
    created_at: true,
  })
  .extend({ title: zTaskDisplayText, report: zTaskDisplayText.nullable() });

export const zCrmCompanyTaskRows = z.object({
  rows: list(taskRow),
  total: integer(0),
});
export type CrmCompanyTaskRows = z.infer<typeof zCrmCompanyTaskRows>;

export const zCrmCompanyTaskPage = zCrmCompanyTaskRows.extend({
  page: integer(1),
  /** The positions that a new task can be given to. */
  assignmentOptions: list(zTaskAssignmentOption),
  myPositionIds: list(zId),
  /** The position that is offered first. */
  defaultPositionId: zId.nullable(),
});
export type CrmCompanyTaskPage = z.infer<typeof zCrmCompanyTaskPage>;

const currentStatuses: readonly TaskStatus[] = ['new', 'active', 'review'];

/** Up to three of a company's unfinished tasks. */
export const zCrmCompanyCurrentTasks = zCrmCompanyTaskRows.extend({
  rows: list(taskRow, 0, 3).refine((rows) => rows.every(({ status }) => currentStatuses.includes(status))),
});
export type CrmCompanyCurrentTasks = z.infer<typeof zCrmCompanyCurrentTasks>;
