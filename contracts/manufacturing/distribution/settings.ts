import * as z from 'zod';
import { isRealDay } from '../../validation/calendar.ts';
import { areDistinct, countryCode, currencyCode, dayByForm, list, oneOf, text } from '../../validation/vocabulary.ts';

export const DISTRIBUTION_SETTINGS_KEY = 'distribution_dashboard';

const reportDay = dayByForm.refine(isRealDay);

/** An outlet's place on the map. */
export const zDistributionLocation = z.object({
  country: countryCode,
  distributor: text(1, 200),
  /** As the reports name it, like the customer and the city after it. */
  outlet: text(1, 500),
  source_customer: text(0, 500),
  source_city: text(0, 200),
  /** The city to show. */
  city: text(0, 200),
  chain: text(0, 200),
  address: text(0, 500),
  lat: z.number().min(-85).max(85),
  lng: z.number().min(-180).max(180),
  precision: oneOf(['exact', 'approx', 'city']),
  kind: oneOf(['retail', 'warehouse', 'other']),
  /** Where the location comes from. */
  source: text(1, 1000),
  as_of: reportDay,
});
export type DistributionLocation = z.infer<typeof zDistributionLocation>;

const currencyRate = z.object({
  currency: currencyCode,
  base_currency: currencyCode,
  /** What one unit of the base currency is worth in `currency`. */
  units_per_base: z.number().positive().max(1_000_000_000),
  as_of: reportDay,
  /** Where the rate comes from. */
  source: text(1, 1000),
});

function outletKey({ country, distributor, outlet, source_customer, source_city }: DistributionLocation): string {
  const names = [distributor, outlet, source_customer, source_city].map((name) => name.trim().toUpperCase());
  // As a list: joined, "A B" and "C" would be the outlet of "A" and "B C".
  return JSON.stringify([country, ...names]);
}

/** The tenant's setting of the distribution dashboard. */
export const zDistributionSettings = z
  .object({
    /** What amounts are converted to. Without one there can be no rates. */
    base_currency: currencyCode.nullable(),
    radius_km: z.number().min(0.1).max(50),
    rates: list(currencyRate, 0, 100),
    locations: list(zDistributionLocation, 0, 5000),
  })
  .refine(
    ({ rates, base_currency }) => rates.every((rate) => rate.base_currency === base_currency),
    'Rate base mismatch',
  )
  .refine(
    ({ rates, locations }) =>
      areDistinct(rates.map(({ currency }) => currency)) && areDistinct(locations.map(outletKey)),
    'Duplicate currency or outlet',
  );
export type DistributionSettings = z.infer<typeof zDistributionSettings>;
