/*
 * Describes what a terminal is shown: its area, stages and the cards of jobs, each with its team,
 * timers and lots. The small schemas are nested into the job's card and the cards into the
 * projection, so one invalid timer fails the whole parse. These are plain objects, so unknown keys
 * are dropped, not refused. The team person stands apart and is used by no other schema here.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { manufacturingUnits } from '../catalogue/items.ts';
import { jobOutput } from '../floor/stage-output.ts';
import { manufacturingTimerKinds, manufacturingWaitReasons } from '../floor/timers.ts';
import {
  manufacturingTapUnits,
  zManufacturingAreaCode,
  zManufacturingQuantity,
  zManufacturingStageCode,
} from '../values.ts';

/** A member of a job's team, as a terminal shows them. */
export const zManufacturingTerminalPerson = z.object({
  person_id: zId,
  name: text(),
});
export type ManufacturingTerminalPerson = z.infer<typeof zManufacturingTerminalPerson>;

export const zManufacturingTeamPerson = z.object({
  id: zId,
  full_name: text(),
  /** The person is a user too. */
  has_login: flag,
});
export type ManufacturingTeamPerson = z.infer<typeof zManufacturingTeamPerson>;

/**
 * Used as it is for a card's next stages; the projection extends it with `tap_unit`, which makes a
 * new schema and leaves this one unchanged.
 */
const namedStage = z.object({ code: zManufacturingStageCode, name: zLocalized });

/**
 * `reason` must be sent, if only as null, whereas a missing `acknowledged_at` becomes null.
 */
const timerOnCard = z.object({
  stage: zManufacturingStageCode,
  kind: oneOf(manufacturingTimerKinds),
  reason: oneOf(manufacturingWaitReasons).nullable(),
  started_at: zTimestamp,
  acknowledged_at: zTimestamp.nullable().default(null),
});

/** A job's card on a terminal. */
export const zManufacturingTerminalJob = jobOutput.extend({
  id: zId,
  item_name: zLocalized,
  unit: oneOf(manufacturingUnits),
  status: oneOf(['approved', 'active']),
  production_stage: zManufacturingStageCode,
  planned_quantity: zManufacturingQuantity,
  produced_quantity: zManufacturingQuantity,
  shift_at: zTimestamp,
  floor_stage: zManufacturingStageCode.nullish(),
  accepts_to_warehouse: flag.nullish(),
  /** What one tap counts, fractions included. */
  tap_quantity: z.number().positive().nullish(),
  planned_taps: integer(0).nullish(),
  shift_ends_at: zTimestamp.nullish(),
  next_stages: list(namedStage).optional(),
  stage_scrap_reasons: list(z.object({ id: zId, name: zLocalized })).optional(),
  taps: integer().default(0),
  revertable_person_ids: list(zId).default([]),
  team: list(zManufacturingTerminalPerson),
  timers: list(timerOnCard),
  lots: list(z.object({ id: zId, stage: zManufacturingStageCode, quantity: zManufacturingQuantity })),
});
/**
 * Inferred from the parsed result, so `taps` and `revertable_person_ids` are always there, while a
 * `nullish` field may be null or missing and has to be checked for both.
 */
export type ManufacturingTerminalJob = z.infer<typeof zManufacturingTerminalJob>;

/** All that a bound terminal shows. */
export const zManufacturingTerminalProjection = z.object({
  terminal_id: zId,
  area: z.object({ code: zManufacturingAreaCode, name: zLocalized }),
  stages: list(namedStage.extend({ tap_unit: oneOf(manufacturingTapUnits) })),
  jobs: list(zManufacturingTerminalJob, 0, 50),
});
export type ManufacturingTerminalProjection = z.infer<typeof zManufacturingTerminalProjection>;
