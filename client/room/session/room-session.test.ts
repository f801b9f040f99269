import { ConnectionState, DisconnectReason, RoomEvent, Track } from 'livekit-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ActiveRoom } from '../../core/state/types';
import { FakeOwnTrack, FakeRoom } from '../testing/fake-room';
import { sampleMeeting, sampleWebinar } from '../testing/sample-session';
import { createRoomSession } from './room-session';

const demo = { ...sampleMeeting, isDemo: true, livekitUrl: null, livekitToken: null };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A session with everything it touches, and the order in which it touched it. */
function setUp(session: ActiveRoom = { ...sampleMeeting }) {
  const room = new FakeRoom();
  const log: string[] = [];
  const step = (name: string) => async () => void log.push(name);
  const device = {
    requestMicrophone: vi.fn(async () => true),
    requestCamera: vi.fn(async () => true),
    whileLookedAt: vi.fn((answer: Promise<unknown>) => answer),
    keepAwake: (tag: string) => void log.push(`awake ${tag}`),
    letSleep: (tag: string) => void log.push(`sleep ${tag}`),
    configureCallAudio: vi.fn(step('configure')),
    audioToCallMix: step('call mode'),
    startCallAudio: step('start audio'),
    stopCallAudio: step('stop audio'),
    audioToPlayback: step('playback mode'),
    createNoiseFilter: () => ({ name: 'filter', async init() {}, async restart() {}, async destroy() {} }),
  };
  const closeRoom = vi.fn(() => stop());
  const openOutcomes = vi.fn();
  const isOnStage = () => session.kind === 'meeting';
  const roomSession = createRoomSession({ session, room, device, isOnStage, closeRoom, openOutcomes });
  const states: string[] = [];
  roomSession.state.subscribe(() => {
    const { roomState } = roomSession.state.get();
    if (states.at(-1) !== roomState) states.push(roomState);
  });
  const stop = roomSession.start();
  return { room, log, device, closeRoom, openOutcomes, roomSession, states, stop };
}

const settle = () => vi.advanceTimersByTimeAsync(0);

test('a meeting starts its audio, connects and turns on what the user allows', async () => {
  const { room, log, roomSession } = setUp();
  await settle();
  expect(log).toEqual(['awake tallora-room', 'configure', 'call mode', 'start audio']);
  expect(room.attempts).toEqual([['ws://media.example', 'token']]);
  expect(roomSession.state.get().roomState).toBe('active');
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: true });
});

test('a meeting goes on without a microphone that was refused and with audio that failed', async () => {
  const { room, device, roomSession } = setUp();
  device.requestMicrophone.mockResolvedValue(false);
  device.configureCallAudio.mockRejectedValue(new Error('busy'));
  roomSession.retry();
  await settle();
  expect(roomSession.state.get().roomState).toBe('active');
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: true });
});

test.each([
  ['allows the microphone', true, () => {}, true],
  ['refuses it', false, () => {}, false],
  ['has lost the call meanwhile', true, ({ room }: ReturnType<typeof setUp>) => room.drop(), false],
  ['leaves', true, ({ roomSession }: ReturnType<typeof setUp>) => roomSession.leave(), false],
])(
  'whoever looks elsewhere arrives at once, and comes back to the question: he %s',
  async (_case, answer, act, isOn) => {
    const fake = setUp();
    const { room, device, roomSession } = fake;
    let allow = (_granted: boolean) => {};
    device.requestMicrophone.mockReturnValue(new Promise((resolve) => (allow = resolve)));
    device.whileLookedAt.mockResolvedValue(undefined);
    roomSession.retry();
    await settle();
    expect(roomSession.state.get().roomState).toBe('active');
    expect(device.requestCamera).not.toHaveBeenCalled();
    act(fake);
    allow(answer);
    await settle();
    expect(room.localParticipant.isMicrophoneEnabled).toBe(isOn);
  },
);

