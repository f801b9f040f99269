/*
 * Checks what the app's store keeps, shares and forgets. `start` loads a fresh copy of the store's
 * module for each start, so only the value store handed in links one start to the next.
 * `openBrowser` builds on it and opens several such copies over one value store, telling the
 * others of each save with a delay. The tests with several pages run on fake timers, so they
 * decide when those notices arrive.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { type Device, memoryStore, type ValueStore } from '../device';
import type { ActiveRoom, StaffHost } from './types';

/** The store as after a start of the app, with what an earlier one left behind. */
async function start(
  values: ValueStore = memoryStore(),
  secrets: Partial<ValueStore> = {},
  browser: Partial<Device> = {},
) {
  // Without the reset, the imports would return the copies already loaded, with the state of an
  // earlier start. `device` has to be loaded again as well: the new store reads the new copy,
  // which an import at the top of the file would not connect.
  vi.resetModules();
  const { connectDevice } = await import('../device');
  // `secrets` is laid over an empty memory store, so a test can replace a single method of it.
  connectDevice({ values, secrets: { ...memoryStore(), ...secrets }, ...browser });
  return import('./meet-store');
}

/** Pages of one browser: each hears a little later that another has saved something. */
function openBrowser(values = memoryStore()) {
  const pages = new Set<() => void>();
  // One spy for all pages, so its calls count the writes of the whole browser.
  const setItem = vi.fn(values.setItem);
  async function openPage() {
    // A placeholder until the store registers its own listener through `watchOtherPages`.
    let hear = () => {};
    const tellOthers = () => {
      // The page that saved is left out. `setTimeout` delivers the notice in a later task, so a
      // page can act before it has heard of the other's change.
      for (const page of pages) if (page !== hear) setTimeout(page);
    };
    // The others are told only after the write is done, or they would read the old value. Awaiting
    // this write means the notices are scheduled, not that they have arrived.
    const ownValues = { ...values, setItem: (key: string, value: string) => setItem(key, value).then(tellOthers) };
    const watchOtherPages = (onSaved: () => void) => {
      hear = onSaved;
      pages.add(hear);
    };
    const page = await start(ownValues, {}, { watchOtherPages });
    await page.hydrateMeetStore();
    return page;
  }
  return { openPage, setItem };
}

const room = (kind: ActiveRoom['kind'], isDemo = false): ActiveRoom => ({
  kind,
  codeOrSlug: 'k7m-9p2',
  title: 'K7M-9P2',
  speakerName: 'K7M-9P2',
  speakerLang: 'en',
  livekitUrl: 'wss://media.example',
  livekitToken: 'token',
  roomName: 'meeting:k7m-9p2',
  sceneLayout: 'speaker',
  isDemo,
});

const host: StaffHost = {
  accessToken: 'access',
  refreshToken: 'refresh',
  displayName: 'Anna Keller',
  workspaces: [{ tenantId: 't1', name: 'Nordlicht' }],
  selectedTenantId: 't1',
};

const session = { id: 's1', slug: 'pricing', title: {}, status: 'upcoming', speakerName: '', rescheduledFrom: null };

test('everything that was saved is back after a restart', async () => {
  const values = memoryStore();
  const before = await start(values);
  await before.setDisplayName(' Anna ');
  await before.setEarLangPref('de');
  before.setSpokenLangPref('sr');
  const startsAt = '2026-05-01T10:00:00Z';
  await before.setSessionReminder('s1', 'notification');
  await before.recordStepCheckin('s1', 'Called them');
  const sessions = ['s1', 's2'].map((id) => ({ ...session, id, startsAt }));
  await before.setSavedProgram({ slug: 'growth', title: { en: 'Growth' }, sessions, isDemo: false });
  // Taken from the store and not written out, so that the restart is compared with exactly what
  // was recorded.
  const { checkins, savedProgram } = before.getMeetStore();

  // A second copy of the store, which can know the values only from `values`.
  const after = await start(values);
  await after.hydrateMeetStore();
  expect(after.getMeetStore()).toMatchObject({
    hydrated: true,
    displayName: ' Anna ',
    earLang: 'de',
    spokenLang: 'sr-Latn',
    spokenLangExplicit: true,
    reminders: { s1: 'notification' },
    checkins,
    savedProgram,
  });
});

