// The double-entry journal: registers, whose elements are posted between ledgers.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { exactlyOne, integer, list, text } from '../../validation/vocabulary.ts';
import { historicalImport, sourceSystemId, storedDay } from './fields.ts';

/** The stored codes of a register's `type` that have a name. */
export const fpOperationTypes = frozen({
  income: 0,
  poPayment: 1,
  transfer: 4,
  fundInflow: 5,
  billPayment: 20,
  allocation: 21,
  debt: 22,
  openingBalance: 23,
  conversion: 60,
});

/** An account of the journal, bound to exactly one asset, fund or category. */
export const zFpLedger = z
  .object({
    id: zId,
    number: text().nullable(),
    name: zLocalized,
    asset_id: zId.nullable(),
    income_cat_id: zId.nullable(),
    fund_id: zId.nullable(),
    expense_cat_id: zId.nullable(),
    external_id: sourceSystemId,
    archived_at: zTimestamp.nullable(),
    created_at: zTimestamp,
  })
  .refine(
    ({ asset_id, income_cat_id, fund_id, expense_cat_id }) =>
      exactlyOne(asset_id, income_cat_id, fund_id, expense_cat_id),
    'fp_ledgers: ровно одна ссылка (asset/income/fund/expense)',
  );
export type FpLedger = z.infer<typeof zFpLedger>;

/** One entry of the journal: a business operation, whose postings are its elements. */
export const zFpRegister = z.object({
  id: zId,
  historical_import: historicalImport,
  period_id: zId.nullable(),
  /** A code of `fpOperationTypes`, or one that has no name. */
  type: integer(),
  occurred_on: storedDay,
  description: text().nullable(),
  payment_type_id: zId.nullable(),
  purchase_order_id: zId.nullable(),
  bill_id: zId.nullable(),
  asset_id: zId.nullable(),
  labels: list(text()).nullable(),
  parent_register_id: zId.nullable(),
  company_external_id: sourceSystemId,
  crm_company_id: zId.nullable(),
  po_external_id: sourceSystemId,
  bill_external_id: sourceSystemId,
  stock_doc_external_id: sourceSystemId,
  external_id: sourceSystemId,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpRegister = z.infer<typeof zFpRegister>;

/** A posting: an amount taken from the credit ledger and put on the debit ledger. One side alone will do. */
export const zFpRegisterElement = z
  .object({
    id: zId,
    register_id: zId,
    debit_ledger_id: zId.nullable(),
    credit_ledger_id: zId.nullable(),
    /** May be negative. */
    amount: z.number(),
    currency_id: zId,
    code: integer().nullable(),
    conversion_loss: z.number().nullable(),
    external_id: sourceSystemId,
    created_at: zTimestamp,
  })
  .refine(
    ({ debit_ledger_id, credit_ledger_id }) => debit_ledger_id !== null || credit_ledger_id !== null,
    'fp_register_elements: хотя бы одна сторона (дебет/кредит)',
  );
export type FpRegisterElement = z.infer<typeof zFpRegisterElement>;
