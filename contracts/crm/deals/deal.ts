import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';

export const crmDealStatuses = ['open', 'won', 'lost'] as const;
export const zCrmDealStatus = oneOf(crmDealStatuses);
export type CrmDealStatus = z.infer<typeof zCrmDealStatus>;

export const zCrmDeal = z.object({
  id: zId,
  pipeline_id: zId,
  stage_id: zId,
  title: text(1),
  company_id: zId.nullable(),
  contact_id: zId.nullable(),
  project_id: zId.nullable(),
  /** In the currency of `currency_id`, with fractions: not in minor units. */
  amount: z.number().nullable(),
  currency_id: zId.nullable(),
  responsible_position_id: zId.nullable(),
  status: zCrmDealStatus,
  lost_reason_id: zId.nullable(),
  /** Where the deal came from. */
  source: text().nullable(),
  /** A reference within that source. */
  source_ref: text().nullable(),
  /** The client's language. */
  lang: text().nullable(),
  /** From 0, where an activity's counts from 1. */
  revision: integer(0).default(0),
  opened_by: zId.nullable(),
  opened_at: zTimestamp,
  stage_entered_at: zTimestamp,
  /** When it was won or lost. */
  closed_at: zTimestamp.nullable(),
  archived_at: zTimestamp.nullable(),
  updated_at: zTimestamp,
});
export type CrmDeal = z.infer<typeof zCrmDeal>;
