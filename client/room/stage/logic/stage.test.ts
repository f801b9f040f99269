/*
 * Drives the logic of the stage against a fake room and a fake service, and checks what the user
 * would see, what the others are sent and what the service is asked. A test builds a stage with
 * `fakeStage`, acts on it as the user, the room or the service would, and reads the outcome from
 * `view()`, the stage's state, the meet store or `localParticipant.sent`. The clock is fake and
 * moves when a test moves it, so polls, delays and expiries can be checked exactly. Answers of the
 * service are often held back as open promises, which lets a test give them late, out of order or
 * after the room was left.
 */
import { CALL_REACTION_TOPIC } from '@tallora/contracts/base-calls/calls/reactions';
import { ConnectionState, RoomEvent } from 'livekit-client';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { HostWaitingLists } from '../../../core/service/meetings';
import type { StaffHost } from '../../../core/state/types';
import { FakeParticipant, FakeRoom } from '../../testing/fake-room';
import { fakeStage } from '../../testing/fake-stage';
import { sampleMeeting, sampleWebinar } from '../../testing/sample-session';
import { hasUnread } from './chat';

// The fake clock has to be in place before a stage is built, or the timers which that stage starts
// would run in real time. Vitest calls the returned function after the test, so that the next one
// begins with fresh timers.
beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

/**
 * Lets promise callbacks run, and timers that are due already, without moving the clock. Tests use
 * it after an answer was given, because its effects come in later microtasks and not within the
 * call that resolves or rejects it.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

/** What the others were told about the user's hand: up or down. */
const toldHands = ({ localParticipant }: FakeRoom) =>
  localParticipant.sent.map(({ text }) => JSON.parse(text)).flatMap(({ kind, up }) => (kind === 'hand' ? up : []));

