import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { sameId, text } from '../../validation/vocabulary.ts';

/** A mail activity that is kept as a source of another record. */
export const zCrmRetainedMailSource = z.object({
  id: zId,
  title: text(),
  body: text().nullable(),
  activity_at: zTimestamp,
  author_id: zId.nullable(),
  author_name: text().nullable(),
});
export type CrmRetainedMailSource = z.infer<typeof zCrmRetainedMailSource>;

/** Folds a duplicate mail activity into its canonical one. */
export const zCrmMailSourceLink = z
  .strictObject({
    tenant_id: zId,
    source_activity_id: zId,
    canonical_activity_id: zId,
    /** The mail source reference that the link rests on. */
    source_ref_id: zId,
    created_by: zId,
    created_at: zTimestamp,
  })
  .refine((link) => !sameId(link.source_activity_id, link.canonical_activity_id));
export type CrmMailSourceLink = z.infer<typeof zCrmMailSourceLink>;
