/*
 * Grades the age of a debt in days against a pair of thresholds, a tenant's stored one or the
 * default. The grading reads no setting itself: a caller passes the parsed pair in, or the default
 * applies.
 */
import * as z from 'zod';
import { frozen } from '../../../validation/constants.ts';
import { recordOr } from '../../../validation/stored-values.ts';
import { integer } from '../../../validation/vocabulary.ts';

export const FP_DEBT_DEPTH_THRESHOLDS_KEY = 'fp_debt_depth_thresholds';

const ageInDays = integer(1, 3650);

/** The ages in days from which a debt warns and from which it is critical. */
export const zFpDebtDepthThresholds = z
  .object({ warn: ageInDays, critical: ageInDays })
  .refine(({ warn, critical }) => critical > warn, 'critical must exceed warn');
export type FpDebtDepthThresholds = z.infer<typeof zFpDebtDepthThresholds>;

export const DEFAULT_FP_DEBT_DEPTH_THRESHOLDS = frozen<FpDebtDepthThresholds>({ warn: 31, critical: 61 });

export const parseFpDebtDepthThresholds = recordOr(zFpDebtDepthThresholds, DEFAULT_FP_DEBT_DEPTH_THRESHOLDS);

export type FpDebtDepthLevel = 'ok' | 'warn' | 'critical';

export function fpDebtDepthLevel(days: number, thresholds = DEFAULT_FP_DEBT_DEPTH_THRESHOLDS): FpDebtDepthLevel {
  // Critical is asked first because such a debt has passed the warning age too: at 61 days the
  // other order would answer "warn".
  if (days >= thresholds.critical) return 'critical';
  return days >= thresholds.warn ? 'warn' : 'ok';
}
