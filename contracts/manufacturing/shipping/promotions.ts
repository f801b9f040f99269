import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { countryCode, flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { addManufacturingDays } from '../calendar/days.ts';
import { wideQuantity } from '../fields.ts';
import { zManufacturingDate, zManufacturingPeriod } from '../values.ts';
import { pallets } from './shipments.ts';

/** A promotion ends at most so many days after its start. */
export const MANUFACTURING_PROMO_MAX_DAYS = 366;

export const leadDays = integer(0, 365);

/** How many days before a promotion starts its goods must ship to a market. */
export const zManufacturingPromoLeadTime = z.object({
  id: zId,
  tenant_id: zId,
  country: countryCode,
  lead_days: leadDays,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingPromoLeadTime = z.infer<typeof zManufacturingPromoLeadTime>;

/** A promo order with its window and its retail figures. */
export const zManufacturingPromoOrder = z.object({
  order_id: zId,
  code: text(),
  company_id: zId.nullable(),
  country: countryCode,
  status: oneOf(['draft', 'confirmed', 'completed']),
  promo_starts_on: zManufacturingDate.nullable(),
  promo_ends_on: zManufacturingDate.nullable(),
  ship_by: zManufacturingDate.nullable(),
  desired_at: zTimestamp.nullable(),
  ordered_quantity: wideQuantity,
  shipped_quantity: wideQuantity,
  ordered_pallets: pallets.nullable(),
  shipped_pallets: pallets.nullable(),
  retail_access: flag,
  retail_from: zManufacturingPeriod.nullable(),
  retail_to: zManufacturingPeriod.nullable(),
  retail_quantity: z.number().min(0).nullable(),
});
export type ManufacturingPromoOrder = z.infer<typeof zManufacturingPromoOrder>;

/** The day by which a promotion's goods must ship: its start, less the market's lead time if it has one. */
export function manufacturingPromoShipBy(
  startsOn: string,
  leadTimes: readonly { country: string; lead_days: number | null }[],
  market: string,
): string {
  const lead = leadDays.parse(leadTimes.find(({ country }) => country === market)?.lead_days ?? 0);
  return addManufacturingDays(startsOn, -lead);
}

/** A rejection code, or the order's field that is at fault. */
export type ManufacturingPromoWindowIssue = 'promo_window_incomplete' | 'promo_ends_on' | 'ship_by';

/**
 * What is wrong with an order's promotion window. Null for a sound one, and for none at all.
 * Throws a range error where the longest window from `startsOn` would leave the years 0000 to 9999.
 */
export function manufacturingPromoWindowIssue({
  startsOn,
  endsOn,
  shipBy,
}: Record<'startsOn' | 'endsOn' | 'shipBy', string | null>): ManufacturingPromoWindowIssue | null {
  if (startsOn === null && endsOn === null && shipBy === null) return null;
  if (startsOn === null || endsOn === null) return 'promo_window_incomplete';
  if (endsOn < startsOn) return 'promo_ends_on';
  if (endsOn > addManufacturingDays(startsOn, MANUFACTURING_PROMO_MAX_DAYS)) return 'promo_ends_on';
  if (shipBy !== null && zManufacturingDate.parse(shipBy) > endsOn) return 'ship_by';
  return null;
}
