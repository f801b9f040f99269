// An advance that is a company card, settled month by month.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, realDay, text } from '../../validation/vocabulary.ts';
import { advanceAmount, advanceCommand, cardDigits, explanation, noData } from './fields.ts';

/** A month is named by its first day. */
const firstOfMonth = realDay.refine((day) => day.endsWith('-01'));

const oneMonth = z.object({ month: firstOfMonth });

export const zFpAdvanceCardCommand = z.discriminatedUnion('command', [
  advanceCommand(
    'create',
    z.object({
      recipient_id: zId,
      purpose: explanation,
      /** The asset of the card. */
      asset_id: zId,
      currency_id: zId,
      monthly_limit: advanceAmount,
      fund_id: zId,
      card_from: firstOfMonth,
      card_last4: cardDigits.optional(),
    }),
  ),
  advanceCommand('update', z.object({ monthly_limit: advanceAmount, fund_id: zId })),
  advanceCommand('close_month', oneMonth),
  advanceCommand('reopen_month', oneMonth),
  advanceCommand('close', noData),
]);
export type FpAdvanceCardCommand = z.infer<typeof zFpAdvanceCardCommand>;

/** A month that is closed. */
export const zFpAdvanceCardMonth = z.object({
  id: zId,
  tenant_id: zId,
  advance_id: zId,
  month: realDay,
  limit_amount: z.number().positive(),
  spent: z.number().min(0),
  /** How many card lines it has. */
  lines: integer(0),
  closed_by: zId,
  closed_at: zTimestamp,
});
export type FpAdvanceCardMonth = z.infer<typeof zFpAdvanceCardMonth>;

/** A name in whatever form it is stored. */
const storedName = z.unknown().optional();

/** One booked line of a card, with its category and fund. */
export const zFpAdvanceCardLine = z.object({
  id: zId,
  booked_on: realDay,
  description: text(),
  debit: z.number().min(0),
  credit: z.number().min(0),
  currency_id: zId,
  state: oneOf(['open', 'posted', 'late', 'refund', 'transfer', 'incoming', 'ignored', 'currency']),
  amount: z.number(),
  expense_category_id: zId.nullable(),
  category_number: text().nullable(),
  category_name: storedName,
  fund_id: zId.nullable(),
  fund_number: text().nullable(),
  fund_name: storedName,
});
export type FpAdvanceCardLine = z.infer<typeof zFpAdvanceCardLine>;
