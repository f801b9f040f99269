/*
 * Pins down where a thread is cut into sessions, when a session counts as finished and in which
 * order sessions come.
 */
import { expect, test } from 'vitest';
import { crmCommunicationSessions } from './cut-sessions.ts';
import { type CrmCommunicationSettings, crmCommunicationSilenceMs } from './settings.ts';

const hour = 3_600_000;
const message = (threadKey: string, time: string) => ({ threadKey, at: `2026-03-02T${time}` });

test('mail is silent for days, a messenger for hours', () => {
  const settings: CrmCommunicationSettings = {
    emailSilenceDays: 3,
    messengerSilenceHours: 12,
    summaryLanguage: null,
    factTargets: [],
    ownAddresses: [],
  };
  // 3 days × 24 × 3,600,000 ms; the messenger's 12 hours below also serve the channel `other`.
  expect(crmCommunicationSilenceMs('email', settings)).toBe(259_200_000);
  expect(crmCommunicationSilenceMs('other', settings)).toBe(43_200_000);
});

// `first` is 10:00 UTC, so `second` follows after exactly one hour and stays in its session.
// `third` comes one millisecond later than that allows and opens a new one.
test('only a silence longer than the threshold splits a thread or finishes a session', () => {
  const first = message('a', '12:00:00+02:00');
  const second = message('a', '11:00:00Z');
  const third = message('a', '12:00:00.001Z');
  // Frozen, so sorting the caller's array in place would throw. The unreadable "noon" must drop
  // out.
  const given = Object.freeze([third, message('a', 'noon'), second, first]);
  const now = Date.parse(third.at) + hour;

  expect(crmCommunicationSessions(given, hour, now)).toEqual([
    { threadKey: 'a', startedAt: first.at, endedAt: second.at, messages: [first, second], finished: true },
    { threadKey: 'a', startedAt: third.at, endedAt: third.at, messages: [third], finished: false },
  ]);
  // At `now` the silence equals the threshold, which isn't enough; one millisecond more finishes
  // the session.
  expect(crmCommunicationSessions(given, hour, now + 1)[1]?.finished).toBe(true);
});

test('sessions come by their start, and on a tie by the first readable message of their threads', () => {
  const given = [
    message('a', 'never'),
    message('b', '15:00:00Z'),
    message('a', '10:00:00Z'),
    message('b', '10:00:00Z'),
    message('c', '09:00:00Z'),
  ];
  // Both `a` and `b` have a session at 10:00. `b` comes first because the earlier message of `a`
  // has no readable time.
  expect(crmCommunicationSessions(given, hour, 0).map(({ threadKey }) => threadKey)).toEqual(['c', 'b', 'a', 'b']);
});
