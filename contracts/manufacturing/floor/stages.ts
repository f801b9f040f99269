import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf } from '../../validation/vocabulary.ts';
import { sortPosition } from '../fields.ts';
import { manufacturingTapUnits, zManufacturingAreaCode, zManufacturingStageCode } from '../values.ts';

/** The code of the built-in stage whose system role is "materials". */
export const MANUFACTURING_MATERIALS_STAGE = 'transfer';
/** The code of the built-in stage at which the warehouse receives output. */
export const MANUFACTURING_WAREHOUSE_STAGE = 'receiving';
export const MANUFACTURING_WAREHOUSE_AREA = 'warehouse';

/** The kinds of item that can have a default stage. */
export const manufacturingStageDefaultKinds = ['semifinished', 'finished'] as const;
export type ManufacturingStageDefaultKind = (typeof manufacturingStageDefaultKinds)[number];

/** What became of a finished stage's output: it moved on, or it waits for the warehouse to accept it. */
export const manufacturingStageFinishOutcomes = ['transferred', 'awaiting_warehouse'] as const;
export type ManufacturingStageFinishOutcome = (typeof manufacturingStageFinishOutcomes)[number];

export const zManufacturingArea = z.object({
  id: zId,
  tenant_id: zId,
  code: zManufacturingAreaCode,
  name: zLocalized,
  sort: sortPosition,
  /** Null unless the area is built in. */
  system_role: oneOf(['warehouse']).nullable(),
  is_bottleneck: flag,
  shift_capacity: integer(1, 1_000_000).nullable(),
  archived_at: zTimestamp.nullable(),
});
export type ManufacturingArea = z.infer<typeof zManufacturingArea>;

export const zManufacturingStage = z.object({
  id: zId,
  tenant_id: zId,
  code: zManufacturingStageCode,
  name: zLocalized,
  area_code: zManufacturingAreaCode,
  sort: sortPosition,
  /** Null unless the stage is built in. */
  system_role: oneOf(['materials', 'receiving']).nullable(),
  can_start_job: flag,
  default_for_kind: oneOf(manufacturingStageDefaultKinds).nullable(),
  /** Output may be accepted into stock from here. */
  accepts_to_warehouse: flag,
  measures_final_output: flag.optional(),
  tap_unit: oneOf(manufacturingTapUnits),
  archived_at: zTimestamp.nullable(),
});
export type ManufacturingStage = z.infer<typeof zManufacturingStage>;

/** A move that work may make. */
export const zManufacturingStageTransition = z.object({
  from_code: zManufacturingStageCode,
  to_code: zManufacturingStageCode,
});
export type ManufacturingStageTransition = z.infer<typeof zManufacturingStageTransition>;

type StageWith<Field extends keyof ManufacturingStage> = Pick<ManufacturingStage, Field> & {
  archived_at?: string | null;
};

/** The stages in use that work may move to from this one, in their order. */
export function manufacturingNextStages<Stage extends StageWith<'code' | 'sort'>>(
  stages: readonly Stage[],
  transitions: readonly ManufacturingStageTransition[],
  code: string,
): Stage[] {
  const targets = new Set(transitions.filter(({ from_code }) => from_code === code).map(({ to_code }) => to_code));
  return stages
    .filter((stage) => targets.has(stage.code) && !stage.archived_at)
    .sort((one, other) => one.sort - other.sort);
}

/** The first stage in use that is the default for items of this kind. */
export const manufacturingDefaultStage = <Stage extends StageWith<'default_for_kind'>>(
  stages: readonly Stage[],
  kind: ManufacturingStageDefaultKind,
) => stages.find((stage) => stage.default_for_kind === kind && !stage.archived_at);
