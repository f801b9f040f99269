import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { flag, integer, text } from '../../validation/vocabulary.ts';
import { historicalImport, justificationFields, sourceSystemId, storedDay, walletFields } from '../ledger/fields.ts';

/** The stored codes of an order's `status` that have a name. Mind that 0 is approved, not pending. */
export const fpPurchaseOrderStatuses = frozen({ pending: -1, approved: 0, rejected: 2, paid: 3 });

/** A request to spend money from a fund on an expense category. */
export const zFpPurchaseOrder = z.object({
  id: zId,
  historical_import: historicalImport,
  number: integer(),
  period_id: zId.nullable(),
  fund_id: zId.nullable(),
  expense_category_id: zId.nullable(),
  currency_id: zId.nullable(),
  payment_type_id: zId.nullable(),
  ...walletFields,
  position_external_id: sourceSystemId,
  name: text(),
  comment: text().nullable(),
  ...justificationFields,
  /** In euros or the like, not in cents. */
  planned_value: z.number(),
  confirmed_value: z.number(),
  payed_amount: z.number(),
  /** A code of `fpPurchaseOrderStatuses`, or one that has no name. */
  status: integer(),
  external_id: sourceSystemId,
  created_by: zId.nullable(),
  created_at: zTimestamp,
  /** When it was approved or rejected. */
  decided_at: zTimestamp.nullable(),
  approval_revoked_at: zTimestamp.nullable(),
});
export type FpPurchaseOrder = z.infer<typeof zFpPurchaseOrder>;

export const zFpPurchaseOrderFile = z.object({
  id: zId,
  order_id: zId,
  /** Where the file is stored. */
  path: text(),
  name: text(),
  mime: text().nullable(),
  /** In bytes. */
  size: integer().nullable(),
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpPurchaseOrderFile = z.infer<typeof zFpPurchaseOrderFile>;

/** A payment of a purchase order. */
export const zFpPoPayment = z.object({
  id: zId,
  purchase_order_id: zId,
  /** The asset paid from. */
  asset_id: zId.nullable(),
  payment_type_id: zId.nullable(),
  register_id: zId.nullable(),
  paid_on: storedDay,
  /** In euros or the like, not in cents. */
  amount: z.number(),
  /** A refund. */
  is_return: flag,
  description: text().nullable(),
  external_id: sourceSystemId,
  created_at: zTimestamp,
});
export type FpPoPayment = z.infer<typeof zFpPoPayment>;
