// The contacts that an outreach mailing takes from the CRM, and the preview that shows who would get it.
import * as z from 'zod';
import { lowerCaseId, zId, zTimestamp } from '../base-calls/base-types.ts';
import { zEmailFrequency } from '../platform/people/contacts.ts';
import { areDistinct, findings, flag, integer, list, oneOf, text } from '../validation/vocabulary.ts';
import { zMailAddress } from './mailboxes/mail-address.ts';
import { registrySearchFields } from './registry/query.ts';

/** The most contacts in one picked audience, and in one preview. */
export const OUTREACH_CRM_SELECTION_LIMIT = 1000;

const importance = oneOf(['regular', 'important']).default('regular');

/** An audience of contacts picked one by one. */
export const zOutreachCrmAudienceInput = z.strictObject({
  contactIds: list(lowerCaseId, 1, OUTREACH_CRM_SELECTION_LIMIT).refine(areDistinct, 'Duplicate contact IDs'),
  importance,
});
export type OutreachCrmAudienceInput = z.infer<typeof zOutreachCrmAudienceInput>;

export const zOutreachCrmFilter = z.strictObject(registrySearchFields);
export type OutreachCrmFilter = z.infer<typeof zOutreachCrmFilter>;

export const zOutreachCrmSelection = z.discriminatedUnion('source', [
  zOutreachCrmAudienceInput.extend({ source: z.literal('selected') }),
  z.strictObject({ source: z.literal('filter'), filter: zOutreachCrmFilter, importance }),
]);
export type OutreachCrmSelection = z.infer<typeof zOutreachCrmSelection>;

export const zOutreachCrmDraftCreate = z.strictObject({ id: zId, audience: zOutreachCrmAudienceInput });
export type OutreachCrmDraftCreate = z.infer<typeof zOutreachCrmDraftCreate>;

const name = text(1, 1000);
/** Whatever the contact holds, which need not be an address. */
const storedEmail = text(0, 2000).nullable();

/** The facts from which a contact's row is decided. */
export const zOutreachCrmAudienceContact = z.strictObject({
  id: lowerCaseId,
  full_name: name,
  email: storedEmail,
  archived_at: zTimestamp.nullable(),
  updated_at: zTimestamp,
  email_opt_in: flag,
  email_frequency: zEmailFrequency,
  address_withdrawn: flag,
});
export type OutreachCrmAudienceContact = z.infer<typeof zOutreachCrmAudienceContact>;

/** Only "ready" gets the mailing; every other status is a reason to be left out. */
export const zOutreachCrmAudienceStatus = oneOf([
  'ready',
  'unavailable',
  'archived',
  'missing_email',
  'invalid_email',
  'no_consent',
  'address_withdrawn',
  'important_only',
  'duplicate_email',
]);
export type OutreachCrmAudienceStatus = z.infer<typeof zOutreachCrmAudienceStatus>;

export const zOutreachCrmAudienceRow = z.strictObject({
  contactId: zId,
  name: name.nullable(),
  email: storedEmail,
  updatedAt: zTimestamp.nullable(),
  status: zOutreachCrmAudienceStatus,
});
export type OutreachCrmAudienceRow = z.infer<typeof zOutreachCrmAudienceRow>;

function fitsItsStatus({ name, email, updatedAt, status }: OutreachCrmAudienceRow): boolean {
  // The row of a contact that can't be read gives nothing of it away.
  if (status === 'unavailable') return name === null && email === null && updatedAt === null;
  return name !== null && updatedAt !== null && (status !== 'ready' || zMailAddress.safeParse(email).success);
}

export const zOutreachCrmAudiencePreview = z
  .strictObject({
    rows: list(zOutreachCrmAudienceRow, 1, OUTREACH_CRM_SELECTION_LIMIT),
    total: integer(1),
    ready: integer(0),
    excluded: integer(0),
  })
  .refine(
    ({ rows, total, ready, excluded }) =>
      total === rows.length &&
      ready === rows.filter((row) => row.status === 'ready').length &&
      excluded === total - ready &&
      areDistinct(rows.map((row) => row.contactId)),
    'Audience totals or identities do not match',
  )
  .check(
    findings(function* ({ rows }) {
      for (const row of rows) if (!fitsItsStatus(row)) yield 'Invalid audience row';
    }),
  );
export type OutreachCrmAudiencePreview = z.infer<typeof zOutreachCrmAudiencePreview>;
