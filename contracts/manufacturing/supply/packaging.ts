// Units in cases, cases on pallets, and the minimum stock that is given in pallets.
import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { ownEntry } from '../../validation/constants.ts';
import { countryCode, list, mapOf, text } from '../../validation/vocabulary.ts';
import type { ManufacturingItem } from '../catalogue/items.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingQuantity } from '../values.ts';
import { pack } from './pack.ts';

export const zManufacturingPackaging = z
  .strictObject({
    gramsPerUnit: positiveQuantity,
    unitsPerCase: positiveQuantity,
    casesPerPallet: positiveQuantity,
  })
  .refine(
    ({ gramsPerUnit, unitsPerCase, casesPerPallet }) =>
      unitsPerCase * casesPerPallet * gramsPerUnit <= Number.MAX_SAFE_INTEGER,
    'Packaging conversion exceeds safe integer precision',
  );
export type ManufacturingPackaging = z.infer<typeof zManufacturingPackaging>;

export const MANUFACTURING_PALLET_POLICY_KEY = 'manufacturing.pallet_policy';

const profileId = text(1, 80);

const palletProfile = z.strictObject({
  id: profileId,
  name: zLocalized,
  /** By the item's id. */
  cases_per_pallet: mapOf(zId, positiveQuantity),
});

/** How pallets are stacked in the own warehouse and for each country. There is no default. */
export const zManufacturingPalletPolicy = z
  .strictObject({
    version: z.literal(1),
    warehouse_profile: profileId,
    /** The profile of each destination. */
    countries: mapOf(countryCode, profileId),
    profiles: list(palletProfile, 1, 20),
  })
  .refine(({ warehouse_profile, countries, profiles }) => {
    const ids = new Set(profiles.map(({ id }) => id));
    return ids.size === profiles.length && [warehouse_profile, ...Object.values(countries)].every((id) => ids.has(id));
  }, 'Pallet profile reference mismatch');
export type ManufacturingPalletPolicy = z.infer<typeof zManufacturingPalletPolicy>;

/** For a country, else for the own warehouse; null if unknown. With a policy, the item's own figure is never used. */
export function manufacturingCasesPerPallet(
  item: Pick<ManufacturingItem, 'id' | 'cases_per_pallet'>,
  policy?: ManufacturingPalletPolicy | null,
  country?: string | null,
): number | null {
  if (!policy) return item.cases_per_pallet ?? null;
  const wanted = country == null ? policy.warehouse_profile : ownEntry(policy.countries, country);
  const profile = policy.profiles.find(({ id }) => id === wanted);
  return (profile && ownEntry(profile.cases_per_pallet, item.id)) ?? null;
}

/** "unknown" is a minimum in pallets that can't be turned into a quantity. */
export type ManufacturingMinimumStock =
  | { state: 'set'; quantity: number }
  | { state: 'not_set' }
  | { state: 'unknown' };

type ItemWithMinimum = Pick<
  ManufacturingItem,
  'id' | 'kind' | 'minimum_quantity' | 'minimum_pallets' | 'cases_per_pallet' | 'units_per_case'
>;

/** In base units. A finished item has it in pallets; of any other, an invalid `minimum_quantity` throws. */
export function manufacturingMinimumStock(
  item: ItemWithMinimum,
  policy?: ManufacturingPalletPolicy | null,
): ManufacturingMinimumStock {
  const { minimum_quantity, minimum_pallets, units_per_case } = item;
  if (item.kind !== 'finished') {
    if (minimum_quantity !== null) return { state: 'set', quantity: zManufacturingQuantity.parse(minimum_quantity) };
    return { state: minimum_pallets ? 'unknown' : 'not_set' };
  }
  if (minimum_pallets === null) return { state: 'not_set' };
  if (minimum_pallets === 0) return { state: 'set', quantity: 0 };

  const casesPerPallet = manufacturingCasesPerPallet(item, policy);
  if (casesPerPallet === null || units_per_case === null) return { state: 'unknown' };
  // In doubles and from left to right, which makes 0.05 × 6 × 10 a minimum of 4. Another order gives other minimums.
  const quantity = Math.ceil(minimum_pallets * casesPerPallet * units_per_case);
  return zManufacturingQuantity.safeParse(quantity).success ? { state: 'set', quantity } : { state: 'unknown' };
}

/** Whole pallets, the whole cases beside them and the loose units. */
export interface ManufacturingPackedStock {
  pallets: number;
  cases: number;
  units: number;
}

/** An invalid quantity or packaging throws its issues. */
export function describeManufacturingStock(units: number, packaging: ManufacturingPackaging): ManufacturingPackedStock {
  zManufacturingQuantity.parse(units);
  const { unitsPerCase, casesPerPallet } = zManufacturingPackaging.parse(packaging);
  return pack(units, unitsPerCase, casesPerPallet);
}
