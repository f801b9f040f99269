/*
 * Starts from a line at its exact limit, 4 shipped + 6 reserved = 10 ordered, so one more reserved
 * unit must fail.
 */
import { testChanges } from '../../testing/issues.ts';
import { entity, id } from '../../testing/samples.ts';
import { zManufacturingOrderLine } from './orders.ts';

testChanges(
  'a fully covered order line',
  zManufacturingOrderLine,
  { ...entity, tenant_id: id, order_id: id, item_id: id, quantity: 10, shipped_quantity: 4, reserved_quantity: 6 },
  [[{ reserved_quantity: 7 }, ['Shipped and reserved quantity exceeds ordered quantity']]],
);
