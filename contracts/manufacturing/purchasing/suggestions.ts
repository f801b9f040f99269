import * as z from 'zod';
import { clamp } from '../../validation/plain-numbers.ts';
import { addManufacturingDays } from '../calendar/days.ts';
import { wideQuantity } from '../fields.ts';
import { roundDown, roundUp } from '../rounding.ts';
import { zManufacturingDate } from '../values.ts';
import { MAX_PURCHASE_LINES } from './commands.ts';

export interface PurchaseSuggestionRow {
  itemId: string;
  /** On hand. */
  available: number;
  /** Still to come from purchases. */
  expected: number;
  minimum: number | null;
  /** What the order must cover at least, whatever the stock. It isn't added to the need. */
  committed?: number;
  dailyUsage: number | null;
  /** Taken on trust: build them from validated supplier terms. */
  terms?: {
    supplierId: string | null;
    leadTimeDays: number | null;
    packQuantity: number | null;
    minOrderQuantity: number | null;
  } | null;
}

export interface PurchaseSuggestion {
  itemId: string;
  supplierId: string | null;
  needed: number;
  /** The need, raised to the supplier's minimum order and to whole packs. */
  order: number;
  packs: number | null;
  /** How many whole days the available and expected stock lasts; null without usage. */
  coverDays: number | null;
  /** The last day to order so that the goods come before the stock is below its minimum; today at the earliest. */
  orderBy: string | null;
  overdue: boolean;
  termsMissing: boolean;
  explain: {
    minimum: number;
    usageDuringLead: number;
    available: number;
    expected: number;
    committed: number;
    leadTimeDays: number;
  };
}

const MAX_DAYS_AHEAD = 3650;
const dailyUsage = z.number().min(0).nullable();

function orderFor(needed: number, terms: PurchaseSuggestionRow['terms']) {
  if (needed === 0) return { order: 0, packs: null };
  const raised = Math.max(needed, terms?.minOrderQuantity ?? 0);
  if (!terms?.packQuantity) return { order: raised, packs: null };
  const packs = Math.ceil(raised / terms.packQuantity);
  return { order: packs * terms.packQuantity, packs };
}

function suggestionFor(row: PurchaseSuggestionRow, today: string): PurchaseSuggestion {
  const available = wideQuantity.parse(row.available);
  const expected = wideQuantity.parse(row.expected);
  const committed = wideQuantity.parse(row.committed ?? 0);
  const minimum = wideQuantity.nullable().parse(row.minimum) ?? 0;
  const usage = dailyUsage.parse(row.dailyUsage) ?? 0;

  const { itemId, terms } = row;
  const leadTimeDays = terms?.leadTimeDays ?? 0;
  const position = available + expected;
  const usageDuringLead = roundUp(usage * leadTimeDays);
  const needed = Math.max(0, minimum + usageDuringLead - position, committed);

  const timing = () => {
    if (usage === 0) return { coverDays: null, orderBy: needed > 0 ? today : null, overdue: false };
    const daysLeft = roundDown((position - minimum) / usage) - leadTimeDays;
    return {
      coverDays: roundDown(position / usage),
      orderBy: addManufacturingDays(today, clamp(daysLeft, 0, MAX_DAYS_AHEAD)),
      overdue: daysLeft < 0,
    };
  };

  return {
    itemId,
    supplierId: terms?.supplierId ?? null,
    needed,
    ...orderFor(needed, terms),
    ...timing(),
    termsMissing: (terms?.leadTimeDays ?? terms?.packQuantity ?? terms?.minOrderQuantity ?? null) === null,
    explain: { minimum, usageDuringLead, available, expected, committed, leadTimeDays },
  };
}

/**
 * What to order of each item and by when, so that its stock is still at the minimum when the goods arrive.
 * One row with a negative or fractional stock makes it throw, and the error doesn't name the row.
 */
export function calculatePurchaseSuggestions(input: {
  today: string;
  rows: readonly PurchaseSuggestionRow[];
}): PurchaseSuggestion[] {
  const today = zManufacturingDate.parse(input.today);
  return input.rows.map((row) => suggestionFor(row, today));
}

/** The payload of a "create_purchase" command. */
export interface PurchaseDraft {
  supplier_id: string;
  needed_at: string | null;
  lines: { item_id: string; quantity: number }[];
}

/** One draft for each supplier. A purchase holds 50 lines: a supplier's further suggestions are left out. */
export function purchaseDraftsBySupplier(
  suggestions: readonly Pick<PurchaseSuggestion, 'itemId' | 'supplierId' | 'order'>[],
  neededAt: string | null = null,
): PurchaseDraft[] {
  const drafts = new Map<string, PurchaseDraft>();
  for (const { itemId, supplierId, order } of suggestions) {
    if (!supplierId || order <= 0) continue;
    const draft = drafts.get(supplierId) ?? { supplier_id: supplierId, needed_at: neededAt, lines: [] };
    drafts.set(supplierId, draft);
    if (draft.lines.length < MAX_PURCHASE_LINES) draft.lines.push({ item_id: itemId, quantity: order });
  }
  return [...drafts.values()];
}
