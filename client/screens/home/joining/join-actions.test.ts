/*
 * Presses the home screen's join actions against a fake app and a real form, and checks requests,
 * stored state and messages. Each test builds its own pair with `home`, sets the answers of the
 * fake service, runs an action and then reads both sides. The form holds what is typed, the wait
 * and the errors, while the app's store holds the name, languages, host, saved programme and room.
 * Much of it guards what must stay unchanged when a join fails or waits.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { MeetingJoinResult } from '../../../core/service/meetings';
import { sampleHost } from '../../../core/service/testing/fake-account';
import { JoinRequestError } from '../../../core/service/webinars';
import type { MeetState } from '../../../core/state/meet-store';
import type { SavedProgram, StaffHost } from '../../../core/state/types';
import { fakeApp, sampleProgram, sampleRoom } from '../testing/fake-app';
import { createJoinActions } from './join-actions';
import { createJoinForm, type JoinState } from './join-form';

/**
 * `stored` fills the app's store and `typed` the form. The typed values go in through `change`,
 * not `typeName`, so `nameTouched` stays false unless a test sets it. A new app and form for each
 * call keep one test's answers and state out of the next.
 */
function home(stored: Partial<MeetState> = {}, typed: Partial<JoinState> = {}) {
  const app = fakeApp(stored);
  const form = createJoinForm();
  form.change(typed);
  return { app, form, ...createJoinActions(app, form) };
}

/**
 * The spaces are meant: requests must carry "Anna", while the form keeps the text as it was typed.
 */
const anna = { code: 'k7m-9p2', name: ' Anna ' };

describe('the Join button', () => {
  // The language of the link is applied before the request is built, so "de" becomes the app's
  // language, the one to listen to and, without an explicit choice in the store, the spoken one.
  test('takes over the language of a link and still opens the waiting room that the answer leads to', async () => {
    const { app, form, handleJoin } = home(
      {},
      { code: 'https://tallora.example/m/W4T-8RN?t=pass&lang=de', name: 'Anna' },
    );
    app.joinExternalMeeting.mockResolvedValue({ status: 'waiting', passToken: 'newer pass' });
    await handleJoin();
    expect(app.getMeetLocale()).toBe('de');
    // The code arrives in lower case. Without a host the request also has an undefined
    // `accessToken`, which this comparison ignores.
    expect(app.joinExternalMeeting).toHaveBeenCalledWith({
      code: 'w4t-8rn',
      displayName: 'Anna',
      preferredLang: 'de',
      spokenLang: 'de',
      passToken: 'pass',
    });
    expect(app.getMeetStore()).toMatchObject({ displayName: 'Anna', earLang: 'de' });
    // The pass of the answer wins over that of the link; a later retry sends whatever is kept
    // here.
    expect(form.get()).toMatchObject({
      busy: false,
      joinError: null,
      waiting: { code: 'w4t-8rn', passToken: 'newer pass', preferredLang: 'de', status: 'waiting' },
    });
  });

  // An explicit choice comes before the app's language: "ru" is spoken although the user listens
  // in "en". The room gets both, as separate arguments.
  test('opens the room, speaking the language that the user once chose', async () => {
    const { app, handleJoin } = home({ spokenLang: 'ru', spokenLangExplicit: true }, anna);
    app.joinExternalMeeting.mockResolvedValue({ status: 'ready', room: sampleRoom() });
    await handleJoin();
    expect(app.joinExternalMeeting.mock.lastCall?.[0]).toMatchObject({ displayName: 'Anna', spokenLang: 'ru' });
    expect(app.setActiveRoom).toHaveBeenCalledWith(sampleRoom(), 'en', { spokenLang: 'ru' });
  });

  // The first press sets `busy` before it awaits anything, so the second returns at once. A flag
  // set only after the name was saved would let both requests out.
  test('joins once for two presses, however long the phone takes to save the name', async () => {
    const { app, handleJoin } = home({}, anna);
    await Promise.all([handleJoin(), handleJoin()]);
    expect(app.joinExternalMeeting).toHaveBeenCalledTimes(1);
  });

  // The code is checked before the name, so an empty form asks for the code only. The stored name
  // does not stand in for an empty field here, unlike at the saved programme's button.
  test.each<[string, Partial<JoinState>, JoinState['joinError']]>([
    ['nothing at all', { code: '', name: '' }, 'home.errorEmptyCode'],
    ['words that are no code', { code: 'hello world', name: 'Anna' }, 'home.errorEmptyCode'],
    ['no name, though one is stored', { code: 'k7m-9p2', name: ' ' }, 'home.errorEmptyName'],
  ])('asks for what is missing: %s', async (_, typed, joinError) => {
    const { app, form, handleJoin } = home({ displayName: 'Stored' }, typed);
    await handleJoin();
    expect(form.get().joinError).toBe(joinError);
    expect(app.focusNameField).toHaveBeenCalledTimes(joinError === 'home.errorEmptyName' ? 1 : 0);
    expect(app.joinExternalMeeting).not.toHaveBeenCalled();
  });

  // A refusal leaves no waiting room behind and releases the form, so that the user can press
  // again.
  test.each<[Exclude<MeetingJoinResult['status'], 'ready' | 'waiting'>, JoinState['joinError']]>([
    ['denied', 'home.waitingDenied'],
    ['locked', 'home.waitingLocked'],
    ['ended', 'home.errorEnded'],
    ['invalid_pass', 'home.errorInvalidPass'],
    ['not_found', 'home.errorNotFound'],
    ['network_error', 'home.errorNetwork'],
  ])('says why a meeting is %s', async (status, joinError) => {
    const { app, form, handleJoin } = home({}, anna);
    app.joinExternalMeeting.mockResolvedValue({ status });
    await handleJoin();
    expect(form.get()).toMatchObject({ joinError, waiting: null, busy: false });
  });
});

