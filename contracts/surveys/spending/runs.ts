import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { MAX_BOOKED_MINOR, usDollars } from '../billing.ts';

/** What costs money at a provider: a voice interview, an audio clip, the processing of answers. */
export const surveySpendKinds = ['voice', 'clip', 'processing'] as const;
export const zSurveySpendKind = oneOf(surveySpendKinds);
export type SurveySpendKind = z.infer<typeof zSurveySpendKind>;

/** One costly run, booked against a channel. Its amounts are US cents. */
export const zSurveyBudgetRun = z.object({
  kind: zSurveySpendKind,
  id: zId,
  channel: text(),
  reserved_minor: integer(1),
  /** Null until the cost is known. */
  actual_minor: integer(0).nullable(),
  created_at: zTimestamp,
  ended_at: zTimestamp.nullable(),
  /** When the run was settled. */
  closed_at: zTimestamp.nullable(),
  /** Until when the run holds its reservation. */
  lease_expires_at: zTimestamp,
  status: text(),
});
export type SurveyBudgetRun = z.infer<typeof zSurveyBudgetRun>;

/** Corrects a run's cost and end from the provider's bill, provided that the run still holds the expected values. */
export const zSurveyReconcileSpendInput = z.object({
  request_id: zId,
  kind: zSurveySpendKind,
  run_id: zId,
  expected_ended_at: zTimestamp.nullable(),
  expected_actual_minor: integer(0).nullable(),
  actual_minor: integer(0, MAX_BOOKED_MINOR),
  ended_at: zTimestamp,
  /** What the correction rests on. */
  evidence: trimmedText(3, 500),
});
export type SurveyReconcileSpendInput = z.infer<typeof zSurveyReconcileSpendInput>;

export const zSurveyBudgetReconciliation = zSurveyReconcileSpendInput.extend({
  created_by: zId,
  created_at: zTimestamp,
});
export type SurveyBudgetReconciliation = z.infer<typeof zSurveyBudgetReconciliation>;

/** What one voice or processing run cost, in US cents. */
export const zSurveyCostRow = z.object({
  id: zId,
  session_id: zId,
  kind: oneOf(['voice', 'processing']),
  reserved_minor: integer(0),
  actual_minor: integer(0).nullable(),
  currency: usDollars,
});
export type SurveyCostRow = z.infer<typeof zSurveyCostRow>;
