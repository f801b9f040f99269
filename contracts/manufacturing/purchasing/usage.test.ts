/*
 * Pins down two calculations: the daily usage, which is taken from the plan, then from past
 * consumption, and is otherwise null, and the ingredient requirements of planned outputs. The
 * cases for usage change one shared set of figures, while those for requirements build small
 * recipes and compare the resulting map entry by entry.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { manufacturingDailyUsage, manufacturingRecipeRequirements } from './usage.ts';

const figures = { plannedQuantity: 300, planDays: 30, consumedQuantity: 25, consumedDays: 10 };

test.each([
  [{}, { perDay: 10, basis: 'plan' }],
  [{ plannedQuantity: 0 }, { perDay: 2.5, basis: 'history' }],
  [
    { plannedQuantity: 0, consumedQuantity: 0 },
    { perDay: null, basis: null },
  ],
])('the usage with %o is %o', (change, usage) => {
  expect(manufacturingDailyUsage({ ...figures, ...change })).toEqual(usage);
});

// All four figures are parsed before one is chosen. The zero plan days are refused although
// history would decide, and the negative consumption although the plan would.
test.each([{ plannedQuantity: 0, planDays: 0 }, { consumedQuantity: -1 }])('%o is refused though unused', (change) => {
  expect(() => manufacturingDailyUsage({ ...figures, ...change })).toThrow(ZodError);
});

const recipe = (output_quantity: number, ingredients: Record<string, number>) => ({
  output_item_id: 'bar',
  output_quantity,
  ingredients: Object.entries(ingredients).map(([item_id, quantity]) => ({ item_id, quantity })),
});
const bars = (quantity: number) => ({ itemId: 'bar', quantity });
const dozen = recipe(12, { sugar: 5, corn: 1000 });

// Ten bars from a recipe for twelve need 10 × 1000 / 12 = 833.3 corn, so 834, and two such outputs
// need 1668, where one output of twenty would need 1667. In the last case the product exceeds 2^53
// and leaves a remainder of 1, which doubles would lose together with the final unit.
test.each([
  ['are rounded up', [dozen], [bars(10)], { sugar: 5, corn: 834 }],
  ['are rounded up for each output', [dozen], [bars(10), bars(10)], { sugar: 10, corn: 1668 }],
  ['are none without a recipe or an output', [dozen], [{ itemId: 'box', quantity: 5 }, bars(0)], {}],
  ['follow the last recipe', [dozen, recipe(1, { salt: 2 })], [bars(3)], { salt: 6 }],
  ['are exact beyond 2^53', [recipe(999_999_998, { corn: 999_999_999 })], [bars(999_999_999)], { corn: 1_000_000_001 }],
])('requirements %s', (_, recipes, outputs, required) => {
  expect([...manufacturingRecipeRequirements(recipes, outputs)]).toEqual(Object.entries(required));
});

test('a bad output is refused even without a recipe, and a recipe that yields nothing is refused', () => {
  // The quantity is parsed before the recipe is looked up, so half a bar fails even with no
  // recipes.
  expect(() => manufacturingRecipeRequirements([], [bars(0.5)])).toThrow(ZodError);
  expect(() => manufacturingRecipeRequirements([recipe(0, { corn: 1 })], [bars(1)])).toThrow(ZodError);
});
