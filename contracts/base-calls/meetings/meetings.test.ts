/*
 * Runs literal payloads through the meeting schemas and two plain functions, and compares what
 * comes out. The fixtures below are valid as they stand, and most schema cases spread one of them
 * and change a field, so a refusal can be traced to that change. The tables further down cover
 * fallback work hours and calendar notices, including input that is missing altogether.
 */
import { expect, test } from 'vitest';
import { meetingCalendarNotice } from './calendar-outcome.ts';
import { zMeetingExternalPass, zMeetingGuestJoinContext } from './guest-access.ts';
import { zCreateMeetingInput, zMeeting } from './meeting.ts';
import { parseMeetingWorkHours } from './work-hours.ts';

const id = '11111111-1111-1111-1111-111111111111';

/**
 * Leaves out the optional fields and `all_staff`, so that the first test can see what parsing
 * adds.
 */
const meeting = {
  id,
  title: 'Weekly',
  description: null,
  starts_at: '2024-05-06T10:00:00Z',
  duration_min: 30,
  host_user_id: id,
  channel_id: null,
  status: 'scheduled',
  gcal_event_id: null,
  created_at: '2024-05-01T10:00:00Z',
};

const input = {
  title: '  Weekly ',
  description: '',
  startsAt: '2024-05-06T10:00:00Z',
  durationMin: 30,
  userIds: [id],
  positionIds: [],
  channelId: null,
  waitingRoom: true,
};

test('a stored meeting gets only the default that every reader relies on', () => {
  // An absent `organizer_kind` or `primary_spoken_lang` must stay absent; a default added to the
  // schema for either would break this equality.
  expect(zMeeting.parse(meeting)).toEqual({ ...meeting, all_staff: false });
});

test('the title of a new meeting is trimmed before it is measured', () => {
  expect(zCreateMeetingInput.parse(input).title).toBe('Weekly');
  // The raw title has 202 characters, and only after trimming does it fit the limit of 200.
  expect(zCreateMeetingInput.parse({ ...input, title: ` ${'x'.repeat(200)} ` }).title).toHaveLength(200);
});

test.each([
  [{ title: '   ' }, 'title'],
  [{ description: null }, 'description'],
  [{ durationMin: 601 }, 'durationMin'],
  [{ userIds: Array(501).fill(id) }, 'userIds'],
  [{ externalEmails: ['ann@example.com', 'ann@'] }, 'externalEmails.1'],
  [{ externalEmails: [`${'a'.repeat(309)}@example.com`] }, 'externalEmails.0'],
])('a new meeting with %o is refused', (change, path) => {
  const { error } = zCreateMeetingInput.safeParse({ ...input, ...change });
  // Exactly one issue is expected, at the dotted path: `externalEmails.1` is the second address,
  // so the valid first one raises none. If the input were accepted, `error` would be undefined and
  // the comparison would fail.
  expect(error?.issues.map((issue) => issue.path.join('.'))).toEqual([path]);
});

test('a guest joins without ever being host, and learns nothing of a meeting that is unavailable', () => {
  const ready = { admission_state: 'ready', meeting_id: id, tenant_id: id, display_name: 'Ann', is_host: false };
  expect(zMeetingGuestJoinContext.parse(ready)).toEqual(ready);
  expect(zMeetingGuestJoinContext.safeParse({ ...ready, is_host: true }).success).toBe(false);
  const unavailable = { admission_state: 'unavailable' };
  // The later spread overrides only `admission_state`, so the ids and the name are still in the
  // input and parsing has to drop them.
  expect(zMeetingGuestJoinContext.parse({ ...ready, ...unavailable })).toEqual(unavailable);
});

test('a pass that says nothing else admits its guest, in English', () => {
  const seen = { created_at: meeting.created_at, last_seen_at: meeting.created_at };
  const pass = {
    id,
    tenant_id: id,
    meeting_id: id,
    pass_hash: 'x',
    display_name: 'Ann',
    livekit_identity: 'g',
    ...seen,
  };
  expect(zMeetingExternalPass.parse(pass)).toMatchObject({ admission_status: 'admitted', preferred_lang: 'en' });
});

test('work hours are kept as they were set', () => {
  // Neither sorted nor freed of its duplicate: three entries fit the limit of seven, and the
  // repeated 6 survives.
  const weekend = { days: [7, 6, 6], start: '10:00', end: '14:00' };
  expect(parseMeetingWorkHours(weekend)).toEqual(weekend);
});

// Equal times fail because the start must be strictly before the end. The eight-day row holds only
// valid weekdays and fails by its count alone.
test.each([
  undefined,
  { days: [1], start: '18:00', end: '09:00' },
  { days: [1], start: '09:00', end: '09:00' },
  { days: [1], start: '9:00', end: '18:00' },
  { days: [1], start: '09:00', end: '24:00' },
  { days: [], start: '09:00', end: '18:00' },
  { days: [1, 2, 3, 4, 5, 6, 7, 1], start: '09:00', end: '18:00' },
  { days: [0], start: '09:00', end: '18:00' },
])('the work hours %o fall back to those of an office', (setting) => {
  const office = { days: [1, 2, 3, 4, 5], start: '09:00', end: '18:00' };
  const hours = parseMeetingWorkHours(setting);
  expect(hours).toEqual(office);
  // What a caller does to its copy must not reach the next one.
  hours.days.push(6);
  expect(parseMeetingWorkHours(setting)).toEqual(office);
});

// A failure without a reason ends in the same notice as no outcome at all.
test.each([
  [{ status: 'linked' }, null],
  [{ status: 'not_connected' }, 'calendarNotConnected'],
  [{ status: 'failed', reason: 'reconnect' }, 'calendarReconnect'],
  [{ status: 'failed', reason: 'rejected' }, 'calendarFailed'],
  [{ status: 'unknown', reason: 'unavailable' }, 'calendarUnavailable'],
  [{ status: 'unknown', reason: 'unconfirmed' }, 'calendarUnknown'],
  [{ status: 'failed' }, 'calendarUnknown'],
  [undefined, 'calendarUnknown'],
])('the calendar outcome %o shows the notice %s', (outcome, notice) => {
  expect(meetingCalendarNotice(outcome)).toBe(notice);
});
