import { RoomEvent } from 'livekit-client';
import { followRoom, isConnected, type MediaParticipant, type MediaRoom } from './media-room';

// In a full room everybody tells the same newcomer, each at his own next look: at once it would block a weak line.
const LOOK_MS = 3000;

/**
 * Has everybody who comes after the user told once, as soon as he can receive it. Returns the release.
 * No event reports who comes back on another device or after a crash, but his session is a new one.
 */
export function tellNewcomers(room: MediaRoom, tell: (newcomer: MediaParticipant) => void): () => void {
  const knownSessions = new Set<string>();

  function meet() {
    const { remoteParticipants } = room;
    const newcomers = [...remoteParticipants.values()].filter((one) => one.isActive && !knownSessions.has(one.sid));
    for (const { sid } of newcomers) knownSessions.add(sid);
    return newcomers;
  }

  function look() {
    if (isConnected(room)) meet().forEach(tell);
  }

  meet();
  const release = followRoom(room, {
    [RoomEvent.Connected]: meet,
    [RoomEvent.Reconnected]: meet,
    // An interpreter can't begin before he knows the languages. livekit-client 2.23: `isActive` follows this event.
    [RoomEvent.ParticipantActive]: ({ isAgent }) => isAgent && Promise.resolve().then(look),
  });
  const timer = setInterval(look, LOOK_MS);
  return () => {
    release();
    clearInterval(timer);
  };
}