describe('the way onto a webinar’s stage', () => {
  // Builds a webinar in which a hand request stays open until the test answers it. `answers` holds
  // one entry for each request in the order of sending, so `answers[0]` belongs to the first
  // press. `status` is a function because the status has to be read anew after every step.
  function webinar(stageStatus = 'idle') {
    const room = FakeRoom.with();
    const { app, stage, stop, view } = fakeStage(sampleWebinar, room, { stageStatus });
    const answers: { resolve: (answer: { status: string }) => void; reject: () => void }[] = [];
    app.submitStageHandRequest.mockImplementation(
      () => new Promise((resolve, reject) => answers.push({ resolve, reject: () => reject(new Error('refused')) })),
    );
    return { room, app, stage, stop, view, answers, status: () => app.getMeetStore().stageStatus };
  }

  test('raising the hand tells the room and the service', async () => {
    const { room, app, stage, status } = webinar();
    stage.actions.handleToggleHand();
    expect(status()).toBe('raised');
    // The text is compared as a string, so the order of the keys in the packet counts too.
    expect(room.localParticipant.sent).toEqual([
      { topic: CALL_REACTION_TOPIC, text: '{"kind":"hand","up":true,"senderName":"Greta Holm"}' },
    ]);
    expect(app.submitStageHandRequest).toHaveBeenCalledWith(
      expect.objectContaining({ webinarId: 'web-1', passToken: 'pass', raised: true }),
    );
  });

  // Every row is another way for a raised hand to come down. The expected `[true, false]` also
  // rules out repeats: the room hears once that the hand went up and once that it went down,
  // whichever path was taken.
  test.each<[string, (fake: ReturnType<typeof webinar>) => unknown]>([
    ['lowers it', ({ stage }) => stage.actions.handleToggleHand()],
    ['is refused', ({ answers }) => answers[0]?.reject()],
    ['declines', ({ stage }) => stage.actions.handleDeclineStage()],
    ['goes on stage', ({ stage }) => stage.actions.handleAcceptStage()],
    ['comes off the stage', ({ stage }) => stage.actions.handleLeaveStage()],
    ['is sent off by the service', ({ app }) => app.setStageStatus('idle')],
  ])('a hand is down for everybody when its owner %s', async (_case, act) => {
    const fake = webinar();
    fake.stage.actions.handleToggleHand();
    act(fake);
    await settle();
    expect(fake.view().participants[0]?.handRaised).toBe(false);
    expect(toldHands(fake.room)).toEqual([true, false]);
  });

  // The right to publish is read when the room reports its connection, so the permissions have to
  // be changed before the event. The service gets `raised: false` as well, otherwise it would go
  // on counting the viewer as somebody on the stage or asking for it.
  test('a viewer who comes back without the right to speak has left the stage, and may ask for it again', () => {
    const { room, app, status } = webinar('on_stage');
    room.localParticipant.permissions = { canPublish: false };
    room.emit(RoomEvent.Connected);
    expect(status()).toBe('idle');
    expect(app.submitStageHandRequest).toHaveBeenCalledWith(expect.objectContaining({ raised: false }));
  });

  // The columns are the status before the press, the answer of the service, and the status after
  // it; a null answer stands for a rejected request. A rejection brings back the status from
  // before the press, so `invited` stays `invited` instead of falling to `idle`, while an answer
  // that arrives decides by its own status.
  test.each([
    ['idle', { status: 'raised' }, 'raised'],
    ['idle', { status: 'cancelled' }, 'idle'],
    ['idle', { status: 'ended' }, 'ended'],
    ['idle', null, 'idle'],
    ['invited', null, 'invited'],
    ['ended', { status: 'cancelled' }, 'idle'],
  ])('from %j the answer %j leads to %j', async (before, answer, after) => {
    const { stage, answers, status } = webinar(before);
    stage.actions.handleToggleHand();
    if (answer) answers[0]?.resolve(answer);
    else answers[0]?.reject();
    await settle();
    expect(status()).toBe(after);
  });

  // The request for the raised hand is still open when the invitation comes and is accepted. Its
  // late answer `raised` would move the user from `on_stage` back to a mere raised hand if it were
  // applied without a look at what happened since. The camera stays off here because `stageCamera`
  // was not set.
  test('a slow answer never takes somebody off the stage whom it was not asked about', async () => {
    const { room, app, stage, answers, status } = webinar();
    stage.actions.handleToggleHand();
    app.setStageStatus('invited');
    await stage.actions.handleAcceptStage();
    answers[0]?.resolve({ status: 'raised' });
    await settle();
    expect(status()).toBe('on_stage');
    expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: false });
  });

  // Three presses raise, lower and raise the hand again. The first two answers would both lead to
  // `idle`, but they belong to presses that are out of date, and the third is still open, so the
  // hand stays `raised`.
  test('only the newest press gets its answer', async () => {
    const { stage, answers, status } = webinar();
    for (let press = 0; press < 3; press += 1) stage.actions.handleToggleHand();
    answers[0]?.reject();
    answers[1]?.resolve({ status: 'cancelled' });
    await settle();
    expect(status()).toBe('raised');
  });

  // The meet store is still readable after `stop()`, so a late rejection could still write to it.
  // In a room that goes on, the same rejection would set the status back to `idle`; here `raised`
  // has to remain.
  test('an answer for a room that was left changes nothing in the next one', async () => {
    const { stage, stop, answers, status } = webinar();
    stage.actions.handleToggleHand();
    stop();
    answers[0]?.reject();
    await settle();
    expect(status()).toBe('raised');
  });

  // `stageCamera` is set first, so that both devices are on and there is something to switch off.
  // Leaving must not wait for the connection: devices, status and the message to the service are
  // all expected to follow while the room is still reconnecting.
  test('leaving the stage switches everything off, also while the connection is gone', async () => {
    const { room, app, stage, status } = webinar('invited');
    stage.change({ stageCamera: true });
    await stage.actions.handleAcceptStage();
    expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: true });
    room.state = ConnectionState.Reconnecting;
    stage.actions.handleLeaveStage();
    await settle();
    expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: false });
    expect(status()).toBe('idle');
    expect(app.submitStageHandRequest).toHaveBeenCalledWith(expect.objectContaining({ raised: false }));
  });

  // `handleAcceptStage` is deliberately not awaited before the user leaves. Accepting goes on
  // after the microphone has started, and would switch on the camera of somebody who is no longer
  // on the stage if it relied on what it knew at the beginning.
  test('the camera stays off when the user leaves the stage while the microphone starts', async () => {
    const { room, stage } = webinar('invited');
    stage.change({ stageCamera: true });
    const accepting = stage.actions.handleAcceptStage();
    stage.actions.handleLeaveStage();
    await accepting;
    expect(room.localParticipant.isCameraEnabled).toBe(false);
  });
});

