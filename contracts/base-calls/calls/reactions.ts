/*
 * Turns call reactions, a raised or lowered hand or an emoji, into JSON bytes and back. The
 * encoders send an emoji as given; trimming, cutting and refusing are left to the parser.
 */
import { cutText } from '../cut-text.ts';
import { type Bytes, filledText, readJsonObject } from '../wire.ts';

export const CALL_REACTION_TOPIC = 'kvd.reaction';

/** The emojis on offer, in their order. */
export const CALL_REACTION_EMOJIS = ['👍', '👏', '❤️', '😂', '🎉', '🤔'] as const;

/** Leaves room for the longest joined emoji and none for a message. */
const MAX_EMOJI_UNITS = 16;

export type CallReactionPacket =
  | { kind: 'hand'; up: boolean; senderName?: string }
  | { kind: 'emoji'; emoji: string; senderName?: string };

export function parseCallReactionPacket(packet: string | Bytes): CallReactionPacket | null {
  const wire = readJsonObject(packet);
  if (!wire) return null;
  const senderName = filledText(wire.senderName);
  // Spread into the result, so a missing name leaves no key at all instead of an undefined one.
  const sender = senderName ? { senderName } : {};
  if (wire.kind === 'hand') {
    // Older clients call it `active`.
    const up = [wire.up, wire.active].find((flag) => typeof flag === 'boolean');
    // Compared with undefined because a lowered hand is false and must still get through. When
    // both flags are booleans, `up` wins over `active`.
    return up === undefined ? null : { kind: 'hand', up, ...sender };
  }
  if (wire.kind !== 'emoji') return null;
  const emoji = cutText(filledText(wire.emoji), MAX_EMOJI_UNITS);
  return emoji ? { kind: 'emoji', emoji, ...sender } : null;
}

const encode = (packet: CallReactionPacket) => new TextEncoder().encode(JSON.stringify(packet));

export const encodeCallReactionHand = (up: boolean, senderName?: string | null) =>
  encode({ kind: 'hand', up, senderName: senderName || undefined });

export const encodeCallReactionEmoji = (emoji: string, senderName?: string | null) =>
  encode({ kind: 'emoji', emoji, senderName: senderName || undefined });
