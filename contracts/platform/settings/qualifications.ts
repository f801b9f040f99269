import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { recordOr } from '../../validation/stored-values.ts';
import { fraction, integer } from '../../validation/vocabulary.ts';

export const QUALIFICATION_DEFAULTS_KEY = 'qualification_defaults';

const DEFAULT_GRACE_DAYS = 30;

/** The company-wide defaults of staff qualifications. */
export const zQualificationDefaults = z.object({
  /** How long a provisional qualification lasts. */
  provisional_days: integer(1, 3650),
  /** The share of pay in that time: a fraction, whatever the name says. */
  provisional_pay_pct: fraction,
  /** What the pay is multiplied by once a qualification has expired. */
  expiry_pay_coefficient: z.number().min(0).max(5),
  /** How long before its expiry a qualification counts as expiring. */
  expiring_warn_days: integer(1, 365),
  requirement_grace_days: integer(0, 365).default(DEFAULT_GRACE_DAYS),
});
export type QualificationDefaults = z.infer<typeof zQualificationDefaults>;

export const DEFAULT_QUALIFICATION_DEFAULTS = frozen<QualificationDefaults>({
  provisional_days: 90,
  provisional_pay_pct: 0.5,
  expiry_pay_coefficient: 0,
  expiring_warn_days: 14,
  requirement_grace_days: DEFAULT_GRACE_DAYS,
});

export const parseQualificationDefaults = recordOr(zQualificationDefaults, DEFAULT_QUALIFICATION_DEFAULTS);
