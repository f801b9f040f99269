/*
 * Runs drawableText over two kinds of text: text that is slow to lay out, which has to come back
 * cut or with places to break at, and ordinary writing, which has to come back unchanged. The
 * ordinary samples include long links, stacked Tibetan signs, and Thai and Khmer without blanks.
 */
import { expect, test } from 'vitest';
import { drawableText } from './drawable-text';

// The limit of 1001 is odd on purpose: 600 emojis are 1200 units, and a plain cut at 1001 would
// leave half of the 501st, so 500 remain.
test.each([
  ['accents', `a${'\u0301'.repeat(900)}b`, `a${'\u0301'.repeat(10)}b`],
  ['joined letters', 'ب'.repeat(900), `${'ب'.repeat(400)}\u200b${'ب'.repeat(400)}\u200b${'ب'.repeat(100)}`],
  ['letters with accents', `x${'e\u0301'.repeat(240)}`, `x${'e\u0301'.repeat(200)}\u200b${'e\u0301'.repeat(40)}`],
  ['emojis at the end', '😀'.repeat(600), '😀'.repeat(500)],
])('endless %s are cut or may be broken', (_what, text, drawn) => expect(drawableText(text, 1001)).toBe(drawn));

test.each([
  ['a number', 'ب1'],
  ['an Arabic number', 'ب١'],
  ['a letter from the left', 'aא'],
  ['an accented letter', 'e\u0301ב\u05bc'],
  ['a sign between numbers', '1_', 'ب '],
  ['an invisible mark', '\u200f!\u200e!'],
  ['a space that holds together', 'ب\u00a01\u00a0'],
  ['an emoji of several parts', 'ب1👩🏽‍🚀🇩🇪'],
])('a word that turns at %s may be broken, but never within a character', (_what, turn, start = '') => {
  const text = start + turn.repeat(300);
  const words = drawableText(text, 4000).split(/\u200b\u200c?/);
  expect(words.join('')).toBe(text);
  expect(Math.max(...words.map((word) => word.length))).toBeLessThan(110);
  const characters = (part: string) => [...new Intl.Segmenter().segment(part)].length;
  // A break inside a character would make both halves count, so the sum over the words would
  // exceed the count of the whole.
  expect(words.reduce((sum, word) => sum + characters(word), 0)).toBe(characters(text));
});

test.each([
  'Доброе утро! Привет всем, 你好，很高兴认识你们。',
  'ཧྐྵྨླྺྼྻྂ',
  '👩‍👩‍👧‍👦'.repeat(40),
  `https://meet.example.com/m/${'k7m9p2'.repeat(50)}`,
  `الرابط:https://meet.example.com/m/${'k7-m9_p2/'.repeat(50)}`,
  `https://ar.example.com/2026/5/3/${'اجتماع-الفريق-'.repeat(10)}`,
  'سعر iPhone 15 هو 3,499.00 ر.س (خصم 10%) حتى 2026/05/03، اتصل على +966-50-123-4567. '.repeat(9),
  'ภาษาไทยเขียนติดกันโดยไม่เว้นวรรคระหว่างคำ'.repeat(20),
  'ភាសាខ្មែរសរសេរជាប់គ្នា'.repeat(30),
])('%s stays as it was written', (text) => expect(drawableText(text, 1001)).toBe(text));
