// Rows that the analytics service fills.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { dayByForm, integer } from '../../validation/vocabulary.ts';
import { zManufacturingStockTargetDays } from '../values.ts';

/** How long one item's stock lasts, as of one day. */
export const zManufacturingStockCoverRow = z.strictObject({
  day: dayByForm,
  item_id: zId,
  finished_quantity: integer(0),
  reserved_quantity: integer(0).nullable(),
  /** The daily average of its shipments. */
  daily_shipped: z.number().min(0).nullable(),
  cover_days: z.number().min(0).nullable(),
  target_days: zManufacturingStockTargetDays.nullable(),
});
export type ManufacturingStockCoverRow = z.infer<typeof zManufacturingStockCoverRow>;

/** One item's plan against its shipments. */
export const zManufacturingPlanFactRow = z.strictObject({
  item_id: zId,
  approved_quantity: integer(0).nullable(),
  approved_version: integer(1).nullable(),
  current_quantity: integer(0).nullable(),
  /** Net, so it can be negative. */
  shipped_quantity: z.number().nullable(),
  /** The last day that `shipped_quantity` covers. */
  shipped_through: dayByForm.nullable(),
  pace_quantity: z.number().min(0).nullable(),
  /** How many source entries are not mapped. */
  unmapped: integer(0).nullable(),
});
export type ManufacturingPlanFactRow = z.infer<typeof zManufacturingPlanFactRow>;
