import { Room } from 'livekit-client';
import { useState } from 'react';
import { TextInput } from 'react-native';

/** The least that an app with this router and this media client can be: a field to type into. */
export default function Empty() {
  const [room] = useState(() => new Room());
  return <TextInput placeholder={room.state} />;
}
