import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { list, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingRecipeMetadata } from '../values.ts';

/** One version of a recipe. */
export const zManufacturingRecipe = zManufacturingRecipeMetadata.extend({
  id: zId,
  tenant_id: zId,
  output_item_id: zId,
  /** The accounting system, its test adapter, or the platform itself. */
  source: oneOf(['onec', 'test', 'platform']),
  version: text(1, 80),
  /** What the ingredients yield, in the output item's unit. */
  output_quantity: positiveQuantity,
  ingredients: list(z.strictObject({ item_id: zId, quantity: positiveQuantity }), 1, 100),
  instructions: zLocalized,
});
export type ManufacturingRecipe = z.infer<typeof zManufacturingRecipe>;
