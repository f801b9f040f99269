import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { manufacturingHoldKinds, zManufacturingDate } from '../values.ts';
import { manufacturingWriteOffScopes } from './reasons.ts';

export const manufacturingLotOrigins = ['receipt', 'production', 'opening'] as const;
export type ManufacturingLotOrigin = (typeof manufacturingLotOrigins)[number];

/** The commands that show in a lot's trace. */
export const manufacturingTraceEventActions = [
  'receive_purchase',
  'receive_unplanned',
  'return_to_supplier',
  'produce',
  'tap',
  'revert_own_mark',
  'adjust_output',
  'accept',
  'quality',
  'write_off',
  'report_stage_scrap',
] as const;
export type ManufacturingTraceEventAction = (typeof manufacturingTraceEventActions)[number];

export const zManufacturingLotSearchRow = z.object({
  lot_id: zId,
  item_id: zId,
  code: text(),
  produced_at: zTimestamp,
  quantity: integer(0),
  blocked_quantity: integer(0),
});
export type ManufacturingLotSearchRow = z.infer<typeof zManufacturingLotSearchRow>;

/** The traced lot or one of its neighbours. */
export const zManufacturingTraceLot = z.object({
  item_id: zId,
  item_code: text(),
  item_name: zLocalized,
  item_kind: text(),
  unit: text(),
  /** The lot's code. */
  code: text(),
  produced_at: zTimestamp.nullable(),
  best_before: zManufacturingDate.nullable(),
  /** The balance, of which `blocked` and `in_warehouse` are parts. */
  on_hand: integer(),
  blocked: integer(),
  in_warehouse: integer(),
  holds: list(oneOf(manufacturingHoldKinds)),
  origin: oneOf(manufacturingLotOrigins),
  suppliers: list(z.object({ supplier_id: zId.nullable(), supplier_name: text().nullable(), received_at: zTimestamp })),
});
export type ManufacturingTraceLot = z.infer<typeof zManufacturingTraceLot>;

export const zManufacturingTraceLink = zManufacturingTraceLot.extend({
  /** Steps away from the traced lot. */
  depth: integer(1),
  /** What went along the link. */
  quantity: integer(0),
  used_at: zTimestamp.nullable(),
});
export type ManufacturingTraceLink = z.infer<typeof zManufacturingTraceLink>;

export const zManufacturingTraceShipment = z.object({
  operation_id: zId,
  shipped_at: zTimestamp,
  item_id: zId,
  /** The lot's code. */
  code: text(),
  quantity: integer(),
  order_id: zId.nullable(),
  country: text().nullable(),
  company_id: zId.nullable(),
  company_name: text().nullable(),
});
export type ManufacturingTraceShipment = z.infer<typeof zManufacturingTraceShipment>;

export const zManufacturingTraceEvent = z.object({
  operation_id: zId,
  at: zTimestamp,
  action: oneOf(manufacturingTraceEventActions),
  decision: text().nullable(),
  item_id: zId,
  /** The lot's code. */
  code: text(),
  quantity: integer().nullable(),
  reason_id: zId.nullable(),
  reason_code: text().nullable(),
  reason_name: zLocalized.nullable(),
  reason_scope: oneOf(manufacturingWriteOffScopes).nullable(),
});
export type ManufacturingTraceEvent = z.infer<typeof zManufacturingTraceEvent>;

/** Where a lot came from, where it went, whom it was shipped to and what happened to it. */
export const zManufacturingLotTrace = z.object({
  lot: zManufacturingTraceLot,
  /** The lots that went into it. */
  sources: list(zManufacturingTraceLink),
  /** The lots that it went into. */
  uses: list(zManufacturingTraceLink),
  shipments: list(zManufacturingTraceShipment),
  events: list(zManufacturingTraceEvent),
  /** The lists were cut short. */
  truncated: flag,
});
export type ManufacturingLotTrace = z.infer<typeof zManufacturingLotTrace>;
