// An import of companies, in the order of its steps: source, batch of choices, row, result and receipt.
import * as z from 'zod';
import { lowerCaseId, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { allOrNone, areDistinct, flag, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmCompanyInput, zCrmCompanyKind } from '../companies/company.ts';
import { legalEntityFields } from '../companies/legal-entities.ts';
import {
  columnMapping,
  invalidColumnMapping,
  lineChoices,
  mapsNoColumnTwice,
  receiptFields,
  rowOriginFields,
  sourceLine,
  sourceTextFields,
  zCrmImportReferenceBindings,
} from './source-text.ts';

export const crmCompanyBasicImportColumns = [
  'name',
  'kind',
  'email',
  'phone',
  'website',
  'notes',
  'isClient',
  'isSupplier',
] as const;

export const crmCompanyImportColumns = [
  ...crmCompanyBasicImportColumns,
  'categories',
  'responsiblePost',
  'address',
  'legalName',
  'countryCode',
  'registrationNumber',
  'taxNumber',
  'registeredAddress',
] as const;
export const zCrmCompanyImportColumn = oneOf(crmCompanyImportColumns);
export type CrmCompanyImportColumn = z.infer<typeof zCrmCompanyImportColumn>;

/** How companies are read from a text. They go with `mapsCompanies`. */
export const companyMappingFields = {
  references: zCrmImportReferenceBindings.optional(),
  /** The company's name serves as the name of its legal entity. */
  useCompanyNameForLegal: flag.optional(),
  columns: columnMapping(zCrmCompanyImportColumn),
  /** What a company takes where the text gives nothing. */
  defaults: z.strictObject({ kind: zCrmCompanyKind, isClient: flag, isSupplier: flag }),
};

export const mapsCompanies = ({ columns }: { columns: readonly (CrmCompanyImportColumn | null)[] }) =>
  columns.includes('name') && mapsNoColumnTwice(columns);

export const zCrmCompanyFileInput = z
  .strictObject({ ...sourceTextFields, ...companyMappingFields })
  .refine(mapsCompanies, invalidColumnMapping);
export type CrmCompanyFileInput = z.infer<typeof zCrmCompanyFileInput>;

const matchFields = {
  /** The existing company that the line stands for; null makes a new one. */
  matchId: zId.nullable(),
  /** That company's update time, as it was read. */
  matchVersion: zTimestamp.nullable(),
};

export const zCrmCompanyFileBatch = z.strictObject({
  source: zCrmCompanyFileInput,
  choices: lineChoices(
    z
      .strictObject({ line: sourceLine, ...matchFields })
      .refine(({ matchId, matchVersion }) => allOrNone(matchId, matchVersion)),
  ),
});
export type CrmCompanyFileBatch = z.infer<typeof zCrmCompanyFileBatch>;

/** What an imported company has beyond the company form. */
export const zCrmCompanyImportDetails = z.strictObject({
  categoryIds: list(lowerCaseId, 0, 100).refine(areDistinct),
  address: trimmedText(1, 10_000).nullable(),
  legalEntity: z.strictObject(legalEntityFields).nullable(),
});
export type CrmCompanyImportDetails = z.infer<typeof zCrmCompanyImportDetails>;

/** A line that is ready to be applied. It always describes a new company: a matched one is referred to, never edited. */
export const zCrmCompanyImportRowInput = z
  .strictObject({
    ...rowOriginFields,
    /** Without registration and tax number, which travel in the legal entity of `details`. */
    input: zCrmCompanyInput,
    details: zCrmCompanyImportDetails.optional(),
    ...matchFields,
  })
  .refine(({ input, matchId, matchVersion }) => {
    const isNew = input.companyId === null && input.expectedUpdatedAt === null;
    return isNew && input.regNo === '' && input.taxNo === '' && allOrNone(matchId, matchVersion);
  }, 'Import cannot overwrite company profiles');
export type CrmCompanyImportRowInput = z.infer<typeof zCrmCompanyImportRowInput>;

export const crmCompanyImportStatuses = ['created', 'existing', 'archived', 'unavailable'] as const;

export const zCrmCompanyImportApplied = z
  .object({
    status: oneOf(crmCompanyImportStatuses),
    companyId: zId.nullable(),
    /** The row had been applied before, and this repeats the first answer. */
    replayed: flag,
  })
  .refine(({ status, companyId }) => (status === 'unavailable') === (companyId === null));
export type CrmCompanyImportApplied = z.infer<typeof zCrmCompanyImportApplied>;

export const zCrmCompanyImportReceipt = z.object({
  ...receiptFields,
  /** The company that the row led to. */
  company_id: zId.nullable(),
  /** Whether the row created it. */
  created: flag,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type CrmCompanyImportReceipt = z.infer<typeof zCrmCompanyImportReceipt>;
