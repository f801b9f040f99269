/*
 * Checks how the direction of a text is found, and which invisible marks are added to its lines.
 */
import { expect, test } from 'vitest';
import { inDirection, inOwnDirection, runsFromRight } from './direction';

// The first letter decides. Digits, dashes and emoji are skipped, and a text without letters, such
// as "2026", runs from the left.
test.each([
  ['اجتماع الفريق', true],
  ['24 – اجتماع', true],
  ['Community health plan', false],
  ['Plan: اجتماع', false],
  ['2026', false],
  ['❤️ Anna', false],
])('%s runs from the right: %s', (text, result) => expect(runsFromRight(text)).toBe(result));

// Isolated parts don't count: the third text is judged by "(English)" alone.
test.each([
  ['العربية → English', false, '\u200Eالعربية → English'],
  ['صباح الخير\nInes: صباح الخير', true, 'صباح الخير\n\u200FInes: صباح الخير'],
  ['\u2068صباح الخير\u2069 (English)', false, '\u2068صباح الخير\u2069 (English)'],
  ['\u2068Good morning\u2069', true, '\u200F\u2068Good morning\u2069'],
])('%s runs from the right: %s, by a mark on the lines that need one', (text, fromRight, marked) =>
  expect(inDirection(text, fromRight)).toBe(marked),
);

test('each line of what people wrote runs in its own direction', () =>
  expect(inOwnDirection('صباح الخير\nGood morning')).toBe('\u2068صباح الخير\u2069\n\u2068Good morning\u2069'));
