import { useEffect } from 'react';
import { Platform } from 'react-native';
import { RoomLook } from '../../components/look';
import { getMeetLocale } from '../../core/language/ui-language';
import { setActiveRoom, useMeetStore } from '../../core/state/meet-store';
import { ActiveRoomSessionHost } from './ActiveRoomSessionHost';

/** Draws the room that the user is in. Another room, or another token for the same one, is a new session. */
export function LiveRoomHost() {
  const session = useMeetStore(({ activeRoom }) => activeRoom);
  useEffect(() => {
    // expo-router 57.0: in browsers it draws everything anew when the address gets a fragment, and the call stays.
    if (Platform.OS === 'web') return;
    // Android may end the screens and keep the script. Their next start would join again, microphone and camera on.
    return () => setActiveRoom(null, getMeetLocale());
  }, []);
  if (!session) return null;
  return (
    <RoomLook>
      <ActiveRoomSessionHost key={`${session.roomName}:${session.livekitToken ?? 'demo'}`} session={session} />
    </RoomLook>
  );
}
