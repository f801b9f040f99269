/*
 * Exercises the two stock suggestions: which lots a run consumes, and how much of one ingredient
 * to issue. Small recipes show the order of lots, the limit set by the scarcest ingredient and the
 * rounding, while figures near a billion show that the BigInt arithmetic stays exact. Invalid
 * quantities must throw instead of giving a suggestion.
 */
import { describe, expect, test } from 'vitest';
import { ZodError } from 'zod';
import { at } from '../../testing/samples.ts';
import { suggestManufacturingConsumption, suggestManufacturingIssue } from './consumption.ts';

/**
 * Two of these multiplied make 10^18, far beyond 2^53, which is about 9 × 10^15.
 */
const most = 1_000_000_000;

/** "salt 2" is a lot of salt, best before the 2nd of a month long past. */
const lotsOf = (balances: Record<string, number>, blocked: Record<string, number> = {}) =>
  Object.entries(balances).map(([id, quantity]) => ({
    id,
    item_id: id.slice(0, -2),
    produced_at: at,
    best_before: `2020-01-0${id.at(-1)}`,
    quantity,
    blocked_quantity: blocked[id] ?? 0,
  }));

/**
 * Lines are passed as pairs and not as a record, so that an item can occur twice.
 */
const recipeOf = (output_quantity: number, ...lines: [string, number][]) => ({
  output_quantity,
  ingredients: lines.map(([item_id, quantity]) => ({ item_id, quantity })),
});

describe('the lots to consume', () => {
  const jam = recipeOf(10, ['sugar', 5], ['salt', 3]);
  // The two salt lines add up to 12 for each unit of output, so 10 of salt allow none.
  const saltTwice = recipeOf(1, ['salt', 6], ['sugar', 1], ['salt', 6]);

  // In the scarcest case 7 of salt allow floor(7 × 10 / 3) = 23, which takes ceil(5 × 23 / 10) =
  // 12 of sugar. Inputs are compared in order. The lots are frozen, so sorting the caller's array
  // in place would throw. The negative oil lot passes because lots outside the recipe are left out
  // before their quantities are parsed.
  test.each([
    [
      'are those that expire first, less their blocked parts',
      jam,
      11,
      lotsOf(
        { 'salt 1': 9, 'sugar 4': 9, 'sugar 3': 9, 'sugar 1': 2, 'sugar 2': 5, 'oil 1': -1 },
        { 'sugar 1': 3, 'sugar 2': 1 },
      ),
      11,
      { 'sugar 2': 4, 'sugar 3': 2, 'salt 1': 4 },
    ],
    [
      'follow the scarcest ingredient',
      jam,
      100,
      lotsOf({ 'sugar 1': 90, 'salt 1': 7 }),
      23,
      { 'sugar 1': 12, 'salt 1': 7 },
    ],
    ['are none where an ingredient has none', jam, 100, lotsOf({ 'sugar 1': 90 }), 0, {}],
    ['are none for a recipe without ingredients', recipeOf(10), 100, [], 100, {}],
    ['are not spent twice on two lines of an item', saltTwice, 1, lotsOf({ 'salt 1': 10, 'sugar 1': 1 }), 0, {}],
    [
      'serve two lines of an item together, in the place of the first',
      saltTwice,
      1,
      lotsOf({ 'sugar 1': 1, 'salt 1': 10, 'salt 2': 10 }),
      1,
      { 'salt 1': 10, 'salt 2': 2, 'sugar 1': 1 },
    ],
    [
      'may together hold more than one quantity',
      recipeOf(1, ['salt', most], ['salt', most]),
      5,
      lotsOf({ 'salt 1': most, 'salt 2': most }),
      1,
      { 'salt 1': most, 'salt 2': most },
    ],
    [
      'are exact where a double takes one too few',
      recipeOf(999_832_232, ['salt', 999_241_588]),
      999_067_094,
      lotsOf({ 'salt 1': most }),
      999_067_094,
      { 'salt 1': 998_476_903 },
    ],
    [
      'are exact where a double promises one too many',
      recipeOf(999_832_232, ['salt', 999_241_588]),
      most,
      lotsOf({ 'salt 1': 998_476_902 }),
      999_067_093,
      { 'salt 1': 998_476_902 },
    ],
  ])('%s', (_, recipe, wanted, lots, quantity, taken) =>
    expect(suggestManufacturingConsumption(recipe, wanted, Object.freeze(lots))).toEqual({
      quantity,
      inputs: Object.entries(taken).map(([lot_id, quantity]) => ({ lot_id, quantity })),
    }),
  );

  // The two salt lines would add up to a valid 2, so the zero is caught only because each line is
  // parsed before it is added.
  test.each([
    ['output', jam, 0.5, []],
    ['recipe output', recipeOf(0), 1, []],
    ['line', recipeOf(1, ['salt', 2], ['salt', 0]), 1, []],
    ['lot', jam, 1, lotsOf({ 'salt 1': 5 }, { 'salt 1': -1 })],
  ])('are refused for an invalid %s', (_, recipe, wanted, lots) =>
    expect(() => suggestManufacturingConsumption(recipe, wanted, lots)).toThrow(ZodError),
  );
});

describe('the quantity to issue', () => {
  // Unchanged, this run is due ceil(3 × 23 / 10) = 7.
  const run = { outputQuantity: 10, ingredientQuantity: 3, remainingOutput: 23, alreadyIssued: 0, available: most };

  // With 8 already issued the due amount is -1, which is raised to 0.
  test.each([
    [{ alreadyIssued: 2 }, 5],
    [{ alreadyIssued: 8 }, 0],
    [{ available: 4 }, 4],
    [{ outputQuantity: 999_832_232, ingredientQuantity: 999_241_588, remainingOutput: 999_067_094 }, 998_476_903],
    [{ outputQuantity: 1, ingredientQuantity: most, remainingOutput: most }, most],
  ])('with %j is %d', (change, quantity) => expect(suggestManufacturingIssue({ ...run, ...change })).toBe(quantity));

  test.each([{ outputQuantity: 0 }, { ingredientQuantity: 0 }, { available: -1 }])('is refused with %j', (change) =>
    expect(() => suggestManufacturingIssue({ ...run, ...change })).toThrow(ZodError),
  );
});
