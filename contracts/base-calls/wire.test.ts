/*
 * Tests the reading of JSON messages, the choice of the first filled text and the cutting of
 * texts.
 */
import { expect, test } from 'vitest';
import { cutText } from './cut-text.ts';
import { filledText, readJsonObject } from './wire.ts';

const bytes = (...values: number[]) => new Uint8Array(values);

// The byte 0xff is invalid in UTF-8, yet it costs only that character: the decoder puts U+FFFD in
// its place and does not throw.
test.each([
  ['{"a":1}', { a: 1 }],
  [new TextEncoder().encode('\ufeff{"a":"ж"}'), { a: 'ж' }],
  [bytes(0x7b, 0x22, 0x61, 0xff, 0x22, 0x3a, 0x31, 0x7d), { 'a\ufffd': 1 }],
  ['[{}]', null],
  ['null', null],
  ['7', null],
  ['', null],
  ['{"a":', null],
  ['['.repeat(100_000), null],
])('reads an object and nothing else (case %#)', (message, object) => expect(readJsonObject(message)).toEqual(object));

test('takes the first filled text', () => {
  expect(filledText(undefined, 5, ' \u00a0', ' b ', 'c')).toBe('b');
  expect(filledText({}, null)).toBe('');
});

// Lengths count UTF-16 units, of which the emoji takes two. A cut at 3 would split it, so only
// `ab` remains.
test('cuts a text without halving a character', () => {
  expect(cutText('ab😀', 3)).toBe('ab');
  expect(cutText('ab😀', 4)).toBe('ab😀');
  expect(cutText('😀😀', 2)).toBe('😀');
});
