/*
 * Describes a battle plan as Zod schemas, with the TypeScript types inferred from them. The week,
 * the submission and the decision sit side by side as separate fields, so a plan marked 'approved'
 * with decided_at still null passes.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../base-calls/base-types.ts';
import { oneOf, text } from '../validation/vocabulary.ts';

/** "revision" is a plan that was sent back. */
export const battlePlanStatuses = ['draft', 'submitted', 'approved', 'revision'] as const;
/**
 * The one array feeds both the runtime check and the BattlePlanStatus union, so a status added
 * there reaches both.
 */
export const zBattlePlanStatus = oneOf(battlePlanStatuses);
export type BattlePlanStatus = z.infer<typeof zBattlePlanStatus>;

/** A position's plan for one week. */
export const zBattlePlan = z.object({
  id: zId,
  position_id: zId,
  week_start: text(),
  status: zBattlePlanStatus,
  submitted_at: zTimestamp.nullable(),
  decided_at: zTimestamp.nullable(),
  decided_by: zId.nullable(),
  note: text().nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type BattlePlan = z.infer<typeof zBattlePlan>;
