// A company's history: its activities with who took part and what they were made from.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, realDay, safeInteger, text, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmCommunicationSession } from '../correspondence/session.ts';
import { isDayRange } from '../day-range.ts';
import { zCrmActivity, zCrmActivityKind } from './activity.ts';
import { zCrmRetainedMailSource } from './mail-sources.ts';

/**
 * The three filters are nullable but not optional: a caller with no filter sends null, and leaving
 * the key out fails, as does a key that is not listed. The date range is checked on the whole
 * object because it ties fromDate and toDate together, so its issue belongs to no single field.
 */
export const zCrmCompanyActivityQuery = z
  .strictObject({
    query: trimmedText(0, 200),
    kind: zCrmActivityKind.nullable(),
    authorId: zId.nullable(),
    fromDate: realDay.nullable(),
    /** The last day that counts. */
    toDate: realDay.nullable(),
    page: integer(1, 100_000),
  })
  .refine(isDayRange, 'Invalid date range');
export type CrmCompanyActivityQuery = z.infer<typeof zCrmCompanyActivityQuery>;

/**
 * extend replaces a picked field of the same name, so title is checked by text() here and not by
 * the rule that zCrmActivity gives it. session may be null or absent, while retained_sources may
 * be absent but not null.
 */
export const zCrmCompanyActivityRecord = zCrmActivity
  .pick({
    id: true,
    kind: true,
    title: true,
    body: true,
    due_at: true,
    done_at: true,
    created_at: true,
    author_id: true,
    deal_id: true,
  })
  .extend({
    title: text(),
    occurred_at: zTimestamp.nullable(),
    /** Where the history places the activity. */
    activity_at: zTimestamp,
    author_name: text().nullable(),
    revision: safeInteger(1),
    can_edit_participants: flag,
    participants: list(z.object({ id: zId, full_name: text() })),
    /** The mail activities that were folded into this one. */
    retained_sources: list(zCrmRetainedMailSource).optional(),
    session: zCrmCommunicationSession.nullish(),
  });
export type CrmCompanyActivityRecord = z.infer<typeof zCrmCompanyActivityRecord>;

/**
 * total may be 0, yet page still starts at 1. The upper bound of 100,000 on page holds for the
 * query only.
 */
export const zCrmCompanyActivityPage = z.object({
  rows: list(zCrmCompanyActivityRecord),
  total: integer(0),
  page: integer(1),
  /** Whom the author filter offers. */
  authors: list(z.object({ id: zId, name: text().nullable() })),
});
export type CrmCompanyActivityPage = z.infer<typeof zCrmCompanyActivityPage>;

/**
 * companyId and companyName are nullable separately, and nothing here ties one to the other, so a
 * reader must test each for null.
 */
export const zCrmActivityCard = z.strictObject({
  activity: zCrmCompanyActivityRecord,
  companyId: zId.nullable(),
  companyName: text().nullable(),
  canManage: flag,
  canViewDocuments: flag,
});
export type CrmActivityCard = z.infer<typeof zCrmActivityCard>;
