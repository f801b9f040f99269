// The finance tab of a company in the CRM.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { zCrmCompanyOption } from '../../crm/companies/company-options.ts';
import { flag, integer, list, text } from '../../validation/vocabulary.ts';
import { storedDay } from '../ledger/fields.ts';
import { zFpDocumentArchiveFields, zFpDocumentArchiveScope } from './archive.ts';
import { zFpBankDocumentKind } from './document-kind.ts';

/** A company as a picker of the finance screens offers it. */
export const zFpCompanyOption = zCrmCompanyOption.extend({
  /** The registration number. */
  reg_no: text().nullable(),
  is_client: flag,
  is_supplier: flag,
});
export type FpCompanyOption = z.infer<typeof zFpCompanyOption>;

/** Asks for one page of a company's bills and invoices. The service decides how long a page is. */
export const zCrmCompanyFinanceQuery = z.strictObject({
  companyId: zId,
  archive: zFpDocumentArchiveScope.default('active'),
  page: integer(1, 100_000).default(1),
});
export type CrmCompanyFinanceQuery = z.infer<typeof zCrmCompanyFinanceQuery>;

const currencyFields = {
  currency_id: zId.nullable(),
  /** The currency's code. */
  currency: text().nullable(),
};

const sums = { total: z.number(), paid: z.number(), remaining: z.number() };

export const zCrmCompanyFinancePage = z.object({
  rows: list(
    zFpDocumentArchiveFields.extend({
      id: zId,
      kind: zFpBankDocumentKind,
      period_id: zId.nullable(),
      seria: text().nullable(),
      number: text().nullable(),
      doc_date: storedDay.nullable(),
      ...currencyFields,
      ...sums,
    }),
  ),
  /** How many documents match, over all pages. */
  total: integer(0),
  /** One for each kind and currency. */
  totals: list(z.object({ kind: zFpBankDocumentKind, ...currencyFields, count: integer(0), ...sums })),
});
export type CrmCompanyFinancePage = z.infer<typeof zCrmCompanyFinancePage>;
