// What suppliers charge the tenant and what the tenant charges its customers.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer } from '../../validation/vocabulary.ts';
import { idOrNull, textOrNull } from '../columns.ts';
import { externalId, historicalImport, storedDay, storedDayOrNull, walletFields } from '../ledger/columns.ts';

const numberAndTotals = {
  /** The series of the document's number. */
  seria: textOrNull,
  number: textOrNull,
  description: textOrNull,
  /** Without VAT. */
  total_without_amount: z.number(),
  total_vat_amount: z.number(),
  /** With VAT. */
  total_amount: z.number(),
  payed_amount: z.number(),
  remaining_amount: z.number(),
  is_vat_enabled: z.boolean(),
};

const settlement = {
  marked_payed: z.boolean(),
  doc_date: storedDayOrNull,
  estimated_payment_date: storedDayOrNull,
  planned_date: storedDayOrNull,
};

/** A supplier's bill. */
export const zFpBill = z.object({
  id: zId,
  historical_import: historicalImport,
  period_id: idOrNull,
  expense_category_id: idOrNull,
  currency_id: idOrNull,
  payment_type_id: idOrNull,
  company_external_id: externalId,
  company_name: textOrNull,
  person_external_id: externalId,
  ...numberAndTotals,
  vat_calculation_type: integer(),
  ...settlement,
  external_id: externalId,
  /** The asset whose bank fees the bill books. */
  bank_fee_asset_id: idOrNull,
  bank_fee_month: textOrNull,
  ...walletFields,
  created_by: idOrNull,
  created_at: zTimestamp,
});
export type FpBill = z.infer<typeof zFpBill>;

/** An approved part of a bill, charged to a period, fund and expense category. */
export const zFpBillApproval = z.object({
  id: zId,
  bill_id: zId,
  period_id: idOrNull,
  fund_id: idOrNull,
  expense_category_id: idOrNull,
  amount: z.number(),
  approved_on: storedDayOrNull,
  external_id: externalId,
  created_at: zTimestamp,
});
export type FpBillApproval = z.infer<typeof zFpBillApproval>;

export const zFpBillPayment = z.object({
  id: zId,
  bill_id: zId,
  payment_type_id: idOrNull,
  asset_id: idOrNull,
  paid_on: storedDay,
  amount: z.number(),
  /** A refund. */
  is_return: z.boolean(),
  register_id: idOrNull,
  /** The line of a bank statement that paid it. */
  statement_line_id: idOrNull,
  external_id: externalId,
  created_at: zTimestamp,
});
export type FpBillPayment = z.infer<typeof zFpBillPayment>;

export const zFpCustomerInvoice = z.object({
  id: zId,
  historical_import: historicalImport,
  period_id: idOrNull,
  income_category_id: idOrNull,
  currency_id: idOrNull,
  payment_type_id: idOrNull,
  company_name: textOrNull,
  company_external_id: externalId,
  customer_order_number: textOrNull,
  ...numberAndTotals,
  vat_calculation_type: integer().nullable(),
  ...settlement,
  external_id: externalId,
  created_by: idOrNull,
  created_at: zTimestamp,
});
export type FpCustomerInvoice = z.infer<typeof zFpCustomerInvoice>;

export const zFpCustomerInvoicePayment = z.object({
  id: zId,
  invoice_id: zId,
  /** The fund credited. */
  fund_id: idOrNull,
  asset_id: idOrNull,
  payment_type_id: idOrNull,
  register_id: idOrNull,
  paid_on: storedDay,
  amount: z.number(),
  /** A refund. */
  is_return: z.boolean(),
  external_id: externalId,
  created_at: zTimestamp,
});
export type FpCustomerInvoicePayment = z.infer<typeof zFpCustomerInvoicePayment>;
