import { RoomEvent } from 'livekit-client';
import { followRoom, isConnected, type MediaParticipant, type MediaRoom } from './media-room';

// In a full room everybody tells the same newcomer, each at his own next look: at once it would block a weak line.
const LOOK_MS = 3000;

/**
 * Has everybody who comes after the user told once, as soon as he can receive it. Returns the release.
 * No event reports who comes back on another device or after a crash, but his session is a new one.
 */
export function tellNewcomers(room: MediaRoom, tell: (identity: string) => void): () => void {
  const knownSessions = new Set<string>();

  function meet(activated?: MediaParticipant) {
    const canReceive = [...room.remoteParticipants.values()].filter((one) => one.isActive || one === activated);
    const newcomers = canReceive.filter(({ sid }) => !knownSessions.has(sid));
    for (const { sid } of newcomers) knownSessions.add(sid);
    return newcomers;
  }

  function look(activated?: MediaParticipant) {
    if (isConnected(room)) for (const { identity } of meet(activated)) tell(identity);
  }

  meet();
  const release = followRoom(room, {
    [RoomEvent.Connected]: () => meet(),
    [RoomEvent.Reconnected]: () => meet(),
    // An interpreter can't begin before he knows the languages. His `isActive` turns true only after this event.
    [RoomEvent.ParticipantActive]: (participant) => participant.isAgent && look(participant),
  });
  const timer = setInterval(look, LOOK_MS);
  return () => {
    release();
    clearInterval(timer);
  };
}
