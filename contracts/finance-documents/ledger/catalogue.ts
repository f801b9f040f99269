// The trees of assets, funds and categories that money is booked on, and the small lists beside them.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { sourceSystemId } from './fields.ts';

export const fpFundKinds = ['working', 'savings'] as const;
export const fpFundStages = ['revenue', 'marginal', 'adjusted'] as const;
export const fpExpenseKinds = ['cost', 'production', 'additional'] as const;
export const fpReportCategoryCodes = ['cost', 'production', 'additional', 'operating', 'other'] as const;

/** The four trees of the catalogue. */
export const fpEntityKinds = ['asset', 'income', 'fund', 'expense'] as const;

const nodeHead = {
  id: zId,
  /** The node's number in the chart. */
  number: text().nullable(),
  name: zLocalized,
  /** Null at the root. */
  parent_id: zId.nullable(),
  is_folder: flag,
};

const nodeTail = {
  description: text().nullable(),
  color: text().nullable(),
  external_id: sourceSystemId,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
};

/** A place where money is held. */
export const zFpAsset = z.object({ ...nodeHead, ...nodeTail });
export type FpAsset = z.infer<typeof zFpAsset>;

export const zFpIncomeCategory = z.object({ ...nodeHead, ...nodeTail });
export type FpIncomeCategory = z.infer<typeof zFpIncomeCategory>;

export const zFpFund = z
  .object({
    ...nodeHead,
    /** Only a folder may have none. */
    kind: oneOf(fpFundKinds).nullable(),
    stage: oneOf(fpFundStages).nullable(),
    can_move: flag,
    /** A private fund: it and all that is tied to it take the capability "finance.funds.fd". */
    fd_only: flag,
    auto_fx_on_close: flag.default(true),
    ...nodeTail,
  })
  .refine(({ is_folder, kind }) => is_folder || kind !== null, {
    error: 'fp_funds.kind is required for non-folder funds',
    path: ['kind'],
  });
export type FpFund = z.infer<typeof zFpFund>;

export const zFpExpenseCategory = z.object({
  ...nodeHead,
  default_fund_id: zId.nullable(),
  main_expense: flag,
  expense_kind: oneOf(fpExpenseKinds).nullable(),
  report_category_id: zId.nullable(),
  exclude_from_debt_depth: flag.default(false),
  /** The category that books bank fees. */
  bank_fee: flag.default(false),
  ...nodeTail,
});
export type FpExpenseCategory = z.infer<typeof zFpExpenseCategory>;

/** What expense categories are grouped under in reports. */
export const zFpReportCategory = z.object({
  id: zId,
  code: oneOf(fpReportCategoryCodes).nullable(),
  name: zLocalized.nullable(),
  sort_order: integer(),
  created_at: zTimestamp,
});
export type FpReportCategory = z.infer<typeof zFpReportCategory>;

export const zFpPaymentType = z.object({
  id: zId,
  name: zLocalized,
  short_name: text().nullable(),
  method_code: text().nullable(),
  default_asset_id: zId.nullable(),
  /** A payment of this type needs a wallet network and address. */
  needs_wallet: flag.default(false),
  external_id: sourceSystemId,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type FpPaymentType = z.infer<typeof zFpPaymentType>;

export const zFpRejectReason = z.object({
  id: zId,
  name: zLocalized,
  sort_order: integer(),
  created_at: zTimestamp,
});
export type FpRejectReason = z.infer<typeof zFpRejectReason>;
