/*
 * Checks both directions of quantity text: base units shown as kilograms, litres, metres, pieces,
 * cases or pallets, and typed numbers read back into base units. The display cases cover the
 * numeric parts as well as the final text, since the formatter builds on those parts. The last
 * test ties the two directions together through the divisor of each unit.
 */
import { expect, test } from 'vitest';
import { type ManufacturingUnit, manufacturingUnits } from './catalogue/items.ts';
import {
  formatManufacturingQuantity,
  type ManufacturingQuantityDisplayInput as Input,
  manufacturingDisplay,
  manufacturingQuantityParts,
  parseManufacturingQuantity,
} from './quantity-text.ts';

const labels = { kg: 'kg', l: 'l', m: 'm', pcs: 'pcs', case: 'cs', pallet: 'pal' };

/** With "_" for the no-break space, which looks like any other. */
const shown = (input: Input, locale = 'en') =>
  formatManufacturingQuantity(input, { locale, labels }).replaceAll('\u00a0', '_');

// Below 0.001 kg all six digits are shown, so 999 mg keeps its figures, while 1499 mg is cut to
// three digits. Negative zero gets no minus sign, because it is not less than zero. The last
// quantity is right only because the formatter is given a decimal text: divided by 1000 as a
// double, it would lose its final digit.
test.each<[number, ManufacturingUnit, string, string]>([
  [1500, 'gram', 'en', '1.5_kg'],
  [1_234_500, 'milliliter', 'sr-Latn', '1.234,5_l'],
  [-250, 'millimeter', 'ru', '\u22120,25_m'],
  [-0, 'gram', 'en', '0_kg'],
  [999, 'milligram', 'en', '0.000999_kg'],
  [1499, 'milligram', 'en', '0.001_kg'],
  [1_000_500, 'milligram', 'en', '1.001_kg'],
  [7, 'milliunit', 'en', '0.007_pcs'],
  [1200, 'unit', 'en', '1,200_pcs'],
  [8_814_965_091_542_493, 'gram', 'en', '8,814,965,091,542.493_kg'],
])('%d of the unit %s reads in %s as %s', (quantity, unit, locale, text) =>
  expect(shown({ quantity, unit }, locale)).toBe(text),
);

const packaging = { unitsPerCase: 12, casesPerPallet: 50 };

// A pallet holds 12 × 50 = 600 pieces, so 1000 is one pallet, 33 cases (396) and 4 pieces. Parts
// of zero are dropped, as the cases are for -601, but a zero quantity keeps one part in the
// largest unit of its view. An unusable pallet figure falls back to cases, an unusable case figure
// to the base view.
test.each<[Partial<Input>, string, string]>([
  [{}, 'pallets', '1_pal + 33_cs + 4_pcs'],
  [{ quantity: -601 }, 'pallets', '\u22121_pal + 1_pcs'],
  [{ quantity: 0 }, 'pallets', '0_pal'],
  [{ quantity: 0, view: 'cases' }, 'cases', '0_cs'],
  [{ quantity: 1200, view: 'cases' }, 'cases', '100_cs'],
  [{ packaging: { ...packaging, casesPerPallet: 0 } }, 'cases', '83_cs + 4_pcs'],
  [{ packaging: { ...packaging, unitsPerCase: 1.5 } }, 'base', '1,000_pcs'],
  [{ packaging: undefined }, 'base', '1,000_pcs'],
  [{ view: undefined }, 'base', '1,000_pcs'],
  [{ unit: 'milliunit' }, 'base', '1_pcs'],
  [{ quantity: Number.MAX_SAFE_INTEGER }, 'pallets', '15,011,998,757,901_pal + 32_cs + 7_pcs'],
])('1,000 pieces on pallets, but with %j, take the view %s and read %s', (change, view, text) => {
  const input: Input = { quantity: 1000, unit: 'unit', packaging, view: 'pallets', ...change };
  expect(manufacturingQuantityParts(input).view).toBe(view);
  expect(shown(input)).toBe(text);
});

// The sign is kept apart from the value, which stays positive. Exactly 0.001 kg and zero do not
// count as tiny, so both keep three digits.
test.each<[number, ManufacturingUnit, object]>([
  [-500, 'milligram', { value: 0.0005, unit: 'kg', maximumFractionDigits: 6 }],
  [1000, 'milligram', { value: 0.001, unit: 'kg', maximumFractionDigits: 3 }],
  [0, 'milligram', { value: 0, unit: 'kg', maximumFractionDigits: 3 }],
  [12, 'unit', { value: 12, unit: 'pcs', maximumFractionDigits: 0 }],
])('%d of the unit %s is the one part %j', (quantity, unit, part) =>
  expect(manufacturingQuantityParts({ quantity, unit })).toEqual({
    negative: quantity < 0,
    view: 'base',
    parts: [part],
  }),
);

test.each([1.5, 2 ** 53, Number.NaN])('%d is no quantity', (quantity) =>
  expect(() => shown({ quantity, unit: 'gram' })).toThrow(new RangeError('Quantity must be a safe integer')),
);

// 1000000 kg is exactly the limit of 1_000_000_000 grams, and one gram more gives null. Trailing
// zeros do not count towards precision, so 1.0010 is accepted. The length is measured before
// trimming, which is why 64 zeros pass but fail with a space added.
test.each<[string, ManufacturingUnit, number | null]>([
  ['1,5', 'gram', 1500],
  ['1.', 'gram', 1000],
  ['1,000', 'gram', 1000],
  ['1.0010', 'gram', 1001],
  ['1,0001', 'gram', null],
  ['1000000', 'gram', 1_000_000_000],
  ['1000000,001', 'gram', null],
  ['0,000001', 'milligram', 1],
  ['\u00a012,0\n', 'unit', 12],
  ['2,5', 'unit', null],
  ['0'.repeat(64), 'unit', 0],
  [`${'0'.repeat(64)} `, 'unit', null],
  ['9'.repeat(64), 'unit', null],
])('%j typed for the unit %s is %s', (typed, unit, quantity) =>
  expect(parseManufacturingQuantity(typed, unit)).toBe(quantity),
);

// Only one separator is allowed, with at least one digit before it, and only the digits 0 to 9
// match.
test.each(['', '.5', '-1', '+1', '1e3', '1 000', '1,000.5', '٣'])('%j is no number', (typed) =>
  expect(parseManufacturingQuantity(typed, 'gram')).toBeNull(),
);

// The parser pads by the decimals and never reads the divisor, so this fails if the two disagree
// for a unit: for milligrams, 1 and six zeros must equal 1_000_000.
test.each(manufacturingUnits)('a typed 1 is as many of the unit %s as its display says', (unit) =>
  expect(parseManufacturingQuantity('1', unit)).toBe(manufacturingDisplay(unit).divisor),
);
