import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { frozen } from '../../../validation/constants.ts';
import { fieldsOr } from '../../../validation/stored-values.ts';
import { fields, flag, fraction, integer } from '../../../validation/vocabulary.ts';

/** The networks on which wallets are kept. */
export const FP_LK_NETWORKS = frozen(['tron', 'bsc', 'eth', 'btc']);
export type FpLkNetwork = (typeof FP_LK_NETWORKS)[number];

export const FP_LK_WALLET_RULE_KEY = 'fp_lk_wallet_rule';

const amount = z.number().min(0).max(1_000_000);

/** The rule for top-ups and payouts of the partner cabinet. */
export const zFpLkWalletRule = z.object({
  /** In minutes. */
  topup_window_min: integer(0, 1440).default(5),
  /** The largest extra amount of a top-up. */
  topup_extra_max: z.object(fields(FP_LK_NETWORKS, amount)).default({ tron: 8, bsc: 2.5, eth: 2.5, btc: 0 }),
  topup_extra_share: fraction.default(0.005),
  payout_share: z.number().positive().max(1).default(0.98),
  payout_fee: amount.default(1),
  payout_tolerance: z.number().min(0).max(100).default(0.01),
  payout_days: integer(0, 30).default(3),
  /** The fund that takes differences. */
  diff_fund_id: zId.nullable().default(null),
  field_withdrawals: flag.default(true),
  payout_asset_id: zId.nullable().default(null),
  transit_asset_id: zId.nullable().default(null),
  dispute_expense_category_id: zId.nullable().default(null),
  dispute_fund_id: zId.nullable().default(null),
  cancelled_payout_share: fraction.default(0.01),
});
export type FpLkWalletRule = z.infer<typeof zFpLkWalletRule>;

export const DEFAULT_FP_LK_WALLET_RULE = frozen(zFpLkWalletRule.parse({}));

/** Field by field; the four networks of `topup_extra_max` stand or fall together. */
export const parseFpLkWalletRule = fieldsOr(zFpLkWalletRule, DEFAULT_FP_LK_WALLET_RULE);
