import { expect, test } from 'vitest';
import {
  audioLangTrackName,
  isAudioLangTrackName,
  isSpeakerForeignForEar,
  normalizeEarOriginalVolume,
  parseAudioLangTrackName,
} from './interpretation.ts';

test('names a track after the language of the catalogue', () => {
  expect(audioLangTrackName('PT-BR')).toBe('audio_lang:pt');
  expect(audioLangTrackName()).toBe('audio_lang:ru');
});

test.each([
  ['audio_lang:sr-Cyrl', true, 'sr-Latn'],
  ['audio_lang: DE ', true, 'de'],
  ['audio_lang:xx', true, null],
  ['audio_lang:', true, null],
  ['Audio_lang:de', false, null],
  [' audio_lang:de', false, null],
  [undefined, false, null],
])('the track %j is interpretation: %s, into %s', (name, isInterpretation, lang) => {
  expect(isAudioLangTrackName(name)).toBe(isInterpretation);
  expect(parseAudioLangTrackName(name)).toBe(lang);
});

test.each([
  ['en-GB', 'en', false],
  ['de', 'en', true],
  [undefined, 'en', false],
  ['de', '', false],
  [' ', 'ru', false],
  [' ', 'en', true],
])('a speaker of %j is foreign to a listener in %j: %s', (speaker, ear, isForeign) =>
  expect(isSpeakerForeignForEar(speaker, ear)).toBe(isForeign),
);

test.each([
  [74.6, 75],
  [150, 100],
  [-3, 0],
  [3.4, 3],
  [3.5, 30],
  [4, 30],
  [4.5, 5],
  ['60', 30],
  [Number.NaN, 30],
])('the level %j counts as %s', (value, percent) => expect(normalizeEarOriginalVolume(value, 30)).toBe(percent));
