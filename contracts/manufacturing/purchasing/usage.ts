// How fast an item is used up, by the plan or by the past.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { integer } from '../../validation/vocabulary.ts';
import type { ManufacturingRecipe } from '../catalogue/recipes.ts';
import { ceilDiv } from '../exact-division.ts';
import { positiveQuantity, wideQuantity } from '../fields.ts';

const dayCount = integer(1, 366);

export const zManufacturingPurchaseUsageRow = z.object({
  item_id: zId,
  /** Still to come from purchases. */
  expected_quantity: integer(0),
  consumed_quantity: integer(0),
  /** The days over which `consumed_quantity` was used. */
  consumed_days: dayCount,
});
export type ManufacturingPurchaseUsageRow = z.infer<typeof zManufacturingPurchaseUsageRow>;

export type ManufacturingDailyUsage = { perDay: number; basis: 'plan' | 'history' } | { perDay: null; basis: null };

/** An item's usage a day, not rounded: by the plan where there is one, else by what was consumed. */
export function manufacturingDailyUsage(figures: {
  plannedQuantity: number;
  consumedQuantity: number;
  planDays: number;
  consumedDays: number;
}): ManufacturingDailyUsage {
  const planned = wideQuantity.parse(figures.plannedQuantity);
  const consumed = wideQuantity.parse(figures.consumedQuantity);
  const planDays = dayCount.parse(figures.planDays);
  const consumedDays = dayCount.parse(figures.consumedDays);
  if (planned > 0) return { perDay: planned / planDays, basis: 'plan' };
  if (consumed > 0) return { perDay: consumed / consumedDays, basis: 'history' };
  return { perDay: null, basis: null };
}

/**
 * How much of each ingredient the planned outputs need, by its item id. Every output is rounded up by itself.
 * Of several recipes for one item the last one counts.
 */
export function manufacturingRecipeRequirements(
  recipes: readonly Pick<ManufacturingRecipe, 'output_item_id' | 'output_quantity' | 'ingredients'>[],
  outputs: readonly { itemId: string; quantity: number }[],
): Map<string, number> {
  const recipeByOutput = new Map(recipes.map((recipe) => [recipe.output_item_id, recipe]));
  const required = new Map<string, number>();
  for (const output of outputs) {
    const planned = BigInt(wideQuantity.parse(output.quantity));
    const recipe = recipeByOutput.get(output.itemId);
    if (!recipe || planned === 0n) continue;
    const recipeOutput = BigInt(positiveQuantity.parse(recipe.output_quantity));
    for (const { item_id, quantity } of recipe.ingredients) {
      const need = ceilDiv(BigInt(positiveQuantity.parse(quantity)) * planned, recipeOutput);
      required.set(item_id, (required.get(item_id) ?? 0) + Number(need));
    }
  }
  return required;
}
