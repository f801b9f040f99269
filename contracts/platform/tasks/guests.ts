import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, text } from '../../validation/vocabulary.ts';

/** A link that opens one task to somebody outside. */
export const zTaskGuestLink = z.object({
  id: zId,
  task_id: zId,
  /** A secret: whoever holds it gets at the task. */
  token: text(),
  email: text().nullable(),
  created_by: zId.nullable(),
  expires_at: zTimestamp,
  revoked_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type TaskGuestLink = z.infer<typeof zTaskGuestLink>;

/** An outside contractor as a list shows it. */
export const zContractorRow = z.object({
  id: zId,
  full_name: text(),
  email: text().nullable(),
  company_name: text().nullable(),
  crm_company_id: zId.nullable(),
  specialization: text(),
  notes: text(),
  archived_at: zTimestamp.nullable(),
  /** True for the requesting user's own contractors. */
  is_mine: flag,
});
export type ContractorRow = z.infer<typeof zContractorRow>;
