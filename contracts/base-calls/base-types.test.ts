/*
 * Pins the edges of the shared base schemas and of `localize`: which values are refused, which are
 * changed on parsing, and which text is chosen when a locale is missing or blank.
 */
import { describe, expect, test } from 'vitest';
import type * as z from 'zod';
import { isLocale, localize, zCurrency, zId, zLocalized, zMoney, zTimestamp } from './base-types.ts';

const accepts = (schema: z.ZodType, value: unknown) => schema.safeParse(value).success;

// Days are checked against the calendar: 1900 is no leap year, being divisible by 100 but not by
// 400, while 2000 and year 0 are. Offsets need hours and minutes, but their range is not checked,
// so '+99:99' passes.
test.each([
  ['2024-02-29T23:59:59Z', true],
  ['2000-02-29T00:00:00Z', true],
  ['0000-02-29T00:00:00Z', true],
  ['1900-02-29T00:00:00Z', false],
  ['2023-02-29T00:00:00Z', false],
  ['2024-04-31T00:00:00Z', false],
  ['2024-13-01T00:00:00Z', false],
  ['2024-01-01T00:00:00.123456+03:00', true],
  ['2024-01-01T00:00:00-0330', true],
  ['2024-01-01T00:00:00+99:99', true],
  ['2024-01-01T00:00:00+03', false],
  ['2024-01-01T00:00:00', false],
  ['2024-01-01T00:00Z', false],
  ['2024-01-01T24:00:00Z', false],
  ['2024-01-01T00:00:60Z', false],
  ['2024-01-01 00:00:00Z', false],
  ['2024-01-01T00:00:00z', false],
  ['2024-01-01T00:00:00Z\n', false],
])('%j is a timestamp: %s', (value, isTimestamp) => expect(accepts(zTimestamp, value)).toBe(isTimestamp));

test('takes identifiers of any version as they are written', () => {
  const id = 'ABCDEF00-0000-0000-0000-00000000000F';
  expect(zId.parse(id)).toBe(id);
  expect(accepts(zId, id.replaceAll('-', ''))).toBe(false);
});

test('stores a currency in upper case after measuring it as it came', () => {
  expect(zMoney.parse({ amount_minor: -1050, currency: 'eur', note: 'dropped' })).toEqual({
    amount_minor: -1050,
    currency: 'EUR',
  });
  // 'aß' has two characters but becomes 'ASS' in upper case. Measured after the conversion, it
  // would pass as three.
  expect(accepts(zCurrency, 'aß')).toBe(false);
});

// A missing default locale is reported with an empty path, since the rule belongs to the whole
// object. An empty English text satisfies it, for only undefined counts as missing.
describe('localized text', () => {
  test.each([
    [{ en: '' }, []],
    [{}, [[[], 'перевод обязателен для базовой локали "en"']]],
    [{ ru: 'да' }, [[[], 'перевод обязателен для базовой локали "en"']]],
    [{ en: 'yes', de: 'ja' }, [[['de'], expect.any(String)]]],
    [{ en: 'yes', ru: 1 }, [[['ru'], expect.any(String)]]],
  ])('%j has the issues %j', (value, issues) =>
    expect(zLocalized.safeParse(value).error?.issues.map(({ path, message }) => [path, message]) ?? []).toEqual(issues),
  );

  // Blank texts are passed over, but the chosen one comes back untrimmed, as ' да ' shows. A plain
  // string is returned before any blank check. 'constructor' finds an inherited function on the
  // object, which the string check skips, so English is used.
  test.each([
    [{ en: 'yes', ru: 'да' }, 'ru', 'да'],
    [{ en: 'yes', ru: ' ' }, 'ru', 'yes'],
    [{ en: ' ', ru: ' да ' }, 'sr-Latn', ' да '],
    [{ en: '' }, 'en', ''],
    [' ', 'en', ' '],
    [{ en: 'yes' }, 'constructor', 'yes'],
  ])('%j reads in %s as %j', (value, locale, text) => expect(localize(value, locale)).toBe(text));

  test('knows its locales by their exact code', () => {
    expect(['en', 'sr-Latn', 'EN', 'sr-latn', null].map(isLocale)).toEqual([true, true, false, false, false]);
  });
});
