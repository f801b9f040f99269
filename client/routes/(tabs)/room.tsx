import { Redirect, useFocusEffect } from 'expo-router';
import { setRoomMinimized } from '../../core/state/meet-store';

const bringRoomBack = () => setRoomMinimized(false);

/** A link to "room" brings a minimised room back to the full screen. */
export default function RoomScreen() {
  // A tab stays mounted after its first visit.
  useFocusEffect(bringRoomBack);
  return <Redirect href="/" />;
}
