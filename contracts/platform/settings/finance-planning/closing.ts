// Planning periods, and the reconciliation before they are closed.
import type * as z from 'zod';
import { oneOfOr, storedNumber, storedText } from '../../../validation/stored-values.ts';
import { oneOf } from '../../../validation/vocabulary.ts';

/** The length of a planning period. */
export const FP_PERIOD_DAYS_KEY = 'fp_period_days';
export const DEFAULT_FP_PERIOD_DAYS = 7;
export const FP_PERIOD_DAYS_MAX = 92;

export function parseFpPeriodDays(value: unknown): number {
  const days = storedNumber(value);
  return Number.isInteger(days) && days >= 1 && days <= FP_PERIOD_DAYS_MAX ? days : DEFAULT_FP_PERIOD_DAYS;
}

export const zFpPayBeforeClose = oneOf(['forbid', 'allow']);
export type FpPayBeforeClose = z.infer<typeof zFpPayBeforeClose>;

export const FP_PAY_BEFORE_CLOSE_KEY = 'fp_pay_before_close';
export const DEFAULT_FP_PAY_BEFORE_CLOSE = 'forbid';
export const parseFpPayBeforeClose = oneOfOr(zFpPayBeforeClose.options, DEFAULT_FP_PAY_BEFORE_CLOSE);

export const zFpCloseRequireReconciled = oneOf(['require', 'off']);
export type FpCloseRequireReconciled = z.infer<typeof zFpCloseRequireReconciled>;

export const FP_CLOSE_REQUIRE_RECONCILED_KEY = 'fp_close_require_reconciled';
export const DEFAULT_FP_CLOSE_REQUIRE_RECONCILED = 'require';
export const parseFpCloseRequireReconciled = oneOfOr(
  zFpCloseRequireReconciled.options,
  DEFAULT_FP_CLOSE_REQUIRE_RECONCILED,
);

export const FP_RECON_DIGEST_TIME_KEY = 'fp_recon_digest_time';
export const DEFAULT_FP_RECON_DIGEST_TIME = '10:00';

/** The time of day of the reconciliation digest as "HH:MM", or null where it is switched "off". */
export function parseReconDigestTime(value: unknown): string | null {
  const time = storedText(value);
  if (time === 'off') return null;
  return /^(?:[01]?\d|2[0-3]):[0-5]\d$/.test(time) ? time.padStart(5, '0') : DEFAULT_FP_RECON_DIGEST_TIME;
}

/** The fund that reconciliation uses for the time being. */
export const FP_RECON_TEMP_FUND_KEY = 'fp_recon_temp_fund_id';

/** How much may be overpaid when payments are linked. */
export const FP_LINK_OVERPAY_TOLERANCE_KEY = 'fp_link_overpay_tolerance';
export const DEFAULT_FP_LINK_OVERPAY_TOLERANCE = 1;

/** How far a document's exchange rate may deviate, as a fraction. */
export const FP_FX_DOC_MAX_DEVIATION_KEY = 'fp_fx_doc_max_deviation';
export const DEFAULT_FP_FX_DOC_MAX_DEVIATION = 0.15;

/** How much may remain after a currency exchange. */
export const FP_FX_TAIL_TOLERANCE_KEY = 'fp_fx_tail_tolerance';
export const DEFAULT_FP_FX_TAIL_TOLERANCE = 0.01;
