import * as z from 'zod';
import { list, oneOf } from '../../validation/vocabulary.ts';
import { idOrNull, textOrNull } from '../columns.ts';
import { numberOrNull } from '../ledger/columns.ts';
import { zFpDocumentArchiveFields } from './archive.ts';
import {
  zFpBill,
  zFpBillApproval,
  zFpBillPayment,
  zFpCustomerInvoice,
  zFpCustomerInvoicePayment,
} from './bills-and-invoices.ts';

const cardFields = {
  ...zFpDocumentArchiveFields.shape,
  crm_company_id: idOrNull,
  exchange_rate: numberOrNull,
  /** One text, where a register has a list. */
  labels: textOrNull,
  responsible_user_id: idOrNull,
  status: oneOf(['unpaid', 'approved', 'partial', 'overdue', 'paid']),
};

/** A bill or an invoice with its approvals and payments. `card` is null where there is none to show. */
export const zFpDocumentCard = z.discriminatedUnion('kind', [
  z.object({
    kind: z.literal('bill'),
    card: zFpBill
      .extend({
        ...cardFields,
        /** The amount approved. */
        approved: z.number(),
      })
      .nullable(),
    approvals: list(zFpBillApproval),
    payments: list(zFpBillPayment.extend({ approval_id: idOrNull })),
  }),
  z.object({
    kind: z.literal('invoice'),
    card: zFpCustomerInvoice.extend(cardFields).nullable(),
    // Nobody approves an invoice. Not an empty tuple, whose JSON Schema validators refuse.
    approvals: list(z.never(), 0, 0),
    payments: list(zFpCustomerInvoicePayment),
  }),
]);
export type FpDocumentCard = z.infer<typeof zFpDocumentCard>;
