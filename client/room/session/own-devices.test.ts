/*
 * Checks how the user's microphone and camera follow his wishes through breaking connections, a
 * stage that he enters and leaves, mutes by the system and the end of a call. The tests drive the
 * room, the tracks and the store of a fake session by hand, then look at the enabled flags, the
 * published tracks and each track's own state. Several put the room into what the media client
 * does at a bad moment, such as forgetting a track or failing a start. Pending promises have to
 * settle between the steps, or the checks would come too early.
 */
import { ConnectionState, DisconnectReason, RoomEvent, Track } from 'livekit-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ActiveRoom } from '../../core/state/types';
import { tellOwnDeviceSwitched } from '../media-room';
import { FakeOwnTrack, type FakeRoom } from '../testing/fake-room';
import { fakeSession } from '../testing/fake-session';
import { sampleMeeting, sampleWebinar } from '../testing/sample-session';
import { goOnAir, isCameraOn, isMicrophoneOn, toggleCamera, toggleMicrophone } from './own-devices';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Moves the clock by nothing: promise callbacks and timers that are due run, while anything that
 * needs time to pass doesn't.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

const broken = new Error('Connection lost');

test('a microphone and a camera that fail with a connection that breaks twice are turned on again', async () => {
  const { localParticipant } = fakeSession().room;
  // Two rejections use up the first start and the first of the two retries in turnOn, so the
  // second retry succeeds.
  vi.spyOn(localParticipant, 'setMicrophoneEnabled').mockRejectedValueOnce(broken).mockRejectedValueOnce(broken);
  vi.spyOn(localParticipant, 'setCameraEnabled').mockRejectedValueOnce(broken).mockRejectedValueOnce(broken);
  await settle();
  expect(localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: true });
});

test.each([
  ['has left', ({ roomSession }: ReturnType<typeof fakeSession>) => roomSession.leave()],
  ['has switched it off', ({ room }: ReturnType<typeof fakeSession>) => toggleCamera(room)],
])('a camera that fails with a breaking connection stays off if the user %s meanwhile', async (_case, act) => {
  const all = fakeSession();
  const { localParticipant } = all.room;
  localParticipant.devices.push(new FakeOwnTrack(Track.Source.Camera));
  // The start gets as far as a track, then the user acts, and only then does it fail. The retry is
  // held back by isWanted for whoever has left, and by the muted track for whoever has pressed the
  // button.
  vi.spyOn(localParticipant, 'setCameraEnabled').mockImplementationOnce(async () => {
    await localParticipant.createTracks();
    act(all);
    throw broken;
  });
  await settle();
  expect(localParticipant.isCameraEnabled).toBe(false);
});

test.each([
  ['microphone', Track.Source.Microphone, isMicrophoneOn, toggleMicrophone],
  ['camera', Track.Source.Camera, isCameraOn, toggleCamera],
])(
  'while a lost connection comes back, the %s counts as on until a press switches it off, at once and for good',
  async (_name, source, isOn, toggle) => {
    const { room, roomSession } = fakeSession();
    const { localParticipant } = room;
    await settle();
    const device = new FakeOwnTrack(source);
    await room.publish(device);
    room.moveTo(ConnectionState.Reconnecting);
    // To publish the devices anew, the media client takes them off the air, and every switch waits until all are back.
    localParticipant.ownTracks.clear();
    // With both flags down, isOn can come out true only through openTracks, which reads the tracks
    // that own-devices keeps itself.
    Object.assign(localParticipant, { isMicrophoneEnabled: false, isCameraEnabled: false });
    // A switch that never settles proves that a press doesn't wait for the client: switchOff mutes
    // the track directly.
    const wait = () => new Promise<void>(() => {});
    vi.spyOn(localParticipant, 'setMicrophoneEnabled').mockImplementation(wait);
    vi.spyOn(localParticipant, 'setCameraEnabled').mockImplementation(wait);
    const redraw = vi.fn();
    room.on('ownDeviceSwitched', redraw);
    expect(isOn(room)).toBe(true);
    toggle(room);
    await settle();
    expect(device.isMuted).toBe(true);
    expect(isOn(room)).toBe(false);
    // The track isn't published at this moment, so mute has to send the event itself.
    expect(redraw).toHaveBeenCalledWith(source, false);

    // A new connection has no devices to wait for.
    vi.restoreAllMocks();
    room.drop(DisconnectReason.SERVER_SHUTDOWN);
    roomSession.retry();
    await settle();
    // The press was noted under the session object, which outlives the connection, so turnOn
    // leaves the device off.
    expect(isOn(room)).toBe(false);
  },
);