test('a value that is damaged or unreadable costs no other', async () => {
  // Each value is damaged in its own way: a wrong field, a list in place of a map, JSON cut off,
  // an unknown language, and secrets that can't be read. Each falls back to its own default, and
  // the intact name still arrives.
  const { getMeetStore, hydrateMeetStore } = await start(
    memoryStore({
      'tallora.display_name.v1': 'Anna',
      'tallora.saved_program.v1': '{"title":null}',
      'tallora.reminders.v1': '[1]',
      'tallora.checkins.v1': '{"s1":',
      'tallora.spoken_lang.v1': 'xx',
    }),
    { getItem: () => Promise.reject(new Error('locked')) },
  );
  // Two loads at once must both end, and must leave the store loaded.
  await Promise.all([hydrateMeetStore(), hydrateMeetStore()]);
  expect(getMeetStore()).toMatchObject({
    hydrated: true,
    displayName: 'Anna',
    savedProgram: null,
    staffHost: null,
    reminders: {},
    checkins: {},
    spokenLang: 'ru',
  });
});

test('tokens stay out of the plain store, and signing out outlasts a slow sign-in', async () => {
  const values = memoryStore();
  const secrets: string[] = [];
  let finishWriting = () => {};
  // Holds back the writing of the secret until the test calls `finishWriting`.
  const written = new Promise<void>((resolve) => {
    finishWriting = resolve;
  });
  const { setStaffHost } = await start(values, {
    setItem: async (_, value) => {
      await written;
      secrets.push(value);
    },
    removeItem: async () => void secrets.splice(0),
  });
  // The sign-out starts while the sign-in is still being written. If the removal didn't wait its
  // turn, the late write would put the tokens back after it.
  const changes = [setStaffHost(host), setStaffHost(null)];
  finishWriting();
  await Promise.all(changes);
  expect(secrets).toEqual([]);
  // The plain store must have nothing under the host's key, not even what a sign-in left behind.
  expect(await values.getItem('tallora.staff_host.v1')).toBeNull();
});

// The columns are whether "fr" was chosen before, what the join says about the spoken language,
// and the language and choice mark expected. An object says itself whether it is a choice, a plain
// string is one, and without either the language listened to, "es", is only a guess.
test.each([
  ['a choice made in the room form', true, { spokenLang: 'de', markSpokenExplicit: true }, 'de', true],
  [
    'the language that the join used, over a guess',
    false,
    { spokenLang: 'sr', markSpokenExplicit: false },
    'sr-Latn',
    false,
  ],
  ['an earlier choice, over what the join used', true, { spokenLang: 'sr', markSpokenExplicit: false }, 'fr', true],
  ['the language listened to, without any other', false, undefined, 'es', false],
  ['a plain language, as a choice', false, 'it', 'it', true],
])('entering a room speaks %s', async (_, choseBefore, spoken, language, isChoice) => {
  const { getMeetStore, setActiveRoom, setSpokenLangPref } = await start();
  if (choseBefore) setSpokenLangPref('fr');
  setActiveRoom(room('meeting'), 'es', spoken);
  expect(getMeetStore()).toMatchObject({ spokenLang: language, spokenLangExplicit: isChoice, stageStatus: 'on_stage' });
  // Leaving with another language must not touch the spoken one: "hu" appears nowhere in the
  // result.
  setActiveRoom(null, 'hu');
  expect(getMeetStore()).toMatchObject({ spokenLang: language, activeRoom: null, stageStatus: 'idle' });
});