// The first press switches the microphone on while connected. Without a connection the second
// press switches it off and the third, which would switch it on, has no effect. Had the second
// been ignored as well, the microphone would still be on at the end.
test('without a connection the microphone can be switched off but not on', async () => {
  const room = FakeRoom.with();
  const { stage } = fakeStage(sampleMeeting, room);
  stage.actions.toggleMicrophone();
  room.state = ConnectionState.Reconnecting;
  stage.actions.toggleMicrophone();
  stage.actions.toggleMicrophone();
  await settle();
  expect(room.localParticipant.isMicrophoneEnabled).toBe(false);
});

// The device counts as enabled, yet its media track is muted from outside. The last check shows
// two things: the press did not switch the microphone off behind the user's back, and the state of
// the track is read afresh for each view, since no event is emitted when the mute ends.
test('a microphone that the system has muted is shown as off, and no press changes that', async () => {
  const room = FakeRoom.with();
  const { stage, view } = fakeStage(sampleMeeting, room);
  const microphone = room.localParticipant.publish();
  room.localParticipant.isMicrophoneEnabled = true;
  microphone.audioTrack.mediaStreamTrack.muted = true;
  stage.actions.toggleMicrophone();
  await settle();
  expect(view().participants[0]?.micMuted).toBe(true);
  microphone.audioTrack.mediaStreamTrack.muted = false;
  expect(view().participants[0]?.micMuted).toBe(false);
});

