/*
 * Checks the bodies that create a task, from scratch or from a message, patch its fields, or move
 * it on by a named action. Creation and patch share the field schemas for title and description,
 * so their limits stay alike. The bodies are strict, so a patch can't carry an action; that needs
 * `zConnectTaskTransition`.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../../base-calls/base-types.ts';
import { zTaskPriority } from '../../../platform/tasks/tasks.ts';
import { oneOf, text, trimmedText } from '../../../validation/vocabulary.ts';
import { patch } from './patch.ts';

/** Whose tasks a list shows. */
export const connectTaskFacets = ['mine', 'initiated', 'all'] as const;

/** What a list of tasks can be narrowed to. */
export const connectTaskStates = ['open', 'review', 'done', 'closed', 'all'] as const;

export const connectTaskActions = [
  'take',
  'submit',
  'withdraw',
  'accept',
  'return',
  'reject',
  'cancel',
  'reopen',
  'snooze_1d',
  'snooze_3d',
] as const;

const title = trimmedText(1, 300);
const description = text(0, 8000);
const executor = zId.optional().describe('The position, not the user, that is to do the task.');

/**
 * Has longer limits of its own: a title of 400 characters passes here but fails in
 * `zConnectTaskCreate` and `zConnectTaskPatch`.
 */
export const zConnectTaskFromMessage = z.strictObject({
  message_id: zId,
  title: trimmedText(1, 500),
  description: text(0, 10_000).optional(),
  executor_position_id: executor,
  due_at: zTimestamp.optional(),
  priority: zTaskPriority.optional(),
});
export type ConnectTaskFromMessage = z.infer<typeof zConnectTaskFromMessage>;

export const zConnectTaskCreate = z.strictObject({
  title,
  description: description.optional(),
  executor_position_id: executor,
  initiator_position_id: zId.nullish().describe('The position that sets the task.'),
  due_at: zTimestamp.optional(),
  start_at: zTimestamp.optional(),
  priority: zTaskPriority.optional(),
  parent_id: zId.optional().describe('The task of which this is a subtask.'),
});
export type ConnectTaskCreate = z.infer<typeof zConnectTaskCreate>;

/**
 * `{ due_at: null }` passes, since `patch` counts null as a change. `title` and
 * `executor_position_id` can be left out but not set to null.
 */
export const zConnectTaskPatch = patch(
  z.strictObject({
    title: title.optional(),
    description: description.nullish(),
    due_at: zTimestamp.nullish(),
    start_at: zTimestamp.nullish(),
    executor_position_id: executor,
  }),
);
export type ConnectTaskPatch = z.infer<typeof zConnectTaskPatch>;

/**
 * Nothing here ties `report` or `comment` to an action, so `{ action: 'take' }` is a full body.
 */
export const zConnectTaskTransition = z.strictObject({
  action: oneOf(connectTaskActions),
  expected_updated_at: zTimestamp.nullish().describe("The task's updated_at, exactly as it was read."),
  report: trimmedText(0, 8000).optional().describe("The executor's account of what was done."),
  comment: trimmedText(0, 4000).optional(),
});
export type ConnectTaskTransition = z.infer<typeof zConnectTaskTransition>;
