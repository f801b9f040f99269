/*
 * Checks how creating a meeting, switching its waiting room, entering it and signing in work
 * together. The join form, the card and the actions are the real ones; only the app beneath them
 * is a fake, whose service calls are mocks. A test fills the store and the card, queues the
 * answers, runs an action, and then compares the requests sent with what the store and the card
 * hold. Queued answers are used up in the order of the requests. The tokens tell the stages apart:
 * "old" is the stored access, "new" the renewed one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { HostAccess } from '../../../core/service/host-account';
import type { MeetingJoinResult, WaitingListsResult } from '../../../core/service/meetings';
import type { MeetState } from '../../../core/state/meet-store';
import type { StaffHost } from '../../../core/state/types';
import { createJoinForm } from '../joining/join-form';
import { fakeApp, sampleProgram, sampleRoom } from '../testing/fake-app';
import { createMeetingActions } from './create-meeting';
import { createHostSignIn } from './host-sign-in';
import { type CreatedMeeting, createMeetingCard } from './meeting-card';

/**
 * Two workspaces, with the first one selected, let a test see whether a later choice of "health"
 * reaches the request.
 */
const host: StaffHost = {
  accessToken: 'old',
  refreshToken: 'refresh',
  displayName: 'Greta',
  workspaces: [
    { tenantId: 'makers', name: 'Makers' },
    { tenantId: 'health', name: 'Health' },
  ],
  selectedTenantId: 'makers',
};
/**
 * The const assertion keeps status as the literal "created"; as a plain string it would not fit
 * the union of possible answers.
 */
const created = {
  status: 'created',
  id: '1',
  externalCode: 'x4h-8tq',
  publicUrl: 'https://tallora.example/m/x4h-8tq',
  waitingRoom: false,
  hostDisplayName: 'Anna Keller',
} as const;
/**
 * isOwn decides what the switch and the entry may do: a host's access can change his own meeting,
 * whereas the link of a meeting made as a participant leads to the sign-in instead.
 */
const ownMeeting = { externalCode: created.externalCode, publicUrl: created.publicUrl, isOwn: true };
const participantsMeeting = { ...ownMeeting, isOwn: false };
const withPass = sampleProgram('live', { passToken: 'pass' });

/**
 * Connects the parts in the same way as the app does. Handing goOnSignedIn to the sign-in lets a
 * test follow it into whatever was waiting for the account. Every call builds a new set, so no
 * test sees another's card or form.
 */
function meetingCard(stored: Partial<MeetState> = {}) {
  const app = fakeApp(stored);
  const form = createJoinForm();
  const card = createMeetingCard();
  const meeting = createMeetingActions(app, form, card);
  const signIn = createHostSignIn(app, card, meeting.goOnSignedIn);
  return { app, form, card, meeting, signIn };
}

// The fake timers replace the clock as well, which the countdown test needs in order to move the
// time without a tick.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

