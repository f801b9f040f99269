import * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';

/** What became of the attempt to put a meeting into its organiser's calendar. */
export const zMeetingCalendarOutcome = z.discriminatedUnion('status', [
  z.object({ status: z.literal('linked') }),
  z.object({ status: z.literal('not_connected') }),
  z.object({ status: z.literal('failed'), reason: oneOf(['reconnect', 'rejected']) }),
  z.object({ status: z.literal('unknown'), reason: oneOf(['unavailable', 'unconfirmed']) }),
]);
export type MeetingCalendarOutcome = z.infer<typeof zMeetingCalendarOutcome>;

/** An outcome that can't be read leaves open whether the meeting stands in the calendar. */
export const decodeMeetingCalendarOutcome = (value: unknown): MeetingCalendarOutcome =>
  zMeetingCalendarOutcome.safeParse(value).data ?? { status: 'unknown', reason: 'unconfirmed' };

/** The key of the notice that a screen shows for an outcome, or null when all is well. */
export function meetingCalendarNotice(value: unknown) {
  const outcome = decodeMeetingCalendarOutcome(value);
  switch (outcome.status) {
    case 'linked':
      return null;
    case 'not_connected':
      return 'calendarNotConnected';
    case 'failed':
      return outcome.reason === 'reconnect' ? 'calendarReconnect' : 'calendarFailed';
    case 'unknown':
      return outcome.reason === 'unavailable' ? 'calendarUnavailable' : 'calendarUnknown';
  }
}
