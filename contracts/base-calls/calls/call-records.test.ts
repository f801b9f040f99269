/*
 * Runs the schemas for calls against records that are right but for one change, and compares the
 * complete list of issues, so an extra complaint fails a test as surely as a missing one. Incoming
 * calls, invite choices, ring limits, status reads and the media server's events and history each
 * have their own cases.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCallParticipantHistory, zCallSessionHistory, zProviderCallHistoryEvent } from './call-history.ts';
import { zCallInviteChoice, zCallInvitePreflight } from './call-invite.ts';
import { zCallStatusRead, zMobileCallStatusRead } from './call-status.ts';
import { zIncomingCallInspection } from './incoming-call.ts';

// The two fields come together or not at all, and must agree: 'dm' goes with true and 'group' with
// false. One alone is refused, whatever its value.
test.each([
  [{}, true],
  [{ channelKind: 'dm', oneToOne: true }, true],
  [{ channelKind: 'group', oneToOne: false }, true],
  [{ channelKind: 'dm', oneToOne: false }, false],
  [{ channelKind: 'broadcast', oneToOne: true }, false],
  [{ channelKind: 'group' }, false],
  [{ oneToOne: true }, false],
  [{ oneToOne: false }, false],
])('an incoming call that says %o of its channel is consistent: %s', (channel, consistent) => {
  const caller = { userId: id, displayName: null };
  const call = { callId: id, tenantId: id, channelId: id, caller, media: 'audio', expiresAt: at };
  expect(issuesOf(zIncomingCallInspection, { status: 'ready', invitation: { ...call, ...channel } })).toEqual(
    consistent ? [] : ['invitation: inconsistent_channel_kind'],
  );
});

// A quiet call may carry an empty list, because its length of 0 counts as no choice. A repeated
// member is refused, and so is an unknown key, since the object is strict.
test.each([
  [{ startWithoutRing: true, invitedUserIds: [] }, []],
  [{ invitedUserIds: [id, otherId], callbackOf: null }, []],
  [{ startWithoutRing: true, invitedUserIds: [id] }, ['Quiet calls cannot select ringing recipients']],
  [{ invitedUserIds: [id, otherId, id] }, ['invitedUserIds: custom']],
  [{ ringEverybody: true }, ['unrecognized_keys']],
])('the invite choice %o has the issues %o', (choice, issues) => {
  expect(issuesOf(zCallInviteChoice, choice)).toEqual(issues);
});

// Both ends of the range from 1 to 100 are allowed.
test.each([
  [0, false],
  [1, true],
  [100, true],
  [101, false],
])('a group may ring %i members: %s', (ringLimit, allowed) => {
  const preflight = { status: 'selection_required', memberIds: [id], ringLimit, userNames: { [id]: 'Ann' } };
  expect(zCallInvitePreflight.safeParse(preflight).success).toBe(allowed);
});

test('the phone learns the recording policy where the web learns whether a recording runs', () => {
  const status = { status: 'ready', configured: true, active: true, count: 2, media: 'video' };
  const web = { ...status, recording: true };
  // `recording` changes its type between the two reads: a flag for the web, a policy object for
  // the phone, which has the flag in `recordingActive`. Neither schema can therefore stand in for
  // the other.
  const phone = { ...status, recording: { record: true, transcribe: false }, recordingActive: true };
  // Plain objects drop unknown keys on parsing, so comparing the whole result also proves that
  // every field sent is declared.
  expect(zCallStatusRead.parse(web)).toEqual(web);
  expect(zMobileCallStatusRead.parse(phone)).toEqual(phone);
  expect(zCallStatusRead.safeParse(phone).success).toBe(false);
  expect(zMobileCallStatusRead.safeParse({ ...phone, recording: true }).success).toBe(false);
});

/**
 * A valid event to start from: `room` is the entity type and id joined by a colon, and a
 * participant event has its `participantSid`. Nullable fields without a part in these rules are
 * null.
 */
const event = {
  providerNamespace: 'eu-1',
  event: 'participant_left',
  eventId: 'EV_1',
  eventAt: null,
  roomSid: 'RM_1',
  room: `meeting:${id}`,
  roomStartedAt: null,
  entityType: 'meeting',
  entityId: id,
  participantSid: 'PA_1',
  userId: null,
  participantJoinedAt: null,
  disconnectReason: null,
};

// Room events may lack a participant, as the rule looks for the 'participant_' prefix. Changing
// `entityType` alone to 'chat' breaks the match, because `room` still begins with 'meeting:'.
test.each([
  [{}, []],
  [{ event: 'room_finished', participantSid: null }, []],
  [{ participantSid: null }, ['participant_sid_required']],
  [{ event: 'participant_joined', participantSid: null }, ['participant_sid_required']],
  [{ entityType: 'chat' }, ['room_identity_mismatch']],
  // An identifier that is wrong in itself hides neither rule.
  [
    { room: '', participantSid: null, eventId: 'EV_1 ' },
    ['eventId: opaque_identity_whitespace', 'room_identity_mismatch', 'participant_sid_required'],
  ],
])('a webhook event with %o has the issues %o', (change, messages) => {
  expect(issuesOf(zProviderCallHistoryEvent, { ...event, ...change })).toEqual(messages);
});

// Lengths from 1 to 256 are allowed. The empty id gets one issue, not two, since trimming leaves
// it unchanged.
test.each([
  ['x'.repeat(256), []],
  ['x'.repeat(257), ['provider_participant_sid: too_big']],
  ['', ['provider_participant_sid: too_small']],
  [' PA_1', ['provider_participant_sid: opaque_identity_whitespace']],
])('a participant known to the media server as "%s" has the issues %o', (sid, issues) => {
  const stay = {
    id,
    tenant_id: id,
    session_id: id,
    user_id: null,
    joined_at: at,
    left_at: null,
    provider_participant_sid: sid,
    provider_joined_at: null,
    provider_left_at: null,
    provider_joined_event_id: null,
    provider_left_event_id: null,
    provider_disconnect_reason: null,
  };
  expect(issuesOf(zCallParticipantHistory, stay)).toEqual(issues);
});

test('a session names both its room on the media server and the namespace, or neither', () => {
  const session = {
    id,
    tenant_id: id,
    room: `chat:${id}`,
    entity_type: 'chat',
    entity_id: id,
    started_at: at,
    ended_at: null,
    peak_count: 0,
    created_at: at,
    provider_namespace: null,
    provider_room_sid: null,
    provider_started_at: null,
    provider_finished_at: null,
    provider_started_event_id: null,
    provider_finished_event_id: null,
  };
  // Null in both fields counts as neither being given.
  expect(issuesOf(zCallSessionHistory, session)).toEqual([]);
  // Half a pair is refused, and the issue has no path because it concerns the whole session.
  expect(issuesOf(zCallSessionHistory, { ...session, provider_namespace: 'eu-1' })).toEqual([
    'provider_identity_pair_required',
  ]);
});