test('a webinar connects without asking for the camera and with everything off', async () => {
  const { room, device } = setUp(sampleWebinar);
  await settle();
  expect(device.requestCamera).not.toHaveBeenCalled();
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: false });
});

test('a demo is active at once and never connects', async () => {
  const { room, log, roomSession } = setUp(demo);
  expect(roomSession.state.get()).toEqual({ roomState: 'active', elapsedSec: 0 });
  await vi.advanceTimersByTimeAsync(3000);
  expect(roomSession.state.get().elapsedSec).toBe(3);
  expect(room.attempts).toEqual([]);
  expect(log).toContain('start audio');
});

test('the clock goes on while the phone sleeps, stands still without a connection, and never runs backwards', async () => {
  const { room, roomSession } = setUp();
  await vi.advanceTimersByTimeAsync(2500);
  room.moveTo(ConnectionState.SignalReconnecting);
  expect(roomSession.state.get().roomState).toBe('reconnecting');
  await vi.advanceTimersByTimeAsync(5000);
  room.moveTo(ConnectionState.Connected);
  await vi.advanceTimersByTimeAsync(2000);
  expect(roomSession.state.get()).toEqual({ roomState: 'active', elapsedSec: 4 });

  vi.setSystemTime(Date.now() + 600_000);
  await vi.advanceTimersByTimeAsync(1000);
  expect(roomSession.state.get().elapsedSec).toBe(605);
  vi.setSystemTime(Date.now() - 3_600_000);
  await vi.advanceTimersByTimeAsync(3000);
  expect(roomSession.state.get().elapsedSec).toBe(607);
});

test('a failed connection can be tried again, and the end of the failed one does not reach the new one', async () => {
  const { room, roomSession, states } = setUp();
  room.refuses = true;
  await settle();
  expect(roomSession.state.get().roomState).toBe('error');
  room.refuses = false;
  roomSession.retry();
  await vi.advanceTimersByTimeAsync(1000);
  expect(room.attempts).toHaveLength(2);
  expect(states).toEqual(['connecting', 'error', 'connecting', 'active']);
  expect(roomSession.state.get().elapsedSec).toBe(1);
});

test.each([
  ['the media client has given up', ConnectionState.Reconnecting, undefined],
  ['the media server restarts', ConnectionState.Connected, DisconnectReason.SERVER_SHUTDOWN],
  ['the media server has lost the user', ConnectionState.Connected, DisconnectReason.STATE_MISMATCH],
])('a room goes on without the user, who can come back: %s', async (_case, connection, reason) => {
  const { room, log, roomSession, closeRoom, openOutcomes } = setUp();
  const screen = () => log.filter((step) => step.endsWith('tallora-room')).at(-1);
  await settle();
  room.moveTo(connection);
  room.drop(reason);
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
  ['nobody says why', ConnectionState.Connected, undefined],
  ['the host has removed the user', ConnectionState.Reconnecting, DisconnectReason.PARTICIPANT_REMOVED],
  ['the meeting is over', ConnectionState.Connected, DisconnectReason.ROOM_DELETED],
  ['the user has joined elsewhere', ConnectionState.Connected, DisconnectReason.DUPLICATE_IDENTITY],
])('a room has ended for the user: %s', async (_case, connection, reason) => {
  const { room, roomSession } = setUp();
  await settle();
  room.moveTo(connection);
  room.drop(reason);
  expect(roomSession.state.get().roomState).toBe('ended');
});

test.each([
  [1, 'active', true],
  [2, 'error', false],
])('with %d connections broken while joining, the session begins anew once: %s', async (broken, end, isOnAir) => {
  const { room, roomSession, states } = setUp();
  room.brokenJoins = broken;
  await settle();
  expect(room.attempts).toHaveLength(2);
  expect(states).toEqual(['connecting', end]);
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: isOnAir, isCameraEnabled: isOnAir });
  room.brokenJoins = 1;
  roomSession.retry();
  await settle();
  expect(roomSession.state.get().roomState).toBe('active');
});

