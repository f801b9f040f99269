/*
 * Turns the user's wish for captions into requests to the service while a meeting's room is
 * active. Changes of the store and of the session's state run the same check, which compares the
 * wish and the address with what was last asked and sends only on a difference. Beside it, a
 * recovery follows who joins and leaves the room and can ask again by itself.
 */
import { createCaptionsDisconnectRecovery } from '@tallora/contracts/base-calls/calls/captions-recovery';
import { RoomEvent } from 'livekit-client';
import type { Readable } from '../../core/state/observable';
import type { ActiveRoom } from '../../core/state/types';
import type { MediaRoom } from '../media-room';
import type { RoomSessionState } from './room-session';

/** What decides about a meeting's captions, as the meet store holds it. */
export interface CaptionsWishes {
  readonly captionsOn: boolean;
  readonly earLang: string | null;
  readonly staffHost: { readonly accessToken: string } | null;
}

export interface CaptionsToggle {
  code: string;
  meetingId: string;
  on: boolean;
  passToken?: string;
  accessToken?: string;
}

export interface MeetingCaptionsOptions {
  session: ActiveRoom;
  room: MediaRoom;
  sessionState: Readable<RoomSessionState>;
  store: Readable<CaptionsWishes>;
  toggleCaptions(toggle: CaptionsToggle): Promise<unknown>;
}

const areWanted = ({ captionsOn, earLang }: CaptionsWishes) => captionsOn || Boolean(earLang);

/** Where to ask for captions and with which right, or nothing when the user may not ask. */
function addressOf(session: ActiveRoom, { staffHost }: CaptionsWishes): Omit<CaptionsToggle, 'on'> | null {
  // The room name is the fallback: 36 hex digits or hyphens after "meeting:" give the id, so
  // "meeting:k7m-9p2" gives none.
  const meetingId = session.meetingId || /^meeting:([\da-f-]{36})$/i.exec(session.roomName)?.[1];
  const passToken = session.passToken || undefined;
  const accessToken = staffHost?.accessToken || undefined;
  if (!meetingId || !(passToken || accessToken)) return null;
  return { code: session.codeOrSlug, meetingId, passToken, accessToken };
}

/** Keeps a meeting's captions running while the user wants them. Returns the release. */
export function followMeetingCaptions(options: MeetingCaptionsOptions): () => void {
  const { session, room, sessionState, store, toggleCaptions } = options;
  if (session.kind !== 'meeting' || session.isDemo) return () => {};
  let asked: { address: string; on: boolean } | null = null;
  let stopRecovery = () => {};

  function toggle(on: boolean) {
    const address = addressOf(session, store.get());
    if (address) toggleCaptions({ ...address, on }).catch(() => {});
  }

  function startRecovery(): () => void {
    return createCaptionsDisconnectRecovery({
      room,
      connectedEvent: RoomEvent.ParticipantConnected,
      disconnectedEvent: RoomEvent.ParticipantDisconnected,
      // Read when the recovery runs, not when it starts, so captions that are no longer wanted
      // aren't asked for again.
      shouldRecover: () => areWanted(store.get()),
      onEnsure: () => toggle(true),
    }).dispose;
  }

  function follow() {
    if (sessionState.get().roomState !== 'active') {
      stopRecovery();
      asked = null;
      return;
    }
    const wishes = store.get();
    const on = areWanted(wishes);
    // A string compares by value. Without a right it is "null", noted as asked though toggle sends
    // nothing; a token that arrives later makes it differ, and the wish goes out then.
    const address = JSON.stringify(addressOf(session, wishes));
    if (asked?.address !== address) {
      stopRecovery();
      stopRecovery = startRecovery();
    } else if (asked.on === on) {
      return;
    }
    asked = { address, on };
    toggle(on);
  }

  // The room may be active already, so the first check doesn't wait for a change.
  follow();
  const releases = [store.subscribe(follow), sessionState.subscribe(follow)];
  return () => {
    for (const release of releases) release();
    stopRecovery();
  };
}
