import { type RemoteTrack, type Room, RoomEvent, Track, TrackEvent } from 'livekit-client';

const presses = ['click', 'keydown'] as const;

const restoreVolume = (player: HTMLMediaElement) => {
  player.volume = 1;
};

/**
 * Plays the others' audio. Browsers may hold it back, and iPhones that save power pictures too, until the user presses
 * something. Returns the release.
 */
export function playRemoteAudio(room: Room): () => void {
  const play = (track: RemoteTrack) => {
    if (track.kind !== Track.Kind.Audio || track.attachedElements.length > 0) return;
    // livekit-client 2.23: it may give the next track the same player, still as quiet as a silenced interpreter.
    track.on(TrackEvent.ElementDetached, restoreVolume).attach();
  };
  const stop = (track: RemoteTrack) => {
    if (track.kind === Track.Kind.Audio) track.detach();
  };
  const startAudio = () => room.startAudio().catch(() => {});
  const unblock = () => {
    if (!room.canPlaybackAudio || isHeldBack(room)) startAudio();
    if (!room.canPlaybackVideo) room.startVideo();
  };

  room
    .on(RoomEvent.TrackSubscribed, play)
    .on(RoomEvent.TrackUnsubscribed, stop)
    .on(RoomEvent.SignalConnected, startAudio);
  // On its way down, for a button keeps its press from going up again.
  for (const press of presses) document.addEventListener(press, unblock, { capture: true });
  for (const track of subscribedTracks(room)) play(track);
  // Now and at each connection: on iPhones a press counts for a few seconds only, and the first speaker may come later.
  startAudio();

  return () => {
    room
      .off(RoomEvent.TrackSubscribed, play)
      .off(RoomEvent.TrackUnsubscribed, stop)
      .off(RoomEvent.SignalConnected, startAudio);
    for (const press of presses) document.removeEventListener(press, unblock, { capture: true });
    for (const track of subscribedTracks(room)) stop(track);
  };
}

/** Whether a voice stands still. livekit-client 2.23: it misses one that comes while it is still starting the sound. */
const isHeldBack = (room: Room) =>
  [...subscribedTracks(room)].some(({ attachedElements }) => attachedElements.some(({ paused }) => paused));

function* subscribedTracks(room: Room): Iterable<RemoteTrack> {
  for (const participant of room.remoteParticipants.values()) {
    for (const { track } of participant.audioTrackPublications.values()) {
      if (track) yield track;
    }
  }
}
