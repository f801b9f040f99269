import { RoomEvent } from 'livekit-client';
import type { MeetState } from '../../../core/state/meet-store';
import { LONGEST_CHAT_TEXT } from '../../events/deck-packets';
import { followRoom, isConnected, publishPacket } from '../../media-room';
import type { StageContext, StageState } from './stage-state';

/** In UTF-16 units. The service keeps a webinar's messages, and none that is longer. */
const longestTexts = { webinar: 1000, meeting: LONGEST_CHAT_TEXT };

// livekit-client 2.23: after a rejoin it says "connected" up to 2 s before it sends again, and drops what it gets
// meanwhile.
const SETTLE_MS = 2200;

export interface Chat {
  /** The longest text that reaches the others whole. */
  readonly maxLength: number;
  /** False while the connection is lost: a text stays in its field until it can arrive. */
  canSend(): boolean;
  /** Sends what is written, if that is more than blanks and can be sent. Returns whether it was. */
  handleSendChat(): boolean;
  /** Returns the release. */
  start(): () => void;
}

export const newestMessage = ({ chatMessages }: Pick<MeetState, 'chatMessages'>) => chatMessages.at(-1)?.id;

/**
 * Whether the user hasn't seen the chat as it is: others have written, or a text of his own has come back. The number of
 * messages doesn't tell: old ones are dropped.
 */
export const hasUnread = ({ sheet, seenMessage }: StageState, store: Pick<MeetState, 'chatMessages'>): boolean =>
  sheet !== 'chat' && newestMessage(store) !== seenMessage;

/** Sends the user's messages. In a meeting an agent of the room hands them on, in a webinar the service does. */
export function createChat({ room, app, state, read }: StageContext): Chat {
  let newest: AbortController | undefined;
  let hasConnected = false;
  /** The refused texts that have come back into the field, each with a line break, for as long as it begins with them. */
  let returned = '';
  function canSend(): boolean {
    const { kind, isDemo } = read().session;
    // The service takes a webinar's texts, so whoever never got through to the media server can say so in the chat.
    // Once that connection has stood, its loss means that the user's whole line is down.
    if (isDemo || (kind === 'webinar' && !hasConnected)) return true;
    return isConnected(room) && !state.get().justReconnected;
  }
  /** Nobody else reads a text that the service refuses: it goes back to where it was written. */
  function takeBack(id: string, body: string) {
    app.removeChatMessage(id);
    const { chatDraft } = state.get();
    if (!chatDraft.startsWith(returned)) returned = '';
    const typedSince = chatDraft.slice(returned.length);
    // The next text is mostly begun after the refusal, and would go on in the same line.
    returned += `${body}\n`;
    // An id that no message has: whoever has closed the chat sees its button's dot.
    state.change({ chatDraft: returned + typedSince, seenMessage: id });
  }
  return {
    maxLength: longestTexts[read().session.kind],
    canSend,
    handleSendChat() {
      const body = state.get().chatDraft.trim();
      if (!body || !canSend()) return false;
      state.change({ chatDraft: '' });
      const lang = app.getMeetLocale();
      const id = app.appendLocalChatMessage(app.getMeetStore().displayName.trim() || 'Guest', body, lang);
      publishPacket(room, new TextEncoder().encode(body));

      const { isDemo, webinarId, passToken } = read().session;
      if (!isDemo && webinarId) {
        newest = new AbortController();
        const request = { webinarId, passToken, body, lang, signal: newest.signal };
        app.sendWebinarChatMessage(request).catch(async () => {
          await app.whenComposed();
          takeBack(id, body);
        });
      }
      return true;
    },
    start() {
      let settling: ReturnType<typeof setTimeout> | undefined;
      const release = followRoom(room, {
        [RoomEvent.Connected]: () => {
          hasConnected = true;
        },
        [RoomEvent.Reconnected]: () => {
          clearTimeout(settling);
          settling = setTimeout(() => state.change({ justReconnected: false }), SETTLE_MS);
          state.change({ justReconnected: true });
        },
      });
      return () => {
        release();
        clearTimeout(settling);
        newest?.abort();
      };
    },
  };
}
