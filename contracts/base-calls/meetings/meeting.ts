import * as z from 'zod';
import { emailAddress, flag, integer, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

export const meetingStatuses = ['scheduled', 'live', 'ended', 'cancelled'] as const;
export const meetingResponses = ['invited', 'accepted', 'declined'] as const;

export const meetingOrganizerKinds = ['staff', 'external_leader'] as const;
export const zMeetingOrganizerKind = oneOf(meetingOrganizerKinds);
export type MeetingOrganizerKind = z.infer<typeof zMeetingOrganizerKind>;

const durationInMinutes = integer(5, 600);

export const zMeeting = z.object({
  id: zId,
  title: text(1, 200),
  description: text(0, 4000).nullable(),
  starts_at: zTimestamp,
  duration_min: durationInMinutes,
  host_user_id: zId,
  /** The meeting's chat. */
  channel_id: zId.nullable(),
  announcement_message_id: zId.nullish(),
  status: oneOf(meetingStatuses),
  all_staff: flag.default(false),
  /** The event in the organiser's calendar. */
  gcal_event_id: text().nullable(),
  /** The code through which guests from outside join. */
  external_code: text().nullish(),
  /** Absent means "staff". */
  organizer_kind: zMeetingOrganizerKind.optional(),
  /** Absent means "ru". */
  primary_spoken_lang: zWebinarLang.optional(),
  /** Absent means true. */
  external_chat_translate: flag.optional(),
  created_at: zTimestamp,
});
export type Meeting = z.infer<typeof zMeeting>;

export const zMeetingSummary = zMeeting.extend({
  /** Nobody else may join. */
  locked: flag,
  /** Whoever joins waits until the host lets them in. */
  waiting_room: flag,
});
export type MeetingSummary = z.infer<typeof zMeetingSummary>;

/** An invited user, position or unit. */
export const zMeetingParticipant = z.object({
  id: zId,
  meeting_id: zId,
  user_id: zId.nullable(),
  position_id: zId.nullable(),
  unit_id: zId.nullish(),
  response: oneOf(meetingResponses),
});
export type MeetingParticipant = z.infer<typeof zMeetingParticipant>;

/** A user's answer to an invitation. */
export const zMeetingRsvp = z.object({
  meeting_id: zId,
  user_id: zId,
  response: oneOf(meetingResponses),
  revision: integer(0),
  changed: flag.optional(),
});
export type MeetingRsvp = z.infer<typeof zMeetingRsvp>;

export const zCreateMeetingInput = z.object({
  title: trimmedText(1, 200),
  description: text(0, 4000),
  startsAt: zTimestamp,
  durationMin: durationInMinutes,
  userIds: list(zId, 0, 500),
  positionIds: list(zId, 0, 500),
  unitIds: list(zId, 0, 500).optional(),
  channelId: zId.nullable(),
  waitingRoom: flag,
  allStaff: flag.optional(),
  externalEmails: list(emailAddress(), 0, 100).optional(),
});
export type CreateMeetingInput = z.infer<typeof zCreateMeetingInput>;

/** The chat message that brings the minutes, which are made from a recording. */
export const zMeetingMinutesDelivery = z.object({
  tenant_id: zId,
  recording_id: zId,
  channel_id: zId,
  message_id: zId,
  private_to_host: flag,
  published_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type MeetingMinutesDelivery = z.infer<typeof zMeetingMinutesDelivery>;
