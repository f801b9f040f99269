import * as z from 'zod';
import { flag, integer, oneOf, safeInteger, text } from '../../validation/vocabulary.ts';

/** Where a job's work stands at its stage. */
export const zManufacturingStageWorkState = oneOf(['active', 'awaiting_warehouse', 'transferred', 'unknown']);
export type ManufacturingStageWorkState = z.infer<typeof zManufacturingStageWorkState>;

/** How much a job has put out at its current stage. */
export const zManufacturingStageOutputProgress = z.object({
  stage_work_state: zManufacturingStageWorkState.optional(),
  stage_output_quantity: safeInteger(0).nullish(),
  /** Whether the quantity was taken from output booked to stock or from the stage's production marks. */
  stage_output_source: oneOf(['inventory_output', 'stage_marks', 'unknown']).optional(),
  stage_output_reason: oneOf(['manual_stage_unknown', 'stage_output_unattributed', 'stage_unavailable']).nullish(),
});
export type ManufacturingStageOutputProgress = z.infer<typeof zManufacturingStageOutputProgress>;

/** What the floor's summary of a job and a terminal's job card both begin with. */
export const jobOutput = zManufacturingStageOutputProgress.extend({
  stage_commands_supported: flag.optional(),
  final_packed_quantity: integer(0).nullish(),
  final_packed_quantity_source: oneOf(['legacy', 'stage_marks', 'unknown']).optional(),
  /** The stage at which the final output is measured. */
  output_measurement_stage: text().nullish(),
});
