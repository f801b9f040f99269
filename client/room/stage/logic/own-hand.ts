import { MOBILE_LANG_PREFS_RETRY_DELAYS_MS } from '@tallora/contracts/base-calls/calls/language-preferences';
import { CALL_REACTION_TOPIC, encodeCallReactionHand } from '@tallora/contracts/base-calls/calls/reactions';
import { RoomEvent } from 'livekit-client';
import { followRoom, publishPacket } from '../../media-room';
import { ownDisplayName } from './participant-names';
import { isHandUp, type StageContext } from './stage-state';

export interface OwnHand {
  /** Tells everybody whether the user's hand is up now. */
  tell(): void;
  /** Returns the release. */
  start(): () => void;
}

/** The user's hand, as the others see it. */
export function createOwnHand({ room, app, state }: StageContext): OwnHand {
  let wasUp = false;

  function tell() {
    const { stageStatus, displayName } = app.getMeetStore();
    const isUp = isHandUp(stageStatus, state.get());
    // A hand that never was up is down for everybody.
    wasUp ||= isUp;
    if (!wasUp) return;
    const ownName = ownDisplayName(displayName, room.localParticipant.name);
    publishPacket(room, encodeCallReactionHand(isUp, ownName), CALL_REACTION_TOPIC);
  }

  return {
    tell,
    start() {
      let timers: ReturnType<typeof setTimeout>[] = [];
      const stop = () => timers.forEach(clearTimeout);
      // Who comes again comes with his hand down. What is sent at once may get lost, as with the languages.
      const tellAgain = () => {
        stop();
        timers = [0, ...MOBILE_LANG_PREFS_RETRY_DELAYS_MS].map((delay) => setTimeout(tell, delay));
      };
      const release = followRoom(room, { [RoomEvent.Connected]: tellAgain, [RoomEvent.Reconnected]: tellAgain });
      return () => {
        release();
        stop();
      };
    },
  };
}
