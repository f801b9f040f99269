// Rows that the analytics service fills.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { dayByForm, integer } from '../../validation/vocabulary.ts';
import { zManufacturingStockTargetDays } from '../values.ts';

const countOrNull = integer(0).nullable();
const figureOrNull = z.number().min(0).nullable();

/** How long one item's stock lasts, as of one day. */
export const zManufacturingStockCoverRow = z.strictObject({
  day: dayByForm,
  item_id: zId,
  finished_quantity: integer(0),
  reserved_quantity: countOrNull,
  /** The daily average of its shipments. */
  daily_shipped: figureOrNull,
  cover_days: figureOrNull,
  target_days: zManufacturingStockTargetDays.nullable(),
});
export type ManufacturingStockCoverRow = z.infer<typeof zManufacturingStockCoverRow>;

/** One item's plan against its shipments. */
export const zManufacturingPlanFactRow = z.strictObject({
  item_id: zId,
  approved_quantity: countOrNull,
  approved_version: integer(1).nullable(),
  current_quantity: countOrNull,
  /** Net, so it can be negative. */
  shipped_quantity: z.number().nullable(),
  /** The last day that `shipped_quantity` covers. */
  shipped_through: dayByForm.nullable(),
  pace_quantity: figureOrNull,
  /** How many source entries are not mapped. */
  unmapped: countOrNull,
});
export type ManufacturingPlanFactRow = z.infer<typeof zManufacturingPlanFactRow>;
