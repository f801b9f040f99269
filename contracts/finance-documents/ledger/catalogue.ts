// The trees of assets, funds and categories that money is booked on, and the small lists beside them.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf } from '../../validation/vocabulary.ts';
import { idOrNull, instantOrNull, textOrNull } from '../columns.ts';
import { externalId } from './columns.ts';

export const fpFundKinds = ['working', 'savings'] as const;
export const fpFundStages = ['revenue', 'marginal', 'adjusted'] as const;
export const fpExpenseKinds = ['cost', 'production', 'additional'] as const;
export const fpReportCategoryCodes = ['cost', 'production', 'additional', 'operating', 'other'] as const;

/** The four trees of the catalogue. */
export const fpEntityKinds = ['asset', 'income', 'fund', 'expense'] as const;

const nodeHead = {
  id: zId,
  /** The node's number in the chart. */
  number: textOrNull,
  name: zLocalized,
  /** Null at the root. */
  parent_id: idOrNull,
  is_folder: z.boolean(),
};

const nodeTail = {
  description: textOrNull,
  color: textOrNull,
  external_id: externalId,
  archived_at: instantOrNull,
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
    can_move: z.boolean(),
    /** A private fund: it and all that is tied to it take the capability "finance.funds.fd". */
    fd_only: z.boolean(),
    auto_fx_on_close: z.boolean().default(true),
    ...nodeTail,
  })
  .refine(({ is_folder, kind }) => is_folder || kind !== null, {
    error: 'fp_funds.kind is required for non-folder funds',
    path: ['kind'],
  });
export type FpFund = z.infer<typeof zFpFund>;

export const zFpExpenseCategory = z.object({
  ...nodeHead,
  default_fund_id: idOrNull,
  main_expense: z.boolean(),
  expense_kind: oneOf(fpExpenseKinds).nullable(),
  report_category_id: idOrNull,
  exclude_from_debt_depth: z.boolean().default(false),
  /** The category that books bank fees. */
  bank_fee: z.boolean().default(false),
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
  short_name: textOrNull,
  method_code: textOrNull,
  default_asset_id: idOrNull,
  /** A payment of this type needs a wallet network and address. */
  needs_wallet: z.boolean().default(false),
  external_id: externalId,
  archived_at: instantOrNull,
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
