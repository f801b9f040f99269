// What a production run should take from stock. Products of two quantities pass 2^53, so they are made in BigInt.
import type { Frozen } from '../../validation/types.ts';
import type { ManufacturingRecipe } from '../catalogue/recipes.ts';
import { ceilDiv, floorDiv } from '../exact-division.ts';
import { positiveQuantity } from '../fields.ts';
import { compareManufacturingLotsFefo, type ManufacturingFefoLot } from '../stock/fefo.ts';
import type { ManufacturingLot } from '../stock/lots.ts';
import { zManufacturingQuantity } from '../values.ts';

type Recipe = Frozen<Pick<ManufacturingRecipe, 'output_quantity' | 'ingredients'>>;
type Lot = ManufacturingFefoLot & Pick<ManufacturingLot, 'item_id' | 'quantity' | 'blocked_quantity'>;

export interface ManufacturingConsumptionSuggestion {
  /** The wanted output, or as much of it as the scarcest ingredient allows. */
  quantity: number;
  inputs: { lot_id: string; quantity: number }[];
}

interface Ingredient {
  /** What the recipe takes for its own output. */
  perRecipe: bigint;
  /** Those that expire first before the others. */
  lots: { id: string; available: bigint }[];
}

const exact = (quantity: number) => BigInt(zManufacturingQuantity.parse(quantity));
const exactPositive = (quantity: number) => BigInt(positiveQuantity.parse(quantity));
const smaller = (one: bigint, other: bigint) => (one < other ? one : other);
const atLeastZero = (value: bigint) => (value > 0n ? value : 0n);

function ingredientsOf(recipe: Recipe, lots: readonly Lot[]): Ingredient[] {
  // The lines of one item count as one, or each of them would be promised the same lots.
  const byItem = new Map<string, Ingredient>();
  for (const { item_id, quantity } of recipe.ingredients) {
    const earlier = byItem.get(item_id)?.perRecipe ?? 0n;
    byItem.set(item_id, { perRecipe: earlier + exactPositive(quantity), lots: [] });
  }
  const usable = lots.filter(({ item_id }) => byItem.has(item_id)).sort(compareManufacturingLotsFefo);
  for (const { id, item_id, quantity, blocked_quantity } of usable)
    byItem.get(item_id)?.lots.push({ id, available: atLeastZero(exact(quantity) - exact(blocked_quantity)) });
  return [...byItem.values()];
}

/**
 * The lots to consume for an output, ingredient by ingredient. An invalid quantity throws its issues.
 * Only the blocked part of a lot is spared: expired lots come first of all, so the caller leaves unfit ones out.
 * Hand in each lot once, for every entry counts as stock.
 */
export function suggestManufacturingConsumption(
  recipe: Recipe,
  wantedOutput: number,
  lots: readonly Lot[],
): ManufacturingConsumptionSuggestion {
  let output = exact(wantedOutput);
  const recipeOutput = exactPositive(recipe.output_quantity);
  const ingredients = ingredientsOf(recipe, lots);
  for (const ingredient of ingredients) {
    const stock = ingredient.lots.reduce((sum, { available }) => sum + available, 0n);
    output = smaller(output, floorDiv(stock * recipeOutput, ingredient.perRecipe));
  }

  const inputs: ManufacturingConsumptionSuggestion['inputs'] = [];
  for (const ingredient of ingredients) {
    let need = ceilDiv(ingredient.perRecipe * output, recipeOutput);
    for (const { id, available } of ingredient.lots) {
      const taken = smaller(need, available);
      if (taken > 0n) inputs.push({ lot_id: id, quantity: Number(taken) });
      need -= taken;
    }
  }
  return { quantity: Number(output), inputs };
}

export interface ManufacturingIssueInput {
  /** What the recipe yields. */
  outputQuantity: number;
  /** What it takes of the ingredient for that. */
  ingredientQuantity: number;
  remainingOutput: number;
  /** Issued and not yet consumed. Counting what has gone into output already makes the suggestion too low. */
  alreadyIssued: number;
  available: number;
}

/** How much of an ingredient to issue for the remaining output. An invalid quantity throws its issues. */
export function suggestManufacturingIssue(input: ManufacturingIssueInput): number {
  const recipeOutput = exactPositive(input.outputQuantity);
  const perRecipe = exactPositive(input.ingredientQuantity);
  const due = ceilDiv(perRecipe * exact(input.remainingOutput), recipeOutput) - exact(input.alreadyIssued);
  return Number(smaller(atLeastZero(due), exact(input.available)));
}