describe('a host', () => {
  const staffHost: StaffHost = {
    accessToken: 'host-token',
    refreshToken: '',
    displayName: 'Greta Holm',
    workspaces: [{ tenantId: 't', name: 'Team' }],
    selectedTenantId: 't',
  };
  // One outside guest and nobody inside, which is the one combination for which `stageView` fills
  // in `onlyGuest`.
  const lists: HostWaitingLists = {
    waitingRoom: true,
    locked: false,
    externalWaiting: [{ id: 'pass-1', displayName: 'Layla Haddad', preferredLang: 'ar' }],
    internalWaiting: [],
  };
  const hosted = { ...sampleMeeting, isHost: true };

  // The first question comes with the stage itself and the second after 4.5 seconds. With the list
  // open two more follow within 2.5 seconds, and none while the room reconnects. The fifth comes
  // from `moveTo('active')` alone, because `stop()` follows at the same moment of the fake clock,
  // and the minute after it adds nothing.
  test('asks who waits at once and then regularly, more often while looking at the list', async () => {
    const { app, stage, moveTo, stop } = fakeStage(hosted, FakeRoom.with(), { staffHost });
    const { fetchExternalMeetingWaiting: fetchLists } = app;
    expect(fetchLists).toHaveBeenCalledWith({ code: 'k7m-9p2', accessToken: 'host-token' });
    vi.advanceTimersByTime(4500);
    expect(fetchLists).toHaveBeenCalledTimes(2);
    stage.openSheet('participants');
    vi.advanceTimersByTime(2500);
    expect(fetchLists).toHaveBeenCalledTimes(4);
    moveTo('reconnecting');
    vi.advanceTimersByTime(60_000);
    expect(fetchLists).toHaveBeenCalledTimes(4);
    moveTo('active');
    stop();
    vi.advanceTimersByTime(60_000);
    expect(fetchLists).toHaveBeenCalledTimes(5);
  });

  // Each row lacks one of the conditions for a waiting room: being the host, having an account, a
  // real meeting instead of the demo, a meeting instead of a webinar. The lock is pressed as well,
  // so that a command can't slip through where the polling is held back.
  test.each([
    ['a guest', sampleMeeting, staffHost],
    ['a host without an account', hosted, null],
    ['a host of the demo', { ...hosted, isDemo: true }, staffHost],
    ['a webinar’s host', { ...sampleWebinar, isHost: true }, staffHost],
  ])('%s has no waiting room', async (_case, session, account) => {
    const { app, stage, view } = fakeStage(session, FakeRoom.with(), { staffHost: account });
    await stage.waitingRoom.handleToggleLock(true);
    expect(app.fetchExternalMeetingWaiting).not.toHaveBeenCalled();
    expect(app.mutateExternalMeetingWaiting).not.toHaveBeenCalled();
    expect(view().isHost).toBe(false);
  });

  // The guest leaves the list as soon as the host presses, before the service confirms. A poll may
  // have been asked before that and still name him, so lists are judged by when they were asked
  // for, not by when they arrive.
  test('lets the only guest in, who does not come back with a poll from before or during the command', async () => {
    const { app, stage, view } = fakeStage(hosted, FakeRoom.with(), { staffHost });
    const answers: ((lists: HostWaitingLists) => void)[] = [];
    app.fetchExternalMeetingWaiting.mockImplementation(
      () => new Promise((resolve) => answers.push((lists) => resolve({ status: 'listed', lists }))),
    );
    // Gets its real value when the command is sent; the empty function merely keeps the variable
    // callable until then.
    let confirm = (_answer: { status: 'done' }) => {};
    app.mutateExternalMeetingWaiting.mockImplementation(() => new Promise((resolve) => (confirm = resolve)));
    stage.change({ waitingLists: lists });
    expect(view()).toMatchObject({ waitingCount: 1, onlyGuest: 'pass-1' });

    // This poll, `answers[0]`, is asked before the command. The two intervals after the press add
    // `answers[1]` and `answers[2]` while the command is still open.
    vi.advanceTimersByTime(4500);
    const admission = stage.waitingRoom.handleAdmitExternal('pass-1', true);
    expect(view().waitingCount).toBe(0);
    vi.advanceTimersByTime(2 * 4500);
    answers[0]?.(lists);
    answers[1]?.(lists);
    await settle();
    confirm({ status: 'done' });
    await settle();
    // Asked during the command but answered after its confirmation. It still lists the guest and
    // has to be dropped like the other two.
    answers[2]?.(lists);
    await settle();
    expect(view().waitingCount).toBe(0);
    expect(app.mutateExternalMeetingWaiting).toHaveBeenCalledWith({
      code: 'k7m-9p2',
      accessToken: 'host-token',
      payload: { op: 'admitExternal', passId: 'pass-1', admit: true },
    });
    // The clock hasn't moved since the confirmation, so this fourth request was made because of
    // it. It is the first whose list counts: one person waits, but inside the workspace, hence
    // `onlyGuest` is null although `waitingCount` is 1.
    answers[3]?.({ ...lists, externalWaiting: [], internalWaiting: [{ userId: 'u', displayName: 'Vesna' }] });
    await admission;
    expect(view()).toMatchObject({ waitingCount: 1, onlyGuest: null });
  });

  describe('whose access runs out in the meeting', () => {
    const renewed = { status: 'granted', host: { ...staffHost, accessToken: 'new-token' } } as const;

    /** The service has told who waits, and takes only that access from now on. */
    async function expiredAccess(valid: string) {
      // The first poll still succeeds, so the state holds `lists` before the access expires.
      // Afterwards a valid request brings `locked: true`, which lets a test tell a list fetched
      // with new access from the old one.
      const { app, stage } = fakeStage(hosted, FakeRoom.with(), { staffHost });
      app.fetchExternalMeetingWaiting.mockResolvedValue({ status: 'listed', lists });
      await vi.advanceTimersByTimeAsync(4500);
      app.fetchExternalMeetingWaiting.mockImplementation(async ({ accessToken }) =>
        accessToken === valid ? { status: 'listed', lists: { ...lists, locked: true } } : { status: 'unauthorized' },
      );
      app.mutateExternalMeetingWaiting.mockImplementation(async ({ accessToken }) => ({
        status: accessToken === valid ? 'done' : 'unauthorized',
      }));
      return { app, stage, waitingLists: () => stage.state.get().waitingLists };
    }

    // A lost answer to the renewal is no refusal, so the next poll may ask for access again.
    test('gets new access, though one answer is lost, and what he pressed is done with it', async () => {
      const { app, stage, waitingLists } = await expiredAccess('new-token');
      app.refreshStaffHost.mockResolvedValue({ status: 'network_error' });
      await vi.advanceTimersByTimeAsync(4500);
      expect(app.refreshStaffHost).toHaveBeenCalledTimes(1);
      app.refreshStaffHost.mockResolvedValue(renewed);
      // Moves the clock without waiting for promises. The poll is therefore still open when the
      // lock is pressed, and both meet the expired access. They share one renewal, which makes two
      // in all with the lost one, and the command is then sent again with the new token.
      vi.advanceTimersByTime(4500);
      await stage.waitingRoom.handleToggleLock(true);
      expect(app.refreshStaffHost).toHaveBeenCalledTimes(2);
      const sentWith = app.mutateExternalMeetingWaiting.mock.calls.map(([{ accessToken }]) => accessToken);
      expect(sentWith).toEqual(['host-token', 'new-token']);
      expect(waitingLists()).toEqual({ ...lists, locked: true });
    });

    // No token is valid in these rows, so every renewal ends in failure, even one that is granted.
    // Asking again at each poll would never come to an end, therefore one attempt has to be
    // enough.
    test.each([
      ['no new access', { status: 'refused' }],
      ['new access that is refused as well', renewed],
      ['the same access again, which stays refused', { status: 'granted', host: staffHost }],
    ] as const)('sees that his presses did nothing when he gets %s, which is asked for once', async (_case, access) => {
      const { app, stage, waitingLists } = await expiredAccess('none');
      app.refreshStaffHost.mockResolvedValue(access);
      // Both presses are made before either is answered, and the list shows them at once. When
      // they fail, both changes have to be undone together: the guest is back and the lock is
      // open, exactly as in `lists`.
      const presses = [stage.waitingRoom.handleAdmitExternal('pass-1', true), stage.waitingRoom.handleToggleLock(true)];
      expect(waitingLists()).toMatchObject({ locked: true, externalWaiting: [] });
      await Promise.all(presses);
      expect(waitingLists()).toEqual(lists);
      await vi.advanceTimersByTimeAsync(60_000);
      expect(app.refreshStaffHost).toHaveBeenCalledTimes(1);
    });
  });
});