// The check of the old access answers `unauthorized`, which leads to a renewal. Then the join is
// sent with the stored access and, after `invalid_pass`, once more without it. Only if the guest's
// answer shows that the access was at fault, and the renewal was refused for good, is the host
// signed out. With "refused" and then "waiting" he is; with a second `invalid_pass` the link's
// pass was to blame, and a network error proves nothing.
test.each<[string, 'failed' | 'refused', Exclude<MeetingJoinResult['status'], 'ready'>[], StaffHost | null]>([
  ['waits as a guest when the service fails to renew it', 'failed', ['waiting'], sampleHost],
  ['waits as a guest where such access lets in nobody', 'failed', ['invalid_pass', 'waiting'], sampleHost],
  ['is signed out when it was refused for good', 'refused', ['invalid_pass', 'waiting'], null],
  ["stays signed in when the link's pass was refused", 'refused', ['invalid_pass', 'invalid_pass'], sampleHost],
  ['stays signed in when nobody says which', 'refused', ['invalid_pass', 'network_error'], sampleHost],
])("a host whose access has run out, at a colleague's meeting, %s", async (_, status, answers, staffHost) => {
  const { app, form, handleJoin } = home({ staffHost: sampleHost }, anna);
  app.fetchExternalMeetingWaiting.mockResolvedValue({ status: 'unauthorized' });
  app.refreshStaffHost.mockResolvedValue({ status });
  // The answers are used up in order: the first for the host, the second for the guest.
  for (const answer of answers) app.joinExternalMeeting.mockResolvedValueOnce({ status: answer });
  await handleJoin();
  const sentWith = app.joinExternalMeeting.mock.calls.map(([{ accessToken }]) => accessToken);
  // One answer expects just the request with the access "old"; two expect another without any.
  expect(sentWith).toEqual(['old', undefined].slice(0, answers.length));
  expect(form.get().waiting !== null).toBe(answers.includes('waiting'));
  expect(app.getMeetStore().staffHost).toBe(staffHost);
});