test('a device counts as on once it records, and until it is on the air only the media client publishes it', async () => {
  const { room, store } = fakeSession(sampleWebinar);
  await settle();
  store.set({ stageStatus: 'on_stage' });
  const redraw = vi.fn();
  room.on('ownDeviceSwitched', redraw);
  // The track is started but not published, and openTracks counts it all the same.
  await room.localParticipant.createTracks();
  expect(isMicrophoneOn(room)).toBe(true);
  expect(redraw).toHaveBeenCalledWith(Track.Source.Microphone, true);
  room.moveTo(ConnectionState.Reconnecting);
  // The handler for a restored connection skips this track for its missing sid. Publishing it
  // there as well would compete with the client's own first publication.
  room.moveTo(ConnectionState.Connected);
  await settle();
  expect(room.localParticipant.ownTracks.size).toBe(0);
});

test('whoever comes off the stage is off the air, also while the connection is gone', async () => {
  const { room, store } = fakeSession(sampleWebinar);
  await settle();
  store.set({ stageStatus: 'on_stage' });
  Object.assign(room.localParticipant, { isMicrophoneEnabled: true, isCameraEnabled: true });
  room.moveTo(ConnectionState.Reconnecting);
  // Going from on_stage to idle makes keepOffAir switch both devices off. Unlike switching on,
  // that isn't held back by a missing connection.
  store.set({ stageStatus: 'idle' });
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: false, isCameraEnabled: false });
});

test('whoever leaves the stage before his microphone has started is heard when he comes back at once', async () => {
  const { room, store } = fakeSession(sampleWebinar);
  await settle();
  const { localParticipant } = room;
  // Like the media client, which waits for something to switch off.
  let switchesOffNext = false;
  // In this mock, turning off makes the next turning on fail. So switchOff may call it only when
  // there is a publication, or the microphone would stay off at the end.
  vi.spyOn(localParticipant, 'setMicrophoneEnabled').mockImplementation(async (enabled) => {
    localParticipant.isMicrophoneEnabled = enabled && !switchesOffNext;
    switchesOffNext = !enabled;
  });
  for (const stageStatus of ['on_stage', 'idle', 'on_stage'] as const) store.set({ stageStatus });
  await goOnAir(room, () => false);
  expect(localParticipant.isMicrophoneEnabled).toBe(true);
});

const microphone = { source: Track.Source.Microphone };

// keepOffAir hears of a late start through three events. Each row sends just one, so none can
// stand in for another.
test.each<[string, (room: FakeRoom) => void]>([
  ['starts', (room) => tellOwnDeviceSwitched(room, microphone.source, true)],
  ['is published', (room) => room.emit(RoomEvent.LocalTrackPublished, microphone, room.localParticipant)],
  ['is unmuted', (room) => room.emit(RoomEvent.TrackUnmuted, microphone, room.localParticipant)],
])('a device that %s late stays on only if the user is still on stage', async (_case, start) => {
  const { room, store } = fakeSession(sampleWebinar);
  await settle();
  for (const [stageStatus, isOn] of [
    ['on_stage', true],
    ['idle', false],
  ] as const) {
    store.set({ stageStatus });
    // Going idle has already switched the microphone off. The flag is raised by hand again, as a
    // late start would do, so that only the event sent next can bring it down.
    room.localParticipant.isMicrophoneEnabled = true;
    start(room);
    expect(room.localParticipant.isMicrophoneEnabled).toBe(isOn);
  }
});

test('a camera that was switched off while it started anew does not go on recording until it is turned on', async () => {
  const { room } = fakeSession();
  await settle();
  const camera = new FakeOwnTrack(Track.Source.Camera);
  await room.publish(camera);
  await camera.mute();
  // The restart runs endIfOff, which stops a camera whose media track is disabled, as it is after
  // the mute.
  await camera.restartTrack();
  expect(camera.mediaStreamTrack.readyState).toBe('ended');
  // Ended must not be final: turning the camera on has to give a live track again.
  await camera.unmute();
  expect(camera.mediaStreamTrack.readyState).toBe('live');
});