describe('chat', () => {
  // A draft of blanks is neither sent nor cleared, while a real text is trimmed first: ` Hello! `
  // goes out as `Hello!`. A blank display name gives way to `Guest`. The request to the service
  // carries a signal, so that leaving the room can cancel it.
  test('goes to the room, and in a webinar to the service as well', async () => {
    const room = FakeRoom.with();
    const { app, stage, stop } = fakeStage(sampleWebinar, room, { displayName: ' ' });
    stage.change({ chatDraft: '  ' });
    stage.chat.handleSendChat();
    expect(stage.state.get().chatDraft).toBe('  ');
    stage.change({ chatDraft: ' Hello! ' });
    stage.chat.handleSendChat();
    expect(stage.state.get().chatDraft).toBe('');
    expect(room.localParticipant.sent).toEqual([{ topic: undefined, text: 'Hello!' }]);
    expect(app.getMeetStore().chatMessages).toMatchObject([{ authorName: 'Guest', body: 'Hello!', authorLang: 'en' }]);
    const request = app.sendWebinarChatMessage.mock.lastCall?.[0];
    expect(request).toMatchObject({ webinarId: 'web-1', passToken: 'pass', body: 'Hello!', lang: 'en' });
    stop();
    expect(request?.signal?.aborted).toBe(true);
  });

  // The columns after the session say whether the room was ever connected, what is left in the
  // field, and how many messages are listed. A text stays in the field when the room had a
  // connection and lost it. A webinar that never had one can still reach the service, so its text
  // is taken.
  test.each([
    ['a meeting keeps its text in the field', sampleMeeting, true, 'Hello!', 0],
    ['a webinar keeps its text in the field', sampleWebinar, true, 'Hello!', 0],
    ['a webinar that never had one takes its text, for the service', sampleWebinar, false, '', 1],
    ['the demo takes its text', { ...sampleMeeting, isDemo: true }, false, '', 1],
  ])('without a connection %s', async (_, session, hadOne, draft, listed) => {
    const room = new FakeRoom();
    const { app, stage } = fakeStage(session, room);
    if (hadOne) await room.connect('', '');
    room.moveTo(hadOne ? ConnectionState.Reconnecting : ConnectionState.Connecting);
    stage.change({ chatDraft: 'Hello!' });
    stage.chat.handleSendChat();
    expect([stage.state.get().chatDraft, app.getMeetStore().chatMessages.length]).toEqual([draft, listed]);
  });

  // Sending is possible again 2200 ms after the last rejoin. The second rejoin comes 1000 ms after
  // the first, and 2199 ms later the text is still held back; counted from the first, that would
  // be 3199 ms and it would have gone out.
  test('a meeting keeps its text until the media client sends again, counted from the last rejoin', () => {
    const room = FakeRoom.with();
    const { app, stage, stop } = fakeStage(sampleMeeting, room);
    const rejoin = () => {
      room.moveTo(ConnectionState.Reconnecting);
      room.moveTo(ConnectionState.Connected);
      room.emit(RoomEvent.Reconnected);
    };
    stage.change({ chatDraft: 'Hello!' });
    for (const wait of [1000, 2199]) {
      rejoin();
      vi.advanceTimersByTime(wait);
      stage.chat.handleSendChat();
      expect([stage.state.get().chatDraft, app.getMeetStore().chatMessages]).toEqual(['Hello!', []]);
    }

    // Send is drawn anew only when the state tells of a change.
    const drawn: boolean[] = [];
    // Nothing but the clock changes in the last millisecond, so the state itself has to notify its
    // subscribers. Exactly one notice is expected, and `canSend()` must be true already when it
    // comes.
    stage.state.subscribe(() => drawn.push(stage.chat.canSend()));
    vi.advanceTimersByTime(1);
    expect(drawn).toEqual([true]);
    stage.chat.handleSendChat();
    expect(room.localParticipant.sent).toEqual([{ topic: undefined, text: 'Hello!' }]);

    // `stop()` has to clear the wait that is running, and a rejoin after it must not start
    // another.
    rejoin();
    stop();
    rejoin();
    expect(vi.getTimerCount()).toBe(0);
  });

  // Refused texts are collected above what the user is typing: `and` becomes `One\nand`, then
  // `One\nTwo\nand`. They also leave the list of messages, where `Three` remains. `hasUnread` is
  // true although that message was sent while the sheet was open.
  test('a webinar’s refused texts go back into the field in their order, before what was typed since', async () => {
    const { app, stage } = fakeStage(sampleWebinar, FakeRoom.with());
    const refusals: (() => void)[] = [];
    app.sendWebinarChatMessage.mockImplementation(() => new Promise((_, reject) => refusals.push(reject)));
    stage.openSheet('chat');
    for (const chatDraft of ['One', 'Two', 'Three']) {
      stage.change({ chatDraft });
      stage.chat.handleSendChat();
    }
    stage.closeSheet();
    stage.change({ chatDraft: 'and' });
    for (const refuse of refusals.slice(0, 2)) {
      refuse();
      await settle();
    }
    expect(stage.state.get().chatDraft).toBe('One\nTwo\nand');
    expect(app.getMeetStore().chatMessages).toMatchObject([{ body: 'Three' }]);
    expect(hasUnread(stage.state.get(), app.getMeetStore())).toBe(true);

    stage.change({ chatDraft: 'Four' });
    stage.chat.handleSendChat();
    refusals[2]?.();
    await settle();
    expect(stage.state.get().chatDraft, 'where the next text begins a line of its own').toBe('Three\n');
    // The user has replaced the text that came back, so `Three` is gone from the field and isn't
    // restored. The next refusal starts a new block at the top.
    stage.change({ chatDraft: 'In place of it' });
    refusals[3]?.();
    await settle();
    expect(stage.state.get().chatDraft).toBe('Four\nIn place of it');
  });

  // Opening the list of participants doesn't count as reading the chat. A message that arrives
  // while the chat is open is read at once and stays so after closing.
  test('is unread when it came while the sheet was closed, whatever else was opened', () => {
    const { app, stage } = fakeStage(sampleMeeting, FakeRoom.with());
    const isUnread = () => hasUnread(stage.state.get(), app.getMeetStore());
    const receive = () => app.appendLocalChatMessage('Ines', 'Hola', 'es');
    expect(isUnread()).toBe(false);
    receive();
    stage.openSheet('participants');
    stage.closeSheet();
    expect(isUnread()).toBe(true);
    stage.openSheet('chat');
    receive();
    expect(isUnread()).toBe(false);
    stage.closeSheet();
    expect(isUnread()).toBe(false);
    receive();
    expect(isUnread()).toBe(true);
  });
});

