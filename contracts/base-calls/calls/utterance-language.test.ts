/*
 * Runs the detector over short captions with differing hints, covering the choice by script, the
 * hints' say within a shared script, and texts with too few letters.
 */
import { expect, test } from 'vitest';
import { detectUtteranceLocale } from './utterance-language.ts';

test.each([
  // text, provider, speaker, language
  ['नमस्ते दोस्तों', 'en', undefined, 'hi'],
  ['مرحبا بكم', undefined, undefined, 'ar'],
  ['สวัสดีครับ', undefined, undefined, 'th'],
  ['안녕하세요', undefined, undefined, 'ko'],
  ['日本語です', undefined, undefined, 'ja'],
  ['今天天气很好', undefined, undefined, 'zh'],
  ['東京都庁前', 'ja', undefined, 'ja'],
  ['Добро јутро свима', 'ru', undefined, 'sr-Latn'],
  ['Қайырлы таң', 'ru', undefined, 'kk'],
  ['Кутман таң', 'kk', 'ky', 'ky'],
  ['Доброе утро', undefined, undefined, 'ru'],
  ['Салам баары', 'kk', 'ky', 'kk'],
  ['Салам баары', 'en', 'ky', 'ky'],
  ['Guten Morgen', 'de-DE', 'en', 'de'],
  ['Guten Morgen', 'und', 'de', 'de'],
  ['Good morning', 'ru', undefined, 'en'],
  ['Good morning', 'ru', 'kk', 'en'],
  ['ok', 'en', 'ru', 'ru'],
  ['okay', 'en', 'ru', 'en'],
  ['I am', 'en', 'ru', 'en'],
  ['好的', undefined, 'en', 'en'],
  ['αβγδ', undefined, 'de', 'de'],
  ['αβγδ', undefined, undefined, null],
  ['𝒜𝒷', undefined, 'de', 'de'],
  ['a', 'en', 'en', null],
  ['12:30, 45 %', 'en', 'en', null],
  ['  ', 'en', 'en', null],
])('%j (provider %s, speaker %s) is in %s', (text, provider, speaker, language) =>
  expect(detectUtteranceLocale(text, provider, speaker)).toBe(language),
);
