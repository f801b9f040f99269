import * as z from 'zod';
import { recordOr } from '../../validation/stored-values.ts';
import { isoWeekday, list, timeOfDay } from '../../validation/vocabulary.ts';

/** The tenant setting that holds the hours in which the company meets. */
export const MEETING_WORK_HOURS_KEY = 'meeting_work_hours';

export const zMeetingWorkHours = z
  .object({
    /** From 1 for Monday to 7 for Sunday. */
    days: list(isoWeekday, 1, 7),
    start: timeOfDay,
    end: timeOfDay,
  })
  .refine(({ start, end }) => start < end);
export type MeetingWorkHours = z.infer<typeof zMeetingWorkHours>;

/** The hours as they were set or, when the setting is missing or wrong, those of an ordinary office. */
export const parseMeetingWorkHours = recordOr(zMeetingWorkHours, {
  days: [1, 2, 3, 4, 5],
  start: '09:00',
  end: '18:00',
});
