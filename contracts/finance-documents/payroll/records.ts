import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';
import { storedDay } from '../ledger/fields.ts';

export const payrollBaseKinds = ['fixed', 'fund_share', 'salary_plus'] as const;
export const payrollCoefKinds = ['completion', 'stat', 'tenure', 'qualification'] as const;
export const payrollAssignTargets = ['unit', 'position'] as const;
export const payrollRunStatuses = ['draft', 'calculated', 'approved', 'paid'] as const;
export const payrollAdjustKinds = ['addon', 'deduction'] as const;
export const payrollAdjustStatuses = ['proposed', 'approved', 'rejected'] as const;
export const payrollAccessLayers = ['scheme', 'line', 'run', 'export'] as const;

export const zPayrollCoefficient = z.object({
  kind: oneOf(payrollCoefKinds),
  weight: z.number(),
});
export type PayrollCoefficient = z.infer<typeof zPayrollCoefficient>;

/** What a pay scheme consists of. */
export const zPayrollSchemeBlocks = z.object({
  base: z.object({ kind: oneOf(payrollBaseKinds) }),
  coefficients: list(zPayrollCoefficient).default([]),
  adjustTypeIds: list(zId).default([]),
});
export type PayrollSchemeBlocks = z.infer<typeof zPayrollSchemeBlocks>;

export const zFpPayrollScheme = z.object({
  id: zId,
  name: zLocalized,
  blocks: zPayrollSchemeBlocks,
  archived_at: zTimestamp.nullable(),
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FpPayrollScheme = z.infer<typeof zFpPayrollScheme>;

/** A scheme assigned to an org unit or a position. */
export const zFpPayrollAssign = z.object({
  id: zId,
  scheme_id: zId,
  target_kind: oneOf(payrollAssignTargets),
  target_id: zId,
  created_at: zTimestamp,
});
export type FpPayrollAssign = z.infer<typeof zFpPayrollAssign>;

/** A named kind of addon or deduction. */
export const zFpPayrollAdjustType = z.object({
  id: zId,
  name: zLocalized,
  /** 1 adds, −1 deducts. */
  sign: z.literal([1, -1]),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type FpPayrollAdjustType = z.infer<typeof zFpPayrollAdjustType>;

/** The basis of a person's pay. The person is its key. */
export const zFpPersonPay = z.object({
  person_id: zId,
  base_amount: z.number(),
  base_currency_id: zId.nullable(),
  weights: mapOf(text(), z.number()).default({}),
  updated_by: zId.nullable(),
  updated_at: zTimestamp,
});
export type FpPersonPay = z.infer<typeof zFpPersonPay>;

/** The payroll of one finance period. */
export const zFpPayrollRun = z.object({
  id: zId,
  period_id: zId,
  fund_id: zId.nullable(),
  status: oneOf(payrollRunStatuses),
  total_approved: z.number().nullable(),
  base_currency_id: zId.nullable(),
  decided_by: zId.nullable(),
  decided_at: zTimestamp.nullable(),
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FpPayrollRun = z.infer<typeof zFpPayrollRun>;

/** One person in one position in a run. */
export const zFpPayrollLine = z.object({
  id: zId,
  run_id: zId,
  person_id: zId.nullable(),
  position_id: zId.nullable(),
  scheme_id: zId.nullable(),
  period_start: storedDay,
  period_end: storedDay,
  base: z.number(),
  base_currency_id: zId.nullable(),
  completion_pct: z.number().nullable(),
  coef_completion: z.number().nullable(),
  coef_stat: z.number().nullable(),
  coef_tenure: z.number().nullable(),
  /** Completion times qualification: `coef_stat` and `coef_tenure` take no part in it. */
  coef_total: z.number(),
  addons: z.number(),
  deductions: z.number(),
  payout: z.number(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FpPayrollLine = z.infer<typeof zFpPayrollLine>;

/** An addon or a deduction on a line. */
export const zFpPayrollAdjust = z.object({
  id: zId,
  line_id: zId,
  person_id: zId.nullable(),
  position_id: zId.nullable(),
  kind: oneOf(payrollAdjustKinds),
  type_id: zId.nullable(),
  /** The sign lies in `kind`: a negative amount counts as nothing. */
  amount: z.number(),
  note: text().nullable(),
  status: oneOf(payrollAdjustStatuses),
  proposed_by: zId.nullable(),
  approved_by: zId.nullable(),
  created_at: zTimestamp,
  decided_at: zTimestamp.nullable(),
});
export type FpPayrollAdjust = z.infer<typeof zFpPayrollAdjust>;

/** One look at payroll data. */
export const zPayrollAccessLog = z.object({
  id: zId,
  /** Who looked. */
  user_id: zId.nullable(),
  /** At whose pay. */
  person_id: zId.nullable(),
  layer: oneOf(payrollAccessLayers),
  /** The scheme, line or run. */
  entity_id: zId.nullable(),
  created_at: zTimestamp,
});
export type PayrollAccessLog = z.infer<typeof zPayrollAccessLog>;
