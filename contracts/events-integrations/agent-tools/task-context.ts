/*
 * Describes the paged reading of a task: the request, what its cursor stands for, and the entries
 * of two of the sections. A request holds the cursor as plain text and checks only its length; the
 * contents have a schema of their own, which repeats the task and the section so that they can be
 * compared with the request. Requests and cursors are strict, while entries are plain objects that
 * drop unknown fields when parsed.
 */
import * as z from 'zod';
import { DEFAULT_LOCALE, zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { zTaskDisplayText } from '../../platform/tasks/display-text.ts';
import { zTaskRecordKind } from '../../platform/tasks/tasks.ts';
import { integer, oneOf, text, valueMap } from '../../validation/vocabulary.ts';

/**
 * `as const` keeps the literal names; without it the elements would be typed as mere strings.
 */
export const platformMcpTaskSections = [
  'summary',
  'records',
  'history',
  'checklist',
  'dependencies',
  'subtasks',
  'links',
  'collaborators',
  'discussion',
] as const;

/**
 * Used by the request and the cursor, so both know the same names. Only the request adds a
 * default.
 */
const section = oneOf(platformMcpTaskSections);

export const zPlatformMcpTaskContext = z
  .strictObject({
    taskId: zId,
    section: section
      .default('summary')
      .describe('The part to read; "records" are comments, reports and status changes.'),
    locale: zLocale.default(DEFAULT_LOCALE),
    limit: integer(1, 200).default(50).describe('The most entries on one page.'),
    cursor: text(1, 2048)
      .optional()
      .describe('From the previous page of the same task and section, unchanged. Leave it out for the first page.'),
  })
  .describe('Read one section of a task, page by page.');
export type PlatformMcpTaskContext = z.infer<typeof zPlatformMcpTaskContext>;

/** What the text of a cursor holds. How it is written, and the unit of `expiresAt`, are the service's choice. */
export const zPlatformMcpTaskCursor = z.strictObject({
  version: z.literal(1),
  taskId: zId,
  section,
  offset: integer(0, 1_000_000),
  total: integer(0),
  expiresAt: integer(1),
});
export type PlatformMcpTaskCursor = z.infer<typeof zPlatformMcpTaskCursor>;

/** An entry of the section "records". */
export const zPlatformMcpTaskRecord = z.object({
  id: zId,
  task_id: zId,
  kind: zTaskRecordKind,
  author_id: zId.nullable(),
  body: zTaskDisplayText.nullable(),
  payload: valueMap,
  created_at: zTimestamp,
});
export type PlatformMcpTaskRecord = z.infer<typeof zPlatformMcpTaskRecord>;

/**
 * Both ends are tasks' ids, and the lag may be negative or a fraction as far as this schema goes.
 */
export const zPlatformMcpTaskDependency = z.object({
  id: zId,
  predecessor_id: zId,
  successor_id: zId,
  /** The predecessor's finish or start, then the successor's: "fs" is finish-to-start. */
  kind: oneOf(['fs', 'ss', 'ff', 'sf']),
  lag_hours: z.number(),
  created_at: zTimestamp,
});
export type PlatformMcpTaskDependency = z.infer<typeof zPlatformMcpTaskDependency>;
