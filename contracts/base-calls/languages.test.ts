/*
 * Checks that loose language tags resolve through the catalogue, with separate fallbacks for calls
 * and webinars, while the schema takes exact codes.
 */
import { expect, test } from 'vitest';
import { zWebinarLang } from './language-schema.ts';
import { getCallLanguage, getWebinarLanguage, normalizeCallLocale, normalizeWebinarLocale } from './languages.ts';

// "SR-Cyrl-ME" is reduced to "sr" and finds "sr-Latn". "srb" stays whole and "-en" becomes empty,
// so both end in the fallbacks.
test.each([
  [undefined, 'ru', 'en'],
  ['  ', 'ru', 'en'],
  ['EN-gb', 'en', 'en'],
  [' en_US ', 'en', 'en'],
  ['SR', 'sr-Latn', 'sr-Latn'],
  ['sr_RS', 'sr-Latn', 'sr-Latn'],
  ['SR-Cyrl-ME', 'sr-Latn', 'sr-Latn'],
  ['srb', 'ru', 'en'],
  ['zh-Hant-TW', 'zh', 'zh'],
  ['uk', 'ru', 'en'],
  ['-en', 'ru', 'en'],
  ['_', 'ru', 'en'],
])('%j is %s in a call and %s in a webinar', (tag, call, webinar) => {
  expect(normalizeCallLocale(tag)).toBe(call);
  expect(normalizeWebinarLocale(tag)).toBe(webinar);
});

test('always finds an entry of the catalogue', () => {
  expect(getCallLanguage('und').label).toBe('Русский');
  expect(getWebinarLanguage('und').label).toBe('English');
  expect(getCallLanguage('sr-Cyrl').label).toBe('Srpski');
});

// Even "sr", which the lookup accepts, is refused here.
test('stores languages by their exact code only', () => {
  expect(['sr-Latn', 'uz', 'sr', 'sr-latn', 'EN'].map((code) => zWebinarLang.safeParse(code).success)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});
