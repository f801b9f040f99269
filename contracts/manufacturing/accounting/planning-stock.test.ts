/*
 * Checks both stock figures against one shared reading in which each item stands for a different
 * case. The free quantity builds on the stock quantity, so the two agree on null and on errors.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { accountingFreeQuantity, accountingStockQuantity } from './planning-stock.ts';

const raw = (item_id: string, quantity: number) => ({ item_id, area: 'raw' as const, quantity });
/**
 * "foreign" has a balance but isn't owned, "unread" is owned but not covered, and "salt" is both
 * without any rows.
 */
const stock = {
  items: ['corn', 'oil', 'salt', 'foreign', 'huge'],
  owned_items: ['corn', 'oil', 'salt', 'unread', 'huge'],
  balances: [
    raw('corn', 300),
    { ...raw('corn', 200), area: 'finished' as const },
    raw('oil', 500),
    raw('foreign', 5),
    raw('huge', 600_000_000),
    raw('huge', 600_000_000),
  ],
  reservations: [
    { item_id: 'corn', quantity: 100 },
    { item_id: 'corn', quantity: 50 },
    { item_id: 'oil', quantity: 600 },
  ],
};

// Corn has 300 + 200 = 500 across two areas, less 100 + 50 reserved, which leaves 350. Oil would
// come to 500 - 600 = -100 and is held at 0.
test.each([
  ['corn', 500, 350],
  ['oil', 500, 0],
  ['salt', 0, 0],
  ['foreign', null, null],
])('the stock of %s is %s, of which %s is free', (item, quantity, free) => {
  expect(accountingStockQuantity(stock, item)).toBe(quantity);
  expect(accountingFreeQuantity(stock, item)).toBe(free);
  // Without reservations the whole stock is free.
  expect(accountingFreeQuantity({ ...stock, reservations: undefined }, item)).toBe(quantity);
});

test.each([accountingStockQuantity, accountingFreeQuantity])(
  '%o gives no figure that it is unsure of',
  (quantityOf) => {
    expect(() => quantityOf(stock, 'unread')).toThrow('Accounting item not covered');
    // The sum is validated too: the two rows add up to 1,200,000,000, which is outside the
    // permitted quantity.
    expect(() => quantityOf(stock, 'huge')).toThrow(ZodError);
  },
);
