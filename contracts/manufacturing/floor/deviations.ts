import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { oneOf } from '../../validation/vocabulary.ts';
import { zManufacturingNote } from '../values.ts';

export const manufacturingDeviationKinds = ['consumption', 'output', 'yield'] as const;
export type ManufacturingDeviationKind = (typeof manufacturingDeviationKinds)[number];

export const manufacturingDeviationResolutions = ['one_off', 'recipe_change'] as const;
export type ManufacturingDeviationResolution = (typeof manufacturingDeviationResolutions)[number];

/** A difference between what a job was expected to consume or yield and what it did. */
export const zManufacturingDeviation = z.object({
  id: zId,
  tenant_id: zId,
  job_id: zId,
  kind: oneOf(manufacturingDeviationKinds),
  item_id: zId.nullable(),
  /** The mark that revealed it. */
  mark_id: zId.nullable(),
  expected: z.number().min(0),
  actual: z.number().min(0),
  note: zManufacturingNote.nullable(),
  /** Who raised it. */
  actor_id: zId,
  resolved_at: zTimestamp.nullable(),
  resolved_by: zId.nullable(),
  resolution: oneOf(manufacturingDeviationResolutions).nullable(),
  resolution_note: zManufacturingNote.nullable(),
  created_at: zTimestamp,
});
export type ManufacturingDeviation = z.infer<typeof zManufacturingDeviation>;
