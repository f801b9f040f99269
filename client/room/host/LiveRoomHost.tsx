import { RoomLook } from '../../components/look';
import { useMeetStore } from '../../core/state/meet-store';
import { ActiveRoomSessionHost } from './ActiveRoomSessionHost';

/** Draws the room that the user is in. Another room, or another token for the same one, is a new session. */
export function LiveRoomHost() {
  const session = useMeetStore(({ activeRoom }) => activeRoom);
  if (!session) return null;
  return (
    <RoomLook>
      <ActiveRoomSessionHost key={`${session.roomName}:${session.livekitToken ?? 'demo'}`} session={session} />
    </RoomLook>
  );
}
