import * as z from 'zod';
import { zId, zTimestamp } from '../base-calls/base-types.ts';
import { list, oneOf, text } from '../validation/vocabulary.ts';

export const actStatuses = ['draft', 'submitted', 'accepted'] as const;
export const zActStatus = oneOf(actStatuses);
export type ActStatus = z.infer<typeof zActStatus>;

export const actPeriodKinds = ['month', 'week'] as const;
export const zActPeriodKind = oneOf(actPeriodKinds);
export type ActPeriodKind = z.infer<typeof zActPeriodKind>;

export const zActLine = z.object({
  /** The task, or the board's card where `source` says so. */
  task_id: zId,
  title: text(),
  estimate_hours: z.number().nullable(),
  completed_at: zTimestamp.nullable(),
  source: oneOf(['task', 'card']).default('task'),
});
export type ActLine = z.infer<typeof zActLine>;

/** A contractor's statement of the work completed in a month or a week. */
export const zWorkAct = z.object({
  id: zId,
  person_id: zId,
  contract_id: zId.nullable(),
  period_kind: zActPeriodKind,
  period_start: text(),
  status: zActStatus,
  lines: list(zActLine),
  /** Not compared with the lines here. */
  total_hours: z.number(),
  created_by: zId.nullable(),
  submitted_at: zTimestamp.nullable(),
  accepted_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type WorkAct = z.infer<typeof zWorkAct>;
