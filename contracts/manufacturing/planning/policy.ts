import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { versionedFieldsOr } from '../../validation/stored-values.ts';
import { countryCode, integer, list, trimmedText } from '../../validation/vocabulary.ts';
import { zManufacturingStockTargetDays } from '../values.ts';

export const MANUFACTURING_PLANNING_POLICY_KEY = 'manufacturing.planning_policy';

/** A distributor whose retail reports are expected for a market. */
export const zManufacturingExpectedDistributor = z.strictObject({
  country: countryCode,
  distributor: trimmedText(1, 200),
});
export type ManufacturingExpectedDistributor = z.infer<typeof zManufacturingExpectedDistributor>;

const dayOfEveryMonth = integer(1, 28);

export const zManufacturingPlanningPolicy = z.strictObject({
  version: z.literal(1),
  stock_target_days: zManufacturingStockTargetDays,
  /** The day of the month by which the sales plan is to be approved. */
  plan_approve_by_day: dayOfEveryMonth,
  stockout_lead_days: integer(1, 365).optional(),
  /** From this load on a bottleneck is overloaded. */
  bottleneck_overload_percent: integer(50, 500).optional(),
  /** Below this load a bottleneck is underloaded. */
  bottleneck_underload_percent: integer(0, 100).optional(),
  /** Null where retail reports have no due day. */
  retail_report_due_day: dayOfEveryMonth.nullish(),
  expected_distributors: list(zManufacturingExpectedDistributor, 0, 200).optional(),
});
export type ManufacturingPlanningPolicy = z.infer<typeof zManufacturingPlanningPolicy>;

export const DEFAULT_MANUFACTURING_PLANNING_POLICY = frozen<ManufacturingPlanningPolicy>({
  version: 1,
  stock_target_days: 30,
  plan_approve_by_day: 25,
});

/** Reads the stored setting: another version gives the whole default, a bad field its own or nothing. */
export const parseManufacturingPlanningPolicy: (stored: unknown) => ManufacturingPlanningPolicy = versionedFieldsOr(
  zManufacturingPlanningPolicy,
  DEFAULT_MANUFACTURING_PLANNING_POLICY,
);
