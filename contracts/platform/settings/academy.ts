import * as z from 'zod';
import { zLocalized } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { fieldsOr } from '../../validation/stored-values.ts';
import { emailAddress, flag, integer, text } from '../../validation/vocabulary.ts';
import { isIanaTimeZone } from './company-calendar.ts';

/** Each of these fields is a row of its own in the settings store. */
export const ACADEMY_SETTING_KEYS = frozen({
  name: 'academy.name',
  time_zone: 'academy.time_zone',
  review_sla_hours: 'academy.review_sla_hours',
  miss_limit: 'academy.miss_limit',
  default_due_days: 'academy.default_due_days',
  legal_contact: 'academy.legal_contact',
});

export const ACADEMY_SETTING_LIMITS = frozen({
  review_sla_hours: { min: 1, max: 720, default: 24 },
  miss_limit: { min: 1, max: 50, default: 3 },
  default_due_days: { min: 1, max: 365, default: 14 },
});

const { review_sla_hours: reviewHours, miss_limit: misses, default_due_days: dueDays } = ACADEMY_SETTING_LIMITS;

export const zAcademySettings = z.object({
  name: zLocalized.nullable(),
  time_zone: text(1),
  /** Whether somebody chose the academy's time zone. */
  time_zone_set: flag,
  company_time_zone: text(1),
  /** The hours within which a submission is to be reviewed. */
  review_sla_hours: integer(reviewHours.min, reviewHours.max),
  miss_limit: integer(misses.min, misses.max),
  default_due_days: integer(dueDays.min, dueDays.max),
  legal_contact: emailAddress(text(0, 200)).nullable(),
});
export type AcademySettings = z.infer<typeof zAcademySettings>;

const knownZone = text().refine(isIanaTimeZone);

/** Reads one map of the values under their field names, not under their store keys. */
export const parseAcademySettings: (value: unknown) => AcademySettings = fieldsOr(
  zAcademySettings.extend({ time_zone: knownZone, company_time_zone: knownZone }),
  {
    name: null,
    time_zone: 'UTC',
    time_zone_set: false,
    company_time_zone: 'UTC',
    review_sla_hours: reviewHours.default,
    miss_limit: misses.default,
    default_due_days: dueDays.default,
    legal_contact: null,
  },
);
