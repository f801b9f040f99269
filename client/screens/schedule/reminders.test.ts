/*
 * Checks how a session's reminder is set, refused, removed and withdrawn, with the clock frozen
 * and the phone's functions replaced by mocks. Each test overrides only the answers it is about,
 * then looks at the returned reason and at what was stored or cancelled.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ProgramSession } from '../../core/state/types';
import { type ReminderTools, toggleReminder, withdrawMovedReminders } from './reminders';

const now = Date.parse('2026-02-11T10:00:00Z');
const minutes = (count: number) => count * 60_000;
const words = { title: 'Pricing', body: 'Starts in 15 minutes' };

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
 * By default nothing is set yet, permission is granted and planning yields 'n1'. The overrides are
 * spread last so that they replace these defaults.
 */
const phone = (answers: Partial<ReminderTools> = {}) => ({
  reminders: () => ({}),
  setSessionReminder: vi.fn(async () => {}),
  allowNotifications: vi.fn(async () => true),
  planNotification: vi.fn(async () => 'n1'),
  cancelNotification: vi.fn(async () => {}),
  ...answers,
});

// `startingIn` counts from `now`, so the clock has to stand at that same instant for the 15-minute
// limit to be exact.
beforeEach(() => {
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.useRealTimers();
});

test('a reminder comes a quarter of an hour before the start', async () => {
  const tools = phone();
  const soon = startingIn(minutes(120));
  expect(await toggleReminder(soon, words, tools)).toBeNull();
  // The clock stands at 10:00 and the session starts at 12:00, so the notification is due at 11:45
  // and holds until 12:00.
  const [date, until] = [new Date(now + minutes(105)), new Date(now + minutes(120))];
  expect(tools.planNotification).toHaveBeenCalledWith({ ...words, date, until, data: { slug: 'pricing' } });
  expect(tools.setSessionReminder).toHaveBeenCalledWith('s2', 'n1', soon.startsAt);
});

// Exactly 15 minutes ahead is already too late, while 16 is still early enough to reach the later
// steps. The other-tab case answers the first read with no reminder and later reads with 'n0', so
// it passes only if the reminders are read again after the permission prompt. That case and a
// failed plan return null: nothing is stored, and no reason is given.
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
  // Cancelling rejects here, yet the stored reminder must still be cleared, or it could not be
  // removed once delivered.
  const cancelNotification = vi.fn(() => Promise.reject(new Error('delivered')));
  const tools = phone({ reminders: () => ({ s2: 'n1' }), cancelNotification });
  expect(await toggleReminder(startingIn(minutes(-5)), words, tools)).toBeNull();
  expect(cancelNotification).toHaveBeenCalledWith('n1');
  expect(tools.setSessionReminder).toHaveBeenCalledWith('s2', null);
});

// The session now starts at 11:00. A reminder noted for 10:00 is withdrawn, one noted for 11:00
// stays, and one without a noted time stays too.
test.each([
  ['that was moved', { s2: '2026-02-11T10:00:00Z' }, [['s2', null]]],
  ['that stayed', { s2: '2026-02-11T11:00:00Z' }, []],
  ['whose reminder was set for an unknown start', {}, []],
])('the reminder of a session %s', (_, reminderTimes, withdrawn) => {
  const setSessionReminder = vi.fn(async () => {});
  const tools = phone({ setSessionReminder });
  withdrawMovedReminders([session('2026-02-11T11:00:00Z')], { reminders: { s2: 'n1' }, reminderTimes }, tools);
  expect(setSessionReminder.mock.calls).toEqual(withdrawn);
  expect(tools.cancelNotification).toHaveBeenCalledTimes(withdrawn.length);
});
