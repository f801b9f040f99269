// What a reading of the stock is good for, and what it says of the minimum.
import { zTimestamp } from '../../base-calls/base-types.ts';
import { DAY_MS, instantOf, MINUTE_MS } from '../../validation/calendar.ts';
import { zManufacturingQuantity } from '../values.ts';

/** The oldest reading that still counts as fresh. */
export const MANUFACTURING_JOB_STOCK_MAX_AGE_MS = 20 * MINUTE_MS;
/** The oldest reading that planning may still use. */
export const MANUFACTURING_PLAN_STOCK_MAX_AGE_MS = DAY_MS;

/** A reading from the future is fresh; one whose instant names no moment has expired. */
export function manufacturingStockAge(readAt: string, now = Date.now()): 'fresh' | 'plan_only' | 'expired' {
  const age = now - instantOf(zTimestamp.parse(readAt));
  if (age <= MANUFACTURING_JOB_STOCK_MAX_AGE_MS) return 'fresh';
  return age <= MANUFACTURING_PLAN_STOCK_MAX_AGE_MS ? 'plan_only' : 'expired';
}

export function manufacturingMinimumStatus(minimum: number | null, stock: number): 'not_set' | 'below' | 'ok' {
  if (minimum === null) return 'not_set';
  return zManufacturingQuantity.parse(stock) < zManufacturingQuantity.parse(minimum) ? 'below' : 'ok';
}
