/*
 * Holds the ready views to the measures, the address codec and the access rules they depend on.
 * Each state must survive encoding and decoding, and a set of held capabilities must split the
 * entries into the expected two groups. The cases run on the real entries, so a changed audience
 * or state can mean changing the ids listed here. Those lists follow the order of the entries,
 * which filtering keeps.
 */
import { expect, test } from 'vitest';
import { manufacturingAnalyticsMeasure } from './measures.ts';
import {
  manufacturingAnalyticsReadyViews,
  manufacturingAnalyticsReadyViewsFor,
  manufacturingAnalyticsViewChanged,
} from './ready-views.ts';
import type { ManufacturingAnalyticsViewState } from './view.ts';
import { decodeManufacturingAnalyticsView, encodeManufacturingAnalyticsView } from './view-query.ts';

const views = manufacturingAnalyticsReadyViews.filter((entry) => entry.kind === 'view');

test.each(views)(
  '$id comes back from its address, and names only known measures',
  ({ state, segment = [], target }) => {
    const opened = decodeManufacturingAnalyticsView(encodeManufacturingAnalyticsView(state));
    // Compared as text because `toEqual` would ignore the order of the fields. A failed decode
    // gives "null" and differs as well.
    expect(JSON.stringify(opened)).toBe(JSON.stringify(state));
    expect([...segment, target ?? state.measure].map(manufacturingAnalyticsMeasure)).not.toContain(null);
  },
);

function idsFor(...request: Parameters<typeof manufacturingAnalyticsReadyViewsFor>) {
  const { forRole, other } = manufacturingAnalyticsReadyViewsFor(...request);
  return [forRole.map(({ id }) => id), other.map(({ id }) => id)];
}

const analyst = ['manufacturing.view', 'manufacturing.analytics'];
const ofAnalysts = ['output_shipments_daily', 'plan_fact', 'stock_cover'];
const ofDispatchers = ['output_by_site', 'downtime_reasons'];

// With "*" everything is readable but the role becomes that of an analyst, so holding
// 'manufacturing.quality' too still leaves 'consumption_norm' in the second list. Being in an
// audience opens no view by itself: the dispatcher without 'manufacturing.analytics' gets two
// empty lists.
test.each([
  [['*', 'manufacturing.quality'], ofAnalysts, [...ofDispatchers, 'consumption_norm', 'distribution_sales']],
  [[...analyst, 'manufacturing.dispatch'], [...ofAnalysts, ...ofDispatchers], ['consumption_norm']],
  [
    [...analyst, 'stats.distribution.view'],
    [...ofAnalysts, 'distribution_sales'],
    [...ofDispatchers, 'consumption_norm'],
  ],
  [['manufacturing.view', 'manufacturing.dispatch'], [], []],
  [['manufacturing.analytics'], ['output_shipments_daily'], []],
  [['stats.distribution.scoped'], ['distribution_sales'], []],
])('a holder of %j is offered %j for the role, and %j', (held, forRole, other) =>
  expect(idsFor(new Set(held))).toEqual([forRole, other]),
);

test('a view whose facts are not readable is offered to nobody, while a link stays', () =>
  expect(idsFor(['*'], (factSet) => factSet === 'stock')).toEqual([['stock_cover'], ['distribution_sales']]));

// The days are encoded for a custom period alone, so under "month" they change nothing.
// 'shipments.net' lies in the segment and is compared as 'output.quantity'. Repeated filter values
// are kept, so "finished,finished" differs from "finished".
test.each<[string, Partial<ManufacturingAnalyticsViewState>, boolean]>([
  ['stock_cover', {}, false],
  ['stock_cover', { sort: 'growth' }, true],
  ['stock_cover', { rows: null }, true],
  ['stock_cover', { columns: 'date' }, true],
  ['stock_cover', { from: '2024-01-01', to: '2024-01-02' }, false],
  ['stock_cover', { base: null, sort: 'growth' }, false],
  ['stock_cover', { base: 'distribution_sales' }, false],
  ['stock_cover', { base: 'gone' }, false],
  ['output_shipments_daily', { measure: 'shipments.net' }, false],
  ['output_shipments_daily', { measure: 'shipments.item_net' }, true],
  ['output_shipments_daily', { filters: { category: ['finished', 'finished'] } }, true],
])('whether %s with %j counts as changed: %s', (id, change, isChanged) => {
  // An id that matches no view leaves an empty list, which fails against the one expected result.
  const changed = views.filter((view) => view.id === id).map(({ state }) => ({ ...state, ...change }));
  expect(changed.map(manufacturingAnalyticsViewChanged)).toEqual([isChanged]);
});
