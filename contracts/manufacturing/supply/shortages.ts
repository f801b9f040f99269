import { zManufacturingQuantity } from '../values.ts';

interface ItemQuantity {
  itemId: string;
  quantity: number;
}

export interface ManufacturingMaterialNeed extends ItemQuantity {
  jobId: string;
  /** What is there for this job alone. */
  assignedAvailable: number;
}

export interface ManufacturingShortageInput {
  needs: readonly ManufacturingMaterialNeed[];
  /** Stock that any of the jobs may take. */
  shared: readonly ItemQuantity[];
  /** What has been asked for already. */
  requested: readonly ItemQuantity[];
}

export interface ManufacturingMaterialShortage {
  itemId: string;
  /** What the jobs need beyond what is assigned to them. */
  needed: number;
  jobIds: string[];
  shared: number;
  requested: number;
  /** What the shared stock doesn't cover. */
  missingNow: number;
  /** What of that nobody has asked for. */
  toRequest: number;
}

interface Totals {
  needed: number;
  jobIds: Set<string>;
  shared: number;
  requested: number;
}

/**
 * A record for each item that a need names, also where nothing is missing, in the order of the needs.
 * An invalid quantity of such an item throws its issues.
 */
export function calculateMaterialShortages(input: ManufacturingShortageInput): ManufacturingMaterialShortage[] {
  const totalsByItem = new Map<string, Totals>();
  for (const { itemId, jobId, quantity, assignedAvailable } of input.needs) {
    const totals = totalsByItem.get(itemId) ?? { needed: 0, jobIds: new Set(), shared: 0, requested: 0 };
    totalsByItem.set(itemId, totals);
    const uncovered = zManufacturingQuantity.parse(quantity) - zManufacturingQuantity.parse(assignedAvailable);
    totals.needed += Math.max(0, uncovered);
    totals.jobIds.add(jobId);
  }
  for (const supply of ['shared', 'requested'] as const)
    for (const { itemId, quantity } of input[supply]) {
      const totals = totalsByItem.get(itemId);
      if (totals) totals[supply] += zManufacturingQuantity.parse(quantity);
    }

  return Array.from(totalsByItem, ([itemId, { needed, jobIds, shared, requested }]) => {
    const missingNow = Math.max(0, needed - shared);
    const toRequest = Math.max(0, missingNow - requested);
    return { itemId, needed, jobIds: [...jobIds], shared, requested, missingNow, toRequest };
  });
}