describe('reactions', () => {
  const emojis = ({ stage }: ReturnType<typeof fakeStage>) =>
    stage.reactions.floating.shown.get().map(({ emoji, from }) => [emoji, from]);

  // The seven come at 0 to 600 ms, and the seventh pushes out the first. At 3850 ms the second and
  // third, 3750 and 3650 ms old, are gone, while the fourth, at 3550 ms, still floats with the
  // three after it.
  test('float for a moment, six at the most', () => {
    const fake = fakeStage(sampleMeeting, FakeRoom.with());
    for (const emoji of ['1', '2', '3', '4', '5', '6', '7']) {
      fake.stage.reactions.onReaction('ines', { kind: 'emoji', emoji, senderName: 'Ines' });
      vi.advanceTimersByTime(100);
    }
    expect(emojis(fake)).toEqual(['2', '3', '4', '5', '6', '7'].map((emoji) => [emoji, 'Ines']));
    vi.advanceTimersByTime(3150);
    expect(emojis(fake)).toHaveLength(4);
    fake.stop();
    expect(vi.getTimerCount()).toBe(0);
  });

  // The sender's technical name is left out but his emoji still shows. Text is refused as a whole,
  // also when it begins with an emoji.
  test('never show a technical name, or words in place of an emoji', () => {
    const fake = fakeStage(sampleMeeting, FakeRoom.with());
    for (const emoji of ['👍', '❤️', '🇩🇪', 'Go away', '👍 да']) {
      fake.stage.reactions.onReaction('a', { kind: 'emoji', emoji, senderName: 'ext_pass_9' });
    }
    expect(emojis(fake)).toEqual([
      ['👍', undefined],
      ['❤️', undefined],
      ['🇩🇪', undefined],
    ]);
  });

  test('after a rejoin the others hear again whether the hand is up, as often as the media client may drop it', () => {
    const room = FakeRoom.with();
    const { stage, stop } = fakeStage(sampleMeeting, room);
    const { sent } = room.localParticipant;
    const rejoin = () => {
      // Emptied in place, because `sent` above refers to the same array. This also removes the
      // packet of the press itself, so what is counted comes from the rejoin alone.
      sent.length = 0;
      room.moveTo(ConnectionState.Connected);
      room.emit(RoomEvent.Reconnected);
      vi.advanceTimersByTime(10_000);
    };
    rejoin();
    expect(sent).toEqual([]);
    stage.reactions.handleToggleMeetingHand();
    rejoin();
    expect(toldHands(room)).toEqual([true, true, true]);
    // The hand goes down while nobody can be told, so the others still see it up. That is why a
    // lowered hand has to be repeated after this rejoin too.
    room.moveTo(ConnectionState.Reconnecting);
    stage.reactions.handleToggleMeetingHand();
    rejoin();
    expect(toldHands(room)).toEqual([false, false, false]);
    // Hands are looked up by `sid`, so under a new one the others have no raised hand to take
    // down, and nothing needs to be sent.
    room.localParticipant.sid = 'PA_again';
    rejoin();
    expect(toldHands(room)).toEqual([]);
    room.emit(RoomEvent.Reconnected);
    stop();
    expect(vi.getTimerCount()).toBe(0);
  });

  test('a newcomer alone hears of a hand that is up, and nobody that one is down whose owner has only just come', () => {
    const room = FakeRoom.with(new FakeParticipant('ben'));
    const { stage } = fakeStage(sampleMeeting, room);
    // Gives the recipients and the state of the hand for what was sent because of `event`. The
    // list is cleared first, which leaves out the packet of the press, and ten seconds pass so
    // that repeats would show up.
    const toldAfter = (event: () => void) => {
      room.localParticipant.sent.length = 0;
      event();
      vi.advanceTimersByTime(10_000);
      return room.localParticipant.sent.map(({ to, text }) => [to?.join(), JSON.parse(text).up]);
    };
    expect(toldAfter(() => room.emit(RoomEvent.Connected))).toEqual([]);
    expect(toldAfter(() => room.join(new FakeParticipant('tom')))).toEqual([]);
    stage.reactions.handleToggleMeetingHand();
    expect(toldAfter(() => room.join(new FakeParticipant('ines')))).toEqual([['ines', true]]);
  });

  // The hand is raised again in every round under the `sid` valid at that time. In the second
  // round the `sid` changes with no event at all, so the view has to miss the old hand by itself.
  test('a raised hand goes with its owner, also when he only changes his device, and with a lost connection', () => {
    const ines = new FakeParticipant('ines', { name: 'Ines' });
    const room = FakeRoom.with(ines);
    const { stage, view } = fakeStage(sampleMeeting, room);
    const leave = () => stage.reactions.onParticipantDisconnected(ines.sid);
    const comeBackUnreported = () => {
      ines.sid = 'PA_again';
    };
    for (const goes of [leave, comeBackUnreported, () => room.drop()]) {
      stage.reactions.onReaction(ines.sid, { kind: 'hand', up: true });
      expect(view().participants[1]?.handRaised).toBe(true);
      goes();
      expect(view().participants[1]?.handRaised).toBe(false);
    }
  });

  // The first change is drawn at once and opens a window of 500 ms. The two that follow are merged
  // and drawn at its end as `['ben']`, though `get()` knows them immediately. After another quiet
  // 500 ms the next change is drawn without delay.
  test('raised hands are known at once, and drawn at most twice a second and as they are in the end', () => {
    const { stage, stop } = fakeStage(sampleMeeting, FakeRoom.with());
    const { raisedHands } = stage.reactions;
    const drawn: string[][] = [];
    raisedHands.subscribe(() => drawn.push([...raisedHands.get()]));
    const turn = (identity: string, up: boolean) => stage.reactions.onReaction(identity, { kind: 'hand', up });

    turn('ines', true);
    turn('ben', true);
    turn('ines', false);
    expect([...raisedHands.get()]).toEqual(['ben']);
    expect(drawn).toEqual([['ines']]);
    vi.advanceTimersByTime(499);
    expect(drawn).toHaveLength(1);
    vi.advanceTimersByTime(1);
    expect(drawn).toEqual([['ines'], ['ben']]);

    vi.advanceTimersByTime(500);
    turn('ben', false);
    expect(drawn).toEqual([['ines'], ['ben'], []]);
    stop();
    expect(vi.getTimerCount()).toBe(0);
  });

  // The one packet sent is that of the hand, from before the connection was lost; the emoji floats
  // for the user without being sent.
  test('the user’s own show at once and are sent only when somebody can get them', () => {
    const room = FakeRoom.with();
    const fake = fakeStage(sampleMeeting, room);
    fake.stage.reactions.handleToggleMeetingHand();
    expect(fake.view().participants[0]?.handRaised).toBe(true);
    room.state = ConnectionState.Reconnecting;
    fake.stage.reactions.handleSendEmoji('🎉');
    expect(emojis(fake)).toEqual([['🎉', 'Greta Holm']]);
    expect(room.localParticipant.sent).toHaveLength(1);
  });
});

