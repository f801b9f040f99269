/*
 * Holds plain maps of Zod fields instead of finished schemas, so that the channel can still be
 * added before each one is made strict. That closing reaches the top level only, which is why the
 * entries of `inputs` in `adjust_output` are strict objects of their own. Many fields of
 * `save_area` and `save_stage` are borrowed from the record schemas, and the shift calendar's
 * commands are spread in from their own module.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingNote, zManufacturingQuantity, zManufacturingStageCode } from '../values.ts';
import { manufacturingDeviationResolutions } from './deviations.ts';
import { shiftCalendarPayloads } from './shift-calendar.ts';
import { zManufacturingArea, zManufacturingStage } from './stages.ts';

/**
 * These are the record's own field schemas, so a limit changed there changes `save_area` as well.
 */
const area = zManufacturingArea.shape;
/**
 * The fields are picked one by one below, so a field added to the stage record can't be sent until
 * `save_stage` names it.
 */
const stage = zManufacturingStage.shape;

/** The fields of the floor commands, which the registry closes into strict records. */
export const manufacturingFloorCommandPayloads = {
  save_area: {
    code: area.code,
    name: zLocalized,
    sort: area.sort,
    is_bottleneck: area.is_bottleneck,
    shift_capacity: area.shift_capacity,
    archived: flag,
  },
  save_stage: {
    code: stage.code,
    name: zLocalized,
    area_code: stage.area_code,
    sort: stage.sort,
    can_start_job: stage.can_start_job,
    default_for_kind: stage.default_for_kind,
    accepts_to_warehouse: stage.accepts_to_warehouse,
    measures_final_output: stage.measures_final_output,
    tap_unit: stage.tap_unit,
    archived: flag,
  },
  save_stage_transitions: { from_code: zManufacturingStageCode, to_codes: list(zManufacturingStageCode, 0, 20) },
  ...shiftCalendarPayloads,
  tap: {
    job_id: zId,
    stage: zManufacturingStageCode.optional(),
    expected_tap_quantity: positiveQuantity.optional(),
    quantity: positiveQuantity.optional(),
    tapped_at: zTimestamp.optional(),
  },
  revert_own_mark: { job_id: zId, stage: zManufacturingStageCode.optional() },
  adjust_output: {
    mark_id: zId,
    quantity: zManufacturingQuantity,
    inputs: list(z.strictObject({ item_id: zId, quantity: zManufacturingQuantity }), 0, 100).optional(),
    note: zManufacturingNote,
  },
  ack_pause: { job_id: zId, stage: zManufacturingStageCode },
  cancel_job: { job_id: zId, note: zManufacturingNote },
  resolve_deviation: {
    deviation_id: zId,
    resolution: oneOf(manufacturingDeviationResolutions),
    note: zManufacturingNote,
  },
};
