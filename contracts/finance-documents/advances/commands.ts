import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { flag, oneOf, realDay, text, trimmedText } from '../../validation/vocabulary.ts';
import { walletNetwork } from '../ledger/fields.ts';
import { advanceAmount, advanceCommand, explanation, noData } from './fields.ts';

const note = trimmedText(0, 2000).optional();
const justification = trimmedText(0, 4000).optional();
const accept = flag.optional();

const request = z.object({
  recipient_id: zId.optional(),
  purpose: explanation,
  currency_id: zId,
  amount: advanceAmount,
  due_on: realDay,
  period_id: zId.optional(),
  csw_situation: justification,
  csw_data: justification,
  csw_solution: justification,
  payment_type_id: zId.optional(),
  wallet_network: walletNetwork.optional(),
  wallet_address: trimmedText(0, 128).optional(),
});

const movement = z.object({
  /** Names the movement that the command records. */
  movement_id: zId,
  amount: advanceAmount,
  asset_id: zId,
  occurred_on: realDay,
});

const issue = movement.extend({
  fund_id: zId.optional(),
  purchase_order_id: zId.optional(),
  bill_approval_id: zId.optional(),
});

const expense = z.object({
  expense_id: zId,
  spent_on: realDay,
  amount: advanceAmount,
  description: explanation,
  /** The client's word: check that the file belongs to this advance before handing out a link to it. */
  evidence_path: text(0, 500).optional(),
  evidence_note: note,
});

/** Sets an expense against an order or a bill, or against a fund with an expense category. */
const posting = z.discriminatedUnion('document_type', [
  z.object({
    expense_id: zId,
    document_id: zId,
    document_type: oneOf(['po', 'bill']),
    approval_id: zId.optional(),
    accept,
  }),
  z.object({ expense_id: zId, document_type: z.literal('fund'), expense_category_id: zId, accept }),
]);

/** All that is done to an advance and its expenses. Which status allows which command is the service's business. */
export const zFpAdvanceCommand = z.discriminatedUnion('command', [
  advanceCommand('approve_issue', issue.extend({ note })),
  advanceCommand('create', request),
  advanceCommand('update', request),
  advanceCommand('withdraw', noData),
  advanceCommand('approve', z.object({ amount: advanceAmount, fund_id: zId.optional(), note })),
  advanceCommand('reject', z.object({ note: explanation })),
  advanceCommand('issue', issue),
  advanceCommand('set_fund', z.object({ fund_id: zId })),
  advanceCommand('return', movement),
  advanceCommand('report', expense),
  advanceCommand('save_draft', expense),
  advanceCommand('delete_draft', z.object({ expense_id: zId })),
  advanceCommand('submit_report', noData),
  advanceCommand('review', z.object({ expense_id: zId, status: oneOf(['accepted', 'returned']), note })),
  advanceCommand('post', posting),
  advanceCommand('cancel_report', z.object({ expense_id: zId, note: explanation })),
  advanceCommand('close', noData),
]);
export type FpAdvanceCommand = z.infer<typeof zFpAdvanceCommand>;