test('a microphone and a camera that fail with a breaking connection are turned on again, but not after leaving', async () => {
  const { room, roomSession } = setUp();
  const { localParticipant } = room;
  const broken = new Error('Connection lost');
  vi.spyOn(localParticipant, 'setMicrophoneEnabled').mockRejectedValueOnce(broken);
  const startCamera = vi.spyOn(localParticipant, 'setCameraEnabled').mockRejectedValueOnce(broken);
  await settle();
  expect(localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: true });

  startCamera.mockClear().mockImplementationOnce(async () => {
    roomSession.leave();
    throw broken;
  });
  roomSession.retry();
  await settle();
  expect(startCamera).toHaveBeenCalledTimes(1);
});

test('a microphone that was switched off stays off when the session begins anew in the middle of the stay', async () => {
  const session = { ...sampleMeeting };
  const { room, stop } = setUp(session);
  await settle();
  room.emit(RoomEvent.TrackMuted, { source: Track.Source.Microphone, isMuted: true }, { isLocal: true });
  stop();
  const again = setUp(session);
  const nextStay = setUp({ ...sampleMeeting });
  await settle();
  expect(again.room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: true });
  expect(nextStay.room.localParticipant.isMicrophoneEnabled).toBe(true);
});

test.each([
  ['was not allowed', 'stays off', false, undefined],
  ['another program held', 'stays off', true, 'videoinput'],
  ['a breaking connection kept from starting', 'comes on', true, undefined],
])('a camera that %s at the join %s after a lost call', async (_case, outcome, isAllowed, busyDevice) => {
  const { room, device, roomSession } = setUp();
  device.requestCamera.mockResolvedValueOnce(isAllowed);
  const fail = async () => {
    if (busyDevice) room.emit(RoomEvent.MediaDevicesError, new Error('busy'), busyDevice);
    throw new Error('not started');
  };
  const startCamera = vi.spyOn(room.localParticipant, 'setCameraEnabled');
  if (isAllowed) startCamera.mockImplementationOnce(fail).mockImplementationOnce(fail);
  await settle();
  room.drop(DisconnectReason.SERVER_SHUTDOWN);
  roomSession.retry();
  await settle();
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: outcome === 'comes on' });
});

test.each([
  ['meeting', sampleMeeting, 0],
  ['webinar', sampleWebinar, 1],
])('a %s that has ended closes by itself, and only once', async (_kind, session, outcomes) => {
  const { room, roomSession, closeRoom, openOutcomes } = setUp(session);
  await settle();
  room.drop();
  expect(roomSession.state.get().roomState).toBe('ended');
  await vi.advanceTimersByTimeAsync(1799);
  expect(closeRoom).not.toHaveBeenCalled();
  roomSession.finishEnded();
  await vi.advanceTimersByTimeAsync(5000);
  expect(closeRoom).toHaveBeenCalledTimes(1);
  expect(openOutcomes).toHaveBeenCalledTimes(outcomes);
});

test('a room that the service has ended closes, even when the connection recovers meanwhile', async () => {
  const { room, roomSession, closeRoom } = setUp(sampleWebinar);
  await settle();
  roomSession.remoteEnded();
  room.moveTo(ConnectionState.Reconnecting);
  room.moveTo(ConnectionState.Connected);
  await vi.advanceTimersByTimeAsync(1800);
  expect(closeRoom).toHaveBeenCalledTimes(1);
});

test('leaving while the camera is being asked for touches neither the room nor the audio, and shows no error', async () => {
  const { room, log, device, roomSession, states } = setUp();
  device.requestCamera.mockReturnValue(new Promise((resolve) => setTimeout(() => resolve(true), 500)));
  await settle();
  roomSession.leave();
  await vi.advanceTimersByTimeAsync(5000);
  expect(room.attempts).toEqual([]);
  expect(log).toEqual(['awake tallora-room', 'sleep tallora-room', 'stop audio', 'playback mode']);
  expect(states).toEqual(['connecting']);
});

