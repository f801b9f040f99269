import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { moneyDocumentStatus } from '../../platform/money-document-status.ts';
import { list, text } from '../../validation/vocabulary.ts';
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
  crm_company_id: zId.nullable(),
  exchange_rate: z.number().nullable(),
  /** One text, where a register has a list. */
  labels: text().nullable(),
  responsible_user_id: zId.nullable(),
  status: moneyDocumentStatus,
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
    payments: list(zFpBillPayment.extend({ approval_id: zId.nullable() })),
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
