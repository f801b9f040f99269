// How money moves between assets and between funds.
import * as z from 'zod';
import { zId, zPercent, zTimestamp } from '../../base-calls/base-types.ts';
import { exactlyOne, oneOf, text } from '../../validation/vocabulary.ts';
import { historicalImport, sourceSystemId, storedDay } from './fields.ts';

export const fpAssetOperationTypes = ['inflow', 'outflow', 'transfer', 'conversion'] as const;
export const fpFundDebtStatuses = ['outstanding', 'forgiven', 'repaid'] as const;

/** A movement of money into, out of or between assets. */
export const zFpAssetOperation = z
  .object({
    id: zId,
    historical_import: historicalImport,
    period_id: zId.nullable(),
    type: oneOf(fpAssetOperationTypes),
    occurred_on: storedDay,
    from_asset_id: zId.nullable(),
    to_asset_id: zId.nullable(),
    /** In euros or the like, not in cents. */
    amount: z.number().min(0),
    currency_id: zId,
    /** What a conversion yields. */
    to_amount: z.number().nullable(),
    to_currency_id: zId.nullable(),
    conversion_loss: z.number().nullable(),
    description: text().nullable(),
    payment_type_id: zId.nullable(),
    /** The register that books the operation. */
    register_id: zId.nullable(),
    external_id: sourceSystemId,
    created_by: zId.nullable(),
    created_at: zTimestamp,
  })
  .refine(
    ({ from_asset_id, to_asset_id }) => from_asset_id !== null || to_asset_id !== null,
    'fp_asset_operations: хотя бы одна сторона (from/to)',
  );
export type FpAssetOperation = z.infer<typeof zFpAssetOperation>;

/** The actual balance of an asset for one period in one currency. Those three are its key. */
export const zFpAssetActual = z.object({
  historical_import: historicalImport,
  asset_id: zId,
  period_id: zId,
  currency_id: zId,
  /** May be negative. */
  amount: z.number(),
  updated_by: zId.nullable(),
  updated_at: zTimestamp,
});
export type FpAssetActual = z.infer<typeof zFpAssetActual>;

/** What one fund owes another. */
export const zFpFundDebt = z.object({
  id: zId,
  /** The register that created the debt. */
  register_id: zId,
  debtor_fund_id: zId,
  creditor_fund_id: zId,
  amount: z.number().positive(),
  currency_id: zId,
  status: oneOf(fpFundDebtStatuses),
  forgiven_at: zTimestamp.nullable(),
  external_id: sourceSystemId,
  created_at: zTimestamp,
});
export type FpFundDebt = z.infer<typeof zFpFundDebt>;

/** How an income category feeds a fund: by a percentage or by a fixed amount. */
export const zFpIncomeFundRule = z
  .object({
    id: zId,
    income_cat_id: zId,
    fund_id: zId,
    percent: zPercent.nullable(),
    fixed_amount: z.number().nullable(),
    currency_id: zId.nullable(),
    created_by: zId.nullable(),
    created_at: zTimestamp,
  })
  .refine(
    ({ percent, fixed_amount }) => exactlyOne(percent, fixed_amount),
    'fp_income_fund_rules: ровно одно — процент или фиксированная сумма',
  )
  .refine(
    ({ fixed_amount, currency_id }) => fixed_amount === null || currency_id !== null,
    'fp_income_fund_rules: для фиксированной суммы нужна валюта',
  );
export type FpIncomeFundRule = z.infer<typeof zFpIncomeFundRule>;