test('a microphone that was switched off stays off when the session begins anew in the middle of the stay', async () => {
  // What was switched off is kept under this object's identity. The second session gets the same
  // object and remembers; the equal copy for nextStay starts with nothing switched off.
  const session = { ...sampleMeeting };
  const { room, stop } = fakeSession(session);
  await settle();
  const [microphone, camera] = [{ source: Track.Source.Microphone }, { source: Track.Source.Camera }];
  const [user, other] = [{ isLocal: true }, { isLocal: false }];
  // Only the user's own events count: his microphone ends up off and his camera on, and the
  // opposite events of the other participant change neither.
  room.emit(RoomEvent.TrackMuted, microphone, user);
  room.emit(RoomEvent.TrackMuted, camera, user);
  room.emit(RoomEvent.TrackUnmuted, camera, user);
  room.emit(RoomEvent.TrackUnmuted, microphone, other);
  room.emit(RoomEvent.TrackMuted, camera, other);
  stop();
  // What the room that is left reports late says nothing about the call any more.
  room.emit(RoomEvent.TrackUnmuted, microphone, user);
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
  // The refusal answers one request only, so what keeps the camera off at the next join is the
  // note that turnOn made of it.
  device.requestCamera.mockResolvedValueOnce(isAllowed);
  const fail = async () => {
    // This event notes the camera as switched off. A bare failure leaves no such note, so the next
    // join tries again.
    if (busyDevice) room.emit(RoomEvent.MediaDevicesError, new Error('busy'), busyDevice);
    throw new Error('not started');
  };
  const startCamera = vi.spyOn(room.localParticipant, 'setCameraEnabled');
  // Three failures cover the first start and both retries, so the camera doesn't come on during
  // the first join.
  if (isAllowed) for (let tries = 0; tries < 3; tries++) startCamera.mockImplementationOnce(fail);
  await settle();
  room.drop(DisconnectReason.SERVER_SHUTDOWN);
  roomSession.retry();
  await settle();
  expect(room.localParticipant).toMatchObject({ isMicrophoneEnabled: true, isCameraEnabled: outcome === 'comes on' });
});

test('a microphone track is filtered once, however often it is published, and released at the end', async () => {
  const { room, stop } = fakeSession();
  await settle();
  const [track, camera] = [new FakeOwnTrack(Track.Source.Microphone), new FakeOwnTrack(Track.Source.Camera)];
  const filter = vi.spyOn(track, 'setProcessor');
  const release = vi.spyOn(track, 'stopProcessor');
  const filterCamera = vi.spyOn(camera, 'setProcessor');
  // The handler runs for each publication. On the second one the track already has a processor and
  // is left alone, and a camera gets none.
  for (const published of [track, track, camera]) await room.publish(published);
  expect(filter).toHaveBeenCalledTimes(1);
  expect(filterCamera).not.toHaveBeenCalled();
  stop();
  await settle();
  expect(release).toHaveBeenCalledTimes(1);
});

test.each([
  // Then it is still paused for the media client, which tells them only of changes.
  ['the system has muted the microphone, also when it was so before a reconnection', true, false, false],
  ['the user has muted the microphone while it was on its way to them', false, false, true],
  ['the user has turned the microphone on while it was on its way to them', false, true, false],
])('the others are told that %s', async (_case, isMutedBySystem, wasMuted, isMuted) => {
  const { room } = fakeSession();
  await settle();
  let isPaused = isMutedBySystem;
  let isToldMuted = wasMuted;
  const pause = (paused: boolean) => async () => {
    // The others hear something only when the pause changes. A track muted by the system starts
    // out paused and told as unmuted: the resume tells false, the pause then tells true, and no
    // second resume follows. Without the first resume, the pause would change nothing and stay
    // untold.
    if (isPaused !== paused) isToldMuted = paused || isMuted;
    isPaused = paused;
  };
  const microphone = Object.assign(new FakeOwnTrack(Track.Source.Microphone), {
    isMuted,
    pauseUpstream: pause(true),
    resumeUpstream: pause(false),
  });
  microphone.mediaStreamTrack.muted = isMutedBySystem;
  // The second argument is what the others were told with the publication; tellMute runs only
  // where the track's real state differs from it.
  await room.publish(microphone, wasMuted);
  await settle();
  expect(isToldMuted).toBe(isMutedBySystem || isMuted);
  expect(isPaused).toBe(isMutedBySystem);
});

