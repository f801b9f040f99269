import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { allOrNone, countryCode, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { manufacturingOrderKinds } from '../orders/orders.ts';
import { roundHalfUp } from '../rounding.ts';
import { zManufacturingDate } from '../values.ts';

/** A load in pallets, fractions included. */
export const pallets = z.number().min(0);

export const palletCapacity = integer(1, 1000);

function isNameLength(name: string): boolean {
  const { length } = name.trim();
  return length >= 1 && length <= 100;
}

/** Its texts are measured trimmed, and kept as they came. */
export const transportName = zLocalized.refine(
  (names) => Object.values(names).every(isNameLength),
  'Transport names must be between 1 and 100 characters',
);

/** A kind of vehicle. */
export const zManufacturingTransportKind = z.object({
  id: zId,
  tenant_id: zId,
  name: transportName,
  capacity_pallets: palletCapacity,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingTransportKind = z.infer<typeof zManufacturingTransportKind>;

/** One vehicle leaving on a day. */
export const zManufacturingShipment = z.object({
  id: zId,
  tenant_id: zId,
  ship_on: zManufacturingDate,
  transport_kind_id: zId,
  capacity_pallets: palletCapacity,
  label: text(1, 100).nullable(),
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingShipment = z.infer<typeof zManufacturingShipment>;

/** An order on the shipping plan. */
export const zManufacturingShipmentOrder = z.object({
  order_id: zId,
  code: text(),
  company_id: zId.nullable(),
  country: countryCode,
  kind: oneOf(manufacturingOrderKinds),
  status: oneOf(['confirmed', 'completed']),
  desired_at: zTimestamp.nullable(),
  ship_by: zManufacturingDate.nullable(),
  /** Null for an order that is unmeasured. */
  pallets: pallets.nullable(),
});
export type ManufacturingShipmentOrder = z.infer<typeof zManufacturingShipmentOrder>;

/** A row of the week's shipping plan: a vehicle, or the orders of a day that have none. */
export const zManufacturingShipmentWeekRow = z
  .object({
    shipment_id: zId.nullable(),
    ship_on: zManufacturingDate,
    transport_kind_id: zId.nullable(),
    label: text().nullable(),
    capacity_pallets: palletCapacity.nullable(),
    load_pallets: pallets,
    overload_pallets: pallets.nullable(),
    /** The orders without a figure in pallets. */
    unmeasured_orders: integer(0),
    orders: list(zManufacturingShipmentOrder),
  })
  .refine((row) => allOrNone(row.shipment_id, row.capacity_pallets), 'Only a vehicle has a capacity');
export type ManufacturingShipmentWeekRow = z.infer<typeof zManufacturingShipmentWeekRow>;

/** How full a vehicle is in whole percent, and how many pallets are too many, to a hundredth. */
export function manufacturingShipmentFill(loadPallets: number, capacityPallets: number) {
  const hundredths = pallets.parse(loadPallets) * 100;
  const capacity = palletCapacity.parse(capacityPallets);
  return {
    percent: roundHalfUp(hundredths, capacity),
    // Rounded before the capacity is taken off: the difference would keep the load's noise and lose its size.
    overload: Math.max(0, roundHalfUp(hundredths) - capacity * 100) / 100,
  };
}