describe('a programme', () => {
  const link = { code: 'tallora.example/p/makers?t=link-pass', name: 'Anna' };

  // The fetched programme names no pass, so the one it was asked with is added before it is saved.
  // The seat in the live session is then built from that programme.
  test('is kept with the pass of its link, and its live session opens', async () => {
    const { app, handleJoin } = home({}, link);
    app.fetchSeriesPortal.mockResolvedValue(sampleProgram('live'));
    app.joinWebinarSession.mockResolvedValue(sampleRoom('webinar'));
    await handleJoin();
    expect(app.getMeetStore().savedProgram?.passToken).toBe('link-pass');
    expect(app.joinWebinarSession).toHaveBeenCalledWith({
      seriesSlug: 'makers',
      webinarIdOrSlug: 'buyers',
      passToken: 'link-pass',
      displayName: 'Anna',
      preferredLang: 'en',
    });
    // A webinar's room gets no spoken language, which a meeting's room does.
    expect(app.setActiveRoom).toHaveBeenCalledWith(sampleRoom('webinar'), 'en');
    expect(app.openSchedule).not.toHaveBeenCalled();
  });

  // The flag tells the schedule whether a live session was tried in vain. The failure is handed on
  // in this way, so `joinError` stays empty.
  test.each([
    ['nothing runs', 'upcoming', false],
    ['its live session lets nobody in', 'live', true],
  ] as const)('leads to the schedule when %s', async (_, status, liveJoinFailed) => {
    const { app, form, handleJoin } = home({}, link);
    app.fetchSeriesPortal.mockResolvedValue(sampleProgram(status));
    await handleJoin();
    expect(app.openSchedule).toHaveBeenCalledWith(liveJoinFailed);
    expect(form.get().joinError).toBeNull();
  });

  // The columns after the name are the link's query, what differs in the saved programme, the
  // passes sent in order and the pass kept at the end. A saved pass is borrowed only for the same
  // slug and never from a demo. If it is refused or unknown, a second request goes out without it;
  // a network failure says nothing about the pass, so nothing is retried or replaced.
  test.each<[string, string, Partial<SavedProgram>, (string | undefined)[], string | undefined]>([
    ['without a pass keeps the own one', '', {}, ['own'], 'own'],
    ['without a pass replaces one that is refused', '', { passToken: 'refused' }, ['refused', undefined], undefined],
    ['without a pass replaces one that is unknown', '', { passToken: 'unknown' }, ['unknown', undefined], undefined],
    ['that reaches no service keeps the own one', '', { passToken: 'unheard' }, ['unheard'], 'unheard'],
    ['with another pass replaces the own one', '?t=new', {}, ['new'], 'new'],
    ['to another programme sends it no pass', '', { slug: 'growth' }, [undefined], undefined],
    ['sends no pass of the demo', '', { isDemo: true }, [undefined], undefined],
  ])('a link %s', async (_, query, saved, sent, kept) => {
    const savedProgram = sampleProgram('upcoming', { passToken: 'own', ...saved });
    const { app, handleJoin } = home({ savedProgram }, { code: `tallora://p/makers${query}`, name: 'Anna' });
    // The pass alone decides the answer. A string is the reason of a failure, an object the
    // programme.
    app.fetchSeriesPortal.mockImplementation(async (_slug, pass) => {
      if (pass === 'refused') return 'invalid_pass';
      if (pass === 'unknown') return 'not_found';
      return pass === 'unheard' ? 'network' : sampleProgram('upcoming');
    });
    await handleJoin();
    expect(app.fetchSeriesPortal.mock.calls.map(([, pass]) => pass)).toEqual(sent);
    expect(app.getMeetStore().savedProgram).toMatchObject({ slug: 'makers', passToken: kept });
  });

  // Here the pass comes from the link itself, so a refusal is final and no request without it
  // follows. The saved programme is written only after a successful answer.
  test.each([
    ['not_found', 'home.errorNotFound'],
    ['invalid_pass', 'home.errorInvalidPass'],
    ['network', 'home.errorNetwork'],
  ] as const)('that does not come (%s) says why and leaves the saved one alone', async (reason, joinError) => {
    const { app, form, handleJoin } = home({ savedProgram: sampleProgram('live') }, link);
    app.fetchSeriesPortal.mockResolvedValue(reason);
    await handleJoin();
    expect(form.get().joinError).toBe(joinError);
    expect(app.setSavedProgram).not.toHaveBeenCalled();
  });
});

describe("the saved programme's button", () => {
  const savedProgram = sampleProgram('live', { passToken: 'pass' });

  // The typed name comes first and the stored one fills in for an empty field.
  test('joins under the stored name when the field is empty', async () => {
    const { app, handleJoinSavedProgram } = home({ savedProgram, displayName: 'Anna' });
    app.joinWebinarSession.mockResolvedValue(sampleRoom('webinar'));
    await handleJoinSavedProgram();
    expect(app.joinWebinarSession.mock.lastCall?.[0]).toMatchObject({ displayName: 'Anna', passToken: 'pass' });
    expect(app.getMeetStore().activeRoom).toEqual(sampleRoom('webinar'));
  });

  // A `JoinRequestError` is told by its code, another error as not found. The message goes to
  // `programError`, so the code field shows none.
  test.each([
    [new JoinRequestError('network', ''), 'home.errorNetwork'],
    [new JoinRequestError('ended', ''), 'home.errorEnded'],
    [new Error('No credentials'), 'home.errorNotFound'],
  ])('shows beside itself why it failed: %s', async (error, programError) => {
    const { app, form, handleJoinSavedProgram } = home({ savedProgram }, { name: 'Anna' });
    app.joinWebinarSession.mockRejectedValue(error);
    await handleJoinSavedProgram();
    expect(form.get()).toMatchObject({ programError, joinError: null, busy: false });
  });

  // The session's status is looked at before the name, so a missing name is no obstacle to the
  // schedule.
  test('opens the schedule without a name and without a request while nothing runs', async () => {
    const { app, handleJoinSavedProgram } = home({ savedProgram: sampleProgram('upcoming') });
    await handleJoinSavedProgram();
    expect(app.openSchedule).toHaveBeenCalledWith(false);
    expect(app.joinWebinarSession).not.toHaveBeenCalled();
  });
});

