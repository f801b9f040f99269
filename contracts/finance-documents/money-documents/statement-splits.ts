// How the lines of a bank statement are set against documents.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';

export const FP_STATEMENT_LINE_SPLIT_STATUSES = ['active', 'cancelled'] as const;

/** What a part of a split is set against. */
export const FP_STATEMENT_LINE_SPLIT_PART_KINDS = ['operation', 'po', 'bill', 'fee', 'fund', 'offset'] as const;

/** The division of one statement line into parts. */
export const zFpStatementLineSplit = z.object({
  id: zId,
  line_id: zId,
  status: oneOf(FP_STATEMENT_LINE_SPLIT_STATUSES),
  created_by: zId,
  created_at: zTimestamp,
  cancel_reason: text().nullable(),
  cancelled_by: zId.nullable(),
  cancelled_at: zTimestamp.nullable(),
});
export type FpStatementLineSplit = z.infer<typeof zFpStatementLineSplit>;

/** Whatever its kind, all of its references may be null. */
export const zFpStatementLineSplitPart = z.object({
  id: zId,
  split_id: zId,
  line_id: zId,
  part_no: integer(),
  kind: oneOf(FP_STATEMENT_LINE_SPLIT_PART_KINDS),
  amount: z.number(),
  operation_id: zId.nullable(),
  covers_operation_id: zId.nullable(),
  /** The operation was created for this part. */
  created_operation: flag,
  po_id: zId.nullable(),
  bill_id: zId.nullable(),
  bill_approval_id: zId.nullable(),
  po_payment_id: zId.nullable(),
  bill_payment_id: zId.nullable(),
  /** A payment recorded as made outside the ledger. */
  outside_payment_id: zId.nullable(),
  fund_id: zId.nullable(),
});
export type FpStatementLineSplitPart = z.infer<typeof zFpStatementLineSplitPart>;

/** The cancellation of a statement line's bank fee. */
export const zFpBankFeeCancel = z.object({
  id: zId,
  line_id: zId,
  bill_id: zId.nullable(),
  amount: z.number(),
  fund_id: zId.nullable(),
  expense_category_id: zId.nullable(),
  /** Who had posted the fee. */
  posted_by: zId.nullable(),
  posted_at: zTimestamp.nullable(),
  reason: text(),
  cancelled_by: zId,
  cancelled_at: zTimestamp,
});
export type FpBankFeeCancel = z.infer<typeof zFpBankFeeCancel>;
