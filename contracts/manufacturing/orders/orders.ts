/*
 * Describes an order's head and its lines as zod schemas, from which the static types are
 * inferred. The head holds no lines: each line points back through `order_id`, and the two are
 * parsed separately. The lists of kinds and statuses feed both the types and the schema, so a new
 * word there widens both at once.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { countryCode, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity, zManufacturingTenantRecord } from '../fields.ts';
import {
  zManufacturingDate,
  zManufacturingOrderTailPolicy,
  zManufacturingPeriod,
  zManufacturingQuantity,
} from '../values.ts';

/**
 * `as const` keeps the literal words; without it the type below would widen to string.
 */
export const manufacturingOrderKinds = ['ordinary', 'additional', 'promo'] as const;
export type ManufacturingOrderKind = (typeof manufacturingOrderKinds)[number];

export const manufacturingOrderStatuses = ['draft', 'confirmed', 'completed', 'cancelled'] as const;
export type ManufacturingOrderStatus = (typeof manufacturingOrderStatuses)[number];

/**
 * The formatter of order numbers parses through this too, so it throws on 0, on 7.5 and on ten
 * digits.
 */
export const orderNumber = integer(1, 999_999_999);

/** A customer's order. */
export const zManufacturingOrder = z.object({
  id: zId,
  tenant_id: zId,
  /** The customer. */
  company_id: zId.nullable(),
  /** The market. */
  country: countryCode,
  period: zManufacturingPeriod,
  kind: oneOf(manufacturingOrderKinds),
  status: oneOf(manufacturingOrderStatuses),
  desired_at: zTimestamp.nullable(),
  exception_reason: text(0, 2000).nullable(),
  exception_approved_by: zId.nullable(),
  created_by: zId,
  number: orderNumber.nullable().default(null),
  code: text(1, 40).nullable().default(null),
  customer_reference: text(1, 100).nullable().default(null),
  /** Null leaves it to the customer's or the market's policy. */
  tail_policy: zManufacturingOrderTailPolicy.nullable().default(null),
  promo_starts_on: zManufacturingDate.nullable().default(null),
  promo_ends_on: zManufacturingDate.nullable().default(null),
  ship_by: zManufacturingDate.nullable().default(null),
  shipment_id: zId.nullable().default(null),
});
/**
 * This is the type after parsing: a field with a default, such as `number` or `ship_by`, is
 * present here as null even if the input left it out.
 */
export type ManufacturingOrder = z.infer<typeof zManufacturingOrder>;

/** An order line before its rule, for the records that take some of its fields. */
export const orderLineFields = zManufacturingTenantRecord.extend({
  order_id: zId,
  item_id: zId,
  /** As ordered. */
  quantity: positiveQuantity,
  shipped_quantity: zManufacturingQuantity,
  reserved_quantity: zManufacturingQuantity,
  promise_target: zManufacturingQuantity.nullable().default(null),
});

/**
 * Both quantities draw on the ordered one: with 10 ordered and 4 shipped, at most 6 can be
 * reserved. On a full line, shipping reserved goods must therefore lower the reservation in the
 * same change.
 */
export const zManufacturingOrderLine = orderLineFields.refine(
  (line) => line.shipped_quantity + line.reserved_quantity <= line.quantity,
  'Shipped and reserved quantity exceeds ordered quantity',
);
export type ManufacturingOrderLine = z.infer<typeof zManufacturingOrderLine>;