describe('while a room goes on, its name and its interpreter', () => {
  const savedProgram = sampleProgram('live');
  // This is both the state to start from and the one to compare with: as long as the room stays,
  // these values must too.
  const inRoom = { activeRoom: sampleRoom(), displayName: 'Anna', earLang: null, savedProgram };

  // Each row joins twice. The first join gets no room and must leave the store as it was; the
  // second gets one, and only then is "Ben" stored. A link's "de" becomes the listening language
  // with it, while the saved programme's button leaves that at null. The meeting's row has the
  // code of the current room, but another name, so it asks the service instead of unfolding.
  test.each([
    ['a meeting', 'tallora://m/k7m-9p2?lang=de', 'de'],
    ['a webinar', 'tallora://w/buyers?lang=de', 'de'],
    ['a programme', 'tallora://p/makers?lang=de', 'de'],
    ['the saved programme', null, null],
  ])('change only with a join that works: %s', async (_case, code, earLang) => {
    const { app, ...actions } = home(inRoom, { code: code ?? '', name: 'Ben' });
    const join = code ? actions.handleJoin : actions.handleJoinSavedProgram;
    app.fetchSeriesPortal.mockResolvedValue(savedProgram);
    await join();
    expect(app.getMeetStore()).toMatchObject(inRoom);
    app.joinExternalMeeting.mockResolvedValue({ status: 'ready', room: sampleRoom() });
    app.joinWebinarSession.mockResolvedValue(sampleRoom('webinar'));
    await join();
    expect(app.getMeetStore()).toMatchObject({ displayName: 'Ben', earLang });
  });

  // Both the code and the name are compared after tidying: "K7M-9P2" becomes lower case and "Anna
  // " loses its space. A second join would turn on what the user has switched off in the room, so
  // none is sent. The link's "de" leaves the interpreter alone.
  test.each([
    ['typed', 'K7M-9P2'],
    ['in a link', 'tallora://m/k7m-9p2?t=pass&lang=de'],
  ])('stay when the meeting is joined again under the same name: it unfolds. Its code is %s', async (_case, code) => {
    const { app, handleJoin } = home({ ...inRoom, roomMinimized: true }, { code, name: 'Anna ' });
    await handleJoin();
    expect(app.getMeetStore()).toMatchObject({ ...inRoom, roomMinimized: false });
    expect(app.joinExternalMeeting).not.toHaveBeenCalled();
  });

  // Waiting writes to the form alone. In a room, choosing "fr" or pasting a link with "ar" changes
  // the app's language but not `earLang`, and "Ben" is never stored because no new room opens.
  test('stay through a wait that is given up, and through a pasted link', async () => {
    const { app, handleJoin, chooseListeningLanguage, leaveWaitingRoom, handlePasteLink } = home(inRoom, {
      ...anna,
      name: 'Ben',
    });
    app.joinExternalMeeting.mockResolvedValue({ status: 'waiting' });
    await handleJoin();
    chooseListeningLanguage('fr');
    leaveWaitingRoom();
    app.readClipboard.mockResolvedValue('tallora://m/k7m-9p2?lang=ar');
    await handlePasteLink();
    expect(app.getMeetLocale()).toBe('ar');
    expect(app.getMeetStore()).toMatchObject(inRoom);
  });
});

