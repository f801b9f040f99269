import { type ParticipantInfo, ParticipantInfo_Kind } from '@livekit/protocol';
import type { MediaServer } from '../media-server/index.ts';
import { guestIdentity, InterpretedRoom } from './interpreted-room.ts';

const isPerson = ({ kind, identity }: ParticipantInfo) =>
  kind !== ParticipantInfo_Kind.AGENT && identity !== guestIdentity;

/**
 * Sends an interpreter into every room that people enter, for as long as somebody is there. It speaks in soft tones and
 * captions everybody with sentences of its own, so that interpretation can be tried without any outside service.
 */
export function startInterpreter(media: Pick<MediaServer, 'addAgent' | 'subscribe'>): { close(): void } {
  const rooms = new Map<string, InterpretedRoom>();
  const unsubscribe = media.subscribe((event) => {
    if (event.type === 'data' || !isPerson(event.participant)) return;
    const { identity, name } = event.participant;
    let room = rooms.get(event.room);
    if (event.type === 'joined') {
      room ??= new InterpretedRoom(media, event.room);
      rooms.set(event.room, room);
      room.welcome(identity, name);
      return;
    }
    room?.forget(identity);
    if (!room?.isEmpty) return;
    rooms.delete(event.room);
    room.leave();
  });
  return {
    close() {
      unsubscribe();
      for (const room of rooms.values()) room.leave();
      rooms.clear();
    },
  };
}
