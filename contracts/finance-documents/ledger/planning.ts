import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { DEFAULT_FP_DEBT_DEPTH_THRESHOLDS } from '../../platform/settings/finance-planning/debt-depth.ts';
import { oneOf } from '../../validation/vocabulary.ts';
import { idOrNull, instantOrNull, textOrNull } from '../columns.ts';
import { externalId, storedDay } from './columns.ts';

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
  history_only: z.boolean().default(false),
  exec_confirmed_at: instantOrNull,
  baf_confirmed_at: instantOrNull,
  external_id: externalId,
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
  fund_id: idOrNull,
  include_in_breakeven: z.boolean(),
  note: textOrNull,
  external_id: externalId,
  archived_at: instantOrNull,
  created_by: idOrNull,
  created_at: zTimestamp,
});
export type FpGoal = z.infer<typeof zFpGoal>;
