import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { flag, integer, text } from '../../validation/vocabulary.ts';
import { conditionOperator, maxFiles, zRfRunStepLogAction, zRfTransitionOutcome } from './choices.ts';

/** Compares what a field of the form holds with a value. */
export const zRfCondition = z.object({
  field_id: text(),
  op: conditionOperator,
  value: text(),
});
export type RfCondition = z.infer<typeof zRfCondition>;

/** A route from one step of a template to the next. */
export const zRfTransition = z.object({
  id: zId,
  template_id: zId,
  from_step_id: zId,
  /** Null ends the route. */
  to_step_id: zId.nullable(),
  outcome: zRfTransitionOutcome,
  label: zLocalized.nullable(),
  condition: zRfCondition.nullable(),
  is_fallback: flag,
  sort: integer(),
});
export type RfTransition = z.infer<typeof zRfTransition>;

export const zRfFieldConfig = z.strictObject({
  max_files: maxFiles,
  unit_id: zId.optional(),
  /** A template file refuses this field, so an export leaves it out. */
  allow_other: flag.optional(),
});
export type RfFieldConfig = z.infer<typeof zRfFieldConfig>;

export const zRfRunStepLogEntry = z.object({
  id: zId,
  run_id: zId,
  run_step_id: zId,
  action: zRfRunStepLogAction,
  /** The step that followed. */
  to_run_step_id: zId.nullable(),
  actor_user_id: zId.nullable(),
  comment: text().nullable(),
  /** The entry was written after the fact. */
  backfilled: flag,
  created_at: text(),
});
export type RfRunStepLogEntry = z.infer<typeof zRfRunStepLogEntry>;
