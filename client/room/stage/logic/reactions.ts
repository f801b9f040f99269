/*
 * Joins the emojis that float over the picture with the raised hands of the others. The user's own
 * emoji is shown here and published to the room, while packets from others come in through
 * `onReaction`, which sorts them into hands and emojis.
 */
import {
  CALL_REACTION_TOPIC,
  type CallReactionPacket,
  encodeCallReactionEmoji,
} from '@tallora/contracts/base-calls/calls/reactions';
import { publishPacket } from '../../media-room';
import { isTechnicalName, ownDisplayName } from '../../participant-names';
import { createFloatingReactions, type FloatingReactions } from './floating-reactions';
import { createRaisedHands, type RaisedHands } from './raised-hands';
import type { StageContext } from './stage-state';

export interface Reactions {
  readonly floating: FloatingReactions;
  /** Those of the others. */
  readonly raisedHands: RaisedHands;
  /** Raises or lowers the user's hand in a meeting. */
  handleToggleMeetingHand(): void;
  handleSendEmoji(emoji: string): void;
  onReaction(sid: string, reaction: CallReactionPacket): void;
  onParticipantDisconnected(sid: string): void;
}

/** Raised hands and emojis, the user's own and those of the others. */
export function createReactions({ room, app, state }: StageContext): Reactions {
  const floating = createFloatingReactions();
  const raisedHands = createRaisedHands();

  const ownName = () => ownDisplayName(app.getMeetStore().displayName, room.localParticipant.name);

  return {
    floating,
    raisedHands,
    // Changes the shared state only; nothing is published from here.
    handleToggleMeetingHand: () => state.change({ handUp: !state.get().handUp }),
    handleSendEmoji(emoji) {
      // Shown at once, without waiting for the packet to go out.
      floating.add(emoji, ownName());
      state.change({ emojisOpen: false });
      publishPacket(room, encodeCallReactionEmoji(emoji, ownName()), CALL_REACTION_TOPIC);
    },
    onReaction(sid, reaction) {
      if (reaction.kind === 'hand') {
        raisedHands.change(sid, reaction.up);
        return;
      }
      const { emoji, senderName } = reaction;
      // With letters it is a message over everybody's picture.
      if (/\p{L}/u.test(emoji)) return;
      // A technical name is left out, and the emoji then floats without one.
      floating.add(emoji, senderName && !isTechnicalName(senderName) ? senderName : undefined);
    },
    // Hands are kept by `sid`, so one left up would stay in the set after its owner has gone.
    onParticipantDisconnected: (sid) => raisedHands.change(sid, false),
  };
}
