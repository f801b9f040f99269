import type * as z from 'zod';
import { zLocalized } from '../../../base-calls/base-types.ts';
import { storedItems, storedJson } from '../../../validation/stored-values.ts';
import { list } from '../../../validation/vocabulary.ts';

export const FP_ADVANCE_NO_RECEIPT_REASONS_KEY = 'fp_advance_no_receipt_reasons';
export const FP_ADVANCE_NO_RECEIPT_REASONS_MAX = 8;

/** The reasons on offer for an expense from an advance that has no receipt. */
export const zFpAdvanceNoReceiptReasons = list(zLocalized, 0, FP_ADVANCE_NO_RECEIPT_REASONS_MAX);
export type FpAdvanceNoReceiptReasons = z.infer<typeof zFpAdvanceNoReceiptReasons>;

const MIN_REASON_LENGTH = 3;

/** From a list or its JSON text. An item that doesn't read, or is too short in every locale, is passed over. */
export function parseFpAdvanceNoReceiptReasons(value: unknown): FpAdvanceNoReceiptReasons {
  const reasons: FpAdvanceNoReceiptReasons = [];
  for (const item of storedItems(storedJson(value))) {
    const reason = zLocalized.safeParse(item).data;
    if (reason && Object.values(reason).some((text) => text.trim().length >= MIN_REASON_LENGTH)) reasons.push(reason);
    if (reasons.length === FP_ADVANCE_NO_RECEIPT_REASONS_MAX) break;
  }
  return reasons;
}
