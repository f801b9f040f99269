import {
  ConnectionState,
  type LocalTrack,
  type LocalTrackPublication,
  RoomEvent,
  Track,
  TrackEvent,
} from 'livekit-client';
import type { Readable } from '../../core/state/observable';
import type { ActiveRoom, StageStatus } from '../../core/state/types';
import type { CallDevice } from '../../platform/call-device';
import { followRoom, isConnected, type MediaRoom, tellOwnDeviceSwitched } from '../media-room';

/** Tells whether the user is on stage, as the meet store does. */
export type StagePlace = Readable<{ readonly stageStatus: StageStatus }>;

export interface OwnDevicesOptions {
  session: ActiveRoom;
  room: MediaRoom;
  device: Pick<CallDevice, 'createNoiseFilter'>;
  store: StagePlace;
  /** A room that the user has left may report late, when the same call has begun anew in another. */
  isInRoom(): boolean;
}

type Device = Track.Source.Microphone | Track.Source.Camera;

export interface OwnDevices {
  /** Turns a device on after a join, if the user allows it and hasn't switched it off before. */
  turnOn(source: Device, isAllowed: Promise<boolean>, isWanted: () => boolean): Promise<void>;
  /** Ends every recording. */
  stop(): void;
}

/** By stay, not by room: at a Back past a reload, browsers draw everything anew, and the call begins again. */
const switchedOffIn = new WeakMap<ActiveRoom, Set<Track.Source>>();

/**
 * All that may be recording. livekit-client 2.23: it knows only what is on the air, not what is on its way there, and
 * forgets what it publishes anew while the connection breaks again: nobody would hear the user, and it would go on
 * recording.
 */
const tracksIn = new WeakMap<MediaRoom, Set<LocalTrack>>();

/**
 * Keeps the user's microphone and camera as he wants them for as long as there is the room: never silent while they are
 * shown as on, never recording when he has left.
 */
