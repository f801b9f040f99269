import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, text } from '../../validation/vocabulary.ts';
import { zManufacturingItem } from '../catalogue/items.ts';
import { zManufacturingRecipe } from '../catalogue/recipes.ts';
import { zManufacturingExpectedDelivery } from '../purchasing/orders.ts';
import { zManufacturingLot } from '../stock/lots.ts';
import { zManufacturingAreaCode, zManufacturingStageCode } from '../values.ts';
import { zManufacturingJob } from './jobs.ts';
import { jobOutput } from './stage-output.ts';
import { zManufacturingStage, zManufacturingStageTransition } from './stages.ts';
import { zManufacturingTimer } from './timers.ts';

/** The version number of the floor snapshot's shape. The snapshot itself doesn't carry it. */
export const MANUFACTURING_FLOOR_SCHEMA = 2;

export const zManufacturingFloorJobSummary = jobOutput.extend({
  job_id: zId,
  stage: zManufacturingStageCode,
  taps: integer(),
  /** What one tap counts, fractions included. */
  tap_quantity: z.number().positive().nullable(),
  planned_taps: integer(0).nullable(),
  shift_ends_at: zTimestamp.nullable(),
  /** The user has a mark of their own that may still be reverted. */
  own_revertable: flag,
  acknowledged_at: zTimestamp.nullable(),
});
export type ManufacturingFloorJobSummary = z.infer<typeof zManufacturingFloorJobSummary>;

/** All of the shop floor that one user may see. */
export const zManufacturingFloor = z.object({
  own_person_id: zId.nullish(),
  own_job_ids: list(zId).optional(),
  own_area_codes: list(zManufacturingAreaCode).optional(),
  job_floor_summaries: list(zManufacturingFloorJobSummary).optional(),
  tenant_id: zId,
  user_id: zId,
  capabilities: list(text()),
  /** One of the lists was cut short. */
  truncated: flag,
  items: list(zManufacturingItem),
  recipes: list(zManufacturingRecipe),
  jobs: list(zManufacturingJob),
  lots: list(zManufacturingLot),
  timers: list(zManufacturingTimer),
  deliveries: list(zManufacturingExpectedDelivery),
  stages: list(zManufacturingStage).default([]),
  transitions: list(zManufacturingStageTransition).default([]),
});
export type ManufacturingFloor = z.infer<typeof zManufacturingFloor>;

/** The timers of one job. */
export const zManufacturingTimeline = z.object({
  job_id: zId,
  tenant_id: zId,
  available_at: zTimestamp,
  measured_at: zTimestamp,
  timers: list(zManufacturingTimer),
  truncated: flag,
});
export type ManufacturingTimeline = z.infer<typeof zManufacturingTimeline>;

/** A person as a picker offers them. */
export const zManufacturingPersonOption = z.object({
  id: zId,
  full_name: text().nullable(),
});
export type ManufacturingPersonOption = z.infer<typeof zManufacturingPersonOption>;
