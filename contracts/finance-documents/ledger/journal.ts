// The double-entry journal: registers, whose elements are posted between ledgers.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { integer, list, text } from '../../validation/vocabulary.ts';
import { idOrNull, instantOrNull, textOrNull } from '../columns.ts';
import { externalId, historicalImport, numberOrNull, storedDay } from './columns.ts';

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
    number: textOrNull,
    name: zLocalized,
    asset_id: idOrNull,
    income_cat_id: idOrNull,
    fund_id: idOrNull,
    expense_cat_id: idOrNull,
    external_id: externalId,
    archived_at: instantOrNull,
    created_at: zTimestamp,
  })
  .refine(
    ({ asset_id, income_cat_id, fund_id, expense_cat_id }) =>
      [asset_id, income_cat_id, fund_id, expense_cat_id].filter((id) => id !== null).length === 1,
    'fp_ledgers: ровно одна ссылка (asset/income/fund/expense)',
  );
export type FpLedger = z.infer<typeof zFpLedger>;

/** One entry of the journal: a business operation, whose postings are its elements. */
export const zFpRegister = z.object({
  id: zId,
  historical_import: historicalImport,
  period_id: idOrNull,
  /** A code of `fpOperationTypes`, or one that has no name. */
  type: integer(),
  occurred_on: storedDay,
  description: textOrNull,
  payment_type_id: idOrNull,
  purchase_order_id: idOrNull,
  bill_id: idOrNull,
  asset_id: idOrNull,
  labels: list(text()).nullable(),
  parent_register_id: idOrNull,
  company_external_id: externalId,
  crm_company_id: idOrNull,
  po_external_id: externalId,
  bill_external_id: externalId,
  stock_doc_external_id: externalId,
  external_id: externalId,
  created_by: idOrNull,
  created_at: zTimestamp,
});
export type FpRegister = z.infer<typeof zFpRegister>;

/** A posting: an amount taken from the credit ledger and put on the debit ledger. One side alone will do. */
export const zFpRegisterElement = z
  .object({
    id: zId,
    register_id: zId,
    debit_ledger_id: idOrNull,
    credit_ledger_id: idOrNull,
    /** May be negative. */
    amount: z.number(),
    currency_id: zId,
    code: integer().nullable(),
    conversion_loss: numberOrNull,
    external_id: externalId,
    created_at: zTimestamp,
  })
  .refine(
    ({ debit_ledger_id, credit_ledger_id }) => debit_ledger_id !== null || credit_ledger_id !== null,
    'fp_register_elements: хотя бы одна сторона (дебет/кредит)',
  );
export type FpRegisterElement = z.infer<typeof zFpRegisterElement>;
