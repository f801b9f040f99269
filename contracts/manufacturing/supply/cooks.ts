import type { ManufacturingUnit } from '../catalogue/items.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingQuantity } from '../values.ts';

export interface ManufacturingCookPlan {
  cooks: number;
  plannedGrams: number;
  /** What the cooks yield beyond the planned quantity. It can be a fraction for an item kept in milligrams. */
  roundingGrams: number;
}

/**
 * The whole cooks that a quantity in base units takes. An invalid quantity or weight throws its issues.
 * For items kept by weight: every unit but "milligram" counts as grams.
 */
export function planManufacturingCooks(
  quantity: number,
  cookGrams: number,
  unit: ManufacturingUnit = 'gram',
): ManufacturingCookPlan {
  zManufacturingQuantity.parse(quantity);
  positiveQuantity.parse(cookGrams);
  const unitsPerGram = unit === 'milligram' ? 1000 : 1;
  const cookSize = cookGrams * unitsPerGram;
  const cooks = Math.ceil(quantity / cookSize);
  return { cooks, plannedGrams: cooks * cookGrams, roundingGrams: (cooks * cookSize - quantity) / unitsPerGram };
}
