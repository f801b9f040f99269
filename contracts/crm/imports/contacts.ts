// An import of people, in the order of its steps: source, batch of choices, row, result and receipt.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zContact, zContactChannel, zCrmContour } from '../../platform/people/contacts.ts';
import { allOrNone, flag, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { linkedPersonFields } from '../people/company-links.ts';
import { companyMappingFields, mapsCompanies } from './companies.ts';
import {
  columnMapping,
  invalidColumnMapping,
  lineChoices,
  mapsNoColumnTwice,
  receiptFields,
  rowOriginFields,
  sourceLine,
  sourceTextFields,
} from './source-text.ts';

export const crmContactImportColumns = [
  'fullName',
  'firstName',
  'lastName',
  'company',
  'email',
  'phone',
  'title',
  'note',
] as const;
export const zCrmContactImportColumn = oneOf(crmContactImportColumns);
export type CrmContactImportColumn = z.infer<typeof zCrmContactImportColumn>;

/** A person's name comes from one column or from its parts, never from both. */
function mapsPeople(columns: readonly (CrmContactImportColumn | null)[]): boolean {
  const hasNameParts = columns.includes('firstName') || columns.includes('lastName');
  return columns.includes('fullName') !== hasNameParts && mapsNoColumnTwice(columns);
}

export const zCrmContactFileInput = z
  .strictObject({
    ...sourceTextFields,
    /** A second mapping of the same text, when the people's companies are imported with them. */
    companyImport: z.strictObject(companyMappingFields).optional(),
    columns: columnMapping(zCrmContactImportColumn),
    /** The company that people are linked to where the text names none. */
    defaultCompanyId: zId.nullable(),
  })
  .refine(
    ({ columns, companyImport }) => mapsPeople(columns) && (!companyImport || mapsCompanies(companyImport)),
    invalidColumnMapping,
  );
export type CrmContactFileInput = z.infer<typeof zCrmContactFileInput>;

/** Whether an import creates people without linking them to companies. */
export const isStandaloneContactImport = (source: CrmContactFileInput): boolean =>
  !source.columns.includes('company') && source.defaultCompanyId === null && !source.companyImport;

/** The values of one line. */
export const zCrmContactFileValues = z.strictObject({ ...linkedPersonFields, fullName: trimmedText(1, 500) });
export type CrmContactFileValues = z.infer<typeof zCrmContactFileValues>;

/** An existing person whom a line may be matched to. */
export const zCrmContactImportPerson = z.object({
  id: zId,
  full_name: zContact.shape.full_name,
  updated_at: zTimestamp,
  email: text().nullable(),
  phone: text().nullable(),
  archived_at: zTimestamp.nullable(),
  channels: list(zContactChannel.pick({ type: true, value: true })),
});
export type CrmContactImportPerson = z.infer<typeof zCrmContactImportPerson>;

/** The existing company and person that a line stands for, each with the update time that was read. */
const match = z.strictObject({
  companyId: zId.nullable(),
  companyVersion: zTimestamp.nullable(),
  contactId: zId.nullable(),
  contactVersion: zTimestamp.nullable(),
});

const namesItsVersions = ({ companyId, companyVersion, contactId, contactVersion }: z.infer<typeof match>) =>
  allOrNone(companyId, companyVersion) && allOrNone(contactId, contactVersion);

export const zCrmContactFileBatch = z.strictObject({
  source: zCrmContactFileInput,
  choices: lineChoices(match.extend({ line: sourceLine }).refine(namesItsVersions)),
});
export type CrmContactFileBatch = z.infer<typeof zCrmContactFileBatch>;

/** A line that is ready to be applied. */
export const zCrmContactImportRowInput = z
  .strictObject({ ...rowOriginFields, contour: zCrmContour, values: zCrmContactFileValues, ...match.shape })
  .refine(namesItsVersions);
export type CrmContactImportRowInput = z.infer<typeof zCrmContactImportRowInput>;

export const crmContactImportStatuses = ['created', 'linked', 'existing', 'archived', 'unavailable'] as const;

export const zCrmContactImportApplied = z
  .object({
    status: oneOf(crmContactImportStatuses),
    companyId: zId.nullable(),
    contactId: zId.nullable(),
    /** The row had been applied before, and this repeats the first answer. */
    replayed: flag,
  })
  .refine(({ status, companyId, contactId }) =>
    status === 'unavailable' ? companyId === null && contactId === null : contactId !== null,
  );
export type CrmContactImportApplied = z.infer<typeof zCrmContactImportApplied>;

export const zCrmContactImportReceipt = z
  .object({
    ...receiptFields,
    company_id: zId.nullable(),
    contact_id: zId.nullable(),
    /** The import had no companies. */
    standalone: flag.default(false),
    created_person: flag,
    /** The row linked the person to a company. */
    created_link: flag,
    created_by: zId.nullable(),
    created_at: zTimestamp,
  })
  .refine((receipt) => !receipt.created_person || receipt.created_link || receipt.standalone);
export type CrmContactImportReceipt = z.infer<typeof zCrmContactImportReceipt>;
