import { ConnectionState, DisconnectReason, RoomEvent, Track } from 'livekit-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ActiveRoom } from '../../core/state/types';
import { FakeOwnTrack } from '../testing/fake-room';
import { fakeSession } from '../testing/fake-session';
import { sampleMeeting, sampleWebinar } from '../testing/sample-session';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const settle = () => vi.advanceTimersByTimeAsync(0);

test('a microphone and a camera that fail with a breaking connection are turned on again, but not after leaving', async () => {
  const { room, roomSession } = fakeSession();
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
  const { room, stop } = fakeSession(session);
  await settle();
  room.emit(RoomEvent.TrackMuted, { source: Track.Source.Microphone, isMuted: true }, { isLocal: true });
  stop();
  // What the room that is left reports late says nothing about the call any more.
  room.emit(RoomEvent.TrackUnmuted, { source: Track.Source.Microphone, isMuted: false }, { isLocal: true });
  const again = fakeSession(session);
  const nextStay = fakeSession({ ...sampleMeeting });
  await settle();
  expect(again.room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: true });
  expect(nextStay.room.localParticipant.isMicrophoneEnabled).toBe(true);
});

test.each([
  ['was not allowed', 'stays off', false, undefined],
  ['another program held', 'stays off', true, 'videoinput'],
  ['a breaking connection kept from starting', 'comes on', true, undefined],
])('a camera that %s at the join %s after a lost call', async (_case, outcome, isAllowed, busyDevice) => {
  const { room, device, roomSession } = fakeSession();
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

test('a microphone track is filtered once, however often it is published, and released at the end', async () => {
  const { room, stop } = fakeSession();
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

test('the others are told that the system has muted the microphone, also when it was so before a reconnection', async () => {
  const { room } = fakeSession();
  // Then it is still paused for the media client, which tells them only of changes.
  let isPaused = true;
  const told: string[] = [];
  const pause = (paused: boolean) => async () => {
    if (isPaused !== paused) told.push(paused ? 'muted' : 'open');
    isPaused = paused;
  };
  const microphone = Object.assign(new FakeOwnTrack(Track.Source.Microphone), {
    mediaStreamTrack: { readyState: 'live', muted: true },
    pauseUpstream: pause(true),
    resumeUpstream: pause(false),
  });
  room.publish(microphone);
  await settle();
  expect(told.at(-1)).toBe('muted');
});

/** A session whose connection broke twice, so that the media client has forgotten the user's device. */
async function breakTwice(session: ActiveRoom, fields: Partial<FakeOwnTrack> = {}) {
  const track = Object.assign(new FakeOwnTrack(Track.Source.Camera), fields);
  const all = fakeSession(session);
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
  ['left', ({ roomSession }: ReturnType<typeof fakeSession>) => roomSession.leave()],
  ['lost the call', ({ room }: ReturnType<typeof fakeSession>) => room.drop()],
])('nothing records whoever has %s, not even what the media client has forgotten', async (_case, end) => {
  const { track, ...all } = await breakTwice(sampleMeeting);
  end(all);
  await settle();
  expect(track.isStopped).toBe(true);
});

test('a device that starts only after the user has left is stopped', async () => {
  const { room, roomSession } = fakeSession();
  await settle();
  const [inTime] = await room.localParticipant.createTracks();
  const starting = room.localParticipant.createTracks();
  roomSession.leave();
  const [late] = await starting;
  expect([inTime?.isStopped, late?.isStopped]).toEqual([false, true]);
});

test('a second microphone goes off the air, for only the first one can be switched off', () => {
  const { room } = fakeSession();
  const [first, second] = [new FakeOwnTrack(Track.Source.Microphone), new FakeOwnTrack(Track.Source.Microphone)];
  room.publish(first);
  room.publish(second);
  expect([...room.localParticipant.ownTracks]).toEqual([first]);
});
