/*
 * Stands between the meeting service and the media server, so that callers deal in rooms,
 * identities and typed packets. Outgoing packets go as JSON under one topic to receivers listed by
 * name. Incoming events are narrowed to the two that matter here, arrivals and data without a
 * topic, and handed to listeners.
 */
import { randomUUID } from 'node:crypto';
import type { WebinarLang } from '@tallora/contracts/base-calls/languages';
import { findInScript } from '../interpreter/script.ts';
import { type AccessGrant, type MediaKeys, signAccessToken } from '../media-server/access-token.ts';
import type { MediaServer } from '../media-server/index.ts';

const deckStateTopic = 'kvd.deck.state';
const longestChatText = 4_000;

export type RoomPacket =
  | { type: 'chat_message'; chatMessage: object }
  | { type: 'slide_changed'; slideTitle: string; slideBullets: string[]; slideImageUrl: string | null }
  | { type: 'stage_invited' | 'stage_ended'; targetIdentity: string }
  | { type: 'webinar_ended' };

/** What the service does in the rooms of the media server. */
export function createLiveRooms(mediaServer: MediaServer, keys: MediaKeys) {
  // Asked anew on each call, so the list holds whoever is in the room at that moment.
  const identities = (room: string) => mediaServer.participants(room).map(({ identity }) => identity);

  function send(room: string, packet: RoomPacket, to: string[]): void {
    // Without a name in it, the list would mean everybody.
    if (to.length > 0) mediaServer.sendData(room, { payload: JSON.stringify(packet), topic: deckStateTopic, to });
  }

  return {
    url: mediaServer.url,
    identities,
    send,
    letIn: (grant: AccessGrant) => signAccessToken(keys, grant),
    /** Everybody but the author gets the message: the author's app has shown it already. */
    sendChat(room: string, author: { identity: string; displayName: string }, ownLang: WebinarLang, text: string) {
      // Shortened before the search, so the script is matched against the same text that is sent.
      const body = text.slice(0, longestChatText);
      const known = findInScript(body);
      // A sentence found in the script decides the language, even when the author has chosen
      // another one; the author's own language is the fallback.
      const lang = known?.lang ?? ownLang;
      // The typed text is put in last, so it replaces the script's wording in its own language.
      // Text that the script doesn't know has itself as its one translation.
      const chatMessage = {
        id: randomUUID(),
        authorDisplayName: author.displayName,
        lang,
        body,
        translations: { ...known?.sentence, [lang]: body },
        createdAt: new Date().toISOString(),
      };
      const others = identities(room).filter((identity) => identity !== author.identity);
      send(room, { type: 'chat_message', chatMessage }, others);
    },
    allowPublishing: (room: string, identity: string, canPublish: boolean) =>
      mediaServer.changeRights(room, identity, { canPublish }),
    onArrival: (listener: (room: string, identity: string, canPublish: boolean) => void) =>
      mediaServer.subscribe(({ type, room, participant }) => {
        // A participant without permission details counts as one who may not publish.
        if (type === 'joined') listener(room, participant.identity, participant.permission?.canPublish === true);
      }),
    /** Calls the listener for every packet without a topic, which is how the app sends its chat. */
    onPlainText: (listener: (room: string, identity: string, text: string) => void) =>
      mediaServer.subscribe((event) => {
        if (event.type !== 'data' || event.topic !== '') return;
        listener(event.room, event.participant.identity, new TextDecoder().decode(event.payload));
      }),
  };
}

export type LiveRooms = ReturnType<typeof createLiveRooms>;
