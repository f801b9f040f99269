// Voice surveys: their interviews, results, spending and health.
import * as z from 'zod';
import { zId, zLocalized } from '../../../base-calls/base-types.ts';
import { surveyMisuseActions } from '../../../surveys/moderation/misuse-markers.ts';
import { zSurveySpendKind } from '../../../surveys/spending/runs.ts';
import { flag, fraction, integer, oneOf, text } from '../../../validation/vocabulary.ts';

/**
 * The value of `kind` picks the branch, and just that branch's rules apply; a kind with no branch
 * here fails. A `technical_close_rate` needs both `value` and `threshold`, while its counts and
 * `detail` may be missing, so a reader can't count on a ready text. A `host_unreachable` has no
 * figures and must bring `detail`. The schema doesn't check that `value` has passed `threshold`,
 * nor that it equals `technical` divided by `total`: with 3 technical closes out of 12 the sender
 * itself has to give 0.25. A new kind needs its own branch here and an entry in
 * `survey.voice_health_restored`.
 */
const voiceHealthDegraded = z.discriminatedUnion('kind', [
  z.object({
    kind: z.literal('technical_close_rate'),
    value: fraction,
    threshold: fraction,
    technical: integer(0).optional(),
    total: integer(0).optional(),
    detail: zLocalized.optional(),
  }),
  z.object({ kind: z.literal('host_unreachable'), detail: zLocalized }),
]);

/**
 * Maps the names of voice survey events to the schemas of their payloads. `survey.session_started`
 * and `survey.session_completed` carry `is_test`, so a reader that counts interviews can leave the
 * trial ones out, but `survey.session_stopped` doesn't, and there the session has to be looked up.
 * `survey.processing_restored` has no fields, yet its payload must still be an object: `{}` passes
 * and null fails. In `survey.spend_unusual` nothing derives `ratio` from the two costs; a
 * `cost_minor` of 300 over a `baseline_minor` of 100 goes with a ratio of 3 just because the
 * sender says so, and a baseline of 0 is a case it must settle itself.
 */
export const surveyPayloads = {
  'survey.version_published': z.object({ study_id: zId, version_id: zId }),
  'survey.wave_opened': z.object({
    study_id: zId,
    wave_id: zId,
    version_id: zId,
    number: integer(1),
    same_version: flag,
  }),
  'survey.misuse_decided': z.object({ session_id: zId, assessment_id: zId, action: oneOf(surveyMisuseActions) }),
  'survey.misuse_reviewed': z.object({ session_id: zId, assessment_id: zId }),
  'survey.session_started': z.object({ session_id: zId, wave_id: zId, is_test: flag }),
  'survey.personal_result_created': z.object({ session_id: zId, result_id: zId }),
  'survey.session_completed': z.object({ session_id: zId, wave_id: zId, is_test: flag }),
  'survey.session_stopped': z.object({ session_id: zId, reason: oneOf(['respondent', 'technical', 'ineligible']) }),
  'survey.consent_withdrawn': z.object({ session_id: zId, version_id: zId }),
  'survey.results_processed': z.object({ session_id: zId, privacy_status: oneOf(['ready', 'blocked']) }),
  'survey.results_ready': z.object({ study_id: zId, count: integer(1), title: zLocalized, notify_user_id: zId }),
  'survey.category_reviewed': z.object({ category_id: zId, status: oneOf(['approved', 'rejected']) }),
  'survey.transcript_verified': z.object({ session_id: zId }),
  'survey.results_reviewed': z.object({ session_id: zId }),
  'survey.budget_threshold_reached': z.object({ alert_id: zId, period: oneOf(['day', 'month']) }),
  'survey.spend_reconciled': z.object({ request_id: zId, kind: zSurveySpendKind, run_id: zId }),
  'survey.processing_retried': z.object({ session_id: zId }),
  'survey.voice_health_degraded': voiceHealthDegraded,
  'survey.voice_health_restored': z.object({
    kind: oneOf(['technical_close_rate', 'host_unreachable']),
    detail: zLocalized,
  }),
  'survey.processing_stalled': z.object({ waiting: integer(0), minutes: integer(0) }),
  'survey.processing_restored': z.object({}),
  'survey.spend_unusual': z.object({
    kind: oneOf(['daily', 'per_interview']),
    cost_minor: integer(0),
    baseline_minor: integer(0),
    ratio: z.number().min(0),
    study_id: zId.nullable(),
    detail: zLocalized,
  }),
  'survey.consent_review_requested': z.object({ study_id: zId, locale: text(2, 20), language: zLocalized }),
};