/** A session whose connection broke twice, so that the media client has forgotten the user's device. */
async function breakTwice(session: ActiveRoom, fields: Partial<FakeOwnTrack> = {}) {
  const track = Object.assign(new FakeOwnTrack(Track.Source.Camera), fields);
  const all = fakeSession(session);
  await settle();
  await all.room.publish(track);
  all.room.moveTo(ConnectionState.Reconnecting);
  // Only the client's record is emptied. The set in own-devices still holds the track, and
  // bringing it back works from there.
  all.room.localParticipant.ownTracks.clear();
  return { ...all, track };
}

/**
 * Ended alone stands for a start that failed, which bringBack answers with restartTrack. Ended and
 * muted stands for switched off, which it leaves as it is.
 */
const ended = () => ({ ...new FakeOwnTrack(Track.Source.Camera).mediaStreamTrack, readyState: 'ended' });

test.each([
  ['is on the air again', sampleMeeting, {}, true],
  ['stays off if it was switched off', sampleMeeting, { isMuted: true, mediaStreamTrack: ended() }, false],
  ['stays off for whoever has left the stage', sampleWebinar, {}, false],
  ['starts anew if it had failed to', sampleMeeting, { mediaStreamTrack: ended() }, true],
  ['is shown as off if it fails again', sampleMeeting, { mediaStreamTrack: ended(), canStart: false }, false],
])('a device after a connection that broke twice %s', async (_case, session, fields, isOn) => {
  const { room, track } = await breakTwice(session, fields);
  room.moveTo(ConnectionState.Connected);
  await settle();
  // The track returns to the room in every row. One that stays off is published too, but muted.
  expect([...room.localParticipant.ownTracks]).toEqual([track]);
  expect(track.isMuted).toBe(!isOn);
  expect(track.mediaStreamTrack.readyState).toBe(isOn ? 'live' : 'ended');
});

test.each([
  ['nobody takes after a lost connection is shown as off', false],
  ['is kept away by one more break comes back after that', true],
])('a device that %s', async (_case, breaksAgain) => {
  const { room, track } = await breakTwice(sampleMeeting);
  // While the room is still connected, the failed publication gets the track muted, so it shows as
  // off. If the connection breaks first, the track stays unmuted and the next Connected event
  // tries again.
  vi.spyOn(room.localParticipant, 'publishTrack').mockImplementationOnce(async () => {
    if (breaksAgain) room.moveTo(ConnectionState.Reconnecting);
    throw broken;
  });
  room.moveTo(ConnectionState.Connected);
  await settle();
  if (breaksAgain) room.moveTo(ConnectionState.Connected);
  await settle();
  expect(track.isMuted).toBe(!breaksAgain);
});

test('a device that the server has ended counts as off and stays so after a lost connection', async () => {
  const { room } = await breakTwice(sampleWebinar, { isStopped: true });
  // A stopped track may still be in the set, but openTracks passes over it, and so does the
  // handler for a restored connection.
  expect(isCameraOn(room)).toBe(false);
  room.moveTo(ConnectionState.Connected);
  await settle();
  expect(room.localParticipant.ownTracks.size).toBe(0);
});

test.each([
  ['left', ({ roomSession }: ReturnType<typeof fakeSession>) => roomSession.leave()],
  ['lost the call', ({ room }: ReturnType<typeof fakeSession>) => room.drop()],
])('nothing records whoever has %s, not even what the media client has forgotten', async (_case, end) => {
  const { track, ...all } = await breakTwice(sampleMeeting);
  // The client no longer lists the track, so it has to be ended from the set that own-devices
  // keeps.
  end(all);
  await settle();
  expect(track.isStopped).toBe(true);
});

test('a device that starts only after the user has left is stopped', async () => {
  const { room, roomSession } = fakeSession();
  await settle();
  const [inTime] = await room.localParticipant.createTracks();
  expect(inTime?.isStopped).toBe(false);
  // Not awaited here, so that the user leaves while the start is under way. The wrapped
  // createTracks then finds him gone and stops the track instead of keeping it.
  const starting = room.localParticipant.createTracks();
  roomSession.leave();
  const [late] = await starting;
  expect(late?.isStopped).toBe(true);
});

test('a second microphone goes off the air, for only the first one can be switched off', async () => {
  const { room } = fakeSession();
  await settle();
  const [first, second] = [new FakeOwnTrack(Track.Source.Microphone), new FakeOwnTrack(Track.Source.Microphone)];
  await room.publish(first);
  // By now getTrackPublication returns the first microphone, so isPublished is false for this one
  // and it is unpublished.
  await room.publish(second);
  expect([...room.localParticipant.ownTracks]).toEqual([first]);
});
