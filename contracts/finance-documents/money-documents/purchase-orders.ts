import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { integer, text } from '../../validation/vocabulary.ts';
import { idOrNull, instantOrNull, textOrNull } from '../columns.ts';
import { externalId, historicalImport, justificationFields, storedDay, walletFields } from '../ledger/columns.ts';

/** The stored codes of an order's `status` that have a name. Mind that 0 is approved, not pending. */
export const fpPurchaseOrderStatuses = frozen({ pending: -1, approved: 0, rejected: 2, paid: 3 });

/** A request to spend money from a fund on an expense category. */
export const zFpPurchaseOrder = z.object({
  id: zId,
  historical_import: historicalImport,
  number: integer(),
  period_id: idOrNull,
  fund_id: idOrNull,
  expense_category_id: idOrNull,
  currency_id: idOrNull,
  payment_type_id: idOrNull,
  ...walletFields,
  position_external_id: externalId,
  name: text(),
  comment: textOrNull,
  ...justificationFields,
  planned_value: z.number(),
  confirmed_value: z.number(),
  payed_amount: z.number(),
  /** A code of `fpPurchaseOrderStatuses`, or one that has no name. */
  status: integer(),
  external_id: externalId,
  created_by: idOrNull,
  created_at: zTimestamp,
  /** When it was approved or rejected. */
  decided_at: instantOrNull,
  approval_revoked_at: instantOrNull,
});
export type FpPurchaseOrder = z.infer<typeof zFpPurchaseOrder>;

export const zFpPurchaseOrderFile = z.object({
  id: zId,
  order_id: zId,
  /** Where the file is stored. */
  path: text(),
  name: text(),
  mime: textOrNull,
  /** In bytes. */
  size: integer().nullable(),
  created_by: idOrNull,
  created_at: zTimestamp,
});
export type FpPurchaseOrderFile = z.infer<typeof zFpPurchaseOrderFile>;

/** A payment of a purchase order. */
export const zFpPoPayment = z.object({
  id: zId,
  purchase_order_id: zId,
  /** The asset paid from. */
  asset_id: idOrNull,
  payment_type_id: idOrNull,
  register_id: idOrNull,
  paid_on: storedDay,
  amount: z.number(),
  /** A refund. */
  is_return: z.boolean(),
  description: textOrNull,
  external_id: externalId,
  created_at: zTimestamp,
});
export type FpPoPayment = z.infer<typeof zFpPoPayment>;
