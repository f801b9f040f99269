import { finiteOr, round4 } from './numbers.ts';

/** An amount that is no finite number counts as 0; a coefficient that is none, or is negative, as 1. */
export interface PayrollPayoutInput {
  base?: number | null;
  coefCompletion?: number | null;
  coefQualification?: number | null;
  addons?: number | null;
  deductions?: number | null;
}

export interface PayrollPayout {
  coefTotal: number;
  /** Never below 0. */
  payout: number;
}

function coefficientOf(value: unknown): number {
  const coefficient = finiteOr(value, 1);
  return coefficient < 0 ? 1 : coefficient;
}

/** The payout uses the coefficient as it is stored, rounded: 3000 at one third is 999.9. */
export function computeLinePayout(line: PayrollPayoutInput): PayrollPayout {
  const coefTotal = round4(coefficientOf(line.coefCompletion) * coefficientOf(line.coefQualification));
  const earned = finiteOr(line.base, 0) * coefTotal + finiteOr(line.addons, 0) - finiteOr(line.deductions, 0);
  return { coefTotal, payout: round4(Math.max(0, earned)) };
}

export interface PayrollAdjustmentSums {
  addons: number;
  deductions: number;
}

/** Whatever is no "addon" is a deduction. The sign lies in the kind, so a negative amount counts as 0. */
export function sumApprovedAdjustments(
  adjustments: readonly { status: string; kind: string; amount?: number | null }[],
): PayrollAdjustmentSums {
  const sums = { addons: 0, deductions: 0 };
  for (const { status, kind, amount } of adjustments)
    if (status === 'approved') sums[kind === 'addon' ? 'addons' : 'deductions'] += Math.max(0, finiteOr(amount, 0));
  return { addons: round4(sums.addons), deductions: round4(sums.deductions) };
}
