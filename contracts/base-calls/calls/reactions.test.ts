/*
 * Checks reaction packets in both directions: encoded ones are parsed back or compared as raw
 * JSON, and wire objects written by hand show what the parser trims, cuts or refuses.
 */
import { expect, test } from 'vitest';
import { encodeCallReactionEmoji, encodeCallReactionHand, parseCallReactionPacket } from './reactions.ts';

test('reads back what it sends, and sends no empty name', () => {
  expect(parseCallReactionPacket(encodeCallReactionHand(true, 'Ana'))).toEqual({
    kind: 'hand',
    up: true,
    senderName: 'Ana',
  });
  // An empty name becomes undefined, and JSON.stringify leaves such a key out.
  expect(new TextDecoder().decode(encodeCallReactionEmoji('❤️', ''))).toBe('{"kind":"emoji","emoji":"❤️"}');
});

// 🎉 takes two UTF-16 units, so eight fill the limit of 16. After "!" the cut falls inside the
// eighth, whose lone half is dropped.
test.each([
  [
    { kind: 'hand', active: false, senderName: ' ' },
    { kind: 'hand', up: false },
  ],
  [
    { kind: 'hand', up: true, active: false },
    { kind: 'hand', up: true },
  ],
  [{ kind: 'hand', up: 'yes' }, null],
  [
    { kind: 'emoji', emoji: ' 🎉 ', senderName: ' Ana ' },
    { kind: 'emoji', emoji: '🎉', senderName: 'Ana' },
  ],
  [
    { kind: 'emoji', emoji: '🎉'.repeat(10) },
    { kind: 'emoji', emoji: '🎉'.repeat(8) },
  ],
  [
    { kind: 'emoji', emoji: `!${'🎉'.repeat(10)}` },
    { kind: 'emoji', emoji: `!${'🎉'.repeat(7)}` },
  ],
  [{ kind: 'emoji', emoji: ' ' }, null],
  [{ kind: 'wave' }, null],
  [[{ kind: 'hand', up: true }], null],
  [null, null],
])('%j is read as %j', (wire, reaction) =>
  expect(parseCallReactionPacket(JSON.stringify(wire))).toStrictEqual(reaction),
);
