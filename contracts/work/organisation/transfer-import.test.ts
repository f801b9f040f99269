/*
 * Exercises the helpers behind an organisation import. The builders below make raw units and
 * positions, which pass through `zOrgTransfer.parse` before the references are checked, so those
 * tests also depend on the schema's trimming and defaults. Ordering, name keys and text merging
 * are called directly on plain values. Several inputs are frozen, so that a helper which wrote to
 * its argument would throw.
 */
import { expect, test } from 'vitest';
import { zOrgTransfer } from './transfer-file.ts';
import { mergeLocalized, orderUnitsForImport, personKey, validateTransferRefs } from './transfer-import.ts';

const unit = (number: string, parent: string | null = null, head?: string) => ({
  number,
  level: 'division',
  parent,
  name: 'Unit',
  head,
});
const position = (code: string, unit: string) => ({ code, unit, number: '1', name: 'Post' });
const fileOf = (units: object[], positions: object[]) =>
  zOrgTransfer.parse({ format: 'kvd-org-transfer', version: 1, locale: 'en', units, positions });

// `validateTransferRefs` compares texts exactly, so the blanks have to be gone after parsing. Unit
// 2.1 names parent 2, which is listed after it, and 9 is known only from the second argument. That
// 2 is in both the file and that argument is no duplicate, and unit 3 may be its own parent
// because cycles aren't looked for.
test('references resolve forwards, to existing units, and whatever blanks stand around them', () => {
  const file = fileOf([unit('2.1', ' 2', 'boss '), unit('2 ', '9'), unit('3', '3')], [position(' boss', '9')]);
  expect(validateTransferRefs(file, ['9', '2'])).toEqual([]);
});

// Unit numbers and position codes are looked up separately: head 1 fails although unit 1 exists,
// and unit "a" fails although position a does. "constructor" would be found by a careless lookup
// on a plain object.
test('every duplicate and broken reference is named, those of units first', () => {
  const file = fileOf(
    [unit('1'), unit('1', '8', 'constructor'), unit('1'), unit('2', '1', '1')],
    [position('a', '1'), position('a', '7'), position('b', 'a')],
  );
  expect(validateTransferRefs(file)).toEqual([
    'unit 1: duplicate',
    'unit 1: parent 8 not found',
    'unit 1: head constructor not found',
    'unit 1: duplicate',
    'unit 2: head 1 not found',
    'position a: duplicate',
    'position a: unit 7 not found',
    'position b: unit a not found',
  ]);
});

test('positions that leave out their flags and oversight share no defaults', () => {
  const [one, other] = fileOf([], [position('a', '1'), position('b', '1')]).positions;
  expect(one).toMatchObject({ flags: {}, oversees: [], person: null });
  // Identity matters here: with a shared default object, a change to one position's flags would
  // show up in the other's.
  expect(one?.flags).not.toBe(other?.flags);
  expect(one?.oversees).not.toBe(other?.oversees);
});

test('a copy of the units is ordered by depth, then by number as a text, and equal numbers keep their order', () => {
  // `at` records the original place, which makes the order of the two units numbered 1 visible.
  const units = Object.freeze(['2.1', '9', '1', '1.10', '10', '1.2', '1'].map((number, at) => ({ number, at })));
  expect(
    orderUnitsForImport(units)
      .map(({ number, at }) => `${number}@${at}`)
      .join(' '),
  ).toBe('1@2 1@6 10@4 9@1 1.10@3 1.2@5 2.1@0');
});

test('the key of a name knows neither letter case nor the kind and number of blanks', () => {
  expect(personKey('\u00a0 Анна\t\n ПЕТРОВА\u2003Smith ')).toBe('анна петрова smith');
});

test.each([
  [{ en: 'Sales' }, ' Продажи ', 'ru', { en: 'Sales', ru: 'Продажи' }],
  [{ ru: 'Сбыт', en: 'Sales' }, 'Продажи', 'ru', { ru: 'Продажи', en: 'Sales' }],
  [{ en: 'Sales ' }, 'Sales', 'en', { en: 'Sales' }],
  [null, 'Продажи', 'ru', { ru: 'Продажи' }],
  [{}, ' ', 'en', null],
  [undefined, null, 'en', null],
] as const)('%o merged with %o in %s is %o', (existing, text, locale, merged) => {
  // Comparing JSON texts makes the order of the keys count: a replaced "ru" keeps its place, a new
  // one goes last.
  expect(JSON.stringify(mergeLocalized(Object.freeze(existing), text, locale))).toBe(JSON.stringify(merged));
});

// The trimmed text equals what a Russian reader already sees, so no "ru" entry is added; blank and
// null texts return before that comparison.
test.each([' Sales ', ' ', null])('%o in a locale that shows "Sales" by fallback changes nothing', (text) => {
  const existing = { en: 'Sales' };
  expect(mergeLocalized(existing, text, 'ru')).toBe(existing);
});