describe('pasting and scanning', () => {
  // The hint and the focus wait on timers, which these tests move by hand. Real ones return
  // afterwards for the tests that follow.
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test('a pasted link fills the form, changes the language and joins nothing', async () => {
    const { app, form, handlePasteLink } = home({ displayName: 'Anna' });
    app.readClipboard.mockResolvedValue(' tallora://m/k7m-9p2?lang=ar \n');
    await handlePasteLink();
    expect(form.get()).toMatchObject({
      code: 'tallora://m/k7m-9p2?lang=ar',
      detected: { kind: 'meeting', codeOrSlug: 'k7m-9p2' },
    });
    expect(app.getMeetLocale()).toBe('ar');
    // A delayed focus would show up only after the timers have run. None is due, because the
    // stored name is enough.
    await vi.runAllTimersAsync();
    expect(app.focusNameField).not.toHaveBeenCalled();
    expect(app.joinExternalMeeting).not.toHaveBeenCalled();
  });

  // The second press comes at 2000 ms and starts the three seconds anew, so the hint ends at 5000
  // ms. It still stands at 4999 ms; had the first timer not been cleared, it would have gone at
  // 3000 ms.
  test('an empty clipboard says so for three seconds after the last press', async () => {
    const { form, handlePasteLink } = home({}, { code: 'typed' });
    await handlePasteLink();
    vi.advanceTimersByTime(2000);
    await handlePasteLink();
    vi.advanceTimersByTime(2999);
    expect(form.get()).toMatchObject({ code: 'typed', pasteHint: 'home.clipboardEmpty' });
    vi.advanceTimersByTime(1);
    expect(form.get().pasteHint).toBeNull();
  });

  const scanned = { raw: 'k7m-9p2', parsed: { kind: 'meeting', codeOrSlug: 'k7m-9p2' } } as const;

  test('a scanned code joins at once under the stored name', async () => {
    const { app, handleQrScanned } = home({ displayName: 'Anna' });
    await handleQrScanned(scanned);
    expect(app.joinExternalMeeting.mock.lastCall?.[0]).toMatchObject({ code: 'k7m-9p2', displayName: 'Anna' });
  });

  // The message appears at once, but the focus follows 150 ms after the sheets have gone. Checking
  // before and after that step pins the delay.
  test('a scanned code without a name waits for one, once the scanner is gone', async () => {
    const { app, form, handleQrScanned } = home();
    await handleQrScanned(scanned);
    expect(form.get()).toMatchObject({ code: 'k7m-9p2', joinError: 'home.errorEmptyName' });
    expect(app.focusNameField).not.toHaveBeenCalled();
    vi.advanceTimersByTime(150);
    expect(app.focusNameField).toHaveBeenCalledTimes(1);
    expect(app.joinExternalMeeting).not.toHaveBeenCalled();
  });
});

describe('the name', () => {
  // An empty stored name does not use up the one takeover, so "Stored" still gets in and "Newer"
  // no longer does. A field that the user has emptied counts as his and stays empty.
  test('is taken over from the last join once, and never from under the fingers', () => {
    const { form } = home();
    form.takeOverName('');
    form.takeOverName('Stored');
    form.takeOverName('Newer');
    expect(form.get().name).toBe('Stored');
    form.typeName('');
    form.takeOverName('Newest');
    expect(form.get().name).toBe('');
  });
});

// The app's language "fr" leaves the wait in "en"; only the listening language reaches it. The
// rest of the wait and the typed text, spaces included, come through unchanged.
test('another language keeps what was typed, and a wait goes on in it', async () => {
  const waiting = {
    code: 'a',
    displayName: 'Anna',
    preferredLang: 'en',
    status: 'waiting',
    reconnecting: false,
  } as const;
  const { form, chooseListeningLanguage, chooseAppLanguage } = home({}, { ...anna, waiting });
  chooseAppLanguage('fr');
  chooseListeningLanguage('de');
  expect(form.get()).toMatchObject({ ...anna, waiting: { ...waiting, preferredLang: 'de' } });
});

// The retry takes its code, name, pass and language from the wait, so the empty form does not
// matter. The new answer brings no pass, and the one just sent, "last", is kept for the next
// attempt.
test('trying again after a refusal asks with the last pass and the same language', async () => {
  const waiting = { code: 'a1b-2c3', displayName: 'Anna', passToken: 'last', preferredLang: 'de', reconnecting: false };
  const { app, form, handleRetry } = home({}, { waiting: { ...waiting, status: 'denied' } });
  app.joinExternalMeeting.mockResolvedValue({ status: 'waiting' });
  await handleRetry();
  expect(app.joinExternalMeeting.mock.lastCall?.[0]).toMatchObject({ passToken: 'last', preferredLang: 'de' });
  expect(form.get().waiting).toEqual({ ...waiting, status: 'waiting' });
});
