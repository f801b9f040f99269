/*
 * Drives a room session through its states with a fake room, a fake device and a fake clock.
 * `fakeSession` starts the session itself, so a test only has to let it settle, then breaks or
 * moves the connection with `room.drop` and `room.moveTo`. The results are read from the session's
 * state, from `log` for the order of the device's steps, and from `states` for the room states
 * passed through. An answer of the device that is replaced after `fakeSession` counts only for
 * steps not yet reached, which is why some tests call `retry` first.
 */
import { ConnectionState, DisconnectReason } from 'livekit-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeSession } from '../testing/fake-session';
import { sampleMeeting, sampleWebinar } from '../testing/sample-session';

/**
 * Without a URL and a token the run ends after its audio has started, before it would connect.
 */
const demo = { ...sampleMeeting, isDemo: true, livekitUrl: null, livekitToken: null };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Runs what is due and the promises that are waiting, but leaves the clock where it is, so no
 * active time is added.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

test('a meeting starts its audio, connects and turns on what the user allows', async () => {
  const { room, log, roomSession } = fakeSession();
  await settle();
  // The call mode has to come before the start of the audio, for on Android it would undo a
  // session that has started.
  expect(log).toEqual(['awake tallora-room', 'configure', 'call mode', 'start audio']);
  expect(room.attempts).toEqual([['ws://media.example', 'token']]);
  expect(roomSession.state.get().roomState).toBe('active');
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: true });
});

test('a meeting goes on without a microphone that was refused and with audio that failed', async () => {
  const { room, device, roomSession } = fakeSession();
  device.requestMicrophone.mockResolvedValue(false);
  device.configureCallAudio.mockRejectedValue(new Error('busy'));
  // The first run asked for the microphone as soon as it started, before the refusal was set. Only
  // a second run meets both troubles from its beginning.
  roomSession.retry();
  await settle();
  expect(roomSession.state.get().roomState).toBe('active');
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: true });
});

test.each([
  ['allows the microphone', true, () => {}, true],
  ['refuses it', false, () => {}, false],
  ['has lost the call meanwhile', true, ({ room }: ReturnType<typeof fakeSession>) => room.drop(), false],
  ['leaves', true, ({ roomSession }: ReturnType<typeof fakeSession>) => roomSession.leave(), false],
])(
  'whoever looks elsewhere arrives at once, and comes back to the question: he %s',
  async (_case, answer, act, isOn) => {
    const fake = fakeSession();
    const { room, device, roomSession } = fake;
    // Replaced at once by the promise's own `resolve`, since a promise runs its function while it
    // is being made. The test can then answer the question whenever it likes.
    let allow = (_granted: boolean) => {};
    device.requestMicrophone.mockReturnValue(new Promise((resolve) => (allow = resolve)));
    // Resolves before the question is answered, as if the user were looking elsewhere. The run
    // then connects without an answer and puts off the camera's question until the microphone's
    // turn is over.
    device.whileLookedAt.mockResolvedValue(undefined);
    // Asked for any earlier, it would keep the browser from starting the microphone.
    device.requestCamera.mockImplementation(async () => room.localParticipant.isMicrophoneEnabled);
    roomSession.retry();
    await settle();
    expect(roomSession.state.get().roomState).toBe('active');
    // The second question waits for the first, which is still open here.
    expect(device.requestCamera).not.toHaveBeenCalled();
    act(fake);
    allow(answer);
    await settle();
    expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: isOn, isCameraEnabled: isOn });
  },
);

test('a webinar connects without asking for the camera and with everything off', async () => {
  const { room, device } = fakeSession(sampleWebinar);
  await settle();
  // The microphone is asked for in a webinar too; only the camera's question depends on the kind
  // of session. After connecting, a webinar returns before it would turn on a device.
  expect(device.requestCamera).not.toHaveBeenCalled();
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: false });
});

test('a demo is active at once and never connects', async () => {
  const { room, log, roomSession } = fakeSession(demo);
  // Checked without settling, for a demo is active from its first state on.
  expect(roomSession.state.get()).toEqual({ roomState: 'active', elapsedSec: 0 });
  await vi.advanceTimersByTimeAsync(3000);
  expect(roomSession.state.get().elapsedSec).toBe(3);
  expect(room.attempts).toEqual([]);
  expect(log).toContain('start audio');
});

