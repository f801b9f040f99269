import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, mapOf, oneOf } from '../../validation/vocabulary.ts';
import type { ManufacturingItem } from '../catalogue/items.ts';
import { MAX_QUANTITY } from '../quantity-limit.ts';
import { zManufacturingReason } from '../stock/reasons.ts';
import { type ManufacturingTapUnit, zManufacturingNote, zManufacturingStageCode } from '../values.ts';

export const manufacturingMarkKinds = ['tap', 'revert', 'adjust', 'closing'] as const;
export type ManufacturingMarkKind = (typeof manufacturingMarkKinds)[number];

const signedQuantity = integer(-MAX_QUANTITY, MAX_QUANTITY);
const nonZeroQuantity = signedQuantity.refine((quantity) => quantity !== 0);

/** One recorded step of output at a stage. */
export const zManufacturingMark = z.object({
  id: zId,
  tenant_id: zId,
  job_id: zId,
  stage: zManufacturingStageCode,
  lot_id: zId.nullable(),
  kind: oneOf(manufacturingMarkKinds),
  /** Whether it moves stock, or only the stage's progress. */
  effect: oneOf(['inventory_output', 'stage_progress']).default('inventory_output'),
  /** The change of the tap count. */
  taps: integer(-1, 1),
  quantity: signedQuantity,
  /** The shift that it counts for. */
  shift_at: zTimestamp,
  /** When it was recorded on the floor. */
  tapped_at: zTimestamp,
  corrects_mark_id: zId.nullable(),
  note: zManufacturingNote.nullable(),
  /** Quantities entered by hand. */
  manual: mapOf(zId, signedQuantity).nullable(),
  actor_id: zId.nullable(),
  terminal_id: zId.nullable(),
  actor_person_id: zId.nullable(),
  created_at: zTimestamp,
});
export type ManufacturingMark = z.infer<typeof zManufacturingMark>;

/** The share of a mark that falls on one lot. */
export const zManufacturingStageAllocation = z.object({
  tenant_id: zId,
  mark_id: zId,
  lot_id: zId,
  quantity: nonZeroQuantity,
  created_at: zTimestamp,
});
export type ManufacturingStageAllocation = z.infer<typeof zManufacturingStageAllocation>;

/** A material that a mark consumed. */
export const zManufacturingMarkInput = z.object({
  id: zId,
  tenant_id: zId,
  mark_id: zId,
  item_id: zId,
  source_lot_id: zId.nullable(),
  quantity: nonZeroQuantity,
});
export type ManufacturingMarkInput = z.infer<typeof zManufacturingMarkInput>;

/** What a phone shows of one job. */
export const zManufacturingMobileJobDetails = z.object({
  marks: list(zManufacturingMark, 0, 200),
  inputs: list(zManufacturingMarkInput, 0, 1000),
  reasons: list(zManufacturingReason, 0, 200),
  /** The lists were cut to their limits. */
  truncated: flag,
});
export type ManufacturingMobileJobDetails = z.infer<typeof zManufacturingMobileJobDetails>;

/** What one tap adds, in the item's base unit; null where the item doesn't fix it. */
export function manufacturingTapQuantity(
  tapUnit: ManufacturingTapUnit,
  item: Pick<ManufacturingItem, 'unit' | 'nominal_cook_grams' | 'units_per_case'>,
): number | null {
  if (tapUnit === 'cook' && item.nominal_cook_grams !== null) {
    if (item.unit === 'gram') return item.nominal_cook_grams;
    if (item.unit === 'milligram') return item.nominal_cook_grams * 1000;
  }
  return tapUnit === 'case' && item.unit === 'unit' ? item.units_per_case : null;
}
