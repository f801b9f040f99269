// What suppliers charge the tenant and what the tenant charges its customers.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, text } from '../../validation/vocabulary.ts';
import { historicalImport, sourceSystemId, storedDay, walletFields } from '../ledger/fields.ts';

const numberAndTotals = {
  /** The series of the document's number. */
  seria: text().nullable(),
  number: text().nullable(),
  description: text().nullable(),
  /** Without VAT. */
  total_without_amount: z.number(),
  total_vat_amount: z.number(),
  /** With VAT. In euros or the like, not in cents. */
  total_amount: z.number(),
  payed_amount: z.number(),
  remaining_amount: z.number(),
  is_vat_enabled: flag,
};

const settlement = {
  marked_payed: flag,
  doc_date: storedDay.nullable(),
  estimated_payment_date: storedDay.nullable(),
  planned_date: storedDay.nullable(),
};

/** A supplier's bill, with amounts in euros or the like, not in cents. */
export const zFpBill = z.object({
  id: zId,
  historical_import: historicalImport,
  period_id: zId.nullable(),
  expense_category_id: zId.nullable(),
  currency_id: zId.nullable(),
  payment_type_id: zId.nullable(),
  company_external_id: sourceSystemId,
  company_name: text().nullable(),
  person_external_id: sourceSystemId,
  ...numberAndTotals,
  vat_calculation_type: integer(),
  ...settlement,
  external_id: sourceSystemId,
  /** The asset whose bank fees the bill books. */
  bank_fee_asset_id: zId.nullable(),
  bank_fee_month: text().nullable(),
  ...walletFields,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpBill = z.infer<typeof zFpBill>;

/** An approved part of a bill, charged to a period, fund and expense category. */
export const zFpBillApproval = z.object({
  id: zId,
  bill_id: zId,
  period_id: zId.nullable(),
  fund_id: zId.nullable(),
  expense_category_id: zId.nullable(),
  /** In euros or the like, not in cents. */
  amount: z.number(),
  approved_on: storedDay.nullable(),
  external_id: sourceSystemId,
  created_at: zTimestamp,
});
export type FpBillApproval = z.infer<typeof zFpBillApproval>;

export const zFpBillPayment = z.object({
  id: zId,
  bill_id: zId,
  payment_type_id: zId.nullable(),
  asset_id: zId.nullable(),
  paid_on: storedDay,
  /** In euros or the like, not in cents. */
  amount: z.number(),
  /** A refund. */
  is_return: flag,
  register_id: zId.nullable(),
  /** The line of a bank statement that paid it. */
  statement_line_id: zId.nullable(),
  external_id: sourceSystemId,
  created_at: zTimestamp,
});
export type FpBillPayment = z.infer<typeof zFpBillPayment>;

export const zFpCustomerInvoice = z.object({
  id: zId,
  historical_import: historicalImport,
  period_id: zId.nullable(),
  income_category_id: zId.nullable(),
  currency_id: zId.nullable(),
  payment_type_id: zId.nullable(),
  company_name: text().nullable(),
  company_external_id: sourceSystemId,
  customer_order_number: text().nullable(),
  ...numberAndTotals,
  vat_calculation_type: integer().nullable(),
  ...settlement,
  external_id: sourceSystemId,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpCustomerInvoice = z.infer<typeof zFpCustomerInvoice>;

export const zFpCustomerInvoicePayment = z.object({
  id: zId,
  invoice_id: zId,
  /** The fund credited. */
  fund_id: zId.nullable(),
  asset_id: zId.nullable(),
  payment_type_id: zId.nullable(),
  register_id: zId.nullable(),
  paid_on: storedDay,
  /** In euros or the like, not in cents. */
  amount: z.number(),
  /** A refund. */
  is_return: flag,
  external_id: sourceSystemId,
  created_at: zTimestamp,
});
export type FpCustomerInvoicePayment = z.infer<typeof zFpCustomerInvoicePayment>;
