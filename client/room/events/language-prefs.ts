/*
 * Tells the others in a LiveKit room which languages this user speaks, reads and listens to. The
 * coordinator calls send for the whole room, while newcomers get a packet addressed to them alone.
 * Both read the inputs at the moment of sending, and stop releases whatever announce and welcome
 * have set up.
 */
import { CALL_LANG_PREFS_TOPIC, type LangPrefsPacket } from '@tallora/contracts/base-calls/calls/data-packets';
import {
  attachLangPrefsRoomCoordinator,
  MOBILE_LANG_PREFS_RETRY_DELAYS_MS,
} from '@tallora/contracts/base-calls/calls/language-preferences';
import { RoomEvent } from 'livekit-client';
import { isConnected, type MediaParticipant, type MediaRoom, publishPacket } from '../media-room';
import { tellNewcomers } from '../newcomers';

export interface LanguagePrefsInputs {
  /** The language of the user interface, which is also that of the captions. */
  readonly locale: string;
  readonly spokenLang: string;
  readonly captionsOn: boolean;
  readonly earLang: string | null;
}

export interface LanguagePrefs {
  /** Tells the room the newest preferences, now and whenever somebody could have missed them. */
  announce(): void;
  stop(): void;
}

export function createLanguagePrefs(room: MediaRoom, read: () => LanguagePrefsInputs): LanguagePrefs {
  /** What everybody was told last. */
  let lastText = '';
  let releases: (() => void)[] = [];

  function newestText() {
    const { locale, spokenLang, captionsOn, earLang } = read();
    const packet: LangPrefsPacket = {
      spokenLang,
      captionLang: captionsOn ? locale : null,
      earLang: earLang || null,
      earTransport: 'webrtc',
    };
    return JSON.stringify(packet);
  }

  function publish(text: string, to?: string[]) {
    publishPacket(room, new TextEncoder().encode(text), CALL_LANG_PREFS_TOPIC, to);
  }

  function send(force: boolean) {
    if (!isConnected(room)) return;
    const text = newestText();
    // A disconnected call has returned before this, so lastText holds just what was handed to
    // publishing, and a change made offline still counts as new.
    if (text === lastText && !force) return;
    lastText = text;
    publish(text);
  }

  function welcome({ identity, isAgent }: MediaParticipant) {
    // Reads the preferences again at every retry, so that a late one can't bring back a setting
    // changed meanwhile.
    const tell = () => publish(newestText(), [identity]);
    tell();
    if (!isAgent) return;
    // The program of an interpreter may begin to listen only after it has come.
    const timers = MOBILE_LANG_PREFS_RETRY_DELAYS_MS.map((delay) => setTimeout(tell, delay));
    // Without this, retries for an agent would go on after stop.
    releases.push(() => timers.forEach(clearTimeout));
  }

  function stop() {
    for (const release of releases) release();
  }

  return {
    announce() {
      // A second call would otherwise leave two coordinators sending side by side.
      stop();
      releases = [
        attachLangPrefsRoomCoordinator({
          room,
          events: { connected: RoomEvent.Connected, reconnected: RoomEvent.Reconnected },
          isConnected: () => isConnected(room),
          hasRemotePeers: () => room.remoteParticipants.size > 0,
          send,
        }),
        tellNewcomers(room, welcome),
      ];
    },
    stop,
  };
}