describe('creating a meeting', () => {
  test("a programme's participant needs no account, and the link is copied at once", async () => {
    const { app, meeting } = meetingCard({ savedProgram: withPass });
    app.createTalloraRoom.mockResolvedValue(created);
    await meeting.runCreate();
    // The whole request is compared, so a host's token or workspace sent along with the pass would
    // fail the test.
    expect(app.createTalloraRoom).toHaveBeenCalledWith({
      primarySpokenLang: 'en',
      waitingRoom: false,
      seriesSlug: 'makers',
      passToken: 'pass',
    });
    expect(app.copyText).toHaveBeenCalledWith(created.publicUrl);
    // The name comes from the answer's hostDisplayName, as nothing was typed or stored beforehand.
    expect(app.getMeetStore().displayName).toBe('Anna Keller');
    expect(meeting.copyNotice.get()).toBe(true);
    vi.advanceTimersByTime(1800);
    expect(meeting.copyNotice.get()).toBe(false);
  });

  // The third column counts the requests. Without a usable pass, or with the demo's, the sheet
  // opens before anything is sent. A refused pass costs one request, and there is no host whose
  // access could be renewed. In the last row the pass would do, but the waiting room needs a host,
  // so again nothing is sent.
  test.each([
    ['nobody is known', {}, 0],
    ['the programme is the demo', { savedProgram: { ...withPass, isDemo: true } }, 0],
    ['the pass is refused', { savedProgram: withPass }, 1],
    ['the guests are to wait for a host, which a participant is not', { savedProgram: withPass }, 0, true],
  ])('asks to sign in when %s', async (_, stored, requests, waitingRoom = false) => {
    const { app, card, meeting } = meetingCard(stored);
    card.change({ waitingRoom });
    app.createTalloraRoom.mockResolvedValue({ status: 'unauthorized' });
    await meeting.runCreate();
    expect(app.createTalloraRoom).toHaveBeenCalledTimes(requests);
    // The error stays null because the sheet itself is the answer, and creating is false again so
    // that the button can be used after closing it.
    expect(card.get()).toMatchObject({ signInOpen: true, creating: false, error: null });
  });

  test("a host's expired access is renewed once and kept", async () => {
    const { app, card, meeting } = meetingCard({ staffHost: host });
    // The first answer turns the old token down and the second accepts the renewed one, so exactly
    // two requests are expected, "old" and then "new".
    app.createTalloraRoom.mockResolvedValueOnce({ status: 'unauthorized' }).mockResolvedValueOnce(created);
    app.refreshStaffHost.mockResolvedValue({ status: 'granted', host: { ...host, accessToken: 'new' } });
    await meeting.runCreate();
    expect(app.createTalloraRoom.mock.calls.map(([{ accessToken }]) => accessToken)).toEqual(['old', 'new']);
    expect(app.getMeetStore().staffHost?.accessToken).toBe('new');
    expect(card.get().created).toEqual(ownMeeting);
  });

  // The columns are the host stored during the renewal, the workspaces asked for and the token
  // kept at the end. A newly chosen workspace is the same account, so the renewed token is merged
  // in and the second request goes to "health". After a sign-out or a change of account the
  // renewal belongs to nobody present: it is dropped and no second request follows.
  test.each([
    ['a workspace chosen', { ...host, selectedTenantId: 'health' }, ['makers', 'health'], 'new'],
    ['a sign-out', null, ['makers'], undefined],
    ['another account', { ...host, accessToken: 'other' }, ['makers'], 'other'],
  ])('%s while the access is renewed holds', async (_, meanwhile, workspaces, accessToken) => {
    const { app, card, meeting } = meetingCard({ staffHost: host });
    app.createTalloraRoom.mockResolvedValueOnce({ status: 'unauthorized' }).mockResolvedValueOnce(created);
    // The store is changed inside the mock, before it answers, which puts the user's action in the
    // middle of the renewal.
    app.refreshStaffHost.mockImplementation(async () => {
      await app.setStaffHost(meanwhile);
      return { status: 'granted', host: { ...host, accessToken: 'new' } };
    });
    await meeting.runCreate();
    expect(app.createTalloraRoom.mock.calls.map(([{ tenantId }]) => tenantId)).toEqual(workspaces);
    expect(app.getMeetStore().staffHost?.accessToken).toBe(accessToken);
    // A creation that was overtaken ends quietly: no error, no sheet, and the button is free
    // again.
    expect(card.get()).toMatchObject({ signInOpen: false, creating: false, error: null });
  });

  // Only "refused" says that the access is worthless. The other two answers leave that open, so
  // the host stays signed in and reads a network error instead.
  test.each([
    ['refused', null, { signInOpen: true, error: null }],
    ['failed', host, { signInOpen: false, error: 'home.errorNetwork' }],
    ['network_error', host, { signInOpen: false, error: 'home.errorNetwork' }],
  ] as const)('a host is signed out and asked again only by a refusal: %s', async (status, staffHost, shown) => {
    const { app, card, meeting } = meetingCard({ staffHost: host });
    app.createTalloraRoom.mockResolvedValue({ status: 'unauthorized' });
    app.refreshStaffHost.mockResolvedValue({ status });
    await meeting.runCreate();
    // toBe compares identity, so after a mere failure the very same host object must still be
    // stored.
    expect(app.getMeetStore().staffHost).toBe(staffHost);
    expect(card.get()).toMatchObject(shown);
  });

  // These answers have nothing to do with who is asking, so signing in would not help and the
  // sheet stays shut. The last row shows that a participant reads the same network error as a
  // host.
  test.each([
    ['rate_limited', { staffHost: host }, 'home.hostRateLimited'],
    ['error', { staffHost: host }, 'home.hostAuthError'],
    ['network_error', { staffHost: host }, 'home.errorNetwork'],
    ['network_error', { savedProgram: withPass }, 'home.errorNetwork'],
  ] as const)('whoever may create reads why it failed: %s', async (status, stored, error) => {
    const { app, card, meeting } = meetingCard(stored);
    app.createTalloraRoom.mockResolvedValue({ status });
    await meeting.runCreate();
    expect(card.get()).toMatchObject({ error, creating: false, signInOpen: false });
  });
});

