import { lookUp, type PayrollLookup } from './by-id.ts';

export interface PayrollSchemeQuery<Scheme> {
  positionId: string | null;
  /** The unit that the position is in. */
  unitId: string | null;
  assignByPosition: PayrollLookup<Scheme>;
  assignByUnit: PayrollLookup<Scheme>;
  /** The parent of each unit; null at the top. */
  unitParents: PayrollLookup<string>;
}

/** The position's own scheme, else that of the nearest unit above it that has one. */
export function resolveSchemeForPosition<Scheme>(query: PayrollSchemeQuery<Scheme>): Scheme | null {
  const own = query.positionId ? lookUp(query.assignByPosition, query.positionId) : null;
  if (own !== null) return own;

  // Stored parents may form a cycle.
  const visited = new Set<string>();
  for (let unit = query.unitId; unit && !visited.has(unit); unit = lookUp(query.unitParents, unit)) {
    visited.add(unit);
    const inherited = lookUp(query.assignByUnit, unit);
    if (inherited !== null) return inherited;
  }
  return null;
}
