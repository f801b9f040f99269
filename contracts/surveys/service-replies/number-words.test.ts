/*
 * Checks counts spelled out in English and Russian, the digits used for other languages, and the
 * range of counts. Thousands are feminine in Russian even when the counted noun isn't, hence "одну
 * тысячу".
 */
import { expect, test } from 'vitest';
import { surveyServiceNumber } from './number-words.ts';

// biome-ignore format: a table
test.each([
  [13, 'en', 'thirteen'],
  [21, 'en', 'twenty one'],
  [40, 'EN-gb', 'forty'],
  [105, 'en', 'one hundred five'],
  [1_000_010, 'en', 'one million ten'],
  [2_147_483_647, 'en', 'two billion one hundred forty seven million four hundred eighty three thousand six hundred forty seven'],
  [1, 'ru', 'один'],
  [1000, 'ru', 'одну тысячу'],
  [2002, 'ru', 'две тысячи два'],
  [11_000, 'ru', 'одиннадцать тысяч'],
  [21_000, 'ru-KZ', 'двадцать одну тысячу'],
  [114_000, 'ru', 'сто четырнадцать тысяч'],
  [2_147_483_647, 'ru', 'два миллиарда сто сорок семь миллионов четыреста восемьдесят три тысячи шестьсот сорок семь'],
  [12_000, 'de', '12000'],
])('%d in %s is "%s"', (count, locale, words) => expect(surveyServiceNumber(count, locale)).toBe(words));

// The gender reaches only the last three digits: in 2,000,003 the millions keep "два". Words
// without a feminine form, such as "двенадцать", stay as they are.
test.each([
  [1, 'одну'],
  [12, 'двенадцать'],
  [22, 'двадцать две'],
  [1021, 'одну тысячу двадцать одну'],
  [2_000_003, 'два миллиона три'],
])('%d of something feminine is "%s"', (count, words) => expect(surveyServiceNumber(count, 'ru', true)).toBe(words));

// German prints digits, yet its count is checked too. 2 ** 31 is one above the largest count.
test.each([0, 1.5, 2 ** 31, Number.NaN])('%d is no count', (count) => {
  expect(() => surveyServiceNumber(count, 'de')).toThrow('survey_service_template_invalid');
});
