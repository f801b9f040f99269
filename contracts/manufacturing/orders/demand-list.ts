import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { countryCode, integer, list, oneOf, safeInteger, text, trimmedText } from '../../validation/vocabulary.ts';
import { zManufacturingPeriod } from '../values.ts';
import { manufacturingOrderKinds, zManufacturingOrder, zManufacturingOrderLine } from './orders.ts';

/** Reads the other spelling of the filter's state "toShip", and leaves all else as it is. */
export const normalizeManufacturingOrderFilter = <State>(state: State) => (state === 'to_ship' ? 'toShip' : state);

export const zManufacturingDemandOrderFilter = z.strictObject({
  state: z
    .preprocess(normalizeManufacturingOrderFilter, oneOf(['open', 'draft', 'toShip', 'completed', 'all']))
    .default('open'),
  /** Null for all markets. */
  country: countryCode.nullable().default(null),
  /** Null for all kinds. */
  kind: oneOf([...manufacturingOrderKinds, 'partial'])
    .nullable()
    .default(null),
  query: trimmedText(0, 200).default(''),
});
export type ManufacturingDemandOrderFilter = z.infer<typeof zManufacturingDemandOrderFilter>;

/** One page of the order list. */
export const zManufacturingDemandOrderPage = z.strictObject({
  rows: list(zManufacturingOrder.extend({ lines: list(zManufacturingOrderLine), company_name: text().nullish() })),
  /** The matching orders on all pages. */
  total: safeInteger(0),
  page: integer(1),
  countries: list(countryCode).optional(),
});
export type ManufacturingDemandOrderPage = z.infer<typeof zManufacturingDemandOrderPage>;

export const zManufacturingDemandOrderTotal = z.strictObject({
  item_id: zId,
  country: countryCode,
  period: zManufacturingPeriod,
  kind: oneOf(manufacturingOrderKinds),
  ordered: safeInteger(0),
  shipped: safeInteger(0),
});
export type ManufacturingDemandOrderTotal = z.infer<typeof zManufacturingDemandOrderTotal>;
