import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';

/** Makes a candidate for hire from a card. */
export const zFlowHireCandidateInput = z.strictObject({
  cardId: zId,
  fullName: trimmedText(1, 300),
  fieldIds: list(zId, 0, 50),
});
export type FlowHireCandidateInput = z.infer<typeof zFlowHireCandidateInput>;

export const zFlowTaskCreationResult = z.strictObject({
  taskId: zId,
  /** The call repeated an earlier request, and the task is that one's. */
  replayed: flag,
});
export type FlowTaskCreationResult = z.infer<typeof zFlowTaskCreationResult>;

/** What came of creating the next occurrence of a repeating task. */
export const zTaskOccurrenceResult = z
  .strictObject({
    taskId: zId.optional(),
    created: flag,
    stale: flag.optional(),
    legacyUnknown: flag.optional(),
    skippedPlacements: integer(0).optional(),
  })
  .refine(({ created, taskId }) => !created || taskId !== undefined, 'Created occurrence requires a task ID')
  .refine(({ created, legacyUnknown }) => !(created && legacyUnknown), 'Legacy-unknown occurrence cannot be created');
export type TaskOccurrenceResult = z.infer<typeof zTaskOccurrenceResult>;

/** Stored with a command's result, so that a repeated request makes no second task. */
export const zTaskCommandReceipt = z
  .object({
    tenant_id: zId,
    operation: oneOf(['board_create', 'recurrence']),
    request_id: zId,
    /** Null for a recurrence, which nobody sends. */
    actor_id: zId.nullable(),
    request_hash: digest,
    result_task_id: zId,
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine(
    ({ operation, actor_id }) => (operation === 'board_create') === (actor_id !== null),
    'Receipt actor must match its operation',
  );
export type TaskCommandReceipt = z.infer<typeof zTaskCommandReceipt>;
