/*
 * Checks that a room ends itself when a reconnect brings an active participant under a foreign
 * sid, and goes on in the other three cases. Each case makes a new room look connected, lets
 * `leaveTakenPlace` wrap `updateInfo`, hands over the session and waits one timer turn, since
 * closing and disconnecting run in promises.
 */
import { ConnectionState, DisconnectReason, Room, RoomEvent, setLogLevel } from 'livekit-client';
import { expect, test, vi } from 'vitest';
import { leaveTakenPlace } from './taken-place';

const [joined, active, disconnected] = [1, 2, 3];

test.each([
  ["another device's session", true, { sid: 'PA_other', state: active }],
  ['the session that he has joined', false, { sid: 'PA_own', state: active }],
  ['the end of an earlier session', false, { sid: 'PA_earlier', state: disconnected }],
  ['the session of a request that he gave up', false, { sid: 'PA_late', state: joined }],
])('whoever comes back and is handed %s leaves for good: %s', async (_session, leaves, session) => {
  setLogLevel('silent');
  const room = new Room();
  const { engine, localParticipant } = room;
  Object.assign(engine, { _isClosed: false, latestJoinResponse: { participant: { sid: 'PA_own' } } });
  // Open until the engine is closed. A `disconnect` that came before the close would find the
  // connection open and send the leave.
  vi.spyOn(engine.client, 'isDisconnected', 'get').mockImplementation(() => engine.isClosed);
  const sendLeave = vi.spyOn(engine.client, 'sendLeave');
  const tellEnd = vi.fn();
  room.on(RoomEvent.Disconnected, tellEnd);
  // A new room is Disconnected, and there `disconnect` returns without the event that the first
  // case expects.
  room.state = ConnectionState.Reconnecting;

  leaveTakenPlace(room);
  localParticipant.updateInfo({ identity: 'me', tracks: [], ...session } as never);
  await new Promise((resolve) => setTimeout(resolve));
  expect(tellEnd.mock.calls).toEqual(leaves ? [[DisconnectReason.CLIENT_INITIATED]] : []);
  expect(engine.isClosed).toBe(leaves);
  // It would end the other device's session.
  expect(sendLeave).not.toHaveBeenCalled();
});