test('the audio of the next room starts only after that of the last one has stopped', async () => {
  const { log, stop } = setUp();
  await settle();
  log.length = 0;
  stop();
  const next = setUp();
  next.device.configureCallAudio.mockImplementation(async () => void log.push('next configure'));
  await settle();
  expect(log).toEqual(['sleep tallora-room', 'stop audio', 'playback mode', 'next configure']);
});

test('a microphone track is filtered once, however often it is published, and released at the end', async () => {
  const { room, stop } = setUp();
  const [track, camera] = [new FakeOwnTrack(Track.Source.Microphone), new FakeOwnTrack(Track.Source.Camera)];
  const filter = vi.spyOn(track, 'setProcessor');
  const release = vi.spyOn(track, 'stopProcessor');
  const filterCamera = vi.spyOn(camera, 'setProcessor');
  for (const published of [track, track, camera]) room.publish(published);
  expect(filter).toHaveBeenCalledTimes(1);
  expect(filterCamera).not.toHaveBeenCalled();
  stop();
  await settle();
  expect(release).toHaveBeenCalledTimes(1);
});

/** A session whose connection broke twice, so that the media client has forgotten the user's device. */
async function breakTwice(session: ActiveRoom, fields: Partial<FakeOwnTrack> = {}) {
  const track = Object.assign(new FakeOwnTrack(Track.Source.Camera), fields);
  const all = setUp(session);
  await settle();
  all.room.publish(track);
  all.room.moveTo(ConnectionState.Reconnecting);
  all.room.localParticipant.ownTracks.clear();
  return { ...all, track };
}

test.each([
  ['is on the air again', sampleMeeting, {}, true],
  ['stays off if it was switched off', sampleMeeting, { isMuted: true }, false],
  ['stays off for whoever has left the stage', sampleWebinar, {}, false],
  ['starts anew if it had failed to', sampleMeeting, { mediaStreamTrack: { readyState: 'ended' } }, true],
  [
    'is shown as off if it fails again',
    sampleMeeting,
    { mediaStreamTrack: { readyState: 'ended' }, canStart: false },
    false,
  ],
])('a device after a connection that broke twice %s', async (_case, session, fields, isOn) => {
  const { room, track } = await breakTwice(session, fields);
  room.moveTo(ConnectionState.Connected);
  await settle();
  expect([...room.localParticipant.ownTracks]).toEqual([track]);
  expect(track.isMuted).toBe(!isOn);
  if (isOn) expect(track.mediaStreamTrack.readyState).toBe('live');
});

test.each([
  ['left', ({ roomSession }: ReturnType<typeof setUp>) => roomSession.leave()],
  ['lost the call', ({ room }: ReturnType<typeof setUp>) => room.drop()],
])('nothing records whoever has %s, not even what the media client has forgotten', async (_case, end) => {
  const { track, ...all } = await breakTwice(sampleMeeting);
  end(all);
  await settle();
  expect(track.isStopped).toBe(true);
});

test('a device that starts only after the user has left is stopped', async () => {
  const { room, roomSession } = setUp();
  await settle();
  const [inTime] = await room.localParticipant.createTracks();
  const starting = room.localParticipant.createTracks();
  roomSession.leave();
  const [late] = await starting;
  expect([inTime?.isStopped, late?.isStopped]).toEqual([false, true]);
});

test('a second microphone goes off the air, for only the first one can be switched off', () => {
  const { room } = setUp();
  const [first, second] = [new FakeOwnTrack(Track.Source.Microphone), new FakeOwnTrack(Track.Source.Microphone)];
  room.publish(first);
  room.publish(second);
  expect([...room.localParticipant.ownTracks]).toEqual([first]);
});
