/*
 * Checks that the quantity of a consumed material may be negative but not zero, and that a tap
 * yields a quantity only where tap unit and item unit fit.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { manufacturingTapQuantity, zManufacturingMarkInput } from './marks.ts';

testChanges(
  'an input that was given back',
  zManufacturingMarkInput,
  { id, tenant_id: id, mark_id: id, item_id: id, source_lot_id: null, quantity: -5 },
  [[{ quantity: 0 }, ['quantity: custom']]],
);

// The milligram row gives 250 * 1000 = 250,000. Every row has 12 units per case, so a null for a
// case comes from the item's unit.
test.each([
  ['cook', 'gram', 250, 250],
  ['cook', 'milligram', 250, 250_000],
  ['cook', 'milligram', null, null],
  ['cook', 'milliliter', 250, null],
  ['cook', 'unit', 250, null],
  ['case', 'unit', 250, 12],
  ['case', 'gram', 250, null],
  ['number', 'unit', 250, null],
] as const)('a tap by %s of an item in %s with a cook of %s grams is %s', (tapUnit, unit, grams, quantity) =>
  expect(manufacturingTapQuantity(tapUnit, { unit, nominal_cook_grams: grams, units_per_case: 12 })).toBe(quantity),
);
