// What the records of paid work say alike. Every amount named "minor" is in whole US cents.
import * as z from 'zod';
import { zTimestamp } from '../base-calls/base-types.ts';
import { integer, text } from '../validation/vocabulary.ts';

export const usDollars = z.literal('USD');

/** The largest budget or reconciled cost: what a signed 32-bit integer holds. */
export const MAX_BOOKED_MINOR = 2_147_483_647;

/** An amount that a policy sets aside or caps. */
export const budgetCents = integer(1, MAX_BOOKED_MINOR);

export const billingFields = {
  /** The spend channel that the cost is booked to. */
  budget_channel: text(1),
  billing_ended_at: zTimestamp.nullable(),
};