test('each room has its own chat, in which every message stands once', async () => {
  const { appendLocalChatMessage, getMeetStore, mergeIncomingChatMessage, setActiveRoom, subscribeMeetStore } =
    await start();
  // A demo webinar opens with three messages. Entering the real one afterwards must drop them, so
  // the message added next stands alone.
  setActiveRoom(room('webinar', true), 'de');
  expect(getMeetStore().chatMessages).toHaveLength(3);
  setActiveRoom(room('webinar'), 'de');
  appendLocalChatMessage('Anna', 'Hallo', 'de');
  expect(getMeetStore().chatMessages).toMatchObject([{ authorName: 'Anna', translations: { de: 'Hallo' } }]);

  const message = { id: 'm1', authorName: 'Bao', authorLang: 'vi', body: 'Chào', translations: {}, createdAt: '' };
  const listener = vi.fn();
  const release = subscribeMeetStore(listener);
  mergeIncomingChatMessage(message);
  const before = getMeetStore();
  mergeIncomingChatMessage(message);
  // `toBe` compares identity: a message with a known id must leave the very same state object, so
  // that listeners aren't called for nothing.
  expect(getMeetStore()).toBe(before);
  // Released before leaving the room, which changes the store too. The one call counted is thus
  // the first merge.
  release();
  setActiveRoom(null, 'de');
  expect(listener).toHaveBeenCalledTimes(1);

  // Of 600 more messages the chat keeps 500, with the newest still at the end.
  for (let number = 0; number < 600; number += 1) mergeIncomingChatMessage({ ...message, id: `flood-${number}` });
  expect(getMeetStore().chatMessages).toHaveLength(500);
  expect(getMeetStore().chatMessages.at(-1)?.id).toBe('flood-599');
});