test('the clock goes on while the phone sleeps, stands still without a connection, and never runs backwards', async () => {
  const { room, roomSession } = fakeSession();
  await vi.advanceTimersByTimeAsync(2500);
  room.moveTo(ConnectionState.SignalReconnecting);
  expect(roomSession.state.get().roomState).toBe('reconnecting');
  await vi.advanceTimersByTimeAsync(5000);
  room.moveTo(ConnectionState.Connected);
  await vi.advanceTimersByTimeAsync(2000);
  // 2.5 s before the break and 2 s after it make 4.5 s, shown as 4. The 5 s of reconnecting do not
  // count.
  expect(roomSession.state.get()).toEqual({ roomState: 'active', elapsedSec: 4 });

  // Moves the date without firing the timers, like a phone that sleeps. The next tick adds 601 s
  // to the 4.5 s, which makes 605.5 s.
  vi.setSystemTime(Date.now() + 600_000);
  await vi.advanceTimersByTimeAsync(1000);
  expect(roomSession.state.get().elapsedSec).toBe(605);
  // The first of the three ticks finds an earlier time than the last one and adds nothing, but
  // counts from there. The other two add 1 s each: 605.5 s becomes 607.5 s.
  vi.setSystemTime(Date.now() - 3_600_000);
  await vi.advanceTimersByTimeAsync(3000);
  expect(roomSession.state.get().elapsedSec).toBe(607);
});

test('a failed connection can be tried again, and the end of the failed one does not reach the new one', async () => {
  const { room, roomSession, states } = fakeSession();
  room.refuses = true;
  await settle();
  expect(roomSession.state.get().roomState).toBe('error');
  room.refuses = false;
  roomSession.retry();
  await vi.advanceTimersByTimeAsync(1000);
  expect(room.attempts).toHaveLength(2);
  expect(states).toEqual(['connecting', 'error', 'connecting', 'active']);
  // The new run counts from zero, so the time shown is only the second since it became active.
  expect(roomSession.state.get().elapsedSec).toBe(1);
});

test.each([
  ['the media client has given up', ConnectionState.Reconnecting, undefined],
  ['it has given up while it took itself for connected', ConnectionState.Connected, undefined],
  ['the media server restarts', ConnectionState.Connected, DisconnectReason.SERVER_SHUTDOWN],
  ['the media server has lost the user', ConnectionState.Connected, DisconnectReason.STATE_MISMATCH],
])('a room goes on without the user, who can come back: %s', async (_case, connection, reason) => {
  const { room, log, roomSession, closeRoom, openOutcomes } = fakeSession();
  // The last step that concerns the screen, be it "awake" or "sleep", as both end in the same tag.
  const screen = () => log.filter((step) => step.endsWith('tallora-room')).at(-1);
  await settle();
  room.moveTo(connection);
  room.drop(reason);
  // Longer than the 1.8 s after which an ended room closes, so a closing timer set by mistake
  // would show.
  await vi.advanceTimersByTimeAsync(5000);
  expect(roomSession.state.get().roomState).toBe('error');
  expect(screen()).toBe('sleep tallora-room');
  expect(closeRoom).not.toHaveBeenCalled();
  expect(openOutcomes).not.toHaveBeenCalled();
  roomSession.retry();
  await settle();
  expect(roomSession.state.get().roomState).toBe('active');
  expect(screen()).toBe('awake tallora-room');
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: true });
});

test.each([
  ['the server does not say why', ConnectionState.Connected, DisconnectReason.UNKNOWN_REASON],
  ['the host has removed the user', ConnectionState.Reconnecting, DisconnectReason.PARTICIPANT_REMOVED],
  ['the meeting is over', ConnectionState.Connected, DisconnectReason.ROOM_DELETED],
  ['the user has joined elsewhere', ConnectionState.Connected, DisconnectReason.DUPLICATE_IDENTITY],
  ['another device had his place when he came back', ConnectionState.Reconnecting, DisconnectReason.CLIENT_INITIATED],
])('a room has ended for the user: %s', async (_case, connection, reason) => {
  const { room, roomSession } = fakeSession();
  await settle();
  room.moveTo(connection);
  room.drop(reason);
  expect(roomSession.state.get().roomState).toBe('ended');
});

test('in Firefox, whoever got through a bad line joins anew each time a late request of his own replaces him', async () => {
  vi.stubGlobal('navigator', { userAgent: 'Mozilla/5.0 Gecko/20100101 Firefox/153.0' });
  const { room, roomSession } = fakeSession();
  const stateAfter = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    room.drop(DisconnectReason.DUPLICATE_IDENTITY);
    await settle();
    return roomSession.state.get().roomState;
  };
  // The failure sets `badLineUntil` to infinity, and the retry that gets through brings it down to
  // that moment. The two drops come 10 s and 20 s later, both within the 35 s for late requests.
  // Joining anew does not move the moment forward, for the earlier one is kept.
  room.refuses = true;
  await settle();
  room.refuses = false;
  roomSession.retry();
  expect(await stateAfter(10)).toBe('active');
  expect(await stateAfter(10)).toBe('active');

  await vi.advanceTimersByTimeAsync(60_000);
  // The new break opens the time for late requests again, though the first has long run out. While
  // the line is still bad `badLineUntil` is infinite, so a replacement at this point also leads to
  // a new join.
  room.moveTo(ConnectionState.Reconnecting);
  expect(await stateAfter(10)).toBe('active');
  room.moveTo(ConnectionState.Reconnecting);
  room.moveTo(ConnectionState.Connected);
  expect(await stateAfter(10)).toBe('active');
  // By then he has joined elsewhere.
  expect(await stateAfter(60)).toBe('ended');
});

