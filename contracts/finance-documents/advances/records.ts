import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zFpAdvanceNoReceiptReasons } from '../../platform/settings/finance-planning/no-receipt-reasons.ts';
import { integer, list, oneOf, realDay, text } from '../../validation/vocabulary.ts';
import { justificationFields, walletNetwork } from '../ledger/fields.ts';
import { advanceAmount, cardDigits, explanation } from './fields.ts';

/** Money handed to an employee for expenses: in cash, or as a company card with a monthly limit. */
export const zFpAdvance = z.object({
  id: zId,
  tenant_id: zId,
  number: integer(1),
  /** The employee. */
  recipient_id: zId,
  created_by: zId,
  purpose: explanation,
  currency_id: zId,
  requested_amount: advanceAmount,
  approved_amount: z.number().min(0),
  due_on: realDay,
  status: oneOf(['requested', 'approved', 'active', 'closed', 'rejected']),
  /** The asset it was paid from. */
  asset_id: zId.nullable(),
  decided_by: zId.nullable(),
  decision_note: text().nullable(),
  closed_at: zTimestamp.nullable(),
  period_id: zId,
  ...justificationFields,
  payment_type_id: zId.nullable(),
  wallet_network: walletNetwork.nullable(),
  wallet_address: text().nullable(),
  fund_id: zId.nullable().default(null),
  purchase_order_id: zId.nullable().default(null),
  bill_approval_id: zId.nullable().default(null),
  kind: oneOf(['cash', 'card']).default('cash'),
  /** Of a card. */
  monthly_limit: z.number().positive().nullable().default(null),
  /** The first month of a card. */
  card_from: realDay.nullable().default(null),
  card_last4: cardDigits.nullable().default(null),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FpAdvance = z.infer<typeof zFpAdvance>;

/** One expense reported against an advance. */
export const zFpAdvanceExpense = z.object({
  id: zId,
  tenant_id: zId,
  advance_id: zId,
  spent_on: realDay,
  amount: advanceAmount,
  description: explanation,
  /** Where the receipt's file is stored. */
  evidence_path: text().nullable(),
  evidence_note: text().nullable(),
  status: oneOf(['draft', 'submitted', 'accepted', 'returned', 'cancelled']),
  review_note: text().nullable(),
  reviewed_by: zId.nullable(),
  purchase_order_id: zId.nullable(),
  bill_id: zId.nullable(),
  fund_id: zId.nullable().default(null),
  expense_category_id: zId.nullable().default(null),
  operation_id: zId.nullable(),
  created_by: zId,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FpAdvanceExpense = z.infer<typeof zFpAdvanceExpense>;

/** Money issued to the employee, or returned by them. */
export const zFpAdvanceMovement = z.object({
  id: zId,
  tenant_id: zId,
  advance_id: zId,
  kind: oneOf(['issue', 'return']),
  amount: advanceAmount,
  occurred_on: realDay,
  /** The operation that books it. */
  operation_id: zId,
  created_by: zId,
  created_at: zTimestamp,
});
export type FpAdvanceMovement = z.infer<typeof zFpAdvanceMovement>;

/** The expenses of an advance that are not submitted yet, summed up. */
export const zFpAdvanceDraftTotal = z.object({
  advance_id: zId,
  drafts: integer(1),
  amount: z.number().min(0),
  first_spent_on: realDay,
  last_spent_on: realDay,
});
export type FpAdvanceDraftTotal = z.infer<typeof zFpAdvanceDraftTotal>;

/** An employee's page of their own advances. */
export const zFpAdvancePersonal = z.object({
  advances: list(zFpAdvance),
  expenses: list(
    zFpAdvanceExpense.extend({
      /** A link to the receipt's file. */
      evidence_url: text().nullish(),
    }),
  ),
  movements: list(zFpAdvanceMovement),
  currencies: list(z.object({ id: zId, code: text() })),
  no_receipt_reasons: zFpAdvanceNoReceiptReasons.optional(),
});
export type FpAdvancePersonal = z.infer<typeof zFpAdvancePersonal>;
