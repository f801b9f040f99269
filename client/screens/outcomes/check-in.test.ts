/*
 * Runs the check-in logic against a plain object as store and a mocked service, without any
 * screen. Each test writes, edits or switches sessions, lets handleCheckin run, and then compares
 * what the store kept with what the card's state says. Several let another tab save in between, by
 * calling the same record function directly.
 */
import { expect, test, vi } from 'vitest';
import type { SavedProgram, StepCheckin } from '../../core/state/types';
import { type CheckinTools, createCheckin } from './check-in';

const program: SavedProgram = { slug: 'makers', title: {}, passToken: 'pass', sessions: [], isDemo: false };

/** A check-in for session "a", with a store and a service that answers what `answer` says. */
function start(answer: () => Promise<boolean>, saved?: Partial<StepCheckin>, savedProgram = program) {
  // Changed in place and returned to the tests, so they see each recording at once.
  const checkins: Record<string, StepCheckin> = {};
  // There is no await inside, so the entry is written before the call returns. Each recording puts
  // in a new object and leaves the earlier one as it was.
  const record = async (id: string, note: string, syncStatus: StepCheckin['syncStatus'] = 'synced') => {
    checkins[id] = { note, syncStatus, completedAt: '2026-02-11T10:00:00Z' };
  };
  if (saved) record('a', saved.note ?? '', saved.syncStatus);
  const submitStepCheckin = vi.fn<CheckinTools['submitStepCheckin']>(answer);
  const checkin = createCheckin({
    store: () => ({ savedProgram, checkins }),
    submitStepCheckin,
    recordStepCheckin: record,
  });
  // Without a shown session handleCheckin would return at once.
  checkin.show('a');
  return { checkin, checkins, record, submitStepCheckin };
}

const yes = async () => true;
const no = async () => false;

// write leaves the outer spaces in the field; handleCheckin trims them when it saves. The service
// then gets the note as read back from the store.
test('a first check-in is sent and kept without the spaces around its note', async () => {
  const { checkin, checkins, submitStepCheckin } = start(yes);
  checkin.write('  Sent two  ');
  await checkin.handleCheckin();
  expect(submitStepCheckin).toHaveBeenCalledWith({
    slug: 'makers',
    webinarId: 'a',
    passToken: 'pass',
    note: 'Sent two',
  });
  expect(checkins.a).toMatchObject({ note: 'Sent two', syncStatus: 'synced' });
});

// A rejected request is caught and turned into false, so both rows take the same path.
test.each([
  ['refuses', no],
  ['fails', () => Promise.reject(new Error('no way'))],
])('what the service %s stays on the phone, and its own note is sent again', async (_, answer) => {
  const { checkin, checkins, submitStepCheckin } = start(answer);
  checkin.write('Sent two');
  await checkin.handleCheckin();
  expect(checkins.a).toMatchObject({ note: 'Sent two', syncStatus: 'pending' });
  expect(checkin.get()).toMatchObject({ hasFailed: true, saving: null });

  // Going to another session and back clears the failure, but not the pending check-in in the
  // store.
  checkin.show('b');
  checkin.show('a');
  expect(checkin.get()).toMatchObject({ hasFailed: false, note: null });
  // The note is null and the saved check-in pending, so nothing is recorded anew before sending:
  // "Sent two" goes out from the store.
  submitStepCheckin.mockImplementation(yes);
  await checkin.handleCheckin();
  expect(submitStepCheckin).toHaveBeenLastCalledWith(expect.objectContaining({ note: 'Sent two' }));
  expect(checkins.a).toMatchObject({ note: 'Sent two', syncStatus: 'synced' });
});

// A failure resets the note but not isEditing, so the field stays open and now shows the saved
// "New". Success closes it.
test('a changed note that could not be sent stays open for another try', async () => {
  const { checkin, checkins, submitStepCheckin } = start(no, { note: 'Old', syncStatus: 'synced' });
  checkin.edit();
  checkin.write('New');
  await checkin.handleCheckin();
  expect(checkins.a).toMatchObject({ note: 'New', syncStatus: 'pending' });
  expect(checkin.get()).toMatchObject({ isEditing: true, hasFailed: true });

  submitStepCheckin.mockImplementation(yes);
  checkin.write('Newer');
  await checkin.handleCheckin();
  expect(checkins.a).toMatchObject({ note: 'Newer', syncStatus: 'synced' });
  expect(checkin.get()).toMatchObject({ isEditing: false, hasFailed: false });
});

