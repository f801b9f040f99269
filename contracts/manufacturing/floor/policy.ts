import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { integer, timeOfDay, trimmedText } from '../../validation/vocabulary.ts';

export const MANUFACTURING_FLOOR_POLICY_KEY = 'manufacturing.floor';

export const zManufacturingFloorPolicy = z.strictObject({
  version: z.literal(1),
  yield_tolerance_percent: integer(0, 100).optional(),
  consumption_tolerance_percent: integer(0, 100).optional(),
  /** After so many days a block counts as long. */
  long_block_days: integer(1, 3650).optional(),
  shift_start_time: timeOfDay.optional(),
  shift_hours: integer(1, 24).optional(),
  lot_code_template: trimmedText(1, 60)
    .refine((template) => template.includes('{n}'))
    .optional(),
});
export type ManufacturingFloorPolicy = z.infer<typeof zManufacturingFloorPolicy>;

/** What holds where the policy says nothing. The start of a shift has no default. */
export const manufacturingFloorPolicyDefaults = frozen({
  yield_tolerance_percent: 3,
  consumption_tolerance_percent: 0,
  long_block_days: 2,
  shift_hours: 12,
  lot_code_template: '{item}-{date}-{n}',
}) satisfies Partial<ManufacturingFloorPolicy>;
