// What the platform keeps of its calls, as the media server's webhooks report them.
import * as z from 'zod';
import { allOrNone, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

/** What a call belongs to. */
const callEntityType = oneOf(['chat', 'meeting', 'classroom']);

/** An identifier that the media server gave: kept as it came, so white space around it is refused and not cut off. */
const providerId = text(1, 256).refine((id) => id === id.trim(), 'opaque_identity_whitespace');

export const zCallSessionHistory = z
  .object({
    id: zId,
    tenant_id: zId,
    room: text(),
    entity_type: callEntityType,
    entity_id: zId,
    started_at: zTimestamp,
    ended_at: zTimestamp.nullable(),
    /** The most participants at one time. */
    peak_count: integer(0),
    created_at: zTimestamp,
    provider_namespace: providerId.nullable(),
    provider_room_sid: providerId.nullable(),
    provider_started_at: zTimestamp.nullable(),
    provider_finished_at: zTimestamp.nullable(),
    provider_started_event_id: providerId.nullable(),
    provider_finished_event_id: providerId.nullable(),
  })
  .refine(
    (session) => allOrNone(session.provider_namespace, session.provider_room_sid),
    'provider_identity_pair_required',
  );
export type CallSessionHistory = z.infer<typeof zCallSessionHistory>;

/** One participant's stay in a session. */
export const zCallParticipantHistory = z.object({
  id: zId,
  tenant_id: zId,
  session_id: zId,
  user_id: zId.nullable(),
  joined_at: zTimestamp,
  left_at: zTimestamp.nullable(),
  provider_participant_sid: providerId.nullable(),
  provider_joined_at: zTimestamp.nullable(),
  provider_left_at: zTimestamp.nullable(),
  provider_joined_event_id: providerId.nullable(),
  provider_left_event_id: providerId.nullable(),
  /** The media server's own number for the reason. */
  provider_disconnect_reason: integer(0).nullable(),
});
export type CallParticipantHistory = z.infer<typeof zCallParticipantHistory>;

/** One webhook event of the media server, as the history takes it in. */
export const zProviderCallHistoryEvent = z
  .object({
    providerNamespace: providerId,
    event: oneOf(['room_started', 'room_finished', 'participant_joined', 'participant_left']),
    eventId: providerId,
    eventAt: zTimestamp.nullable(),
    roomSid: providerId,
    room: text(),
    roomStartedAt: zTimestamp.nullable(),
    entityType: callEntityType,
    entityId: zId,
    participantSid: providerId.nullable(),
    userId: zId.nullable(),
    participantJoinedAt: zTimestamp.nullable(),
    disconnectReason: integer(0).nullable(),
  })
  .refine(({ room, entityType, entityId }) => room === `${entityType}:${entityId}`, 'room_identity_mismatch')
  .refine(
    ({ event, participantSid }) => !event.startsWith('participant_') || participantSid !== null,
    'participant_sid_required',
  );
export type ProviderCallHistoryEvent = z.infer<typeof zProviderCallHistoryEvent>;

/** The receipt of an event that the history has taken in. */
export const zProviderCallHistoryApplied = z.object({
  status: z.literal('applied'),
  sessionId: zId,
});
export type ProviderCallHistoryApplied = z.infer<typeof zProviderCallHistoryApplied>;
