/*
 * Checks the packaging and pallet policy schemas and the functions that count in cases and
 * pallets. The schema tests give `testChanges` a valid value and partial changes to it, each with
 * the issues expected. The others vary one finished item, whose own 6 cases per pallet differ from
 * the policy's 40 and 80, so a result shows which figure was used.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { id, otherId } from '../../testing/samples.ts';
import type { ManufacturingItem } from '../catalogue/items.ts';
import {
  describeManufacturingStock,
  type ManufacturingPalletPolicy,
  manufacturingCasesPerPallet,
  manufacturingMinimumStock,
  zManufacturingPackaging,
  zManufacturingPalletPolicy,
} from './packaging.ts';

const packaging = { gramsPerUnit: 300, unitsPerCase: 12, casesPerPallet: 50 };
/**
 * `cases_per_pallet` is keyed by the sample `id` alone, so an item with `otherId` has no figure in
 * either profile.
 */
const profile = (name: string, cases: number) => ({ id: name, name: { en: name }, cases_per_pallet: { [id]: cases } });
const policy: ManufacturingPalletPolicy = {
  version: 1,
  warehouse_profile: 'high',
  countries: { ME: 'low' },
  profiles: [profile('low', 40), profile('high', 80)],
};
const item = {
  id,
  kind: 'finished',
  minimum_quantity: null,
  minimum_pallets: 2,
  cases_per_pallet: 6,
  units_per_case: 10,
} as const;

testChanges('a packaging', zManufacturingPackaging, packaging, [
  // The factors of 2^53 − 1, and of 2^53.
  [{ gramsPerUnit: 6361, unitsPerCase: 69_431, casesPerPallet: 20_394_401 }, []],
  [
    { gramsPerUnit: 2, unitsPerCase: 2 ** 26, casesPerPallet: 2 ** 26 },
    ['Packaging conversion exceeds safe integer precision'],
  ],
]);

const mismatch = ['Pallet profile reference mismatch'];

testChanges('a pallet policy', zManufacturingPalletPolicy, policy, [
  [{ warehouse_profile: 'gone' }, mismatch],
  [{ countries: { ME: 'gone', RS: 'gone' } }, mismatch],
  [{ profiles: [...policy.profiles, profile('low', 1)] }, mismatch],
]);

test('with a policy the cases per pallet come from it alone', () => {
  expect(manufacturingCasesPerPallet(item, undefined, 'ME')).toBe(6);
  // `RS` has no entry and must not fall back to the warehouse's 80. `constructor` is a name that
  // plain objects inherit, so a bare lookup would find something.
  const countries = [undefined, null, 'ME', 'RS', 'constructor'];
  expect(countries.map((country) => manufacturingCasesPerPallet(item, policy, country))).toEqual([
    80,
    80,
    40,
    null,
    null,
  ]);
  expect(manufacturingCasesPerPallet({ ...item, id: otherId }, policy)).toBeNull();
});

// The unchanged item gives 2 × 6 × 10 = 120. Zero pallets are settled before a null
// `units_per_case` matters. 2 × 50,000,000 × 10 is just within the limit, and one case more per
// pallet gives "unknown" instead of throwing.
test.each<[Partial<ManufacturingItem>, number | string]>([
  [{ minimum_quantity: 7 }, 120],
  [{ minimum_pallets: 0.05 }, 4],
  [{ minimum_pallets: null, minimum_quantity: 7 }, 'not_set'],
  [{ minimum_pallets: 0, units_per_case: null }, 0],
  [{ units_per_case: null }, 'unknown'],
  [{ cases_per_pallet: null }, 'unknown'],
  [{ cases_per_pallet: 50_000_000 }, 1_000_000_000],
  [{ cases_per_pallet: 50_000_001 }, 'unknown'],
  [{ kind: 'material', minimum_quantity: 0 }, 0],
  [{ kind: 'material' }, 'unknown'],
  [{ kind: 'material', minimum_pallets: 0 }, 'not_set'],
])('the minimum stock of an item with %j is %s', (change, minimum) =>
  expect(manufacturingMinimumStock({ ...item, ...change })).toEqual(
    typeof minimum === 'number' ? { state: 'set', quantity: minimum } : { state: minimum },
  ),
);

test('under a policy the minimum stock stands on the warehouse’s pallets', () => {
  expect(manufacturingMinimumStock(item, policy)).toEqual({ state: 'set', quantity: 1600 });
  expect(manufacturingMinimumStock({ ...item, id: otherId }, policy)).toEqual({ state: 'unknown' });
});

// 1000 units are 83 cases of 12 with 4 left over, and 83 cases are one pallet of 50 with 33 beside
// it.
test('stock is told in pallets, cases and units', () =>
  expect(describeManufacturingStock(1000, packaging)).toEqual({ pallets: 1, cases: 33, units: 4 }));

test('invalid quantities throw their issues', () => {
  expect(() => manufacturingMinimumStock({ ...item, kind: 'material', minimum_quantity: -1 })).toThrow(ZodError);
  expect(() => describeManufacturingStock(0.5, packaging)).toThrow(ZodError);
  // Zero has to be refused before `pack` divides by it.
  expect(() => describeManufacturingStock(1, { ...packaging, unitsPerCase: 0 })).toThrow(ZodError);
});
