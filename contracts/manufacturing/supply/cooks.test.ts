/*
 * Checks that a quantity is rounded up to whole cooks, and that bad input throws.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { planManufacturingCooks } from './cooks.ts';

// In the milligram row, 1500 mg need two cooks of 1 g, and the spare 500 mg are reported as 0.5 g.
test.each([
  [0, undefined, 1000, 0, 0, 0],
  [2500, undefined, 1000, 3, 3000, 500],
  [3000, 'unit', 1000, 3, 3000, 0],
  [1500, 'milligram', 1, 2, 2, 0.5],
  [1_000_000_000, 'gram', 999_999_999, 2, 1_999_999_998, 999_999_998],
] as const)('%d (%s) in cooks of %d g take %d', (quantity, unit, cookGrams, cooks, plannedGrams, roundingGrams) =>
  expect(planManufacturingCooks(quantity, cookGrams, unit)).toEqual({ cooks, plannedGrams, roundingGrams }),
);

test.each([
  [-1, 1],
  [1, 0],
])('%d g in cooks of %d g are refused', (quantity, cookGrams) =>
  expect(() => planManufacturingCooks(quantity, cookGrams)).toThrow(ZodError),
);
