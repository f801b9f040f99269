import { ConnectionState, DisconnectReason, getBrowser, RoomEvent, Track } from 'livekit-client';
import { createObservable, type Readable } from '../../core/state/observable';
import type { ActiveRoom } from '../../core/state/types';
import type { CallDevice } from '../../platform/call-device';
import { followRoom, type MediaRoom } from '../media-room';
import { enqueueAudioSessionTask } from './audio-session-queue';
import { createOwnDevices, keepOffAir, type StagePlace } from './own-devices';

export type LiveRoomState = 'connecting' | 'active' | 'reconnecting' | 'ended' | 'error';

export interface RoomSessionState {
  readonly roomState: LiveRoomState;
  /** How long the room was active, without its interruptions. */
  readonly elapsedSec: number;
}

export interface RoomSessionOptions {
  session: ActiveRoom;
  /** Serves the session for its whole life, through every retry. */
  room: MediaRoom;
  device: CallDevice;
  store: StagePlace;
  /** Clears the store's active room, which makes the host end this session. */
  closeRoom(): void;
  openOutcomes(): void;
}

export interface RoomSession {
  readonly state: Readable<RoomSessionState>;
  /** Connects. Returns the function that disconnects; the session can be started again after it. */
  start(): () => void;
  retry(): void;
  leave(): void;
  /** Closes a room that has ended, which it otherwise does by itself after a moment. */
  finishEnded(): void;
  /** Tells that the service has ended the room. */
  remoteEnded(): void;
}

const AWAKE_TAG = 'tallora-room';
const CLOSE_ENDED_MS = 1800;
/**
 * Firefox 153: a request to join that was given up on a bad line still goes out, up to so long after another one got
 * through. With it the user replaces himself.
 */
const LATE_REQUESTS_MS = 35_000;

/** On iPhones Firefox is Safari within. */
const sendsLateRequests = () => {
  const browser = getBrowser();
  return browser?.name === 'Firefox' && browser.os !== 'iOS';
};

/**
 * Whether the room goes on without the user. livekit-client 2.23: when it gives up it names no reason, at times while
 * still "connected".
 */
const isConnectionLost = (reason?: DisconnectReason) =>
  reason === undefined || reason === DisconnectReason.SERVER_SHUTDOWN || reason === DisconnectReason.STATE_MISMATCH;

