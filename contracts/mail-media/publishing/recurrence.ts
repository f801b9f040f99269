/*
 * Limits how a publication may repeat and turns that into rule text. The interval runs from 1 to
 * 52 whatever the frequency, so 52 months pass as well as 52 weeks. The conversion only fills the
 * fields that formatRrule takes, with no weekdays and no count, so the end day is the one thing
 * that can stop the repetition.
 */
import * as z from 'zod';
import { dayByForm, integer, oneOf } from '../../validation/vocabulary.ts';
import { formatRrule } from '../../work/recurrence/rule-text.ts';

/**
 * A frequency added here also needs its own branch in recurrenceToRrule, whose last branch writes
 * MONTHLY for whatever is neither daily nor weekly.
 */
export const recurrenceFreqs = ['daily', 'weekly', 'monthly'] as const;
export const zRecurrenceFreq = oneOf(recurrenceFreqs);
export type RecurrenceFreq = z.infer<typeof zRecurrenceFreq>;

/** How a publication repeats. */
export const zRecurrence = z.object({
  freq: zRecurrenceFreq,
  interval: integer(1, 52),
  until: dayByForm.nullish(),
});
export type Recurrence = z.infer<typeof zRecurrence>;

/** The value of an iCalendar RRULE, such as "FREQ=WEEKLY;INTERVAL=2;UNTIL=20250331". */
export const recurrenceToRrule = ({ freq, interval, until }: Recurrence) =>
  formatRrule({
    freq: freq === 'daily' ? 'DAILY' : freq === 'weekly' ? 'WEEKLY' : 'MONTHLY',
    interval,
    byDay: [],
    until: until ?? null,
    count: null,
  });
