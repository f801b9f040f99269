import { expect, test } from 'vitest';
import { drawableText } from './drawable-text';

test.each([
  ['accents', `a${'\u0301'.repeat(900)}b`, `a${'\u0301'.repeat(10)}b`],
  ['joined letters', 'ب'.repeat(250), `${'ب'.repeat(100)}\u200b${'ب'.repeat(100)}\u200b${'ب'.repeat(50)}`],
  ['letters with accents', `x${'e\u0301'.repeat(60)}`, `x${'e\u0301'.repeat(50)}\u200b${'e\u0301'.repeat(10)}`],
  ['emojis at the end', '😀'.repeat(600), '😀'.repeat(500)],
])('endless %s are cut or may be broken', (_what, text, drawn) => expect(drawableText(text, 1001)).toBe(drawn));

test.each([
  'Доброе утро! Привет всем, 你好，很高兴认识你们。',
  'ཧྐྵྨླྺྼྻྂ',
  '👩‍👩‍👧‍👦'.repeat(40),
  `https://meet.example.com/m/${'k7m9p2'.repeat(50)}`,
])('%s stays as it was written', (text) => expect(drawableText(text, 1001)).toBe(text));