test('an answer belongs to the session that was shown when the check-in began', async () => {
  // Set when the service is called, so that the test can decide when the answer comes.
  let answer = (_: boolean) => {};
  const { checkin, checkins, submitStepCheckin } = start(() => new Promise((resolve) => (answer = resolve)));
  const saving = checkin.handleCheckin();
  checkin.show('b');
  checkin.write('About b');
  // Returns early, because only one check-in is sent at a time. Awaiting it also gives the first
  // one time to reach the service.
  await checkin.handleCheckin();
  expect(submitStepCheckin).toHaveBeenCalledTimes(1);

  // The refusal clears saving but sets no failure, for "b" is shown by now and its note must
  // survive.
  answer(false);
  await saving;
  expect(Object.keys(checkins)).toEqual(['a']);
  expect(checkin.get()).toEqual({
    sessionId: 'b',
    note: 'About b',
    isEditing: false,
    saving: null,
    hasFailed: false,
  });
});

test('a step is on the phone before it is sent, and shown as before until the answer', async () => {
  const { checkin, checkins } = start(() => new Promise(() => {}), { note: 'Old' });
  // Taken before the new note replaces the entry, to compare with what saving remembers.
  const { a: before } = checkins;
  checkin.edit();
  checkin.write('New');
  // Not awaited, since the answer never comes. The recording happens before the first wait, so the
  // store can be checked right away.
  checkin.handleCheckin();
  expect(checkins.a).toMatchObject({ note: 'New', syncStatus: 'pending' });
  expect(checkin.get().saving).toEqual({ sessionId: 'a', before });
});

// In the first row the service takes "Old" while the store already says "New", so "New" is marked
// pending and sent as well. In the second the refusal ends the sending, and "New" stays synced as
// the other tab left it.
test.each([
  ['confirmed late, and then sent itself', true, ['Old', 'New'], 'synced'],
  ['refused', false, ['Old'], 'synced'],
])('a note from another tab outlives the one before it, which is %s', async (_, isTaken, sent, syncStatus) => {
  const { checkin, checkins, record, submitStepCheckin } = start(yes, { note: 'Old', syncStatus: 'pending' });
  submitStepCheckin.mockImplementationOnce(async () => {
    await record('a', 'New');
    return isTaken;
  });
  await checkin.handleCheckin();
  expect(submitStepCheckin.mock.calls.map(([{ note }]) => note)).toEqual(sent);
  expect(checkins.a).toMatchObject({ note: 'New', syncStatus });
});

// The written note is not null, so it is recorded over "Theirs" although that one is pending.
test('what was written here while another tab completed the step is sent, and not that note again', async () => {
  const { checkin, checkins, record } = start(yes);
  checkin.write('Mine');
  await record('a', 'Theirs', 'pending');
  // With a check-in saved, an empty text is kept as ''. Without one it would become null.
  checkin.write('');
  // An emptied field stays open.
  expect(checkin.get().note).toBe('');
  checkin.write('Mine');
  await checkin.handleCheckin();
  expect(checkins.a).toMatchObject({ note: 'Mine', syncStatus: 'synced' });
  expect(checkin.get().note).toBeNull();
});

// After the first failure the note is null again. The second attempt therefore sends "Theirs" from
// the store; a leftover "New" would have overwritten it.
test('an open field that nothing was typed into gives way to the note of another tab', async () => {
  const { checkin, checkins, record } = start(no, { note: 'Old' });
  checkin.edit();
  checkin.write('New');
  await checkin.handleCheckin();
  await record('a', 'Theirs', 'pending');
  await checkin.handleCheckin();
  expect(checkin.get()).toMatchObject({ isEditing: true, note: null });
  expect(checkins.a?.note).toBe('Theirs');
});

// The service would refuse here, so a synced result shows that it wasn't asked.
test('the demo needs no service', async () => {
  const { checkin, checkins, submitStepCheckin } = start(no, undefined, { ...program, isDemo: true });
  await checkin.handleCheckin();
  expect(checkins.a?.syncStatus).toBe('synced');
  expect(submitStepCheckin).not.toHaveBeenCalled();
});
