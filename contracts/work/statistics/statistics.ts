import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { STAT_AUTO_SOURCES } from './sources.ts';

export const statKinds = ['manual', 'counter', 'group', 'formula', 'auto', 'multi'] as const;
export const zStatKind = oneOf(statKinds);
export type StatKind = z.infer<typeof zStatKind>;

export const statPeriods = ['day', 'week', 'month'] as const;
export const zStatPeriod = oneOf(statPeriods);
export type StatPeriod = z.infer<typeof zStatPeriod>;

export const statViewPeriods = [...statPeriods, 'quarter', 'year'] as const;

/** How the state of a statistic is rated, from the worst to the best. */
export const statConditions = [
  'confusion',
  'treason',
  'enemy',
  'doubt',
  'liability',
  'non_existence',
  'danger',
  'emergency',
  'normal',
  'affluence',
  'power_change',
  'power',
] as const;
export const zStatCondition = oneOf(statConditions);
export type StatCondition = z.infer<typeof zStatCondition>;

/** A measured figure that a position owns. */
export const zStat = z.object({
  id: zId,
  name: zLocalized,
  /** The unit of measure. */
  unit: text().nullable(),
  kind: zStatKind,
  owner_position_id: zId,
  /** The position that enters the values. */
  enters_position_id: zId.nullable(),
  crm_company_id: zId.nullable().default(null),
  /** The period of one value. */
  period: zStatPeriod,
  /** The period over which values are shown. */
  view_period: oneOf(statViewPeriods).nullable(),
  auto_source: oneOf(STAT_AUTO_SOURCES).nullable(),
  auto_income_cat_id: zId.nullable(),
  auto_expense_cat_id: zId.nullable(),
  /** The connect API writes 1 or -1. */
  sign: integer(),
  is_main: flag,
  show_in_ico: flag,
  show_in_finance: flag.default(false),
  min_val: z.number().nullable(),
  max_val: z.number().nullable(),
  formula: text().nullable(),
  /** The statistics that this one combines. */
  children: list(zId),
  /** How the figure is counted. */
  methodology: zLocalized.nullable(),
  created_by: zId.nullable(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Stat = z.infer<typeof zStat>;

export const zStatValue = z.object({
  id: zId,
  stat_id: zId,
  period_start: text(),
  period_end: text(),
  amount: z.number(),
  /** The amount is what should be reached, not what was. */
  is_quota: flag,
  comment: text().nullable(),
  attachment_path: text().nullable(),
  attachment_name: text().nullable(),
  author_id: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type StatValue = z.infer<typeof zStatValue>;

/** The condition that a statistic was given for one period. */
export const zStatConditionRecord = z.object({
  id: zId,
  stat_id: zId,
  period_start: text(),
  condition: zStatCondition,
  assigned_by: zId.nullable(),
  note: text().nullable(),
  created_at: zTimestamp,
});
export type StatConditionRecord = z.infer<typeof zStatConditionRecord>;
