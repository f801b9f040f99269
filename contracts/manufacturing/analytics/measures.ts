import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { type HeldCapabilities, heldKeys } from '../../platform/access/held-capabilities.ts';
import type { Frozen } from '../../validation/types.ts';
import { holdsAny } from '../capabilities.ts';
import { manufacturingAnalyticsCatalog } from './catalogue.ts';
import type { ManufacturingAnalyticsFormula, ManufacturingAnalyticsMeasure } from './catalogue-records.ts';

/** The catalogue's measure of that id, or null. */
export const manufacturingAnalyticsMeasure = (id: string): Frozen<ManufacturingAnalyticsMeasure> | null =>
  manufacturingAnalyticsCatalog.measures.find((measure) => measure.id === id) ?? null;

/** The ids of the measures that a formula combines. */
export function operandsOf(formula: ManufacturingAnalyticsFormula): string[] {
  if ('field' in formula) return [];
  if (formula.op === 'ratio') return [formula.of, formula.to];
  return formula.op === 'difference' ? [formula.of, formula.minus] : [formula.of];
}

/** What a reader needs for a measure and for all that it is built from, sorted. Throws for an unknown measure. */
export function manufacturingAnalyticsMeasureCapabilities(id: string): Capability[] {
  const needed = new Set<Capability>();
  // The loop also meets what is added on the way, and each measure only once.
  const reached = new Set([id]);
  for (const reachedId of reached) {
    const measure = manufacturingAnalyticsMeasure(reachedId);
    if (!measure) throw new Error(`Unknown analytics measure ${reachedId}`);
    const factSet = manufacturingAnalyticsCatalog.factSets.find((spec) => spec.id === measure.factSet);
    for (const capability of factSet?.capabilities ?? []) needed.add(capability);
    for (const operand of operandsOf(measure.formula)) reached.add(operand);
  }
  return [...needed].sort();
}

export const mayReadMeasure = (held: readonly string[], id: string) =>
  manufacturingAnalyticsMeasureCapabilities(id).every((capability) => holdsAny(held, [capability]));

/** The measures that a holder of these capabilities may read, in the catalogue's order. */
export function manufacturingAnalyticsMeasuresFor(
  capabilities: HeldCapabilities,
): Frozen<ManufacturingAnalyticsMeasure>[] {
  const held = heldKeys(capabilities);
  return manufacturingAnalyticsCatalog.measures.filter(({ id }) => mayReadMeasure(held, id));
}

/** The translation key of a label: "plan.gap" under the prefix "p" has "p.plan_gap". */
export const manufacturingAnalyticsLabelKey = (prefix: string, id: string) => `${prefix}.${id.replace('.', '_')}`;
