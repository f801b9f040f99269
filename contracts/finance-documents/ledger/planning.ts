import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { DEFAULT_FP_DEBT_DEPTH_THRESHOLDS } from '../../platform/settings/finance-planning/debt-depth.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';
import { sourceSystemId, storedDay } from './fields.ts';

/** The days from which a debt warns and is critical, unless the tenant has set its own. */
export const fpDebtDepthThresholds = DEFAULT_FP_DEBT_DEPTH_THRESHOLDS;

export const fpPeriodStatuses = ['open', 'closed'] as const;

/** A planning period. Its two confirmations depend neither on each other nor on its status. */
export const zFpPeriod = z.object({
  id: zId,
  starts_on: storedDay,
  /** The last day that belongs to it. */
  ends_on: storedDay,
  status: oneOf(fpPeriodStatuses),
  history_only: flag.default(false),
  exec_confirmed_at: zTimestamp.nullable(),
  baf_confirmed_at: zTimestamp.nullable(),
  external_id: sourceSystemId,
  created_at: zTimestamp,
});
export type FpPeriod = z.infer<typeof zFpPeriod>;

/** An amount to be reached by a date. */
export const zFpGoal = z.object({
  id: zId,
  name: zLocalized,
  target_amount: z.number().positive(),
  currency_id: zId,
  due_on: storedDay,
  fund_id: zId.nullable(),
  include_in_breakeven: flag,
  note: text().nullable(),
  external_id: sourceSystemId,
  archived_at: zTimestamp.nullable(),
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpGoal = z.infer<typeof zFpGoal>;
