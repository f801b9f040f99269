import * as z from 'zod';
import { currencyCode, dayByForm, oneOf, text } from '../../validation/vocabulary.ts';

/** What was read from a receipt for a new expense: null for each thing that wasn't. */
export const zFpAdvanceReceiptScan = z.object({
  amount: z.number().positive().nullable(),
  currency: currencyCode.nullable(),
  /** As it was read, so perhaps no day of the calendar. */
  spent_on: dayByForm.nullable(),
  description: text(0, 200).nullable(),
  /** The receipt's number. */
  number: text(0, 60).nullable(),
  /** The receipt's QR code, or a recognition model. */
  source: oneOf(['qr', 'model']),
});
export type FpAdvanceReceiptScan = z.infer<typeof zFpAdvanceReceiptScan>;
