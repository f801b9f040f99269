/*
 * Checks the purchase suggestions worked out for stock rows and the drafts gathered from them by
 * supplier. Most cases change a few fields of one empty row and compare only the results that
 * matter to them.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { calculatePurchaseSuggestions, type PurchaseSuggestionRow, purchaseDraftsBySupplier } from './suggestions.ts';

const today = '2024-05-01';
/**
 * Names a supplier but no figures, which still counts as missing terms.
 */
const noTerms = { supplierId: 'mill', leadTimeDays: null, packQuantity: null, minOrderQuantity: null };
const terms = (some: Partial<NonNullable<PurchaseSuggestionRow['terms']>>) => ({ ...noTerms, ...some });

/**
 * The base row has no stock, usage, minimum or terms, so a result comes only from what the case
 * changes.
 */
function suggest(change: Partial<PurchaseSuggestionRow>) {
  const row = { itemId: 'corn', available: 0, expected: 0, minimum: null, dailyUsage: null, ...change };
  return calculatePurchaseSuggestions({ today, rows: [row] })[0];
}

// Usage in the lead time is 12.5 × 10 = 125, so the need is 200 + 125 - 150 = 175. That is above
// the minimum order of 100 and takes 8 packs of 24, or 192. The 150 in stock and on order last 12
// days, but they are already below the minimum, so the order is overdue.
test('an order covers the minimum and the usage during the lead time, in whole packs', () => {
  const offered = terms({ leadTimeDays: 10, packQuantity: 24, minOrderQuantity: 100 });
  expect(suggest({ available: 100, expected: 50, minimum: 200, dailyUsage: 12.5, terms: offered })).toEqual({
    itemId: 'corn',
    supplierId: 'mill',
    needed: 175,
    order: 192,
    packs: 8,
    coverDays: 12,
    orderBy: today,
    overdue: true,
    termsMissing: false,
    explain: { minimum: 200, usageDuringLead: 125, available: 100, expected: 50, committed: 0, leadTimeDays: 10 },
  });
});

// In the good-stock case (1000 - 200) / 10 gives 80 days, less 5 of lead time: 75 days after 1 May
// is 15 July. The cap is 3650 days, which falls two days short of ten calendar years because of
// two leap days. A minimum order of 100 in packs of 24 becomes 5 packs, or 120.
test.each<[string, Partial<PurchaseSuggestionRow>, object]>([
  [
    'what is committed is ordered today, without usage or terms too',
    { committed: 30, available: 500 },
    { needed: 30, order: 30, packs: null, coverDays: null, orderBy: today, overdue: false, supplierId: null },
  ],
  ['what is committed is not added to the need', { committed: 30, minimum: 50 }, { needed: 50 }],
  [
    'a minimum order alone orders nothing',
    { dailyUsage: 0, terms: terms({ minOrderQuantity: 100, packQuantity: 24 }) },
    { order: 0, packs: null, coverDays: null, orderBy: null },
  ],
  [
    'the minimum order comes before the packs',
    { minimum: 1, terms: terms({ minOrderQuantity: 100, packQuantity: 24 }) },
    { needed: 1, order: 120, packs: 5 },
  ],
  ['a pack of 0 is none', { minimum: 7, terms: terms({ packQuantity: 0 }) }, { order: 7, packs: null }],
  [
    'a good stock gives a later day',
    { available: 1000, minimum: 200, dailyUsage: 10, terms: terms({ leadTimeDays: 5 }) },
    { order: 0, coverDays: 100, orderBy: '2024-07-15', overdue: false },
  ],
  ['no day lies over ten years ahead', { available: 1e12, dailyUsage: 0.001 }, { orderBy: '2034-04-29' }],
  ['terms without a figure are missing', { terms: noTerms }, { termsMissing: true }],
  ['a lead time of 0 is a figure', { terms: terms({ leadTimeDays: 0 }) }, { termsMissing: false }],
])('%s', (_, row, suggestion) => expect(suggest(row)).toMatchObject(suggestion));

// A seventh of 9 or 29 has no exact binary form, so plain rounding of the product or quotient
// could add a unit or lose a day. One unit less in stock must tip all three results.
test.each([9, 29])('a stock of %i that lasts exactly the lead time needs no order and is not overdue', (planned) => {
  const row = { dailyUsage: planned / 7, terms: terms({ leadTimeDays: 7 }) };
  expect(suggest({ ...row, available: planned })).toMatchObject({ needed: 0, coverDays: 7, overdue: false });
  expect(suggest({ ...row, available: planned - 1 })).toMatchObject({ needed: 1, coverDays: 6, overdue: true });
});

// The day is parsed before the rows, so a bad one throws even when there are none.
test('a bad day or figure stops the whole call', () => {
  expect(() => calculatePurchaseSuggestions({ today: 'today', rows: [] })).toThrow(ZodError);
  for (const row of [{ available: -1 }, { committed: 0.5 }, { minimum: -1 }, { dailyUsage: Number.POSITIVE_INFINITY }])
    expect(() => suggest(row)).toThrow(ZodError);
});

// `oil` orders nothing and is skipped before a draft is made, so `printer` comes ahead of `mill`.
// `salt` has no supplier and is left out.
test('drafts gather what is to be ordered by supplier, in the order of first appearance', () => {
  const suggestions = [
    { itemId: 'oil', supplierId: 'mill', order: 0 },
    { itemId: 'box', supplierId: 'printer', order: 5 },
    { itemId: 'salt', supplierId: null, order: 1 },
    { itemId: 'corn', supplierId: 'mill', order: 24 },
    { itemId: 'bag', supplierId: 'printer', order: 7 },
  ];
  const line = (item_id: string, quantity: number) => ({ item_id, quantity });
  expect(purchaseDraftsBySupplier(suggestions)).toEqual([
    { supplier_id: 'printer', needed_at: null, lines: [line('box', 5), line('bag', 7)] },
    { supplier_id: 'mill', needed_at: null, lines: [line('corn', 24)] },
  ]);
});

// The 51st line is dropped and doesn't start a second draft for the same supplier.
test('a draft holds no more lines than a purchase', () => {
  const suggestions = Array.from({ length: 51 }, (_, at) => ({ itemId: `${at}`, supplierId: 'mill', order: 1 }));
  expect(purchaseDraftsBySupplier(suggestions, '2024-05-10T00:00:00Z')).toMatchObject([
    { needed_at: '2024-05-10T00:00:00Z', lines: { length: 50 } },
  ]);
});
