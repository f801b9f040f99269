// The figures that help a planner to fill in a month's sales plan.
import * as z from 'zod';
import { monthIndex } from '../calendar/months.ts';
import type { ManufacturingOrder, ManufacturingOrderLine } from '../orders/orders.ts';
import { preciseSum, roundHalfUp } from '../rounding.ts';
import { zManufacturingQuantity } from '../values.ts';

/** The months of history that an average needs, and is taken over. */
export const MANUFACTURING_HINT_MIN_MONTHS = 3;

export interface ManufacturingPlanHintInput {
  /** A month may stand in it several times, or not at all. */
  history: readonly { period: string; quantity: number }[];
  currentPeriod: string;
  /** The month that is being planned. */
  targetPeriod: string;
}

export interface ManufacturingPlanHint {
  enoughHistory: boolean;
  /** Of the three months before the current one; null without enough history. */
  average: number | null;
  /** The planned month a year earlier; null where the history doesn't reach it, or it isn't over yet. */
  lastYear: number | null;
}

const historyQuantity = z.number().min(0);

/** Throws the issues of a bad month or quantity. */
export function suggestManufacturingPlan({
  history,
  currentPeriod,
  targetPeriod,
}: ManufacturingPlanHintInput): ManufacturingPlanHint {
  const entries = history.map(({ period, quantity }) => ({
    month: monthIndex(period),
    quantity: historyQuantity.parse(quantity),
  }));
  const current = monthIndex(currentPeriod);
  const yearAgo = monthIndex(targetPeriod) - 12;
  const first = entries.reduce((earliest, { month }) => Math.min(earliest, month), current);
  const sumOf = (from: number, months: number) =>
    preciseSum(entries.filter(({ month }) => month >= from && month < from + months).map(({ quantity }) => quantity));

  const months = MANUFACTURING_HINT_MIN_MONTHS;
  const enoughHistory = current - first >= months;
  return {
    enoughHistory,
    average: enoughHistory ? roundHalfUp(sumOf(current - months, months), months) : null,
    lastYear: first <= yearAgo && yearAgo < current ? roundHalfUp(sumOf(yearAgo, 1)) : null,
  };
}

export interface ManufacturingCarriedOverInput {
  period: string;
  currentPeriod: string;
  itemId: string;
  orders: readonly (Pick<ManufacturingOrder, 'status' | 'period' | 'country'> & {
    lines: readonly Pick<ManufacturingOrderLine, 'item_id' | 'quantity' | 'shipped_quantity'>[];
  })[];
}

/** What confirmed orders of earlier months still owe of an item, by market. Only the running month carries anything. */
export function manufacturingCarriedOver({
  period,
  currentPeriod,
  itemId,
  orders,
}: ManufacturingCarriedOverInput): Map<string, number> {
  const owed = new Map<string, number>();
  if (period !== currentPeriod) return owed;
  for (const { country, lines } of orders.filter((order) => order.status === 'confirmed' && order.period < period)) {
    for (const line of lines.filter(({ item_id }) => item_id === itemId)) {
      const open = zManufacturingQuantity.parse(line.quantity) - zManufacturingQuantity.parse(line.shipped_quantity);
      if (open > 0) owed.set(country, (owed.get(country) ?? 0) + open);
    }
  }
  return owed;
}
