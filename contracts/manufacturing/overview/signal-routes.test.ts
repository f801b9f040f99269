/*
 * Pins the exact text of one explorer address, then checks which destination each signal picks for
 * a set of held capabilities. The table builds its analysis addresses with `readyViewHref` itself,
 * so only the first two tests fix what that function returns.
 */
import { expect, test } from 'vitest';
import { readyViewHref, signalRoute } from './signal-routes.ts';
import { type ManufacturingLeaderSignalKey, manufacturingLeaderSignalKeys } from './signals.ts';

// `sort` stays between `cmp` and `base` because `URLSearchParams.set` overwrites a field where it
// stands, and appends `view`, which the state lacks.
test('an extra field replaces the view’s own in its place, and new ones come last, escaped', () =>
  expect(readyViewHref('stock_cover', { view: 'a b&c', sort: 'asc' })).toBe(
    '/manufacturing/analytics?v=1&m=stock.cover_days&grain=day&period=month&cmp=none&sort=asc&base=stock_cover&rows=item&view=a+b%26c',
  ));

// The extra sort is dropped too: the function returns before it reads the extra fields.
test.each(['distribution_sales', 'gone'])('%s is no ready view and leads to the bare explorer', (id) =>
  expect(readyViewHref(id, { sort: 'asc' })).toBe('/manufacturing/analytics'),
);

/**
 * An analysis needs both, so the rows below add to this pair to show which capability outranks it.
 */
const analyst = ['manufacturing.analytics', 'manufacturing.view'];
const demandPlan = '/manufacturing?tab=demand&view=plan';
const expiring = '/manufacturing?tab=stock&view=quality&filter=expiring';

// The order of the checks matters: '*' takes ageing stock to the market risk filter, as planning
// is asked about before quality and warehouse.
test.each<[ManufacturingLeaderSignalKey, string[], string]>([
  ['accounting_down', ['manufacturing.settings'], '/manufacturing/settings?section=accounting'],
  ['stockout_risk', ['*'], demandPlan],
  [
    'stockout_risk',
    analyst,
    readyViewHref('stock_cover', { view: 'stock_cover', signal: 'stockout_risk', sort: 'asc' }),
  ],
  ['pace', analyst, readyViewHref('plan_fact', { view: 'plan_fact', signal: 'pace', sort: 'asc' })],
  ['ageing_stock', ['*'], '/manufacturing?tab=stock&view=quality&filter=market_risk'],
  ['ageing_stock', [...analyst, 'manufacturing.quality'], expiring],
  ['ageing_stock', ['manufacturing.warehouse'], expiring],
  ['ageing_stock', analyst, readyViewHref('stock_cover', { view: 'stock_cover', signal: 'ageing_stock', sort: 'asc' })],
  ['bottleneck_load', [...analyst, 'manufacturing.approve'], '/manufacturing?tab=jobs'],
  ['bottleneck_load', [...analyst, 'manufacturing.demand.view'], demandPlan],
  [
    'bottleneck_load',
    analyst,
    readyViewHref('output_by_site', { view: 'output_by_site', signal: 'bottleneck_load', sort: 'desc' }),
  ],
  ['retail_report_missing', ['stats.distribution.view'], '/stats/distribution'],
])('%s leads a holder of %j to %s', (signal, held, route) => expect(signalRoute(signal, held)).toBe(route));

// Taking the analyst's pair one at a time proves that neither half is enough.
test.each([...analyst, 'stats.distribution.scoped'])('no signal leads anywhere with %s alone', (capability) =>
  expect(manufacturingLeaderSignalKeys.filter((signal) => signalRoute(signal, [capability]))).toEqual([]),
);