/** One stay in one room: connects, follows the connection, counts the time and cleans up after itself. */
export function createRoomSession(options: RoomSessionOptions): RoomSession {
  const { session, room, device, store, closeRoom, openOutcomes } = options;
  const firstState: LiveRoomState = session.isDemo ? 'active' : 'connecting';
  const state = createObservable<RoomSessionState>({ roomState: firstState, elapsedSec: 0 });
  let userLeft = false;
  /** Infinity while the user has no good line, 0 if he always had one. */
  let badLineUntil = 0;
  let activeMs = 0;
  let countedAt = 0;
  let clock: ReturnType<typeof setInterval> | undefined;
  let closing: ReturnType<typeof setTimeout> | undefined;
  let endRun: (() => void) | undefined;
  let disconnected: Promise<unknown> = Promise.resolve();
  const ownDevices = createOwnDevices({ ...options, isInRoom: () => endRun !== undefined });

  const stopTimers = () => {
    clearInterval(clock);
    clearTimeout(closing);
  };

  function show(roomState: LiveRoomState) {
    // Not a monotonic clock, for that may stand still while the phone sleeps. A clock that is set back adds nothing.
    const now = Date.now();
    if (state.get().roomState === 'active') activeMs += Math.max(0, now - countedAt);
    countedAt = now;
    state.set({ roomState, elapsedSec: Math.floor(activeMs / 1000) });
  }

  function enter(roomState: LiveRoomState) {
    stopTimers();
    if (roomState === 'active') {
      clock = setInterval(show, 1000, roomState);
      badLineUntil = Math.min(badLineUntil, Date.now());
    }
    if (roomState === 'reconnecting' || roomState === 'error') badLineUntil = Number.POSITIVE_INFINITY;
    if (roomState === 'ended') closing = setTimeout(finishEnded, CLOSE_ENDED_MS);
    // The card with "Try again" may stand there until the battery is empty.
    if (roomState === 'error') device.letSleep(AWAKE_TAG);
    show(roomState);
  }

  function moveTo(roomState: LiveRoomState) {
    const { roomState: before } = state.get();
    // A connection that recovers late must not reopen a room that the service has ended.
    if (before !== roomState && before !== 'ended') enter(roomState);
  }

  function finishEnded() {
    if (!endRun) return;
    stop();
    closeRoom();
    if (session.kind === 'webinar') openOutcomes();
  }

  function stop() {
    stopTimers();
    endRun?.();
    endRun = undefined;
  }

  function restart(isSecondTry = false) {
    stop();
    endRun = startRun(isSecondTry);
  }

  function startRun(isSecondTry: boolean): () => void {
    let alive = true;
    let askedToConnect = false;
    let hasConnected = session.isDemo;
    userLeft = false;
    activeMs = 0;
    countedAt = Date.now();
    enter(firstState);
    device.keepAwake(AWAKE_TAG);
    const unfollowStage = keepOffAir(room, store);

    const fail = (roomState: 'ended' | 'error') => {
      if (alive && !userLeft) moveTo(roomState);
    };

    const unbind = followRoom(room, {
      [RoomEvent.ConnectionStateChanged]: (connection) => {
        if (connection === ConnectionState.Connected) {
          hasConnected = true;
          moveTo('active');
        } else if (connection === ConnectionState.Reconnecting && !hasConnected) {
          // livekit-client 2.23: it joins anew, but `connect()` waits for the broken connection, then ends the new one.
          if (isSecondTry) room.disconnect().catch(() => {});
          else restart(true);
        } else if (connection !== ConnectionState.Disconnected) {
          moveTo(hasConnected ? 'reconnecting' : 'connecting');
        }
      },
      [RoomEvent.Disconnected]: (reason) => {
        // Before that it is the end of the previous run, which the client reports late.
        if (!askedToConnect) return;
        const mayBeLateRequest = sendsLateRequests() && Date.now() - badLineUntil < LATE_REQUESTS_MS;
        if (reason === DisconnectReason.DUPLICATE_IDENTITY && mayBeLateRequest) restart(true);
        else fail(hasConnected && !isConnectionLost(reason) ? 'ended' : 'error');
      },
      // livekit-client 2.23: only when told of a picture's state does it stop fetching one that was never shown.
      [RoomEvent.TrackSubscribed]: (track) => track.setStreamState(track.streamState),
    });

    async function prepareAndConnect() {
      const isMeeting = session.kind === 'meeting';
      const requestCamera = async () => alive && isMeeting && device.requestCamera();
      const hasMicrophone = device.requestMicrophone();
      let isLookedAt = true;
      const hasCamera = hasMicrophone.then(() => (isLookedAt ? requestCamera() : undefined));
      // Whoever is let in while he looks elsewhere arrives at once, and answers when he comes back.
      await device.whileLookedAt(hasCamera);
      isLookedAt = false;
      if (!alive) return;
      await enqueueAudioSessionTask(startAudio).catch(() => {});
      if (!alive || !session.livekitUrl || !session.livekitToken) return;

      await disconnected;
      if (!alive) return;
      askedToConnect = true;
      try {
        await room.connect(session.livekitUrl, session.livekitToken);
      } catch {
        fail('error');
        return;
      }
      if (!isMeeting) return;
      await ownDevices.turnOn(Track.Source.Microphone, hasMicrophone, () => alive);
      // Chrome 156 starts no device while a question is open: whoever comes back is on the air before the second one.
      const mayFilm = hasCamera.then((answer) => answer ?? requestCamera());
      await ownDevices.turnOn(Track.Source.Camera, mayFilm, () => alive);
    }

    async function startAudio() {
      if (!alive) return;
      await device.configureCallAudio();
      if (!alive) return;
      // The mode comes first: on Android it would undo a session that has started.
      await device.audioToCallMix();
      await device.startCallAudio();
    }

    prepareAndConnect();

    return () => {
      alive = false;
      unbind();
      unfollowStage();
      device.letSleep(AWAKE_TAG);
      disconnected = room
        .disconnect()
        .catch(() => {})
        .then(ownDevices.stop);
      enqueueAudioSessionTask(async () => {
        await device.stopCallAudio(disconnected).catch(() => {});
        await device.audioToPlayback();
      });
    };
  }

  return {
    state,
    start() {
      restart();
      return stop;
    },
    retry: () => restart(),
    leave() {
      userLeft = true;
      closeRoom();
    },
    finishEnded,
    remoteEnded: () => moveTo('ended'),
  };
}
