import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, safeInteger, text } from '../../validation/vocabulary.ts';

/** A person's part in an activity. */
export const zCrmActivityContact = z.object({
  activity_id: zId,
  contact_id: zId,
  created_at: zTimestamp,
  created_by: zId.nullable(),
});
export type CrmActivityContact = z.infer<typeof zCrmActivityContact>;

/** Replaces the participants of an activity. */
export const zCrmActivityContactsInput = z.strictObject({
  activityId: zId,
  expectedRevision: safeInteger(1),
  contactIds: list(zId, 0, 100),
});
export type CrmActivityContactsInput = z.infer<typeof zCrmActivityContactsInput>;

/** One page of the people who can be chosen as participants. */
export const zCrmActivityContactOptions = z.object({
  rows: list(z.object({ id: zId, full_name: text(), title: text().nullable() })),
  total: integer(0),
  page: integer(1),
});
export type CrmActivityContactOptions = z.infer<typeof zCrmActivityContactOptions>;
