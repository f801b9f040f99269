// How guests from outside come into a meeting: by its external code, with a pass, perhaps through the waiting room.
import * as z from 'zod';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';
import { meetingStatuses } from './meeting.ts';

export const meetingExternalAdmissionStatuses = ['waiting', 'admitted', 'denied'] as const;
export const zMeetingExternalAdmissionStatus = oneOf(meetingExternalAdmissionStatuses);
export type MeetingExternalAdmissionStatus = z.infer<typeof zMeetingExternalAdmissionStatus>;

export const zMeetingExternalPass = z.object({
  id: zId,
  tenant_id: zId,
  meeting_id: zId,
  pass_hash: text(1),
  display_name: text(1, 120),
  preferred_lang: zWebinarLang.default('en'),
  admission_status: zMeetingExternalAdmissionStatus.default('admitted'),
  /** Who the guest is to the media server. */
  livekit_identity: text(1),
  created_at: zTimestamp,
  last_seen_at: zTimestamp,
});
export type MeetingExternalPass = z.infer<typeof zMeetingExternalPass>;

/** What everybody who has a code may know before joining. */
export const zExternalMeetingPreview = z.object({
  /** Whether the code names a meeting. */
  valid: flag,
  meeting_id: zId.nullish(),
  tenant_id: zId.nullish(),
  title: text().nullish(),
  starts_at: zTimestamp.nullish(),
  duration_min: integer().nullish(),
  status: oneOf(meetingStatuses).nullish(),
  primary_spoken_lang: zWebinarLang.nullish(),
  waiting_room: flag.optional(),
  brand_name: text().nullish(),
});
export type ExternalMeetingPreview = z.infer<typeof zExternalMeetingPreview>;

/**
 * What the meeting service itself learns when a guest wants to join. The app reads another answer, which has to bring
 * the media server's `url` and `token`.
 */
export const zJoinExternalMeetingResult = z.object({
  ok: flag,
  /** Why the guest can't join, such as "denied", "locked", "ended" or "invalid_pass". */
  reason: text().nullish(),
  meeting_id: zId.nullish(),
  tenant_id: zId.nullish(),
  pass_id: zId.nullish(),
  pass_hash: text().nullish(),
  /** What the guest shows from now on. */
  pass_token: text().nullish(),
  admission_status: zMeetingExternalAdmissionStatus.nullish(),
  livekit_identity: text().nullish(),
  waiting_room: flag.optional(),
  primary_spoken_lang: zWebinarLang.nullish(),
  external_chat_translate: flag.optional(),
});
export type JoinExternalMeetingResult = z.infer<typeof zJoinExternalMeetingResult>;

export const zMeetingGuestJoinContext = z.union([
  z.object({ admission_state: z.literal('unavailable') }),
  z.object({
    admission_state: oneOf(['ready', 'waiting', 'denied', 'locked']),
    meeting_id: zId,
    tenant_id: zId,
    display_name: text(1, 200),
    /** A guest never hosts. */
    is_host: z.literal(false),
  }),
]);
export type MeetingGuestJoinContext = z.infer<typeof zMeetingGuestJoinContext>;