test.each([
  ['Chrome', 'Mozilla/5.0 Chrome/156.0.0.0 Safari/537.36'],
  ['Firefox for iPhones', 'Mozilla/5.0 (iPhone) FxiOS/153.0 Mobile/15E148'],
  ['the apps', 'ReactNative'],
])('in %s, whoever joins elsewhere just after a bad line stays there', async (_where, userAgent) => {
  vi.stubGlobal('navigator', { userAgent });
  const { room, roomSession } = fakeSession();
  await settle();
  room.moveTo(ConnectionState.Reconnecting);
  room.moveTo(ConnectionState.Connected);
  // Well within the 35 s that would apply to Firefox, so it is the browser alone that makes the
  // difference. The one attempt shows that nothing was joined anew.
  await vi.advanceTimersByTimeAsync(5000);
  room.drop(DisconnectReason.DUPLICATE_IDENTITY);
  await settle();
  expect(roomSession.state.get().roomState).toBe('ended');
  expect(room.attempts).toHaveLength(1);
});

test.each([
  [1, 'active', true],
  [2, 'error', false],
])('with %d connections broken while joining, the session begins anew once: %s', async (broken, end, isOnAir) => {
  const { room, roomSession, states } = fakeSession();
  room.brokenJoins = broken;
  await settle();
  expect(room.attempts).toHaveLength(2);
  // The new beginning does not show: the state is "connecting" before and after it. A second
  // broken join is not followed by a third attempt but ends in the error.
  expect(states).toEqual(['connecting', end]);
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: isOnAir, isCameraEnabled: isOnAir });
  // A retry by the user is a first try again, so it can survive one more broken join.
  room.brokenJoins = 1;
  roomSession.retry();
  await settle();
  expect(roomSession.state.get().roomState).toBe('active');
});

test.each([
  ['meeting', sampleMeeting, 0],
  ['webinar', sampleWebinar, 1],
])('a %s that has ended closes by itself, and only once', async (_kind, session, outcomes) => {
  const { room, roomSession, closeRoom, openOutcomes } = fakeSession(session);
  await settle();
  room.drop(DisconnectReason.ROOM_DELETED);
  expect(roomSession.state.get().roomState).toBe('ended');
  // One millisecond before the room would close by itself. Closing it by hand now must also cancel
  // the timer, or `closeRoom` would be called twice.
  await vi.advanceTimersByTimeAsync(1799);
  expect(closeRoom).not.toHaveBeenCalled();
  roomSession.finishEnded();
  await vi.advanceTimersByTimeAsync(5000);
  expect(closeRoom).toHaveBeenCalledTimes(1);
  expect(openOutcomes).toHaveBeenCalledTimes(outcomes);
});

test('a room that the service has ended closes, even when the connection recovers meanwhile', async () => {
  const { room, roomSession, closeRoom } = fakeSession(sampleWebinar);
  await settle();
  roomSession.remoteEnded();
  // Both moves are ignored once the room has ended. If either were let through, it would clear the
  // closing timer and the room would stay open.
  room.moveTo(ConnectionState.Reconnecting);
  room.moveTo(ConnectionState.Connected);
  await vi.advanceTimersByTimeAsync(1800);
  expect(closeRoom).toHaveBeenCalledTimes(1);
});

test('leaving while the camera is being asked for touches neither the room nor the audio, and shows no error', async () => {
  const { room, log, device, roomSession, states } = fakeSession();
  // In time for the first run, since the camera is asked for only after the microphone's answer.
  // That answer comes 500 ms later, when the user has already left.
  device.requestCamera.mockReturnValue(new Promise((resolve) => setTimeout(() => resolve(true), 500)));
  await settle();
  roomSession.leave();
  await vi.advanceTimersByTimeAsync(5000);
  expect(room.attempts).toEqual([]);
  // Neither "configure" nor "start audio" is there. The last three steps are the cleanup, which
  // runs even if the audio never started.
  expect(log).toEqual(['awake tallora-room', 'sleep tallora-room', 'stop audio', 'playback mode']);
  expect(states).toEqual(['connecting']);
});

test('the audio of the next room starts only after that of the last one has stopped', async () => {
  const { log, stop } = fakeSession();
  await settle();
  // Empties the array in place, for the fake device goes on writing to the same one.
  log.length = 0;
  stop();
  const next = fakeSession();
  // Writes to the log of the first session, so that the steps of both stand in one order. The two
  // sessions share only the audio queue, and the new one's task waits there behind the old one's
  // cleanup.
  next.device.configureCallAudio.mockImplementation(async () => void log.push('next configure'));
  await settle();
  expect(log).toEqual(['sleep tallora-room', 'stop audio', 'playback mode', 'next configure']);
});
