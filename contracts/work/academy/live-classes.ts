import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zDeviceClass } from './enrolments.ts';

export const liveSessionStates = ['scheduled', 'live', 'ended'] as const;
export const zLiveSessionState = oneOf(liveSessionStates);
export type LiveSessionState = z.infer<typeof zLiveSessionState>;

export const CLASSROOM_COLORS = ['blue', 'green', 'violet', 'pink', 'teal', 'slate'] as const;
export const zClassroomColor = oneOf(CLASSROOM_COLORS);
export type ClassroomColor = z.infer<typeof zClassroomColor>;

/** How far a change to a recurring class reaches: this slot, this and the following ones, or all. */
export const SLOT_SCOPES = ['once', 'following', 'all'] as const;
export const zSlotScope = oneOf(SLOT_SCOPES);
export type SlotScope = z.infer<typeof zSlotScope>;

export const sessionParticipantRoles = ['host', 'student'] as const;
export const zSessionParticipantRole = oneOf(sessionParticipantRoles);
export type SessionParticipantRole = z.infer<typeof zSessionParticipantRole>;

export const sessionParticipantStatuses = [
  'joined',
  'active',
  'raised_hand',
  'paused',
  'exam',
  'pair',
  'exited',
] as const;
export const zSessionParticipantStatus = oneOf(sessionParticipantStatuses);
export type SessionParticipantStatus = z.infer<typeof zSessionParticipantStatus>;

/** A class of the academy that a host holds live. */
export const zLiveSession = z.object({
  id: zId,
  course_id: zId,
  host_user_id: zId,
  title: zLocalized,
  state: zLiveSessionState,
  started_at: zTimestamp.nullable(),
  ended_at: zTimestamp.nullable(),
  extended_until: zTimestamp.nullable(),
  ended_auto: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type LiveSession = z.infer<typeof zLiveSession>;

export const zSessionParticipant = z.object({
  id: zId,
  session_id: zId,
  user_id: zId,
  role: zSessionParticipantRole,
  status: zSessionParticipantStatus,
  status_since: zTimestamp,
  pair_with_user_id: zId.nullable(),
  camera_off: flag,
  device_class: zDeviceClass.nullable(),
  joined_at: zTimestamp,
  left_at: zTimestamp.nullable(),
});
export type SessionParticipant = z.infer<typeof zSessionParticipant>;

/** A private message within a live class. */
export const zSessionMessage = z.object({
  id: zId,
  session_id: zId,
  from_user_id: zId,
  to_user_id: zId,
  body: text(),
  created_at: zTimestamp,
});
export type SessionMessage = z.infer<typeof zSessionMessage>;

const microDollars = z.number().min(0);

/** What captions have cost over some lessons, in millionths of a US dollar. */
export const zAcademyCaptionsSpend = z.object({
  lessons: integer(0),
  spent_microusd: microDollars,
  avg_microusd: microDollars,
  max_microusd: microDollars,
  /** The number of lessons whose spending was capped. */
  capped: integer(0),
});
export type AcademyCaptionsSpend = z.infer<typeof zAcademyCaptionsSpend>;
