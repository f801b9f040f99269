import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { list } from '../../validation/vocabulary.ts';
import { zManufacturingQuantity } from '../values.ts';
import { importedStockFields } from './catalogue-snapshot.ts';
import { dataVersion } from './fields.ts';

/** The accounting stock that planning works with. */
export const zAccountingPlanningStock = z.strictObject({
  as_of: zTimestamp,
  source_version: dataVersion,
  /** The items that this reading covers. */
  items: list(zId, 0, 500),
  recipes: list(zId, 0, 500),
  /** The items whose stock the accounting system owns, whether they are covered or not. */
  owned_items: list(zId, 0, 1000),
  ...importedStockFields,
});
export type AccountingPlanningStock = z.infer<typeof zAccountingPlanningStock>;

type Stock = Pick<AccountingPlanningStock, 'items' | 'owned_items' | 'balances' | 'reservations'>;

const sumFor = (itemId: string, rows: readonly { item_id: string; quantity: number }[]) =>
  rows.reduce((sum, { item_id, quantity }) => (item_id === itemId ? sum + quantity : sum), 0);

/** An item's stock in all areas; null where the accounting system doesn't own it. Throws where it wasn't read. */
export function accountingStockQuantity(stock: Stock, itemId: string): number | null {
  if (!stock.owned_items.includes(itemId)) return null;
  if (!stock.items.includes(itemId)) throw new Error('Accounting item not covered');
  return zManufacturingQuantity.parse(sumFor(itemId, stock.balances));
}

/** The same less the item's reservations, and never below 0. The stock of a held item counts as free. */
export function accountingFreeQuantity(stock: Stock, itemId: string): number | null {
  const balance = accountingStockQuantity(stock, itemId);
  return balance === null ? null : Math.max(0, balance - sumFor(itemId, stock.reservations ?? []));
}
