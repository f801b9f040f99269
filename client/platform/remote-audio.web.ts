import { type RemoteTrack, type Room, RoomEvent, Track } from 'livekit-client';

const presses = ['click', 'keydown'] as const;

/** Plays the others' audio. Browsers stay silent until the user has pressed something. Returns the release. */
export function playRemoteAudio(room: Room): () => void {
  const play = (track: RemoteTrack) => {
    if (track.kind === Track.Kind.Audio && track.attachedElements.length === 0) track.attach();
  };
  const stop = (track: RemoteTrack) => {
    if (track.kind === Track.Kind.Audio) track.detach();
  };
  const unblock = () => {
    if (!room.canPlaybackAudio) room.startAudio().catch(() => {});
  };

  room.on(RoomEvent.TrackSubscribed, play).on(RoomEvent.TrackUnsubscribed, stop);
  for (const press of presses) document.addEventListener(press, unblock);
  for (const track of subscribedTracks(room)) play(track);

  return () => {
    room.off(RoomEvent.TrackSubscribed, play).off(RoomEvent.TrackUnsubscribed, stop);
    for (const press of presses) document.removeEventListener(press, unblock);
    for (const track of subscribedTracks(room)) stop(track);
  };
}

function* subscribedTracks(room: Room): Iterable<RemoteTrack> {
  for (const participant of room.remoteParticipants.values()) {
    for (const { track } of participant.audioTrackPublications.values()) {
      if (track) yield track;
    }
  }
}
