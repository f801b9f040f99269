/*
 * Holds the catalogue to rules that its types can't express, and checks the lookups built on it.
 * The first tests go through all measures for valid records, unique ids, fitting dimensions and
 * formulas without cycles. The rest try capabilities, unknown ids and label keys on chosen
 * examples.
 */
import { expect, test } from 'vitest';
import { manufacturingAnalyticsCatalog } from './catalogue.ts';
import { zManufacturingAnalyticsFactSetSpec, zManufacturingAnalyticsMeasure } from './catalogue-records.ts';
import {
  manufacturingAnalyticsLabelKey,
  manufacturingAnalyticsMeasure,
  manufacturingAnalyticsMeasureCapabilities,
  manufacturingAnalyticsMeasuresFor,
  operandsOf,
} from './measures.ts';

const { factSets, measures } = manufacturingAnalyticsCatalog;
const ids = measures.map(({ id }) => id);

test('the catalogue satisfies its schemas, and nobody can change it', () => {
  expect(factSets.map((spec) => zManufacturingAnalyticsFactSetSpec.parse(spec))).toEqual(factSets);
  expect(measures.map((measure) => zManufacturingAnalyticsMeasure.parse(measure))).toEqual(measures);
  expect(Object.isFrozen(manufacturingAnalyticsMeasure('plan.gap')?.dimensions)).toBe(true);
});

test('each measure has its own id, and only dimensions that its facts and its operands have', () => {
  for (const measure of measures) {
    // With a duplicate id, the lookup could return only one of the two records, and the other
    // would fail here.
    expect(manufacturingAnalyticsMeasure(measure.id)).toBe(measure);
    const factSet = factSets.find(({ id }) => id === measure.factSet);
    // An operand that doesn't exist yields no dimensions, so a misspelt id fails here too.
    for (const source of [factSet, ...operandsOf(measure.formula).map(manufacturingAnalyticsMeasure)])
      expect(source?.dimensions, measure.id).toEqual(expect.arrayContaining([...measure.dimensions]));
  }
});

test('no measure is built from itself', () => {
  let reached = ids;
  // Each pass replaces the measures by their operands: 'plan.gap' leads to 'plan.pace', then to
  // 'plan.approved', then to nothing. A chain without a cycle ends within as many passes as there
  // are measures; a cycle would still leave ids.
  for (const _ of ids)
    reached = measures.filter(({ id }) => reached.includes(id)).flatMap(({ formula }) => operandsOf(formula));
  expect(reached).toEqual([]);
});

test.each([
  ['shipments.daily_average', ['manufacturing.analytics']],
  ['plan.gap', ['manufacturing.analytics', 'manufacturing.view']],
  ['sell_out.units', ['stats.distribution.view']],
])('%s needs %j', (id, capabilities) => expect(manufacturingAnalyticsMeasureCapabilities(id)).toEqual(capabilities));

// A fact set alone, an unlisted name and a property that plain objects inherit must all miss.
test.each(['plan', 'output.weight', 'constructor'])('%s is no measure', (id) => {
  expect(manufacturingAnalyticsMeasure(id)).toBeNull();
  expect(() => manufacturingAnalyticsMeasureCapabilities(id)).toThrow(new Error(`Unknown analytics measure ${id}`));
});

// The expected ids keep the catalogue's order. In the last row neither capability is enough, and
// /^$/ matches no id.
test.each([
  [['*'], /./],
  [['manufacturing.analytics'], /^(output|shipments)\./],
  [['manufacturing.view', 'manufacturing.analytics'], /^(?!sell_out\.)/],
  [['stats.distribution.view'], /^sell_out\./],
  [['manufacturing.view', 'stats.distribution.scoped'], /^$/],
])('a holder of %j reads the measures %s', (held, readable) =>
  // An iterator can be read only once.
  expect(manufacturingAnalyticsMeasuresFor(held.values()).map(({ id }) => id)).toEqual(
    ids.filter((id) => readable.test(id)),
  ),
);

test('a label key changes only the first dot of the id', () =>
  expect(manufacturingAnalyticsLabelKey('p.q', 'plan.gap.hint')).toBe('p.q.plan_gap.hint'));