export function createOwnDevices(options: OwnDevicesOptions): OwnDevices {
  const { session, room, device, store, isInRoom } = options;
  const { localParticipant } = room;
  /** Whoever comes back after a lost connection is on the air only with what he had on. */
  const switchedOff = switchedOffIn.get(session) ?? new Set<Track.Source>();
  switchedOffIn.set(session, switchedOff);
  const tracks = new Set<LocalTrack>();
  tracksIn.set(room, tracks);

  function noteSwitch(source: Track.Source, isOff: boolean) {
    if (!isInRoom()) return;
    if (isOff) switchedOff.add(source);
    else switchedOff.delete(source);
  }

  function keep({ source, isMuted, track, trackInfo }: LocalTrackPublication) {
    if (!track) return;
    if (track.isStopped || !isPublished(room, track)) {
      // livekit-client 2.23: whoever presses before a device is back has two, and could switch off only the first.
      localParticipant.unpublishTrack(track).catch(() => {});
      return;
    }
    if (trackInfo?.muted !== (isMuted || track.mediaStreamTrack.muted)) tellMute(track).catch(() => {});
    // The client ends the filter with the track.
    if (source === Track.Source.Microphone && !track.getProcessor()) {
      track.setProcessor(device.createNoiseFilter()).catch(() => {});
    }
  }

  async function bringBack(track: LocalTrack) {
    if (!isOnStage(store)) await track.mute();
    await localParticipant.publishTrack(track);
    // The client starts the device anew before it publishes it, which may have failed.
    if (!track.isStopped && !track.isMuted && track.mediaStreamTrack.readyState === 'ended') {
      await track.restartTrack().catch(() => track.mute());
    }
  }

  function stop() {
    for (const track of tracks) track.stop();
    tracks.clear();
  }

  followRoom(room, {
    [RoomEvent.ConnectionStateChanged]: (connection) => {
      if (connection !== ConnectionState.Connected || !isInRoom()) return;
      for (const track of tracks) {
        // What the server has ended stays so, and without an id it is still on its way for the first time.
        if (track.isStopped || !track.sid || isPublished(room, track)) continue;
        bringBack(track).catch(() => {
          // Otherwise the next connection brings it back.
          if (isConnected(room)) mute(room, track);
        });
      }
    },
    [RoomEvent.Disconnected]: stop,
    [RoomEvent.TrackMuted]: ({ source }, { isLocal }) => isLocal && noteSwitch(source, true),
    [RoomEvent.TrackUnmuted]: ({ source }, { isLocal }) => isLocal && noteSwitch(source, false),
    ownDeviceSwitched: (source, isOn) => noteSwitch(source, !isOn),
    [RoomEvent.MediaDevicesError]: (_error, kind) => {
      noteSwitch(kind === 'videoinput' ? Track.Source.Camera : Track.Source.Microphone, true);
    },
    [RoomEvent.LocalTrackPublished]: keep,
  });

  // livekit-client 2.23: it tells of a device only once that is on the air.
  const createTracks = localParticipant.createTracks.bind(localParticipant);
  localParticipant.createTracks = async (wanted) => {
    const started = await createTracks(wanted);
    for (const track of started) {
      if (isInRoom() && room.state !== ConnectionState.Disconnected) {
        tracks.add(track);
        track.on(TrackEvent.Restarted, endIfOff);
        tellOwnDeviceSwitched(room, track.source, true);
      } else {
        // livekit-client 2.23: it would let what starts only when the call is over record for 15 s more.
        track.stop();
      }
    }
    return started;
  };

  return {
    async turnOn(source, isAllowed, isWanted) {
      const allowed = await isAllowed;
      if (!isWanted()) return;
      // The room shows it as off from now on, so it mustn't come on by itself after a lost connection either.
      if (!allowed) switchedOff.add(source);
      if (switchedOff.has(source) || room.state === ConnectionState.Disconnected) return;
      const start = () => setEnabled(room, source, true);
      const isMuted = () => [...tracks].some((track) => track.source === source && track.isMuted);
      const startAgain = () => isWanted() && !isMuted() && start();
      // livekit-client 2.23: a start fails while the connection breaks. The next one waits until that is back, and fails
      // if it breaks again before.
      await start()
        .catch(startAgain)
        .catch(startAgain)
        .catch(() => {});
    },
    stop,
  };
}

const isOnStage = (store: StagePlace) => store.get().stageStatus === 'on_stage';

/**
 * Takes the user off the air whenever he isn't on stage, for there he has no button for his microphone and his camera.
 * Returns the release.
 */
export function keepOffAir(room: MediaRoom, store: StagePlace): () => void {
  let wasOnStage = isOnStage(store);
  // A device may take its time to start, or the user to allow it. By then he may be off the stage again.
  function onDeviceStarted() {
    if (!isOnStage(store)) switchOffMedia(room);
  }
  const releases = [
    store.subscribe(() => {
      const hasLeft = wasOnStage && !isOnStage(store);
      wasOnStage = isOnStage(store);
      if (hasLeft) switchOffMedia(room);
    }),
    followRoom(room, {
      [RoomEvent.LocalTrackPublished]: onDeviceStarted,
      [RoomEvent.TrackUnmuted]: (_publication, { isLocal }) => isLocal && onDeviceStarted(),
      ownDeviceSwitched: (_source, isOn) => isOn && onDeviceStarted(),
    }),
  ];
  return () => {
    for (const release of releases) release();
  };
}

const isPublished = ({ localParticipant }: MediaRoom, track: LocalTrack) =>
  localParticipant.getTrackPublication(track.source)?.track === track;

/**
 * livekit-client 2.23: a camera that it starts anew goes on recording when it was switched off meanwhile. One that is
 * being turned on counts as muted too.
 */
