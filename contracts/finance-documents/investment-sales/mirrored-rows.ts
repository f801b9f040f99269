// The ledger's mirror of what the Merovan line's sales system reports. Identifiers called "external" and all statuses
// are that system's own.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { storedDay } from '../ledger/fields.ts';

/** A sum or quantity as text. A number is written out; a text stays as it came, and needn't be a number at all. */
export const zMerovanAmount = z.union([text(), z.number()]).transform(String).pipe(text());
export type MerovanAmount = z.infer<typeof zMerovanAmount>;

const mirroredHead = { id: zId, external_id: text() };

const mirroredTail = {
  /** When the mirror last saw the row in the sales system. */
  seen_at: zTimestamp,
  created_at: zTimestamp,
};

/** One sale. */
export const zMerovanTransaction = z.object({
  ...mirroredHead,
  occurred_at: zTimestamp,
  project: text(),
  product: text().nullable(),
  package: text().nullable(),
  tariff: text().nullable(),
  is_installment: flag,
  status: text(),
  total_amount: zMerovanAmount,
  amount_account_a: zMerovanAmount,
  amount_account_b: zMerovanAmount,
  ps_fee: zMerovanAmount.nullable(),
  instruments_qty: zMerovanAmount.nullable(),
  external_user_id: text().nullable(),
  country: text().nullable(),
  league: text().nullable(),
  /** Null until it is posted. */
  register_id: zId.nullable(),
  posted_late: flag,
  ...mirroredTail,
});
export type MerovanTransaction = z.infer<typeof zMerovanTransaction>;

export const zMerovanWalletTopup = z.object({
  ...mirroredHead,
  occurred_at: zTimestamp,
  amount: zMerovanAmount,
  external_user_id: text().nullable(),
  /** Null until it is posted. */
  register_id: zId.nullable(),
  ...mirroredTail,
});
export type MerovanWalletTopup = z.infer<typeof zMerovanWalletTopup>;

/** A bonus credited to a customer. */
export const zMerovanBonusAccrual = z.object({
  ...mirroredHead,
  occurred_at: zTimestamp,
  amount: zMerovanAmount,
  external_user_id: text().nullable(),
  level: integer().nullable(),
  reward_percentage: zMerovanAmount.nullable(),
  referral_status: text().nullable(),
  reason_type: text().nullable(),
  reason_external_id: text().nullable(),
  ...mirroredTail,
});
export type MerovanBonusAccrual = z.infer<typeof zMerovanBonusAccrual>;

/** The total held on one of the two accounts on a day. */
export const zMerovanBalanceSnapshot = z.object({
  id: zId,
  snapshot_on: storedDay,
  account_kind: oneOf(['a', 'b']),
  total_amount: zMerovanAmount,
  users_count: integer().nullable(),
  ...mirroredTail,
});
export type MerovanBalanceSnapshot = z.infer<typeof zMerovanBalanceSnapshot>;

/** The state of one instrument in one round of issue. */
export const zMerovanInstrumentRegistry = z.object({
  id: zId,
  instrument: text(),
  round: text(),
  issued_total: zMerovanAmount,
  distributed: zMerovanAmount,
  as_of: zTimestamp,
  created_at: zTimestamp,
});
export type MerovanInstrumentRegistry = z.infer<typeof zMerovanInstrumentRegistry>;

/** A customer's request to take money out. */
export const zMerovanWithdrawal = z.object({
  ...mirroredHead,
  requested_at: zTimestamp,
  amount: zMerovanAmount,
  external_user_id: text().nullable(),
  status: text(),
  paid_at: zTimestamp.nullable(),
  ...mirroredTail,
});
export type MerovanWithdrawal = z.infer<typeof zMerovanWithdrawal>;

/** The withdrawals of one finance period, posted as that period's payout of the referral programme. */
export const zMerovanWithdrawalBatch = z.object({
  id: zId,
  period_id: zId,
  total_amount: zMerovanAmount,
  items_count: integer(),
  /** Null until it is posted. */
  register_id: zId.nullable(),
  posted_by: zId.nullable(),
  posted_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type MerovanWithdrawalBatch = z.infer<typeof zMerovanWithdrawalBatch>;

/** A plan to pay by installments. */
export const zMerovanInstallment = z.object({
  ...mirroredHead,
  opened_at: zTimestamp,
  project: text(),
  product: text().nullable(),
  package: text().nullable(),
  total_amount: zMerovanAmount,
  paid_amount: zMerovanAmount,
  status: text(),
  closed_early_at: zTimestamp.nullable(),
  external_user_id: text().nullable(),
  ...mirroredTail,
});
export type MerovanInstallment = z.infer<typeof zMerovanInstallment>;

/** One payment that a plan makes due. */
export const zMerovanInstallmentPayment = z.object({
  id: zId,
  /** The plan's `external_id`. */
  installment_external_id: text(),
  due_on: storedDay,
  amount: zMerovanAmount,
  paid_at: zTimestamp.nullable(),
  paid_external_id: text().nullable(),
  created_at: zTimestamp,
});
export type MerovanInstallmentPayment = z.infer<typeof zMerovanInstallmentPayment>;

export const zMerovanSubscription = z.object({
  ...mirroredHead,
  occurred_at: zTimestamp,
  tariff: text().nullable(),
  amount: zMerovanAmount,
  external_user_id: text().nullable(),
  status: text(),
  ...mirroredTail,
});
export type MerovanSubscription = z.infer<typeof zMerovanSubscription>;

/** A reported row that was held back instead of being mirrored. */
export const zMerovanQuarantineItem = z.object({
  id: zId,
  source_stream: text(),
  external_id: text(),
  /** The row as it was reported. */
  payload: valueMap,
  reason: text(),
  created_at: zTimestamp,
  resolved_at: zTimestamp.nullable(),
  resolved_by: zId.nullable(),
  resolution: text().nullable(),
});
export type MerovanQuarantineItem = z.infer<typeof zMerovanQuarantineItem>;
