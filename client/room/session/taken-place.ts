import type { Room } from 'livekit-client';

/**
 * Ends the room for a device that comes back after the user has joined on another one. livekit-client 2.23 asks for its
 * session, but a LiveKit server hands it the other device's. After 17 s in vain the client would join anew and throw that
 * device out.
 */
export function leaveTakenPlace(room: Room): void {
  const { localParticipant } = room;
  const updateInfo = localParticipant.updateInfo.bind(localParticipant);
  localParticipant.updateInfo = (info) => {
    const isNews = updateInfo(info);
    // One that isn't active may be his own: an earlier one, or one that he gave up while he joined.
    if (localParticipant.isActive && localParticipant.sid !== room.engine.latestJoinResponse?.participant?.sid) {
      // Closed first, since the server would take its farewell for the other device's.
      room.engine.close().then(() => room.disconnect());
    }
    return isNews;
  };
}