describe('two pages of one browser', () => {
  // Notices between pages now wait until a test advances the timers.
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test('keep the check-ins of both, made in the same moment, and of one session the latest', async () => {
    const { openPage, setItem } = openBrowser();
    const [one, other] = [await openPage(), await openPage()];
    // Neither page knows of the other's check-in yet. If each simply saved its own map, the later
    // write would erase the earlier one.
    await Promise.all([one.recordStepCheckin('s1', 'Called', 'pending'), other.recordStepCheckin('s2', 'Wrote')]);
    await vi.runAllTimersAsync();
    await other.recordStepCheckin('s1', 'Called twice');
    await vi.runAllTimersAsync();
    // Counted once both pages have settled. The name then costs exactly one write, and the first
    // page neither writes back nor calls its listeners over check-ins that haven't changed.
    const writes = setItem.mock.calls.length;
    const listener = vi.fn();
    one.subscribeMeetStore(listener);
    await other.setDisplayName('Anna');
    await vi.runAllTimersAsync();
    expect(setItem).toHaveBeenCalledTimes(writes + 1);
    expect(listener).not.toHaveBeenCalled();
    // The newly opened page shows that the merged check-ins are in the value store too, not just
    // in the memory of the two pages.
    for (const { getMeetStore } of [one, other, await openPage()]) {
      expect(getMeetStore().checkins).toMatchObject({ s1: { note: 'Called twice' }, s2: { note: 'Wrote' } });
    }
  });

  // The numbers move the clock before the second note and before the confirmation of the first.
  // With the clock an hour back, the newer note carries an earlier time; in the other row the old
  // note is confirmed a millisecond after the new one was written. Comparing times alone would
  // pick the wrong note in either case.
  test.each([
    ['after the clock was set back', -3_600_000, 0],
    ['while the one before it is confirmed', 0, 1],
  ])('keep the latest note, written %s', async (_, before, after) => {
    const { openPage } = openBrowser();
    const [one, other] = [await openPage(), await openPage()];
    await one.recordStepCheckin('s1', 'Called', 'pending');
    await vi.advanceTimersByTimeAsync(1000);
    vi.setSystemTime(Date.now() + before);
    await other.recordStepCheckin('s1', 'Called twice');
    vi.setSystemTime(Date.now() + after);
    // This page hasn't heard of the other's yet.
    await one.recordStepCheckin('s1', 'Called', 'synced');
    await vi.runAllTimersAsync();
    for (const { getMeetStore } of [one, other]) expect(getMeetStore().checkins.s1?.note).toBe('Called twice');
  });

  test('share their reminders, set or removed', async () => {
    const { openPage } = openBrowser();
    const [one, other] = [await openPage(), await openPage()];
    await one.setSessionReminder('s1', 'first');
    await one.setSessionReminder('s2', 'second');
    await vi.runAllTimersAsync();
    // A removal has to reach the other page as well, or its copy would bring the reminder back.
    // "s1" is removed and set again before any notice arrives, "s3" set and removed; only the last
    // step of each may count.
    await other.setSessionReminder('s1', null);
    await other.setSessionReminder('s1', 'third');
    await other.setSessionReminder('s3', 'fourth');
    await other.setSessionReminder('s3', null);
    await vi.runAllTimersAsync();
    const reminders = { s1: 'third', s2: 'second' };
    for (const { getMeetStore } of [one, await openPage()]) expect(getMeetStore().reminders).toEqual(reminders);
  });

  test('follow what a link brings of the programme that both show, and answer nothing', async () => {
    const { openPage, setItem } = openBrowser();
    const program = { slug: 'growth', title: { en: 'Growth' }, passToken: 'old', sessions: [], isDemo: false };
    const joining = await openPage();
    await joining.setSavedProgram(program);
    // Opened after the programme was saved, so both pages start with it.
    const [open, inDemo] = [await openPage(), await openPage()];
    inDemo.enableDemoExperience('en');
    const demo = inDemo.getMeetStore().savedProgram;
    const renewed = { ...program, passToken: 'new' };
    // The first link renews the pass of the programme that `open` shows. The second has the slug
    // of the demo, so the demo page could take it for its own, but must not.
    const links = [renewed, { ...program, slug: demo?.slug ?? '' }];
    for (const link of links) {
      await joining.setSavedProgram(link);
      await vi.runAllTimersAsync();
    }
    expect(open.getMeetStore().savedProgram).toEqual(renewed);
    // Identity again: the demo's programme isn't replaced, not even by an equal one.
    expect(inDemo.getMeetStore().savedProgram).toBe(demo);
    // One write for the first save and one for each link, three in all: a page that hears of a
    // change must not save it again, or pages would keep answering each other.
    expect(setItem).toHaveBeenCalledTimes(1 + links.length);
  });
});

test('the demo is live whenever it starts, and leaves what the user chose', async () => {
  const values = memoryStore();
  const { enableDemoExperience, getMeetStore, setDisplayName, setEarLangPref } = await start(values);
  await setEarLangPref('fr');
  enableDemoExperience('sr-Latn');
  const { activeRoom, displayName, earLang, savedProgram } = getMeetStore();
  // The name is filled in because none was set, while the chosen "fr" stays although the demo
  // starts in "sr-Latn". The referral code follows the demo's language.
  expect({ displayName, earLang, referral: savedProgram?.referralCode }).toEqual({
    displayName: 'Greta Holm',
    earLang: 'fr',
    referral: 'tl-sr-742',
  });
  const live = savedProgram?.sessions.find(({ status }) => status === 'live');
  expect(activeRoom).toMatchObject({ webinarId: live?.id, title: live?.title['sr-Latn'], livekitUrl: null });
  // The live session must have begun less than 16 minutes ago by the current clock, so its start
  // can't be a fixed date.
  expect(Date.now() - Date.parse(live?.startsAt ?? '')).toBeLessThan(16 * 60_000);
  // The demo's programme stays in memory, so a restart doesn't bring it back.
  expect(await values.getItem('tallora.saved_program.v1')).toBeNull();
  await setDisplayName(' Anna ');
  enableDemoExperience('ja');
  // The user's name wins over the demo's, and starting the demo strips the blanks around it.
  expect(getMeetStore().displayName).toBe('Anna');
});
