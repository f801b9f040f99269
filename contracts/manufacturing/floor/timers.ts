import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';
import { actorFields, zManufacturingTenantRecord } from '../fields.ts';
import { zManufacturingStageCode } from '../values.ts';

export const manufacturingTimerKinds = ['working', 'waiting'] as const;
export type ManufacturingTimerKind = (typeof manufacturingTimerKinds)[number];

export const manufacturingWaitReasons = ['materials', 'equipment', 'next_area', 'other'] as const;
export type ManufacturingWaitReason = (typeof manufacturingWaitReasons)[number];

const waitReason = oneOf(manufacturingWaitReasons).nullable();

export const zManufacturingTimerAction = z.strictObject({
  request_id: zId,
  job_id: zId,
  stage: zManufacturingStageCode,
  action: oneOf(['start', 'pause', 'finish']),
  reason: waitReason,
});
export type ManufacturingTimerAction = z.infer<typeof zManufacturingTimerAction>;

/** The shift as it stood when it was captured with a timer. */
export const zManufacturingTimerAnalyticsBasis = z.strictObject({
  version: z.literal(1),
  shift_at: zTimestamp,
  /** The length of the shift. */
  minutes: integer(60, 1440),
  area: text(),
});
export type ManufacturingTimerAnalyticsBasis = z.infer<typeof zManufacturingTimerAnalyticsBasis>;

/** An interval in which a job worked or waited at a stage. */
export const zManufacturingTimer = zManufacturingTenantRecord
  .extend({
    analytics_basis: zManufacturingTimerAnalyticsBasis.nullish(),
    job_id: zId,
    stage: zManufacturingStageCode,
    started_at: zTimestamp,
    /** Null while it runs. */
    ended_at: zTimestamp.nullable(),
    kind: oneOf(manufacturingTimerKinds),
    reason: waitReason,
    ...actorFields,
    acknowledged_at: zTimestamp.nullable().default(null),
    acknowledged_by: zId.nullable().default(null),
  })
  .refine(
    // Asked this way round, an instant that names no moment passes.
    ({ started_at, ended_at }) => ended_at === null || !(instantOf(ended_at) < instantOf(started_at)),
    'Timer cannot end before it starts',
  );
export type ManufacturingTimer = z.infer<typeof zManufacturingTimer>;