describe('the offer of an interpreter', () => {
  // The offer ends at 12 seconds and sets `nudgeDismissed`, which is what keeps the later `fr`
  // from being shown.
  test('goes by itself after a while and does not come back', () => {
    const { app, stage, view } = fakeStage(sampleMeeting, FakeRoom.with());
    stage.onForeignPromptLang('es');
    expect(view().promptLang).toBe('es');
    vi.advanceTimersByTime(11_999);
    expect(app.getMeetStore().nudgeDismissed).toBe(false);
    vi.advanceTimersByTime(1);
    stage.onForeignPromptLang('fr');
    expect(view().promptLang).toBeNull();
  });

  // Choosing an ear language hides the offer and ends its timer. Otherwise `nudgeDismissed` would
  // be set after 12 seconds although the offer never ran its time.
  test('is withdrawn when the user listens to one', () => {
    const { app, stage, view } = fakeStage(sampleMeeting, FakeRoom.with());
    stage.onForeignPromptLang('es');
    app.change({ earLang: 'en' });
    vi.advanceTimersByTime(12_000);
    expect(view().promptLang).toBeNull();
    expect(app.getMeetStore().nudgeDismissed).toBe(false);
  });
});

// Original words don't end the announcement, translated ones do. A change of language and a return
// to `active` each begin it anew, since a new wait for translated words starts. Without an ear
// language it ends at once, because `statusOf` asks for both.
test('the interpreter is announced until the first translated words, for five seconds at the most', () => {
  const { app, stage, moveTo, view } = fakeStage(sampleMeeting, FakeRoom.with(), { earLang: 'en' });
  const say = (isTranslation: boolean) =>
    stage.onCaptions(() => [{ id: '1', speaker: 'Ines', text: 'Hello', isTranslation, began: 0, since: 0 }]);
  const isAnnounced = () => view().status.key === 'earPreparing';
  expect(isAnnounced()).toBe(true);
  say(false);
  expect(isAnnounced()).toBe(true);
  say(true);
  expect(isAnnounced()).toBe(false);

  app.change({ earLang: 'de' });
  expect(isAnnounced()).toBe(true);
  vi.advanceTimersByTime(5000);
  expect(isAnnounced()).toBe(false);

  moveTo('reconnecting');
  moveTo('active');
  expect(isAnnounced()).toBe(true);
  app.change({ earLang: null });
  expect(isAnnounced()).toBe(false);
});

test('a slide packet changes what it names, until the room brings a slide of its own', () => {
  const session = {
    ...sampleWebinar,
    slideTitle: 'Habits',
    slideBullets: ['Ask'],
    slideImageUrl: 'https://a.example/1',
  };
  const { stage } = fakeStage(session, FakeRoom.with());
  // A field that is left out keeps its value, so the bullets remain, while an explicit null clears
  // the picture. A plain check for a missing value would confuse the two.
  stage.onSlideChange({ title: 'Prices', imageUrl: null });
  expect(stage.state.get().slide).toEqual({ title: 'Prices', bullets: ['Ask'], imageUrl: null });
});
