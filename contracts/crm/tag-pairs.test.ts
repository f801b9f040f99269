/*
 * Pins down where a replaced stretch starts and ends, and that tags without a partner stay in the
 * text.
 */
import { expect, test } from 'vitest';
import { replaceTagPairs } from './tag-pairs.ts';

// An opening tag inside a stretch isn't counted, so in the second case the first closing tag ends
// it and the last one is left over.
test.each([
  ['a<style>b</style>c<STYLE media="x">d</Style >e', 'a|c|e'],
  ['<head>a<head>b</head>c</head>', '|c</head>'],
  ['<header>a</header><head>b</header>', '<header>a</header><head>b</header>'],
  ['<head><style></head>a</style>', '|a</style>'],
  ['<style>a<head>b</head>c', '<style>a|c'],
  ['<style</style>a', '<style</style>a'],
  ['<style>a</style', '<style>a</style'],
])('the stretches of %s are replaced to give %s', (text, result) =>
  expect(replaceTagPairs(text, ['style', 'head'], { replacement: '|' })).toBe(result),
);

// The closing tag with a space doesn't count, so the stretch runs on past "c".
test('bare tags have nothing after their name', () =>
  expect(replaceTagPairs('<think x>a<Think>b</think >c</think>d', ['think'], { bare: true })).toBe('<think x>ad'));