describe('turning on the waiting room', () => {
  // The columns are the answers, the tokens sent, the switch afterwards and the error. Access is
  // renewed once at most: a second "unauthorized" puts the switch back and shows the network
  // error. "refused" leaves the switch on without an error, since it still holds for the next
  // meeting, whereas "error" turns it back.
  test.each([
    [['done'], ['old'], true, null],
    [['unauthorized', 'done'], ['old', 'new'], true, null],
    [['unauthorized', 'unauthorized'], ['old', 'new'], false, 'home.errorNetwork'],
    // Over, or another host's.
    [['refused'], ['old'], true, null],
    [['error'], ['old'], false, 'home.errorNetwork'],
  ] as const)('reaches the meeting whose link is shown: %j', async (answers, sent, waitingRoom, error) => {
    const { app, card, meeting } = meetingCard({ staffHost: host });
    card.change({ created: ownMeeting });
    for (const status of answers) app.mutateExternalMeetingWaiting.mockResolvedValueOnce({ status });
    app.refreshStaffHost.mockResolvedValue({ status: 'granted', host: { ...host, accessToken: 'new' } });
    await meeting.changeWaitingRoom(true);
    const { calls } = app.mutateExternalMeetingWaiting.mock;
    expect(calls.map(([{ accessToken }]) => accessToken)).toEqual(sent);
    expect(calls[0]?.[0]).toMatchObject({ code: 'x4h-8tq', payload: { op: 'waiting', enabled: true } });
    expect(card.get()).toMatchObject({ waitingRoom, error });
    // Turning the switch off changes only the card. The number of requests must stay what it was,
    // so a meeting that has its waiting room keeps it.
    await meeting.changeWaitingRoom(false);
    expect(calls, 'the meeting may be going on').toHaveLength(sent.length);
  });

  // The codes decide: if the active room has the code of the link shown, nothing is sent, and with
  // a different code one request goes out. The switch ends up on in both cases.
  test.each([
    ['leaves the meeting alone that the host is in', created.externalCode, 0],
    ['reaches the meeting whose link is shown from inside another', 'k7m-9p2', 1],
  ])('%s', async (_, codeOrSlug, sent) => {
    const activeRoom = { ...sampleRoom(), codeOrSlug };
    const { app, card, meeting } = meetingCard({ staffHost: host, activeRoom, roomMinimized: true });
    card.change({ created: ownMeeting });
    app.mutateExternalMeetingWaiting.mockResolvedValue({ status: 'done' });
    await meeting.changeWaitingRoom(true);
    expect(app.mutateExternalMeetingWaiting).toHaveBeenCalledTimes(sent);
    expect(card.get()).toMatchObject({ waitingRoom: true, error: null });
  });

  // The second column only completes the title. For a host, the change is sent once the meeting
  // has its code; no answer is set for it here, and the row expects the network error with the
  // switch back off. A participant may not change his meeting at all, so nothing is sent and the
  // sign-in opens.
  test.each([
    ['reaches it', 'host', { staffHost: host }, ['x4h-8tq'], { signInOpen: false, error: 'home.errorNetwork' }],
    ['asks to sign in', 'participant', { savedProgram: withPass }, [], { signInOpen: true, error: null }],
  ])('%s while the meeting of a %s is on its way', async (_, _who, stored, sent, shown) => {
    const { app, card, meeting } = meetingCard(stored);
    // Calling the switch from inside the mock makes the change fall between the request for the
    // meeting and its answer.
    app.createTalloraRoom.mockImplementation(async () => {
      await meeting.changeWaitingRoom(true);
      return created;
    });
    await meeting.runCreate();
    expect(app.mutateExternalMeetingWaiting.mock.calls.map(([{ code }]) => code)).toEqual(sent);
    expect(card.get()).toMatchObject({ waitingRoom: false, ...shown });
  });

  test("leads from a participant's link to a meeting of one's own, and never stays on above that link", async () => {
    const { app, card, meeting, signIn } = meetingCard({ savedProgram: withPass });
    // Setting codeSentTo by hand skips the address step, so that a complete code can be typed
    // straight away.
    card.change({ created: participantsMeeting, codeSentTo: 'greta@tallora.example' });
    await meeting.changeWaitingRoom(true);
    // The switch must not show "on" above a link whose meeting has no waiting room, so it stays
    // off while the wish waits for the sign-in.
    expect(card.get()).toMatchObject({ waitingRoom: false, signInOpen: true, error: null });

    app.signInStaffHost.mockResolvedValue({ status: 'granted', host });
    app.createTalloraRoom.mockResolvedValueOnce({ status: 'network_error' }).mockResolvedValue(created);
    signIn.typeCode('482915');
    // typeCode returns before its request is done. Advancing by no time at all still lets the
    // promises behind it settle.
    await vi.advanceTimersByTimeAsync(0);
    expect(card.get()).toMatchObject({ waitingRoom: false, signInOpen: false, error: 'home.errorNetwork' });
    await meeting.changeWaitingRoom(true);
    // Both creations ask for the waiting room although the card showed it as off: the first
    // carries the wish from before the sign-in, the second comes from pressing the switch again
    // after the network error.
    expect(app.createTalloraRoom.mock.calls.map(([{ waitingRoom }]) => waitingRoom)).toEqual([true, true]);
    expect(card.get()).toMatchObject({ waitingRoom: true, created: ownMeeting, error: null });
    expect(app.mutateExternalMeetingWaiting).not.toHaveBeenCalled();
  });
});

