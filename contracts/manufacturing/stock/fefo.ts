// First expired, first out: the order in which lots leave, and which of them may not.
import { compareCodeUnits, compareTexts } from '../../validation/text-order.ts';
import { manufacturingDaysBetween } from '../calendar/days.ts';
import { roundUp } from '../rounding.ts';

export const manufacturingLotUnfitReasons = ['expired', 'expiry_unknown', 'short_shelf_life'] as const;
export type ManufacturingLotUnfitReason = (typeof manufacturingLotUnfitReasons)[number];

/** What the lots of one item are held against. */
export interface ManufacturingFreshnessTerms {
  /** Null for an item that has none: its lots are never unfit, whatever their dates say. */
  shelfLifeDays: number | null;
  /** The share of the shelf life that must be left. */
  requiredPercent: number;
  /** The day on which it must be left. */
  on: string;
}

/** Why a lot may not be used, or null if it may. On its best-before day it hasn't expired yet. */
export function manufacturingLotUnfit({
  shelfLifeDays,
  bestBefore,
  requiredPercent,
  on,
}: ManufacturingFreshnessTerms & { bestBefore: string | null }): ManufacturingLotUnfitReason | null {
  if (shelfLifeDays === null) return null;
  if (bestBefore === null) return requiredPercent > 0 ? 'expiry_unknown' : null;
  const daysLeft = manufacturingDaysBetween(on, bestBefore);
  if (daysLeft < 0) return 'expired';
  return daysLeft < roundUp((shelfLifeDays * requiredPercent) / 100) ? 'short_shelf_life' : null;
}

/** What gives a lot its place in the order. */
export interface ManufacturingFefoLot {
  id: string;
  produced_at: string;
  best_before?: string | null;
}

/** The earliest best-before date first and undated lots last; then the older lot, then the smaller identifier. */
export function compareManufacturingLotsFefo(one: ManufacturingFefoLot, other: ManufacturingFefoLot): number {
  const [oneDate, otherDate] = [one.best_before ?? null, other.best_before ?? null];
  if (oneDate === otherDate) return compareTexts(one.produced_at, other.produced_at) || compareTexts(one.id, other.id);
  if (oneDate === null) return 1;
  if (otherDate === null) return -1;
  return compareCodeUnits(oneDate, otherDate);
}

export interface ManufacturingFefoPicks<Lot> {
  picks: { lot: Lot; quantity: number }[];
  /** Every unfit lot with a free balance, also those that the request wouldn't have reached. */
  skipped: { lot: Lot; reason: ManufacturingLotUnfitReason }[];
  /** What the fit lots don't cover. */
  missing: number;
}

/** Takes a quantity from the free balances of the fit lots, those that expire first before the others. */
export function pickManufacturingLotsFefo<
  Lot extends ManufacturingFefoLot & { quantity: number; blocked_quantity: number },
>({
  lots,
  quantity,
  ...terms
}: ManufacturingFreshnessTerms & { lots: readonly Lot[]; quantity: number }): ManufacturingFefoPicks<Lot> {
  const result: ManufacturingFefoPicks<Lot> = { picks: [], skipped: [], missing: Math.max(0, Math.trunc(quantity)) };
  for (const lot of [...lots].sort(compareManufacturingLotsFefo)) {
    const free = lot.quantity - lot.blocked_quantity;
    if (free <= 0) continue;
    const reason = manufacturingLotUnfit({ ...terms, bestBefore: lot.best_before ?? null });
    if (reason) {
      result.skipped.push({ lot, reason });
    } else if (result.missing > 0) {
      const taken = Math.min(result.missing, free);
      result.picks.push({ lot, quantity: taken });
      result.missing -= taken;
    }
  }
  return result;
}
