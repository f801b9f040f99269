import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { flag, fraction, integer, text } from '../../validation/vocabulary.ts';

export const zCrmPipeline = z.object({
  id: zId,
  contour: zCrmContour,
  name: zLocalized,
  sort: integer(),
  /** Its deals are asked for a next step. */
  next_step_required: flag.default(false),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type CrmPipeline = z.infer<typeof zCrmPipeline>;

export const zCrmStage = z.object({
  id: zId,
  pipeline_id: zId,
  name: zLocalized,
  sort: integer(),
  /** The chance of winning a deal that is in this stage. */
  probability: fraction,
  is_won: flag,
  is_lost: flag,
  /** How long a deal may stay before it counts as rotting; null for ever. */
  rot_days: integer(1, 365).nullable(),
  color: text().nullable(),
  created_at: zTimestamp,
});
export type CrmStage = z.infer<typeof zCrmStage>;
