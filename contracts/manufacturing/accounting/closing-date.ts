import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf, isRealDay, startOfDay } from '../../validation/calendar.ts';
import { realDay } from '../../validation/vocabulary.ts';
import { accountingSystem } from './fields.ts';

export const zAccountingClosingDate = z.strictObject({
  tenant_id: zId,
  system: accountingSystem,
  /** The day up to which the accounting period is closed; null when none was found. */
  closing_date: realDay.nullable(),
  checked_at: zTimestamp,
});
export type AccountingClosingDate = z.infer<typeof zAccountingClosingDate>;

/** Whether a closing date that was read is plausible: a real day from the year 2000 to a year from now. */
export function accountingClosingDateValid(day: string, now: Date | number | string = Date.now()): boolean {
  if (!isRealDay(day) || day < '2000-01-01') return false;
  const latest = new Date(typeof now === 'string' ? instantOf(now) : now);
  latest.setUTCFullYear(latest.getUTCFullYear() + 1);
  return startOfDay(day) <= latest.getTime();
}
