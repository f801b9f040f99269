/*
 * Pins how a segment's id is split into original and language, and which source decides the
 * language.
 */
import { expect, test } from 'vitest';
import { parseCaptionSegmentId, resolveCaptionSegmentLocale, stripCaptionLangSuffix } from './caption-segments.ts';

// Parsing needs a hyphen and a number before the suffix, stripping does not: 'SG_a-xy-de' stays
// whole for the first and loses '-de' in the second.
test.each([
  ['SG_a-12-DE', 'SG_a-12', 'de', 'SG_a-12'],
  ['SG_a-12-SR-latn', 'SG_a-12', 'sr-Latn', 'SG_a-12'],
  ['SG_a-12-sr', 'SG_a-12-sr', null, 'SG_a-12-sr'],
  ['SG_a-xy-de', 'SG_a-xy-de', null, 'SG_a-xy'],
  ['12-de', '12-de', null, '12'],
  ['SG_a-12', 'SG_a-12', null, 'SG_a-12'],
])('%s belongs to %s, translated into %s; without its suffix it is %s', (id, baseId, suffixLang, stripped) => {
  expect(parseCaptionSegmentId(id)).toEqual({ baseId, isTranslation: suffixLang !== null, suffixLang });
  expect(stripCaptionLangSuffix(id)).toBe(stripped);
});

// 'und' matches no language, so the id's suffix decides.
test.each([
  ['en-US', 'a-1-fr', 'en'],
  ['und', 'a-1-fr', 'fr'],
  [undefined, 'a-1-FR', 'fr'],
  ['', 'a-1', null],
  ['multi', undefined, null],
])('a segment in %j with the id %j is in %s', (language, id, locale) =>
  expect(resolveCaptionSegmentLocale(language, id)).toBe(locale),
);
