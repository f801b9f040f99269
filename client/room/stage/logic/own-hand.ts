import { MOBILE_LANG_PREFS_RETRY_DELAYS_MS } from '@tallora/contracts/base-calls/calls/language-preferences';
import { CALL_REACTION_TOPIC, encodeCallReactionHand } from '@tallora/contracts/base-calls/calls/reactions';
import { RoomEvent } from 'livekit-client';
import { followRoom, publishPacket } from '../../media-room';
import { tellNewcomers } from '../../newcomers';
import { ownDisplayName } from '../../participant-names';
import { isHandUp, type StageContext } from './stage-state';

export interface OwnHand {
  /** Tells everybody whether the user's hand is up now. */
  tell(): void;
  /** Returns the release. */
  start(): () => void;
}

/** The user's hand, as the others see it. */
export function createOwnHand({ room, app, state }: StageContext): OwnHand {
  /** The session in which the others may have seen it up. In another one it is down without a word. */
  let raisedIn: string | undefined;

  const isUp = () => isHandUp(app.getMeetStore().stageStatus, state.get());

  function tell(to?: string[]) {
    const { sid, name } = room.localParticipant;
    if (isUp()) raisedIn = sid;
    if (raisedIn !== sid) return;
    const ownName = ownDisplayName(app.getMeetStore().displayName, name);
    publishPacket(room, encodeCallReactionHand(isUp(), ownName), CALL_REACTION_TOPIC, to);
  }

  return {
    tell,
    start() {
      let timers: ReturnType<typeof setTimeout>[] = [];
      const stop = () => timers.forEach(clearTimeout);
      // What is sent at once may get lost, as with the languages.
      const tellAgain = () => {
        stop();
        timers = [0, ...MOBILE_LANG_PREFS_RETRY_DELAYS_MS].map((delay) => setTimeout(tell, delay));
      };
      const releases = [
        followRoom(room, {
          [RoomEvent.Connected]: tellAgain,
          [RoomEvent.Reconnected]: tellAgain,
        }),
        tellNewcomers(room, ({ identity }) => {
          if (isUp()) tell([identity]);
        }),
      ];
      return () => {
        for (const release of releases) release();
        stop();
      };
    },
  };
}
