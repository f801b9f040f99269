// How the qualifications that a position requires bear on pay.
import { lookUp, type PayrollLookup } from './by-id.ts';
import { finiteOr, round4 } from './numbers.ts';

export interface PayrollQualificationGrant {
  /** Every status but "permanent" is paid at the provisional share. */
  status: string;
  /** That of the granted level. Counts as 1 where it is no finite number. */
  payCoefficient?: number | null;
}

export interface PayrollQualificationInput {
  requiredQualificationIds: readonly string[];
  /** By qualification. Only running grants belong here: an expired or revoked one would be paid as provisional. */
  grants: PayrollLookup<PayrollQualificationGrant>;
  /** The share that a provisional grant earns: from 0 to 1, despite the name. */
  provisionalPayPct: number;
  /** What a required qualification without a grant earns. */
  expiryPayCoefficient: number;
}

function earnedBy(qualificationId: string, input: PayrollQualificationInput): number {
  const grant = lookUp(input.grants, qualificationId);
  if (!grant) return Math.max(0, input.expiryPayCoefficient);
  const coefficient = Math.max(0, finiteOr(grant.payCoefficient, 1));
  return grant.status === 'permanent' ? coefficient : coefficient * Math.max(0, input.provisionalPayPct);
}

/** The mean of what each required qualification earns, or null for a position that requires none. */
export function computeQualificationCoef(input: PayrollQualificationInput): number | null {
  const required = input.requiredQualificationIds;
  if (required.length === 0) return null;
  return round4(required.reduce((sum, id) => sum + earnedBy(id, input), 0) / required.length);
}

/** Whether a scheme has a "qualification" coefficient. Its blocks may come straight from storage, unchecked. */
export function schemeCountsQualification(blocks: { coefficients?: unknown } | null | undefined): boolean {
  const coefficients = blocks?.coefficients;
  return Array.isArray(coefficients) && coefficients.some((coefficient) => coefficient?.kind === 'qualification');
}

/** Null, which `computeLinePayout` counts as 1, where the line's scheme pays no heed to qualifications. */
export const lineQualificationCoef = (line: PayrollQualificationInput & { schemeCountsQualification: boolean }) =>
  line.schemeCountsQualification ? computeQualificationCoef(line) : null;

/** A new list of requirements with one switched off, or switched on and put last. */
export function withRequirement(ids: readonly string[], id: string, isRequired: boolean): string[] {
  const others = ids.filter((other) => other !== id);
  return isRequired ? [...others, id] : others;
}
