import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { allOrNone, flag, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmCompanyChannels, zCrmCompanyInputChannels } from './channels.ts';

/** A counterparty is an organisation or a private person. */
export const crmCompanyKinds = ['org', 'person'] as const;
export const zCrmCompanyKind = oneOf(crmCompanyKinds);
export type CrmCompanyKind = z.infer<typeof zCrmCompanyKind>;

export const zCrmCompany = z.object({
  id: zId,
  kind: zCrmCompanyKind,
  contour: zCrmContour,
  name: text(1),
  reg_no: text().nullable(),
  tax_no: text().nullable(),
  parent_company_id: zId.nullable(),
  merged_into_id: zId.nullable().default(null),
  communication_channels: zCrmCompanyChannels,
  notes: text().nullable(),
  is_client: flag,
  is_supplier: flag,
  responsible_position_id: zId.nullable(),
  created_by: zId.nullable(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  /** The version that a change of the company quotes. */
  updated_at: zTimestamp,
});
export type CrmCompany = z.infer<typeof zCrmCompany>;

/** The company form, which creates a company or saves one. */
export const zCrmCompanyInput = z
  .object({
    /** Null for a new company. */
    companyId: zId.nullable(),
    expectedUpdatedAt: zTimestamp.nullable(),
    kind: zCrmCompanyKind,
    contour: zCrmContour,
    name: trimmedText(1, 500),
    regNo: trimmedText(0, 200),
    taxNo: trimmedText(0, 200),
    notes: trimmedText(0, 20_000),
    isClient: flag,
    isSupplier: flag,
    responsiblePositionId: zId.nullable(),
    /** The whole list, not its changes. */
    channels: zCrmCompanyInputChannels,
  })
  .refine((form) => allOrNone(form.companyId, form.expectedUpdatedAt), 'Company version required');
export type CrmCompanyInput = z.infer<typeof zCrmCompanyInput>;

export const zCrmArchiveInput = z.object({
  kind: oneOf(['company', 'person']),
  id: zId,
  /** False restores. */
  archived: flag,
  expectedUpdatedAt: zTimestamp,
});
export type CrmArchiveInput = z.infer<typeof zCrmArchiveInput>;