function endIfOff({ source, mediaStreamTrack }: LocalTrack) {
  if (source === Track.Source.Camera && !mediaStreamTrack.enabled) mediaStreamTrack.stop();
}

/**
 * Tells the others whether a track is muted. livekit-client 2.23: it does so only for switches that come later, and
 * takes a mute by the system from before a reconnection for told.
 */
async function tellMute(track: LocalTrack) {
  await track.resumeUpstream();
  await track.pauseUpstream();
  if (!track.mediaStreamTrack.muted) await track.resumeUpstream();
}

async function mute(room: MediaRoom, track: LocalTrack) {
  await track.mute();
  if (!isPublished(room, track)) tellOwnDeviceSwitched(room, track.source, false);
}

function setEnabled({ localParticipant }: MediaRoom, source: Device, enabled: boolean): Promise<unknown> {
  switch (source) {
    case Track.Source.Microphone:
      return localParticipant.setMicrophoneEnabled(enabled);
    case Track.Source.Camera:
      return localParticipant.setCameraEnabled(enabled);
  }
}

/** Those of a device that are on the air or on their way there. */
const openTracks = (room: MediaRoom, source: Device) =>
  [...(tracksIn.get(room) ?? [])].filter((track) => track.source === source && !track.isStopped && !track.isMuted);

/** A key of the headset or the system's settings can mute the microphone as well, and no app can undo that. */
const isMutedBySystem = ({ localParticipant }: MediaRoom) =>
  [...localParticipant.audioTrackPublications.values()].some(({ audioTrack }) => audioTrack?.mediaStreamTrack?.muted);

/**
 * Whether the user can be heard, or will be once a lost connection is back. No event tells of the system's mute, but the
 * room's clock redraws it each second.
 */
export const isMicrophoneOn = (room: MediaRoom): boolean =>
  (room.localParticipant.isMicrophoneEnabled || openTracks(room, Track.Source.Microphone).length > 0) &&
  !isMutedBySystem(room);

export const isCameraOn = (room: MediaRoom): boolean =>
  room.localParticipant.isCameraEnabled || openTracks(room, Track.Source.Camera).length > 0;

/** Works at once in every state of the connection: the user must never be on the air against his wish. */
function switchOff(room: MediaRoom, source: Device) {
  // livekit-client 2.23: it waits until it has every device back, and the others would hear the user until then.
  const switches: Promise<unknown>[] = openTracks(room, source).map((track) => mute(room, track));
  // For one that starts anew. livekit-client 2.23: with nothing on the air, it would switch off whatever comes next.
  if (room.localParticipant.getTrackPublication(source)) switches.push(setEnabled(room, source, false));
  return Promise.allSettled(switches);
}

/** On needs a connection: it would record for nobody, even for a while after the user has left. */
function toggle(room: MediaRoom, source: Device, isOn: boolean) {
  if (isOn) switchOff(room, source);
  else if (isConnected(room)) setEnabled(room, source, true).catch(() => {});
}

export function toggleMicrophone(room: MediaRoom): void {
  if (!isMutedBySystem(room)) toggle(room, Track.Source.Microphone, isMicrophoneOn(room));
}

export const toggleCamera = (room: MediaRoom): void => toggle(room, Track.Source.Camera, isCameraOn(room));

/** Puts the user on the air, with the microphone first: meanwhile he may come to want no camera. */
export async function goOnAir(room: MediaRoom, wantsCamera: () => boolean): Promise<void> {
  if (!isConnected(room)) return;
  try {
    await setEnabled(room, Track.Source.Microphone, true);
    await setEnabled(room, Track.Source.Camera, wantsCamera());
  } catch {
    // The control bar shows what is on.
  }
}

/** Takes the user off the air. A muted track stays muted through a reconnection. */
async function switchOffMedia(room: MediaRoom): Promise<void> {
  await Promise.all([switchOff(room, Track.Source.Microphone), switchOff(room, Track.Source.Camera)]);
}
