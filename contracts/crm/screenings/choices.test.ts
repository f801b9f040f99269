/*
 * Keys match exactly and inherited names such as "constructor" don't count, so these fall back to
 * British English.
 */
import { expect, test } from 'vitest';
import { screeningLocaleTag } from './choices.ts';

test.each([
  ['uz', 'uz-Latn-UZ'],
  ['RU', 'en-GB'],
  ['ru-RU', 'en-GB'],
  ['constructor', 'en-GB'],
])('the locale of "%s" is %s', (lang, tag) => expect(screeningLocaleTag(lang)).toBe(tag));
