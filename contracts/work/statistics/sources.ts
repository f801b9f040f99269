import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { list, text } from '../../validation/vocabulary.ts';

const financialSources = [
  'fp_income',
  'fp_marginal',
  'fp_adjusted',
  'fp_expense',
  'fp_expense_approved',
  'fp_margin',
] as const;

const internalSources = [
  'tasks_done',
  'tasks_new',
  'tasks_open',
  'overdue_tasks_steps',
  'flows_done',
  'flow_steps_done',
  'partner_rewards',
  'lk_first_line',
  'lk_network_registrations',
  'lk_first_line_total',
  'lk_cost_per_network_registration',
  'lk_completed_path',
  'lk_on_path_open',
  'lk_stuck_two_weeks',
  'lk_first_topup',
  'lk_first_keld',
  'lk_keld_subs',
  'lk_keld_essential',
  'lk_keld_plus',
  'lk_keld_ultimate',
  'lk_keld_amount',
  'fp_requests_approved_open',
  'lk_withdrawals_open',
  'lk_withdrawal_minutes',
  'lk_withdrawals_paid_amount',
  'lk_active_partners',
  'lk_merovan_buyers',
  'lk_merovan_amount',
  'lk_rewarded_partners',
  'academy_lessons_done',
  'academy_courses_done',
] as const;

const academySources = [
  'academy_instructor_hours',
  'academy_instructors_hours_total',
  'academy_class_hours',
  'academy_student_points',
] as const;

/** What the platform can compute for an "auto" statistic. The "lk_" sources read the partner cabinet. */
export const STAT_AUTO_SOURCES = [...financialSources, ...internalSources, ...academySources] as const;
export type StatAutoSource = (typeof STAT_AUTO_SOURCES)[number];

type Sources = readonly StatAutoSource[];

/** Hours and points. Finished lessons and courses are among the internal sources. */
export const STAT_ACADEMY_SOURCES: Sources = academySources;

export const STAT_PERSON_SOURCES: Sources = ['academy_instructor_hours'];

export const STAT_FIXED_AMOUNT_SOURCES: Sources = ['lk_cost_per_network_registration'];

/** All but the six financial sums and `STAT_ACADEMY_SOURCES`. */
export const STAT_INTERNAL_SOURCES: Sources = internalSources;

/** Levels at a moment: a longer period shows the latest value. */
export const STAT_LAST_AGG_SOURCES: Sources = [
  'tasks_open',
  'overdue_tasks_steps',
  'fp_requests_approved_open',
  'lk_withdrawals_open',
  'lk_first_line_total',
  'lk_on_path_open',
  'lk_stuck_two_weeks',
  'lk_active_partners',
];

/** Durations and costs apiece: a longer period shows the average. */
export const STAT_AVG_AGG_SOURCES: Sources = ['lk_withdrawal_minutes', 'lk_cost_per_network_registration'];

export const STAT_INCOME_AXIS_SOURCES: Sources = ['fp_income', 'fp_marginal', 'fp_adjusted', 'fp_margin'];

export const STAT_EXPENSE_AXIS_SOURCES: Sources = ['fp_expense', 'fp_expense_approved', 'fp_margin'];

export const STAT_MEMBER_SOURCES: Sources = [
  'lk_first_line',
  'lk_network_registrations',
  'lk_completed_path',
  'lk_on_path_open',
  'lk_stuck_two_weeks',
  'lk_first_topup',
  'lk_first_keld',
];

export const STAT_FINANCIAL_CACHE_SECONDS = 3600;
export const STAT_INTERNAL_CACHE_SECONDS = 3600;

export type StatSourceAggregation = 'last' | 'avg' | 'sum';

/** How the values of a source combine over a view period. Without a known source they add up. */
export function statSourceAggregation(source?: string | null): StatSourceAggregation {
  const isAmong = (sources: Sources) => sources.some((listed) => listed === source);
  if (isAmong(STAT_LAST_AGG_SOURCES)) return 'last';
  return isAmong(STAT_AVG_AGG_SOURCES) ? 'avg' : 'sum';
}

const someIds = list(zId).optional();

/** Narrows what an automatic source counts. The empty record narrows nothing. */
export const zStatAutoFilter = z.object({
  incomeCats: someIds,
  expenseCats: someIds,
  paymentTypes: someIds,
  responsibles: someIds,
  companies: someIds,
  labels: list(text()).optional(),
});
export type StatAutoFilter = z.infer<typeof zStatAutoFilter>;
