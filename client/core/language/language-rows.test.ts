/*
 * Checks the language list from search to order, the comparison of language tags, and the clock
 * text of a running room.
 */
import { expect, test } from 'vitest';
import { formatElapsedTime } from './elapsed-time';
import { buildLanguagePickerRows, formatLanguageSubtitle, isSameCallLanguage } from './language-rows';

const codes = (query: string, own = {}) =>
  buildLanguagePickerRows({ query, uiLocale: 'en', ...own }).map(({ item }) => item.code);

// All words must occur in the same row: "lat" is found in the code `sr-Latn`, while no row holds
// both "german" and "french".
test.each([
  ['cestina', ['cs']],
  ['ozbek', ['uz']],
  ['  SPANISH ', ['es']],
  ['serb lat', ['sr-Latn']],
  ['german french', []],
])('a search for "%s" finds %o', (query, found) => expect(codes(query)).toEqual(found));

test("the user's own languages come first, each once", () => {
  const rows = codes('', { selected: 'kk-KZ', uiLocale: 'de', deviceLocale: 'en' });
  // The own languages rank 0, 1 and 2, and the others share rank 3. The sort is stable, so those
  // keep the order of the full list.
  expect(rows.slice(0, 5)).toEqual(['kk', 'de', 'en', 'ru', 'sr-Latn']);
  expect(rows).toHaveLength(27);
  // A blank query filters nothing. German is both selected and the app's language, yet has one
  // row, ranked by its first position.
  expect(codes(' ', { selected: 'de', uiLocale: 'de', deviceLocale: 'sr' }).slice(0, 3)).toEqual([
    'de',
    'sr-Latn',
    'en',
  ]);
});

test('a name is repeated under the own name only where it says more', () => {
  const [german, english] = buildLanguagePickerRows({ query: '', uiLocale: 'de', deviceLocale: 'en' });
  expect(german).toMatchObject({ localizedName: 'Deutsch', showSubtitle: false, isSelected: false });
  expect(english).toMatchObject({ localizedName: 'Englisch', showSubtitle: true });
  expect(formatLanguageSubtitle('sr-Latn', 'en')).toBe('Serbian');
});

test.each([
  ['sr', 'sr-Latn', true],
  ['pt-BR', 'pt', true],
  ['', '', false],
  [null, 'ru', false],
  ['de', 'en', false],
])('%j and %j are the same language in a call: %s', (one, other, same) => {
  // Two empty tags are no match, as an absent language equals none.
  expect(isSameCallLanguage(one, other)).toBe(same);
});

// Fractions are cut, not rounded, a negative time counts as zero, and hours run on past 24.
test.each([
  [-5, '00:00'],
  [59.9, '00:59'],
  [3600, '1:00:00'],
  [360_000, '100:00:00'],
])('%d seconds are shown as %s', (seconds, shown) => expect(formatElapsedTime(seconds)).toBe(shown));
