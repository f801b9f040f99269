import { Redirect } from 'expo-router';
import { useEffect } from 'react';
import { setRoomMinimized, useMeetStore } from '../../core/state/meet-store';

/** A link to "room" brings a minimised room back to the full screen. */
export default function RoomScreen() {
  const activeRoom = useMeetStore((store) => store.activeRoom);
  useEffect(() => {
    if (activeRoom) setRoomMinimized(false);
  }, [activeRoom]);
  return <Redirect href="/" />;
}
