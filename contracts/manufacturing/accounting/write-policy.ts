import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { mapOf, oneOf } from '../../validation/vocabulary.ts';

/** What an operation is to the accounting system. */
export const manufacturingAccountingKinds = [
  'recount',
  'production',
  'material_issue',
  'material_return',
  'stock_acceptance',
  'quality',
  'purchase_receipt',
  'supplier_return',
  'shipment',
  'customer_order',
  'purchase_order',
] as const;
export type ManufacturingAccountingKind = (typeof manufacturingAccountingKinds)[number];

/** The actions whose operations go to the accounting system; all others stay on the platform. */
export const manufacturingCommandAccountingKinds = frozen({
  count_post: 'recount',
  confirm_order: 'customer_order',
  cancel_order: 'customer_order',
  amend_order_line: 'customer_order',
  ship_order: 'shipment',
  issue_material: 'material_issue',
  return_material: 'material_return',
  produce: 'production',
  tap: 'production',
  revert_own_mark: 'production',
  adjust_output: 'production',
  accept: 'stock_acceptance',
  quality: 'quality',
  write_off: 'quality',
  order_purchase: 'purchase_order',
  close_purchase_line: 'purchase_order',
  receive_purchase: 'purchase_receipt',
  receive_unplanned: 'purchase_receipt',
  return_to_supplier: 'supplier_return',
}) satisfies Record<string, ManufacturingAccountingKind>;

/** How far a queued operation goes: it is only compared, written as an unposted document, or written and posted. */
export const manufacturingAccountingQueuedStages = ['shadow', 'draft', 'post'] as const;
export type ManufacturingAccountingQueuedStage = (typeof manufacturingAccountingQueuedStages)[number];

export const manufacturingAccountingWriteStages = ['off', ...manufacturingAccountingQueuedStages] as const;
export type ManufacturingAccountingWriteStage = (typeof manufacturingAccountingWriteStages)[number];

export const MANUFACTURING_ACCOUNTING_WRITE_KEY = 'manufacturing.accounting_write';

const kindPolicy = z
  .strictObject({
    stage: oneOf(manufacturingAccountingWriteStages),
    enabled_from: zTimestamp.nullable(),
  })
  .refine(({ stage, enabled_from }) => stage === 'off' || enabled_from !== null, {
    error: 'A switched-on kind needs a start time',
    path: ['enabled_from'],
  });

export const zManufacturingAccountingWritePolicy = z.strictObject({
  version: z.literal(1),
  /** A kind that is left out is off. */
  kinds: mapOf(manufacturingAccountingKinds, kindPolicy),
});
export type ManufacturingAccountingWritePolicy = z.infer<typeof zManufacturingAccountingWritePolicy>;

export const manufacturingOperationStatuses = [
  'platform_only',
  'awaiting',
  'sent_draft',
  'posted',
  'linked',
  'error',
] as const;

/** Where one operation stands with the accounting system. A record, not the schema of the list of statuses. */
export const zManufacturingOperationStatus = z.object({
  operation_id: zId,
  accounting_kind: oneOf(manufacturingAccountingKinds).nullable(),
  status: oneOf(manufacturingOperationStatuses),
  updated_at: zTimestamp,
});
export type ManufacturingOperationStatus = z.infer<typeof zManufacturingOperationStatus>;