describe('entering the created meeting', () => {
  test('follows the answer as every join does: somebody who is no host may have to wait', async () => {
    const { app, form, card, meeting } = meetingCard({ earLang: 'de' });
    card.change({ created: participantsMeeting });
    app.joinExternalMeeting.mockResolvedValue({ status: 'waiting', passToken: 'pass' });
    await meeting.handleEnterRoom();
    // With no name typed or stored, "Host" is used, and the language is the stored earLang.
    expect(form.get().waiting).toMatchObject({ code: 'x4h-8tq', displayName: 'Host', preferredLang: 'de' });
    expect(card.get()).toMatchObject({ entering: false, error: null });
    app.joinExternalMeeting.mockResolvedValue({ status: 'locked' });
    // A room is now going on under the name "Host". The join that follows is locked, so the newly
    // typed "Anna" must not replace that name.
    app.setActiveRoom(sampleRoom());
    form.typeName('Anna');
    await meeting.handleEnterRoom();
    expect(card.get().error).toBe('home.waitingLocked');
    expect(app.getMeetStore().displayName, 'the name in the room that goes on').toBe('Host');
  });

  test('opens the room under the name in the field, as the signed-in host', async () => {
    const { app, form, card, meeting } = meetingCard({ staffHost: host, displayName: 'Stored' });
    card.change({ created: ownMeeting });
    // The field wins over the stored name, and the spaces around it are cut off: " Anna " is sent
    // and stored as "Anna".
    form.typeName(' Anna ');
    app.joinExternalMeeting.mockResolvedValue({ status: 'ready', room: sampleRoom() });
    await meeting.handleEnterRoom();
    expect(app.joinExternalMeeting.mock.lastCall?.[0]).toMatchObject({ displayName: 'Anna', accessToken: 'old' });
    expect(app.getMeetStore()).toMatchObject({ displayName: 'Anna', earLang: 'en', activeRoom: sampleRoom() });
  });

  const lost = { status: 'network_error' } as const;
  const expired = { status: 'unauthorized' } as const;
  const refused = { status: 'refused' } as const;
  const failed = { status: 'failed' } as const;
  const renewed = { status: 'granted', host: { ...host, accessToken: 'new' } } as const;
  const waiting = { status: 'waiting' } as const;
  const unknown = { status: 'invalid_pass' } as const;

  // The columns are the check of the access, its renewal, the answers to joining, the tokens sent
  // with each join, the token kept, and the meeting if it is not a participant's. As long as
  // nobody can say whether the access holds, no join is sent at all. In the last row the join with
  // "old" is turned down as invalid, the next goes without a token and is let in to wait, and the
  // host is no longer stored.
  test.each<[string, WaitingListsResult, HostAccess, MeetingJoinResult[], unknown[], string?, CreatedMeeting?]>([
    ['is renewed, and he waits like others', expired, renewed, [waiting], ['new'], 'new', ownMeeting],
    ['is not sent when nobody says whether it holds', lost, renewed, [], [], 'old'],
    ['is not sent when its renewal gets no answer', expired, lost, [], [], 'old'],
    ['is not sent when its renewal fails', expired, failed, [], [], 'old'],
    ['makes him a guest when its renewal is refused', expired, refused, [waiting], ['old'], 'old'],
    ['is given up where it lets in nobody', expired, refused, [unknown, waiting], ['old', undefined]],
  ])(
    "a host's access that has run out %s",
    async (_, check, renewal, answers, sent, kept, of = participantsMeeting) => {
      const { app, form, card, meeting } = meetingCard({ staffHost: host });
      card.change({ created: of });
      app.fetchExternalMeetingWaiting.mockResolvedValue(check);
      app.refreshStaffHost.mockResolvedValue(renewal);
      for (const answer of answers) app.joinExternalMeeting.mockResolvedValueOnce(answer);
      await meeting.handleEnterRoom();
      expect(app.joinExternalMeeting.mock.calls.map(([{ accessToken }]) => accessToken)).toEqual(sent);
      expect(app.getMeetStore().staffHost?.accessToken).toBe(kept);
      // Either the guest is waiting or the network error is shown, never both and never neither.
      expect(card.get().error).toBe(form.get().waiting ? null : 'home.errorNetwork');
    },
  );

  // Before his own meeting a host whose access is gone should not wait for himself. Both answers
  // therefore open the sign-in, and no waiting state is kept in the form.
  test.each(['waiting', 'locked'] as const)('a host without access signs in at his own door: %s', async (status) => {
    const { app, form, card, meeting, signIn } = meetingCard({ staffHost: host });
    card.change({ created: ownMeeting });
    app.refreshStaffHost.mockResolvedValue(refused);
    app.joinExternalMeeting.mockResolvedValueOnce({ status });
    await meeting.handleEnterRoom();
    expect(form.get().waiting).toBe(null);
    expect(card.get()).toMatchObject({ signInOpen: true, entering: false, error: null });

    app.signInStaffHost.mockResolvedValue(renewed);
    app.joinExternalMeeting.mockResolvedValueOnce({ status: 'ready', room: sampleRoom() });
    card.change({ codeSentTo: 'greta@tallora.example' });
    signIn.typeCode('482915');
    await vi.advanceTimersByTimeAsync(0);
    // The sign-in takes up the interrupted entry with the new token. It does not create a meeting,
    // although creating is what usually follows it.
    expect(app.joinExternalMeeting.mock.lastCall?.[0]).toMatchObject({ code: 'x4h-8tq', accessToken: 'new' });
    expect(app.getMeetStore().activeRoom).toEqual(sampleRoom());
    expect(app.createTalloraRoom).not.toHaveBeenCalled();
  });

  // The active room already has the code of the link, so entering only clears roomMinimized.
  // Joining again would be a second entry to the same room.
  test('unfolds the room that was entered before', async () => {
    const activeRoom = { ...sampleRoom(), codeOrSlug: created.externalCode };
    const { app, card, meeting } = meetingCard({ activeRoom, roomMinimized: true, displayName: 'Anna' });
    card.change({ created: ownMeeting });
    await meeting.handleEnterRoom();
    expect(app.getMeetStore()).toMatchObject({ activeRoom, roomMinimized: false });
    expect(app.joinExternalMeeting).not.toHaveBeenCalled();
    expect(card.get()).toMatchObject({ entering: false, error: null });
  });
});

