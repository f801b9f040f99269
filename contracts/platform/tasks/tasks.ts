import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zTaskSortRank } from './sort-ranks.ts';

export const taskStatuses = ['new', 'active', 'review', 'done', 'rejected', 'canceled'] as const;
export const zTaskStatus = oneOf(taskStatuses);
export type TaskStatus = z.infer<typeof zTaskStatus>;

export const taskPriorities = ['low', 'normal', 'high', 'urgent'] as const;
export const zTaskPriority = oneOf(taskPriorities);
export type TaskPriority = z.infer<typeof zTaskPriority>;

/** What can stand on a task's timeline. */
export const taskRecordKinds = ['comment', 'status', 'report', 'guest_comment'] as const;
export const zTaskRecordKind = oneOf(taskRecordKinds);
export type TaskRecordKind = z.infer<typeof zTaskRecordKind>;

export const zTaskRecurrence = z.object({
  every: oneOf(['day', 'weekday', 'week', 'month']),
  /** In units of `every`. */
  interval: integer(1, 24).default(1),
  /** What the next occurrence counts from. */
  from: oneOf(['due', 'completed']).default('due'),
});
export type TaskRecurrence = z.infer<typeof zTaskRecurrence>;

const dueRequestText = text(0, 4000).nullish();

/** Work that one position sets for another. */
export const zTask = z.object({
  id: zId,
  /** The repetition as the text of a recurrence rule. */
  recurrence_rrule: text().nullish(),
  recurrence_until: text().nullish(),
  /** Shared by the occurrences of a repeated task. */
  series_id: zId.nullish(),
  title: zLocalized,
  description: zLocalized.nullable(),
  status: zTaskStatus,
  priority: zTaskPriority,
  priority_rank: zTaskSortRank.optional(),
  status_rank: zTaskSortRank.optional(),
  executor_position_id: zId,
  initiator_position_id: zId.nullable(),
  created_by: zId.nullable(),
  start_at: zTimestamp.nullable(),
  due_at: zTimestamp.nullable(),
  completed_at: zTimestamp.nullable(),
  /** What a pending request to move the due time asks for; the next five fields belong to that request. */
  due_request_due_at: zTimestamp.nullish(),
  due_request_by: zId.nullish(),
  due_request_at: zTimestamp.nullish(),
  due_request_situation: dueRequestText,
  due_request_data: dueRequestText,
  due_request_solution: dueRequestText,
  estimate_hours: z.number().min(0).max(1000).nullable(),
  work_started_at: zTimestamp.nullable(),
  /** The executor's report. */
  report: zLocalized.nullable(),
  rounds: integer(0),
  recurrence: zTaskRecurrence.nullable(),
  parent_id: zId.nullable(),
  scale: oneOf(['program', 'project', 'order']).nullable(),
  is_external: flag,
  is_vital: flag,
  is_conditional: flag,
  /** The kind of record that the task is linked to. */
  entity_type: oneOf(['lead', 'project', 'stat']).nullable(),
  entity_id: zId.nullable(),
  tags: list(text()),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Task = z.infer<typeof zTask>;

export const zTaskChecklistItem = z.object({
  id: zId,
  task_id: zId,
  title: zLocalized,
  done: flag,
  sort: integer(),
});
export type TaskChecklistItem = z.infer<typeof zTaskChecklistItem>;

export const zTaskCollaborator = z.object({
  id: zId,
  task_id: zId,
  position_id: zId,
  added_by: zId.nullable(),
  created_at: zTimestamp,
});
export type TaskCollaborator = z.infer<typeof zTaskCollaborator>;
