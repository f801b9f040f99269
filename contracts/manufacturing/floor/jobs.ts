import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity, zManufacturingTenantRecord } from '../fields.ts';
import { manufacturingTapUnits, zManufacturingQuantity, zManufacturingStageCode } from '../values.ts';

export const manufacturingJobStatuses = ['draft', 'approved', 'active', 'completed', 'cancelled'] as const;
export type ManufacturingJobStatus = (typeof manufacturingJobStatuses)[number];

/** The planning figures as they stood when they were captured with a job. */
export const zManufacturingJobAnalyticsBasis = z.strictObject({
  version: z.literal(1),
  captured_at: zTimestamp,
  planned_cooks: integer(0).nullable(),
  tap_quantity: integer(1).nullable(),
  tap_unit: oneOf(manufacturingTapUnits),
  area: text(),
  recipe_id: zId.nullable(),
});
export type ManufacturingJobAnalyticsBasis = z.infer<typeof zManufacturingJobAnalyticsBasis>;

/** A production job. */
export const zManufacturingJob = z.object({
  analytics_basis: zManufacturingJobAnalyticsBasis.nullish(),
  id: zId,
  tenant_id: zId,
  /** What it produces. */
  item_id: zId,
  recipe_id: zId.nullable(),
  planned_quantity: positiveQuantity,
  produced_quantity: zManufacturingQuantity,
  production_stage: zManufacturingStageCode,
  status: oneOf(manufacturingJobStatuses),
  responsible_user_id: zId.nullable(),
  /** The shift that it is planned for. */
  shift_at: zTimestamp.nullable(),
  approved_by: zId.nullable(),
  approved_at: zTimestamp.nullable(),
  /** Only commands hold it to the form of a month. */
  proposal_period: text().nullable(),
  created_at: zTimestamp,
});
export type ManufacturingJob = z.infer<typeof zManufacturingJob>;

/** A member of a job's crew. */
export const zManufacturingJobMember = zManufacturingTenantRecord.extend({
  job_id: zId,
  user_id: zId.nullable(),
  person_id: zId.nullable().default(null),
});
export type ManufacturingJobMember = z.infer<typeof zManufacturingJobMember>;
