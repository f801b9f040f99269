import { CALL_LANG_PREFS_TOPIC, type LangPrefsPacket } from '@tallora/contracts/base-calls/calls/data-packets';
import { attachLangPrefsRoomCoordinator } from '@tallora/contracts/base-calls/calls/language-preferences';
import { RoomEvent } from 'livekit-client';
import { isConnected, type MediaRoom, publishPacket } from '../media-room';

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
  let lastText = '';
  let detach = () => {};

  function send(force: boolean) {
    if (!isConnected(room)) return;
    const { locale, spokenLang, captionsOn, earLang } = read();
    const packet: LangPrefsPacket = {
      spokenLang,
      captionLang: captionsOn ? locale : null,
      earLang: earLang || null,
      earTransport: 'webrtc',
    };
    const text = JSON.stringify(packet);
    if (text === lastText && !force) return;
    lastText = text;
    publishPacket(room, new TextEncoder().encode(text), CALL_LANG_PREFS_TOPIC);
  }

  return {
    announce() {
      detach();
      detach = attachLangPrefsRoomCoordinator({
        room,
        events: {
          connected: RoomEvent.Connected,
          reconnected: RoomEvent.Reconnected,
          participantConnected: RoomEvent.ParticipantConnected,
        },
        isConnected: () => isConnected(room),
        hasRemotePeers: () => room.remoteParticipants.size > 0,
        send,
      });
    },
    stop: () => detach(),
  };
}
