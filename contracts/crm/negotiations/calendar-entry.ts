/*
 * Describes an appointment that must end after it starts; equal times fail. The check compares
 * instants because timestamps with different offsets may sort wrongly as text.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import { text } from '../../validation/vocabulary.ts';

/** An appointment of a negotiation. */
export const zCalendarEntry = z
  .object({
    id: zId,
    title: text(1, 500),
    starts_at: zTimestamp,
    ends_at: zTimestamp,
    timezone: text(1, 100),
    negotiation_id: zId,
  })
  .refine((entry) => instantOf(entry.ends_at) > instantOf(entry.starts_at), 'End must follow start');
export type CalendarEntry = z.infer<typeof zCalendarEntry>;
