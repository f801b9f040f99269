import { ConnectionState, type LocalTrack, type LocalTrackPublication, RoomEvent, Track } from 'livekit-client';
import type { ActiveRoom } from '../../core/state/types';
import type { CallDevice } from '../../platform/call-device';
import { followRoom, isConnected, type MediaRoom } from '../media-room';

export interface OwnDevicesOptions {
  session: ActiveRoom;
  room: MediaRoom;
  device: Pick<CallDevice, 'createNoiseFilter'>;
  isOnStage(): boolean;
  /** A room that the user has left may report late, when the same call has begun anew in another. */
  isInRoom(): boolean;
}

export interface OwnDevices {
  /** Turns a device on after a join, if the user allows it and hasn't switched it off before. */
  turnOn(
    source: Track.Source.Microphone | Track.Source.Camera,
    isAllowed: Promise<boolean>,
    isWanted: () => boolean,
  ): Promise<void>;
  /** Ends every recording. */
  stop(): void;
}

/** By stay, not by room: at a Back past a reload, browsers draw everything anew, and the call begins again. */
const switchedOffIn = new WeakMap<ActiveRoom, Set<Track.Source>>();

/**
 * Keeps the user's microphone and camera as he wants them for as long as there is the room: never silent while they are
 * shown as on, never recording when he has left.
 */
export function createOwnDevices(options: OwnDevicesOptions): OwnDevices {
  const { session, room, device, isOnStage, isInRoom } = options;
  const { localParticipant } = room;
  /** Whoever comes back after a lost connection is on the air only with what he had on. */
  const switchedOff = switchedOffIn.get(session) ?? new Set<Track.Source>();
  switchedOffIn.set(session, switchedOff);
  /**
   * All that may be recording. The media client forgets what it publishes anew while the connection breaks again: nobody
   * would hear the user, and it would go on recording.
   */
  const tracks = new Set<LocalTrack>();

  const isPublished = (track: LocalTrack) => localParticipant.getTrackPublication(track.source)?.track === track;

  function noteSwitch(source: Track.Source, isOff: boolean) {
    if (!isInRoom()) return;
    if (isOff) switchedOff.add(source);
    else switchedOff.delete(source);
  }

  function keep({ source, isMuted, track }: LocalTrackPublication) {
    if (!track) return;
    const isNew = !tracks.has(track);
    tracks.add(track);
    if (track.isStopped || !isPublished(track)) {
      // Whoever presses before a device is back has two microphones, and could switch off only the first.
      localParticipant.unpublishTrack(track).catch(() => {});
      return;
    }
    noteSwitch(source, isMuted);
    if (source !== Track.Source.Microphone) return;
    // The client ends the filter with the track.
    if (isNew) track.setProcessor(device.createNoiseFilter()).catch(() => {});
    if (track.mediaStreamTrack.muted) tellSystemMute(track).catch(() => {});
  }

  async function bringBack(track: LocalTrack) {
    if (!isOnStage()) await track.mute();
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
      // What the server has ended stays so.
      for (const track of tracks) if (!track.isStopped && !isPublished(track)) bringBack(track).catch(() => {});
    },
    [RoomEvent.Disconnected]: stop,
    [RoomEvent.TrackMuted]: ({ source }, { isLocal }) => isLocal && noteSwitch(source, true),
    [RoomEvent.TrackUnmuted]: ({ source }, { isLocal }) => isLocal && noteSwitch(source, false),
    [RoomEvent.MediaDevicesError]: (_error, kind) => {
      noteSwitch(kind === 'videoinput' ? Track.Source.Camera : Track.Source.Microphone, true);
    },
    [RoomEvent.LocalTrackPublished]: keep,
  });

  const createTracks = localParticipant.createTracks.bind(localParticipant);
  localParticipant.createTracks = async (wanted) => {
    const started = await createTracks(wanted);
    // What starts only when the call is over would record for 15 s more if it were left to the client.
    if (!isInRoom() || room.state === ConnectionState.Disconnected) for (const track of started) track.stop();
    return started;
  };

  return {
    async turnOn(source, isAllowed, isWanted) {
      const allowed = await isAllowed;
      if (!isWanted()) return;
      // The room shows it as off from now on, so it mustn't come on by itself after a lost connection either.
      if (!allowed) switchedOff.add(source);
      if (switchedOff.has(source) || room.state === ConnectionState.Disconnected) return;
      const start = () =>
        source === Track.Source.Camera
          ? localParticipant.setCameraEnabled(true)
          : localParticipant.setMicrophoneEnabled(true);
      // What starts while the connection breaks fails. The second time the client waits until it is back.
      await start()
        .catch(() => isWanted() && start())
        .catch(() => {});
    },
    stop,
  };
}

/** The media client tells the others only of a mute that comes later, and takes one from before a reconnection for told. */
async function tellSystemMute(microphone: LocalTrack) {
  await microphone.resumeUpstream();
  await microphone.pauseUpstream();
}

/** A key of the headset or the system's settings can mute the microphone as well, and no app can undo that. */
const isMutedBySystem = ({ localParticipant }: MediaRoom) =>
  [...localParticipant.audioTrackPublications.values()].some(({ audioTrack }) => audioTrack?.mediaStreamTrack?.muted);

/** Whether the user can be heard. No event tells of the system's mute, but the room's clock redraws it each second. */
export const isMicrophoneOn = (room: MediaRoom): boolean =>
  room.localParticipant.isMicrophoneEnabled && !isMutedBySystem(room);

/**
 * Switches one of the user's devices. Off works in every state of the connection: he must never be on the air against
 * his wish. On doesn't: it would record for nobody, even for a while after he has left.
 */
function switchDevice(room: MediaRoom, turnOn: boolean, turn: (on: boolean) => Promise<unknown>) {
  if (!turnOn || isConnected(room)) turn(turnOn).catch(() => {});
}

export function toggleMicrophone(room: MediaRoom): void {
  const { localParticipant } = room;
  if (isMutedBySystem(room)) return;
  switchDevice(room, !localParticipant.isMicrophoneEnabled, (on) => localParticipant.setMicrophoneEnabled(on));
}

export function toggleCamera(room: MediaRoom): void {
  const { localParticipant } = room;
  switchDevice(room, !localParticipant.isCameraEnabled, (on) => localParticipant.setCameraEnabled(on));
}

/** Takes the user off the air. Works in every state of the connection, for a muted track stays muted through it. */
export async function switchOffMedia({ localParticipant }: MediaRoom): Promise<void> {
  await Promise.allSettled([localParticipant.setMicrophoneEnabled(false), localParticipant.setCameraEnabled(false)]);
}
