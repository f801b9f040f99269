// The messenger, meetings and webinars.
import * as z from 'zod';
import { zId, zTimestamp } from '../../../base-calls/base-types.ts';
import { zWebinarLang } from '../../../base-calls/language-schema.ts';
import { meetingResponses } from '../../../base-calls/meetings/meeting.ts';
import { zChatInviteKind } from '../../../base-calls/messenger/invites-and-guests.ts';
import { zWebinarProposalKind } from '../../../base-calls/webinars/proposals.ts';
import { integer, oneOf, text } from '../../../validation/vocabulary.ts';

/**
 * Fields declared `nullish` may be missing or null, so `assignee_position_id` needs one test for
 * both, while `channel_id` in `msg.guest_invited` must be present even when null. Webinar times
 * are `zTimestamp`, but `starts_at` of a meeting is only text. Likewise `preferred_lang` is held
 * to `zWebinarLang`, whereas `lang` of an attendee is free text. For the graph, `meeting_id`,
 * `minute_id` and `notify_position_id` make nodes, `message_id` is denied, and `webinar_id` has no
 * entry. These records are spread into one table with the other areas, where a repeated key would
 * silently replace the earlier record.
 */
export const callPayloads = {
  'chat.reply_overdue': z.object({ message_id: zId, channel_id: zId, respond_by: zTimestamp }),

  'msg.mail_connection_changed': z.object({ connection_id: zId, status: oneOf(['active', 'disconnected']) }),
  'msg.channel_created': z.object({ channel_id: zId, kind: text() }),
  'msg.mgmt_message_sent': z.object({ message_id: zId, channel_id: zId, notify_position_id: zId }),
  'msg.csw_decided': z.object({
    message_id: zId,
    channel_id: zId,
    decision: oneOf(['approved', 'declined', 'returned']),
    notify_position_id: zId,
  }),
  'msg.poll_created': z.object({ poll_id: zId, channel_id: zId }),
  'msg.guest_invited': z.object({ invite_id: zId, kind: zChatInviteKind, channel_id: zId.nullable() }),
  'msg.guest_joined': z.object({ guest_user_id: zId, invite_id: zId, channel_id: zId }),
  'msg.member_joined_by_link': z.object({ user_id: zId, invite_id: zId, channel_id: zId }),
  'msg.compliance_access_granted': z.object({
    grant_id: zId,
    target: oneOf(['user', 'channel']),
    target_id: zId,
    granted_to: zId,
  }),
  'msg.compliance_access_used': z.object({ grant_id: zId, channel_id: zId }),

  'meeting.minutes_created': z.object({ minute_id: zId, task_count: integer() }),
  'meeting.scheduled': z.object({ meeting_id: zId, starts_at: text(), participant_count: integer() }),
  'meeting.cancelled': z.object({ meeting_id: zId }),
  'meeting.responded': z.object({ meeting_id: zId, response: oneOf(meetingResponses), revision: integer(1) }),
  'meeting.recorded': z.object({
    recording_id: zId,
    entity_type: text(),
    entity_id: zId,
    duration_seconds: integer().nullable(),
  }),
  'meeting.transcribed': z.object({ recording_id: zId, entity_type: text(), entity_id: zId }),

  'webinar.scheduled': z.object({ webinar_id: zId, title: text(), scheduled_at: zTimestamp }),
  'webinar.rescheduled': z.object({ webinar_id: zId, scheduled_at: zTimestamp, previous_scheduled_at: zTimestamp }),
  'webinar.cancelled': z.object({ webinar_id: zId, cancelled_at: zTimestamp }),
  'webinar.started': z.object({
    webinar_id: zId,
    /** The name of the room on the media server. */
    livekit_room: text(),
    started_at: zTimestamp,
  }),
  'webinar.ended': z.object({ webinar_id: zId, ended_at: zTimestamp, duration_seconds: integer().optional() }),
  'webinar.attendee_attended': z.object({
    webinar_id: zId,
    registration_id: zId,
    attendee_id: zId,
    watched_seconds: integer(0),
    lang: text().optional(),
  }),
  'webinar.cta_clicked': z.object({
    webinar_id: zId,
    slide_id: zId,
    registration_id: zId.optional(),
    /** Any text. Whoever draws it as a link opens only http, https and our own paths. */
    target_url: text().optional(),
    action: text().optional(),
  }),
  'webinar.recording_ready': z.object({
    webinar_id: zId,
    recording_id: zId,
    r2_key: text().optional(),
    duration_seconds: integer().optional(),
  }),
  'webinar.proposal_requested': z.object({
    proposal_id: zId,
    webinar_id: zId,
    kind: zWebinarProposalKind,
    assignee_position_id: zId.nullish(),
  }),
  'webinar.proposal_ready': z.object({
    proposal_id: zId,
    webinar_id: zId,
    kind: zWebinarProposalKind,
    round: integer(1),
    notify_user_id: zId.nullish(),
  }),
  'webinar.proposal_decided': z.object({
    proposal_id: zId,
    webinar_id: zId,
    kind: zWebinarProposalKind,
    status: oneOf(['accepted', 'rejected', 'cancelled', 'changes_requested']),
  }),
  'webinar.series_registered': z.object({
    series_id: zId,
    registration_id: zId,
    preferred_lang: zWebinarLang,
    country_code: text(0, 10).nullish(),
    referred_by_registration_id: zId.nullish(),
  }),
  'webinar.floor_granted': z.object({
    webinar_id: zId,
    stage_request_id: zId,
    registration_id: zId,
    spoken_lang: zWebinarLang,
  }),
  'webinar.outcome_published': z.object({
    webinar_id: zId,
    outcome_id: zId,
    series_id: zId.nullish(),
    published_at: zTimestamp,
  }),
};
