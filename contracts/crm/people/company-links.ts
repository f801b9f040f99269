import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, flag, text, trimmedText } from '../../validation/vocabulary.ts';

/** The stored link of a person to a company. */
export const zCrmCompanyContact = z.object({
  company_id: zId,
  contact_id: zId,
  title: text().nullable(),
  note: text().nullable(),
  is_primary: flag,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CrmCompanyContact = z.infer<typeof zCrmCompanyContact>;

/** The person of a contact link, and what they are at the company. */
export const linkedPersonFields = {
  fullName: trimmedText(0, 500).default(''),
  email: z.union([z.literal(''), emailAddress(trimmedText(0, 320))]).default(''),
  phone: trimmedText(0, 100).default(''),
  /** The person's title at this company. */
  title: trimmedText(0, 500),
  note: trimmedText(0, 10_000),
};

/** Links a known person to a company, or creates one there. */
export const zCrmContactLinkInput = z
  .object({
    companyId: zId,
    /** Null creates a person from `fullName`, `email` and `phone`. */
    contactId: zId.nullable(),
    ...linkedPersonFields,
    isPrimary: flag,
    /** Null when the caller has read no version. */
    expectedUpdatedAt: zTimestamp.nullable(),
  })
  .refine(({ contactId, fullName }) => contactId !== null || fullName !== '');
export type CrmContactLinkInput = z.infer<typeof zCrmContactLinkInput>;

/** A person's link to a company, seen from the person. */
export const zCrmCompanyPersonAssociation = z.object({
  companyId: zId,
  companyName: text(),
  title: text().nullable(),
  note: text().nullable(),
  isPrimary: flag,
  updatedAt: zTimestamp,
  archivedAt: zTimestamp.nullable(),
});
export type CrmCompanyPersonAssociation = z.infer<typeof zCrmCompanyPersonAssociation>;
