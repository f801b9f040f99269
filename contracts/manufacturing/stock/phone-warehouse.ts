/*
 * Zod schemas and their inferred types for the stock data behind a phone's warehouse screens. The
 * snapshot is mostly assembled from the schemas of the neighbouring modules, so a change to a lot,
 * job or stage there also changes what parses here. Rows to issue hang under their job's id, and
 * each row carries its candidate lots and suggested picks with it.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, text } from '../../validation/vocabulary.ts';
import { zAccountingStock } from '../accounting/stock-view.ts';
import { zManufacturingItem } from '../catalogue/items.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingJob } from '../floor/jobs.ts';
import { zManufacturingStage } from '../floor/stages.ts';
import { orderLineFields } from '../orders/orders.ts';
import { zManufacturingExpectedDelivery } from '../purchasing/orders.ts';
import { zManufacturingPurchasingPolicy } from '../purchasing/policy.ts';
import { zManufacturingReceiptPackage, zManufacturingReceiptSupplier } from '../purchasing/receiving.ts';
import { zManufacturingShipmentOrder } from '../shipping/shipments.ts';
import { zManufacturingDate, zManufacturingQuantity } from '../values.ts';
import { zManufacturingCountListEntry } from './counts.ts';
import { zManufacturingLot } from './lots.ts';
import { zManufacturingReason } from './reasons.ts';
import { zManufacturingItemShelfLife } from './shelf-life.ts';

/** One material that is to be issued to a job. */
export const zManufacturingMobileIssueRow = z.object({
  item_id: zId,
  /** What the job needs. */
  required: zManufacturingQuantity.nullable(),
  unissued: zManufacturingQuantity.nullable(),
  /** What already lies on the floor. */
  floor_quantity: zManufacturingQuantity.nullable(),
  /** What the warehouse can give. */
  available: zManufacturingQuantity.nullable(),
  /** The candidates. */
  lots: list(zManufacturingLot),
  /** The suggestion. */
  picks: list(z.strictObject({ lot_id: zId, quantity: positiveQuantity })),
});
/**
 * Picks name lots by id alone, and the schema compares neither the ids nor the quantities of the
 * two lists. A key it does not know is dropped from a row but makes a pick fail.
 */
export type ManufacturingMobileIssueRow = z.infer<typeof zManufacturingMobileIssueRow>;

/**
 * Both quantities are kept because what is still to ship is their difference: 10 ordered with 4
 * shipped leaves 6.
 */
const lineToShip = orderLineFields.pick({
  id: true,
  order_id: true,
  item_id: true,
  quantity: true,
  shipped_quantity: true,
});

/** All that the phone's warehouse screens show, in one snapshot. */
export const zManufacturingMobileWarehouse = z.object({
  tenant_id: zId,
  user_id: zId,
  capabilities: list(text()),
  observed_at: zTimestamp,
  today: zManufacturingDate,
  /** Some list was cut short. */
  truncated: flag,
  items: list(zManufacturingItem),
  jobs: list(zManufacturingJob),
  lots: list(zManufacturingLot),
  stages: list(zManufacturingStage),
  warehouse_stock: zAccountingStock.nullable(),
  deliveries: list(zManufacturingExpectedDelivery).nullable(),
  packages: list(zManufacturingReceiptPackage).nullable(),
  purchasing_policy: zManufacturingPurchasingPolicy,
  suppliers: list(zManufacturingReceiptSupplier).nullable(),
  shelf_life: list(zManufacturingItemShelfLife).nullable(),
  reasons: list(zManufacturingReason),
  counts: list(zManufacturingCountListEntry).nullable(),
  issues: list(z.object({ job_id: zId, rows: list(zManufacturingMobileIssueRow).nullable() })),
  shipping: list(zManufacturingShipmentOrder.extend({ lines: list(lineToShip) })).nullable(),
});
/**
 * A nullable section tells null apart from an empty list, so check for null before looping, also
 * on the rows of a single job. The truncated flag covers the whole snapshot and does not say which
 * list is short.
 */
export type ManufacturingMobileWarehouse = z.infer<typeof zManufacturingMobileWarehouse>;
