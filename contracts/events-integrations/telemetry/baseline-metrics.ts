// The rows in which the baseline metrics of finance, manufacturing and the messenger are reported.
import * as z from 'zod';
import { integer, oneOf, realDay } from '../../validation/vocabulary.ts';

/**
 * The first or last day of the period that a row covers. Null is allowed, but the key itself must
 * be present.
 */
const bucketDay = realDay.nullable();
/**
 * Null tells a metric without a value apart from one that measured 0.
 */
const value = z.number().nullable();
/**
 * A whole number from 0 up, and never null: a row without a value still has to state its sample.
 */
const sample = integer(0);

/**
 * This one list feeds both the runtime check and the row's type, so a metric missing from it makes
 * its row fail to parse.
 */
export const FIN_BASELINE_METRICS = [
  'a_m1',
  'a_m1_reject_share',
  'a_m2_po',
  'a_m2_bill',
  'a_m3',
  'a_m4',
  'a_m7',
  'a_m8',
  'a_m8_justified',
  'a_m8_file',
  'a_m9',
  'a_m11',
  'a_m12',
] as const;

/**
 * A plain object schema, unlike the strict ones of the UI events: extra columns are stripped and
 * don't fail the row.
 */
export const zFinBaselineMetricRow = z.object({
  metric: oneOf(FIN_BASELINE_METRICS),
  bucket_start: bucketDay,
  bucket_end: bucketDay,
  value,
  unit: oneOf(['hours', 'seconds', 'share']),
  sample,
});
export type FinBaselineMetricRow = z.infer<typeof zFinBaselineMetricRow>;

export const MFG_BASELINE_METRICS = [
  'm_b1_view_people',
  'm_b2_command_people',
  'm_b3_analytics_open',
  'm_b3_load_slow',
  'm_b4_catalog_runs',
  'm_b4_catalog_failed_share',
  'm_b5_accounting_snapshots',
  'm_b6_finished_items',
  'm_b6_items_with_minimum',
  'm_b7_onec_pending',
] as const;

/**
 * These rows carry no period, so a reader can't expect bucket days as in the other two kinds.
 */
export const zMfgBaselineMetricRow = z.object({
  metric: oneOf(MFG_BASELINE_METRICS),
  value,
  unit: oneOf(['count', 'seconds', 'share']),
  sample,
});
export type MfgBaselineMetricRow = z.infer<typeof zMfgBaselineMetricRow>;

export const MSG_BASELINE_METRICS = [
  'm1_reply_hours',
  'm1_answered_share',
  'm2_overdue_share',
  'm2_due_to_reply_hours',
  'm3_answered_share',
  'm3_declined_share',
  'm3_missed_share',
  'm3_cancelled_share',
  'm3_busy_share',
  'm3_timeout_share',
  'm4_ring_to_answer_seconds',
  'm5_missed_followup_share',
  'm6_pushes_per_person_day',
  'm6_read_60s_share',
  'm7_ios_latest_share',
  'm7_android_latest_share',
  'm8_bot_group_messages',
  'm8_bracket_previews',
  'm10_tg_share_app_users',
  'm10_tg_share_all',
] as const;

/**
 * The unit is checked apart from the metric, so read it from the row and don't derive it from the
 * metric's name.
 */
export const zMsgBaselineMetricRow = z.object({
  metric: oneOf(MSG_BASELINE_METRICS),
  bucket_start: bucketDay,
  bucket_end: bucketDay,
  value,
  unit: oneOf(['hours', 'seconds', 'share', 'count']),
  sample,
});
export type MsgBaselineMetricRow = z.infer<typeof zMsgBaselineMetricRow>;
