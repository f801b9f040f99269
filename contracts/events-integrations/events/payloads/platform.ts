// The platform's core, its operational alerts with their all-clears, and feedback.
import * as z from 'zod';
import { zId, zTimestamp } from '../../../base-calls/base-types.ts';
import { consentDecisions } from '../../../platform/privacy/consent.ts';
import { zPrivacySubjectType } from '../../../platform/privacy/erasure.ts';
import { integer, list, oneOf, text } from '../../../validation/vocabulary.ts';
import { zSnapshotKind, zSnapshotStatus } from '../../operations/snapshots.ts';

/**
 * Shared by `ops.perf_budget_exceeded` and `ops.perf_budget_restored`, so that an alert and its
 * all-clear accept the same kinds. Both events also carry `endpoint`, which lets a reader match
 * them on the pair of kind and endpoint; a kind added for one event alone would leave the other
 * unable to name it.
 */
const endpointKind = oneOf(['rpc', 'table']);

/**
 * Maps the names of core, operational, privacy and feedback events to the schemas of their
 * payloads. Alerts with an all-clear use two separate events, and the all-clear often carries
 * less: `ops.perf_budget_restored` has no `max_ms` or `window_minutes`, so these must be kept from
 * the alert if needed. Measured times may be 0 but budgets must be above 0. The two are never
 * compared, so a `mean_ms` of 300 against a `budget_mean_ms` of 500 still passes as exceeded; the
 * sender decides that. `last_ok_at` and `oldest_at` must be sent even when null, and
 * `last_rejected_at` is plain text rather than a `zTimestamp`.
 */
export const platformPayloads = {
  'auth.qr_login_approved': z.object({ qr_id: zId, user_id: zId }),

  'backup.snapshot_requested': z.object({ request_id: zId, reason: text(), kind: zSnapshotKind }),
  'backup.snapshot_completed': z.object({
    request_id: zId,
    status: zSnapshotStatus,
    /** Any text. Whoever draws it as a link opens only http, https and our own paths. */
    run_url: text().optional(),
  }),

  'consent.recorded': z.object({
    subject_id: zId,
    /** Only these three purposes are announced: consents given in surveys are not. */
    purpose: oneOf(['marketing_email', 'call_recording', 'terms']),
    decision: oneOf(consentDecisions),
  }),

  'message.sent': z.object({ message_id: zId, thread_id: zId, notify_position_id: zId }),
  'message.csw_decided': z.object({
    message_id: zId,
    thread_id: zId,
    /** Never "returned", unlike the decision of "msg.csw_decided". */
    decision: oneOf(['approved', 'declined']),
    notify_position_id: zId,
  }),

  'ops.schedule_stalled': z.object({
    /** The name of a scheduled job, which isn't checked against the registry. */
    job: text(),
    last_ok_at: zTimestamp.nullable(),
    minutes_late: integer(),
  }),
  'ops.projection_lagging': z.object({ unprojected: integer(), oldest_at: zTimestamp.nullable() }),
  'ops.fk_index_missing': z.object({
    table: text(),
    constraint_name: text(),
    columns: list(text()),
    live_rows: integer(),
  }),
  'ops.usage_egress_high': z.object({
    window_hours: integer(1),
    egress_gb: z.number().min(0),
    limit_gb_day: z.number().positive(),
    top: text(0, 300),
  }),
  'ops.translation_credits_low': z.object({ remaining_usd: z.number(), threshold_usd: z.number().positive() }),
  'ops.translation_quality_dropped': z.object({
    score: z.number(),
    previous: z.number().nullable(),
    detail: text(0, 300),
  }),
  'ops.translation_dictionary_failed': z.object({ detail: text(0, 300) }),
  'ops.rf_access_degraded': z.object({
    host: text(),
    failed_nodes: list(text()),
    ok_nodes: list(text()),
    details: text(0, 500),
  }),
  'ops.rf_access_restored': z.object({ host: text(), ok_nodes: list(text()) }),
  'ops.write_canary_failed': z.object({ checks: list(text()), detail: text(0, 500) }),
  'ops.write_canary_restored': z.object({ checks: list(text()) }),
  'ops.transcription_unavailable': z.object({
    providers: list(text()),
    rejected_runs: integer(0),
    last_rejected_at: text(),
    detail: text(0, 300),
  }),
  'ops.transcription_restored': z.object({ model: text(), restored_at: text() }),
  'ops.perf_budget_exceeded': z.object({
    endpoint: text(),
    kind: endpointKind,
    calls: integer(0),
    mean_ms: z.number().min(0),
    max_ms: z.number().min(0),
    budget_mean_ms: z.number().positive(),
    budget_max_ms: z.number().positive(),
    window_minutes: integer(1),
  }),
  'ops.perf_budget_restored': z.object({
    endpoint: text(),
    kind: endpointKind,
    calls: integer(0),
    mean_ms: z.number().min(0),
    budget_mean_ms: z.number().positive(),
  }),

  'privacy.erasure_completed': z.object({ request_id: zId, subject_type: zPrivacySubjectType }),

  'feedback.submitted': z.object({ report_id: zId, kind: text() }),
  'feedback.resolved': z.object({ report_id: zId, status: text() }),
  'feedback.comment_added': z.object({ report_id: zId, comment_id: zId }),
};