describe('signing in', () => {
  // Reaches the code step by really sending an address, with spaces around it that must not arrive
  // in the requests. signInOpen is set by hand because no creation has asked for the sign-in here.
  async function codeStep() {
    const all = meetingCard();
    all.app.requestStaffHostOtp.mockResolvedValue('sent');
    all.card.change({ signInOpen: true });
    all.signIn.typeEmail(' greta@tallora.example ');
    await all.signIn.handleSendOtp();
    return all;
  }

  // A space between the digits, Arabic-Indic digits and Devanagari digits must all reach the
  // service as "482915".
  test.each(['482 915', '٤٨٢٩١٥', '४८२९१५'])('the code %s signs in and creates the meeting at once', async (code) => {
    const { app, card, signIn } = await codeStep();
    app.signInStaffHost.mockResolvedValue({ status: 'granted', host });
    app.createTalloraRoom.mockResolvedValue(created);
    signIn.typeCode(code);
    // Already true before anything is awaited: the sixth digit itself sends the code, without a
    // press on the button.
    expect(card.get().creating).toBe(true);
    await vi.advanceTimersByTimeAsync(0);
    expect(app.signInStaffHost).toHaveBeenCalledWith({ email: 'greta@tallora.example', code: '482915' });
    expect(app.createTalloraRoom.mock.lastCall?.[0]).toMatchObject({ accessToken: 'old', tenantId: 'makers' });
    expect(app.getMeetStore()).toMatchObject({ staffHost: host, displayName: 'Greta' });
    expect(card.get()).toMatchObject({ signInOpen: false, codeSentTo: null, code: '', creating: false });
    expect(card.get().created?.externalCode).toBe('x4h-8tq');
  });

  test('Enter pressed twice sends the address once, and the code as well', async () => {
    const { app, signIn } = meetingCard();
    app.requestStaffHostOtp.mockResolvedValue('sent');
    signIn.typeEmail('greta@tallora.example');
    // Both calls start before the first has its answer, so the second must be stopped by the state
    // that the first one set.
    await Promise.all([signIn.handleSendOtp(), signIn.handleSendOtp()]);
    expect(app.requestStaffHostOtp).toHaveBeenCalledTimes(1);
    signIn.typeCode('482915');
    signIn.submitCode();
    expect(app.signInStaffHost).toHaveBeenCalledTimes(1);
  });

  test('a wrong code stays to be mended, and neither a seventh digit nor Enter sends it a second time', async () => {
    const { app, card, signIn } = await codeStep();
    // Pressed once more behind the address.
    signIn.submitCode();
    // Enter on an empty code field is ignored and does not count as a wrong code.
    expect(card.get().signInError).toBe(null);
    signIn.typeCode('482915');
    await vi.advanceTimersByTimeAsync(0);
    expect(card.get()).toMatchObject({ code: '482915', signInError: 'home.hostCodeInvalid', creating: false });
    // A further digit behind a refused code does not make a new code of it, and Enter does not
    // repeat it; the count stays at one.
    signIn.typeCode('4829157');
    signIn.submitCode();
    expect(app.signInStaffHost).toHaveBeenCalledTimes(1);
    app.signInStaffHost.mockResolvedValue({ status: 'network_error' });
    // Taking a digit away and typing another makes a different code, and this one is sent, as the
    // second request.
    signIn.typeCode('48291');
    signIn.typeCode('482916');
    await vi.advanceTimersByTimeAsync(0);
    expect(app.signInStaffHost).toHaveBeenCalledTimes(2);
    expect(card.get()).toMatchObject({ code: '482916', signInError: 'home.errorNetwork', creating: false });
    // The field then holds twelve digits, 482916739015, of which the last six remain. A new code
    // pasted behind the old one thus replaces it.
    signIn.typeCode('482916 739 015');
    expect(card.get().code).toBe('739015');
  });

  test('another code may be asked for after a minute, also when the phone slept meanwhile', async () => {
    const { card } = await codeStep();
    expect(card.get().resendIn).toBe(60);
    vi.advanceTimersByTime(1000);
    expect(card.get().resendIn).toBe(59);
    // The clock jumps 40 seconds without a tick. With the two ticks of one second, 42 have passed,
    // and 60 - 42 leaves 18. Counting ticks alone would give 58, so the rest has to be worked out
    // from the time of sending.
    vi.setSystemTime(Date.now() + 40_000);
    vi.advanceTimersByTime(1000);
    expect(card.get().resendIn).toBe(18);
    vi.advanceTimersByTime(18_000);
    expect(card.get().resendIn).toBe(0);
    // No timer is left at zero, so the countdown has stopped itself and does not go on ticking
    // behind a finished wait.
    expect(vi.getTimerCount()).toBe(0);
  });

  // Whatever the reason, codeSentTo stays null, so the sheet remains at the address, and
  // sendingCode is false again so that it can be sent once more.
  test.each([
    ['rate_limited', 'home.hostRateLimited'],
    ['account_not_found', 'home.hostAuthError'],
    ['network_error', 'home.errorNetwork'],
  ] as const)('a code that is not sent says why: %s', async (answer, signInError) => {
    const { app, card, signIn } = meetingCard();
    app.requestStaffHostOtp.mockResolvedValue(answer);
    signIn.typeEmail('greta@tallora.example');
    await signIn.handleSendOtp();
    expect(card.get()).toMatchObject({ signInError, codeSentTo: null, sendingCode: false });
  });
});
