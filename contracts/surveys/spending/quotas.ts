// Every amount here is in US cents.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinct, flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { budgetCents, usDollars } from '../billing.ts';

/** Spend that belongs to no channel is booked under this name, which is a channel like any other. */
export const SURVEY_UNATTRIBUTED_CHANNEL = '__unattributed__';

export const zSurveyChannelQuota = z
  .object({
    daily_minor: budgetCents,
    monthly_minor: budgetCents,
  })
  .refine((quota) => quota.daily_minor <= quota.monthly_minor);
export type SurveyChannelQuota = z.infer<typeof zSurveyChannelQuota>;

export const zSurveyChannelBudgetPolicy = z
  .object({
    /** Whether the quotas are enforced. */
    enabled: flag,
    currency: usDollars,
    /** The quota of every channel without an override. */
    default: zSurveyChannelQuota,
    overrides: list(z.object({ channel: text(1, 200), quota: zSurveyChannelQuota }), 0, 100),
  })
  .refine(({ overrides }) => areDistinct(overrides.map(({ channel }) => channel)));
export type SurveyChannelBudgetPolicy = z.infer<typeof zSurveyChannelBudgetPolicy>;

export const zSurveyChannelBudgetUpdate = z.object({
  value: zSurveyChannelBudgetPolicy,
  /** The stored policy as the caller read it. It may be null, but not left out. */
  expected: z.unknown(),
});
export type SurveyChannelBudgetUpdate = z.infer<typeof zSurveyChannelBudgetUpdate>;

/** What a channel has spent in the current day and month, which may be more than its limits. */
export const zSurveyBudgetUsage = z.object({
  channel: text(),
  daily_minor: integer(0),
  monthly_minor: integer(0),
  daily_limit_minor: integer(1),
  monthly_limit_minor: integer(1),
});
export type SurveyBudgetUsage = z.infer<typeof zSurveyBudgetUsage>;

/** A channel's use has reached the alert threshold of its limit for a day or a month. */
export const zSurveyBudgetAlert = z.object({
  id: zId,
  channel: text(),
  period: oneOf(['day', 'month']),
  window_start: zTimestamp,
  limit_minor: integer(1),
  /** The use when the alert was raised. */
  used_minor: integer(0),
  created_at: zTimestamp,
});
export type SurveyBudgetAlert = z.infer<typeof zSurveyBudgetAlert>;
