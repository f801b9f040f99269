/*
 * Pins down when a session's reminder is planned, noted, removed or withdrawn, with the clock
 * stopped at one instant and fake tools in place of the app and the phone. The tests place a
 * session relative to that instant, run `toggleReminder` or `withdrawMovedReminders` and read from
 * the mocks what happened. A call of `setSessionReminder` is what counts as noted: an id sets the
 * reminder, null clears it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ProgramSession } from '../core/state/types';
import type { PlannedNotification } from '../platform/notifications';
import { type ReminderTools, toggleReminder, withdrawMovedReminders } from './reminders';

const now = Date.parse('2026-02-11T10:00:00Z');
const minutes = (count: number) => count * 60_000;
const words = { title: 'Pricing', body: 'Starts in 15 minutes' };

/**
 * Without an argument the session has no date at all. The text is passed on unparsed, so a case
 * can also give one that is no date.
 */
const session = (startsAt?: string): ProgramSession => ({
  id: 's2',
  slug: 'pricing',
  title: {},
  startsAt,
  status: 'upcoming',
  speakerName: '',
  rescheduledFrom: null,
});

const startingIn = (milliseconds: number) => session(new Date(now + milliseconds).toISOString());

/**
 * The answers are spread last and so replace the defaults, under which no reminder exists,
 * permission is given and each call succeeds.
 */
const phone = (answers: Partial<ReminderTools> = {}) => ({
  reminders: () => ({}),
  setSessionReminder: vi.fn(async () => {}),
  allowNotifications: vi.fn(async () => true),
  planNotification: vi.fn(async () => {}),
  cancelNotification: vi.fn(async () => {}),
  ...answers,
});

// `startsSoon` reads `Date.now()` by itself, so the clock has to stand at `now` for "in 15
// minutes" to be exact to the millisecond.
beforeEach(() => {
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.useRealTimers();
});

test('a reminder comes a quarter of an hour before the start', async () => {
  const planNotification = vi.fn<ReminderTools['planNotification']>(async () => {});
  const tools = phone({ planNotification });
  expect(await toggleReminder(startingIn(minutes(120)), words, tools)).toBeNull();
  // From 10:00 a start 120 minutes ahead is 12:00. Less the lead of 15 minutes, the reminder is
  // due at 11:45, which is 105 minutes ahead, and it holds until the start itself.
  const [date, until] = [new Date(now + minutes(105)), new Date(now + minutes(120))];
  expect(planNotification.mock.lastCall?.[0]).toMatchObject({ ...words, date, until, data: { slug: 'pricing' } });
  expect(tools.setSessionReminder).toHaveBeenCalledWith('s2', planNotification.mock.lastCall?.[0].id);
});

// Exactly 15 minutes still counts as too late, because the lead is compared with `<=`. 16 minutes
// get past that check and reach the later steps. For the other tab, the reminders are empty at the
// first reading and hold `s2` at the second, after permission was given.
test.each([
  ['15 minutes before the start it is too late', startingIn(minutes(15)), {}, 'schedule.startingSoon'],
  ['a start that is no date can have none', session('in March'), {}, 'schedule.startingSoon'],
  [
    'the user refused notifications',
    startingIn(minutes(16)),
    { allowNotifications: async () => false },
    'schedule.permissionDenied',
  ],
  [
    'another tab has set one while the browser asked',
    startingIn(minutes(16)),
    { reminders: vi.fn().mockReturnValueOnce({}).mockReturnValue({ s2: 'n0' }) },
    null,
  ],
  [
    'the phone fails to plan it',
    startingIn(minutes(16)),
    { planNotification: () => Promise.reject(new Error('full')) },
    null,
  ],
])('no reminder is noted when %s', async (_, late, answers, reason) => {
  const tools = phone(answers);
  expect(await toggleReminder(late, words, tools)).toBe(reason);
  expect(tools.setSessionReminder).not.toHaveBeenCalled();
});

test('a reminder can be removed at any time, also after it was delivered', async () => {
  // A failing cancellation must not keep the note from being cleared. The start lies five minutes
  // back, which doesn't matter either: an existing reminder is removed before the time is looked
  // at.
  const cancelNotification = vi.fn(() => Promise.reject(new Error('delivered')));
  const tools = phone({ reminders: () => ({ s2: 'n1' }), cancelNotification });
  expect(await toggleReminder(startingIn(minutes(-5)), words, tools)).toBeNull();
  expect(cancelNotification).toHaveBeenCalledWith('n1');
  expect(tools.setSessionReminder).toHaveBeenCalledWith('s2', null);
});

test.each([
  ['was moved', '2026-02-11T13:00:00Z', [['s2', null]]],
  ['lost its date', undefined, [['s2', null]]],
  ['stayed', '2026-02-11T12:00:00+00:00', []],
])('the reminder of a session that %s', async (_, startsAt, withdrawn) => {
  // The id comes from a real `toggleReminder` call, so the test doesn't depend on how ids are
  // written. The last case names the same instant in another notation, which must not count as a
  // move.
  const reminders: Record<string, string> = {};
  const planNotification = async ({ id }: PlannedNotification) => void Object.assign(reminders, { s2: id });
  await toggleReminder(session('2026-02-11T12:00:00Z'), words, phone({ planNotification }));
  const setSessionReminder = vi.fn(async () => {});
  const tools = phone({ setSessionReminder });
  // Nothing is awaited here: both tools are called before the function returns, so the mocks can
  // be read at once.
  withdrawMovedReminders([session(startsAt)], { reminders, savedProgram: null }, tools);
  expect(setSessionReminder.mock.calls).toEqual(withdrawn);
  expect(tools.cancelNotification).toHaveBeenCalledTimes(withdrawn.length);
});

test.each([
  ['goes with the start that was known', [session('2026-02-11T12:00:00Z')], [['s2', null]]],
  ['stays while the start does', [session('2026-02-11T13:00:00+00:00')], []],
  ['stays when another programme was opened in between', [], []],
])('a reminder from an earlier release, which names no start, %s', (_, sessions, withdrawn) => {
  const setSessionReminder = vi.fn(async () => {});
  // This id doesn't begin with `session `, so the start is taken from the saved programme. When
  // that has no such session, the new one is compared with itself and the reminder stays.
  const state = { reminders: { s2: '0da18c6b' }, savedProgram: { slug: 'makers', title: {}, sessions, isDemo: false } };
  withdrawMovedReminders([session('2026-02-11T13:00:00Z')], state, phone({ setSessionReminder }));
  expect(setSessionReminder.mock.calls).toEqual(withdrawn);
});
