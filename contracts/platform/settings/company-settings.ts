import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { isRealDay } from '../../validation/calendar.ts';
import { frozen } from '../../validation/constants.ts';
import { onUnlessOff, storedText } from '../../validation/stored-values.ts';
import { text } from '../../validation/vocabulary.ts';
import { PLATFORM_THEME_KEY } from '../appearance/theme.ts';

/** A row of a tenant's settings store. */
export const zCompanySetting = z.object({
  key: text(),
  /** Anything at all: read it through the parser of its key. */
  value: z.unknown(),
  updated_by: zId.nullable(),
  updated_at: zTimestamp,
});
export type CompanySetting = z.infer<typeof zCompanySetting>;

export const BRAND_NAME_KEY = 'brand_name';
export const INVESTMENT_THESIS_KEY = 'investment_thesis';

/** The settings whose values anybody may see. */
export const PUBLIC_SETTING_KEYS = frozen([BRAND_NAME_KEY, PLATFORM_THEME_KEY]);

export const TASK_DISCIPLINE_KEY = 'task_discipline';
export const parseTaskDiscipline = onUnlessOff;

/** The country whose calendar the deadlines of business processes follow. */
export const RF_SLA_CALENDAR_COUNTRY_KEY = 'rf_sla_calendar_country';
export const DEFAULT_RF_SLA_CALENDAR_COUNTRY = 'RU';

/** Any two letters pass: no list of countries is asked. */
export function parseRfSlaCalendarCountry(value: unknown): string {
  const country = storedText(value).toUpperCase();
  return /^[A-Z]{2}$/.test(country) ? country : DEFAULT_RF_SLA_CALENDAR_COUNTRY;
}

/** The calendar date from which statistics are shown. */
export const STATS_DISPLAY_FROM_KEY = 'stats_display_from';

export function parseStatsDisplayFrom(value: unknown): string | null {
  const day = storedText(value);
  return isRealDay(day) ? day : null;
}
