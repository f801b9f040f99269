import { zId } from '../../base-calls/base-types.ts';
import { countryCode, flag, text } from '../../validation/vocabulary.ts';
import { zManufacturingDate } from '../values.ts';
import { leadDays } from './promotions.ts';
import { palletCapacity, transportName } from './shipments.ts';

/** The fields of the shipping commands, which the registry closes into strict records. */
export const manufacturingShippingCommandPayloads = {
  set_promo_lead_time: {
    country: countryCode,
    /** Null leaves the market without a lead time of its own. */
    lead_days: leadDays.nullable(),
  },
  save_transport_kind: {
    id: zId.optional(),
    name: transportName,
    capacity_pallets: palletCapacity,
    archived: flag.optional(),
  },
  save_shipment: {
    id: zId.optional(),
    ship_on: zManufacturingDate,
    transport_kind_id: zId,
    capacity_pallets: palletCapacity.nullish(),
    /** May be empty here, but not in a stored shipment. */
    label: text(0, 100).nullish(),
  },
  remove_shipment: { shipment_id: zId },
  assign_shipment: {
    order_id: zId,
    /** Null takes the order off its vehicle. */
    shipment_id: zId.nullable(),
    move_date: flag.optional(),
  },
};
