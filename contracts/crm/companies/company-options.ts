import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { list, text } from '../../validation/vocabulary.ts';

/** A company as a picker offers it. */
export const zCrmCompanyOption = z.object({
  id: zId,
  name: text(),
  /** The companies that the option stands for: itself and those merged into it. */
  member_ids: list(zId, 1).optional(),
  archived_at: zTimestamp.nullish(),
});
export type CrmCompanyOption = z.infer<typeof zCrmCompanyOption>;

/** A named record that belongs to a company. */
export const zCrmCompanyReference = z.object({
  id: zId,
  company_id: zId,
  name: text(),
  archived_at: zTimestamp.nullable(),
});
export type CrmCompanyReference = z.infer<typeof zCrmCompanyReference>;
