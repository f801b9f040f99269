/*
 * Covers a view's rules at three levels: the shape of its fields, the problems of a well-formed
 * view, and its form as an address. Cases start from one plain view and change a few fields, so a
 * result can be traced to the change. The plain view also equals what decoding gives for an
 * address with nothing but its measure, which ties it to the decoder's defaults.
 */
import { describe, expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import {
  manufacturingAnalyticsViewCapabilities,
  manufacturingAnalyticsViewFactSet,
  manufacturingAnalyticsViewProblem,
  type ManufacturingAnalyticsViewState as View,
  zManufacturingAnalyticsViewState,
} from './view.ts';
import { decodeManufacturingAnalyticsView, encodeManufacturingAnalyticsView } from './view-query.ts';

const plain: View = {
  version: 1,
  base: null,
  measure: 'cooks.count',
  rows: null,
  columns: null,
  grain: 'day',
  period: 'month',
  from: null,
  to: null,
  compare: 'previous',
  filters: {},
  sort: 'value',
};

// 29 February exists in 2024 but not in 2023. A filter value may not hold a comma, since the
// decoder would split "a,b" into two values.
testChanges('a view', zManufacturingAnalyticsViewState, plain, [
  [{ from: '2024-02-29' }, []],
  [{ from: '2023-02-29' }, ['from: Not a calendar day']],
  [{ to: '2024-13-01' }, ['to: invalid_format', 'to: Not a calendar day']],
  [{ filters: { item: ['a,b'] } }, ['filters.item.0: invalid_format']],
]);

// Where several problems apply, one is reported, and these cases fix which: an unknown measure
// comes before a person dimension, and a fault in the columns before a custom period without days.
// With both ends counted, 2024-01-01 to 2025-02-03 is 366 + 31 + 3 = 400 days and passes, while
// one day more is refused.
test.each<[Partial<View>, string | null]>([
  [{ measure: 'cooks.weight', rows: 'representative' }, 'unknown_measure'],
  [{ measure: 'sell_out.amount', rows: 'representative' }, 'money_measure'],
  [{ measure: 'sell_out.units', filters: { representative: ['a'] } }, 'person_dimension'],
  [{ rows: 'market', columns: 'representative' }, 'person_dimension'],
  [{ columns: 'market' }, 'dimension_not_in_measure'],
  [{ filters: { market: ['RS'] } }, 'dimension_not_in_measure'],
  [{ columns: 'site', period: 'custom' }, 'columns_without_rows'],
  [{ rows: 'site', columns: 'site', period: 'custom' }, 'same_dimension'],
  [{ period: 'custom', from: '2024-01-01' }, 'invalid_range'],
  [{ period: 'custom', from: '2024-01-02', to: '2024-01-01' }, 'invalid_range'],
  [{ period: 'custom', from: '2024-01-01', to: '2024-13-01' }, 'invalid_range'],
  [{ period: 'custom', from: '2024-01-01', to: '2025-02-04' }, 'invalid_range'],
  [{ period: 'custom', from: '2024-01-01', to: '2025-02-03' }, null],
  [{ period: 'custom', from: '2024-01-01', to: '2024-01-01' }, null],
  [{ from: '2024-01-02', to: '2024-01-01' }, null],
])('a view with %j has the problem %s', (change, problem) =>
  expect(manufacturingAnalyticsViewProblem({ ...plain, ...change })).toBe(problem),
);

// An unknown measure gives null and an empty list here, whereas
// `manufacturingAnalyticsMeasureCapabilities` throws for one.
test.each([
  ['output.quantity', 'output', ['manufacturing.analytics']],
  ['output.weight', null, []],
])('a view of %s reads the fact set %s and needs %j', (measure, factSet, capabilities) => {
  expect(manufacturingAnalyticsViewFactSet({ measure })).toBe(factSet);
  expect(manufacturingAnalyticsViewCapabilities({ measure })).toEqual(capabilities);
});

describe('the address', () => {
  const queryOf = (view: View) => String(new URLSearchParams(encodeManufacturingAnalyticsView(view)));
  // When a name is repeated, `Object.fromEntries` keeps the last value, so a case below can
  // override the measure put in front of it.
  const viewOf = (query: string) => decodeManufacturingAnalyticsView(Object.fromEntries(new URLSearchParams(query)));

  test('holds its fields in one order and gives the view back, its filter values sorted', () => {
    const view: View = {
      ...plain,
      base: 'output_by_site',
      rows: 'site',
      columns: 'date',
      grain: 'week',
      period: 'custom',
      from: '2024-01-01',
      to: '2024-03-31',
      compare: 'none',
      filters: { stage: ['mix:1'], item: ['b', 'a', 'B', 'a'] },
      sort: 'decline',
    };
    expect(queryOf(view)).toBe(
      'v=1&m=cooks.count&grain=week&period=custom&cmp=none&sort=decline&base=output_by_site&rows=site&cols=date' +
        '&from=2024-01-01&to=2024-03-31&f.item=B%2Ca%2Ca%2Cb&f.stage=mix%3A1',
    );
    expect(viewOf(queryOf(view))).toEqual({ ...view, filters: { stage: ['mix:1'], item: ['B', 'a', 'a', 'b'] } });
    // Encoding must sort a copy, or it would reorder the caller's own filter values.
    expect(view.filters.item).toEqual(['b', 'a', 'B', 'a']);
  });

  test('leaves out empty filters and the days of a period that is not custom', () =>
    expect(queryOf({ ...plain, from: '2024-01-01', to: '2024-01-02', filters: { item: [] } })).toBe(
      'v=1&m=cooks.count&grain=day&period=month&cmp=previous&sort=value',
    ));

  // A "+" stands for a space, so the version arrives as " 1 " and `Number` still reads 1. An empty
  // filter is skipped before its dimension is checked, which is why "f.colour=" passes here and
  // "f.colour=red" fails below.
  test.each([
    ['', {}],
    ['v=+1+&base=&rows=&cols=&signal=pace', {}],
    ['from=never&to=2024-01-01', {}],
    ['f.item=&f.colour=', {}],
    ['f.item=,b,,a,', { filters: { item: ['b', 'a'] } }],
  ])('with "%s" differs from the plainest view by %j', (query, difference) =>
    expect(viewOf(`m=cooks.count&${query}`)).toStrictEqual({ ...plain, ...difference }),
  );

  // Defaults replace missing fields, not empty ones: "v=" becomes 0 and "grain=" stays an empty
  // text. "f.item=,," is not empty as text, yet it leaves a list without values, which is refused.
  // The last case holds 51 values, as the empty piece after the final comma is dropped.
  test.each([
    'v=',
    'v=2',
    'm=sell_out.amount',
    'grain=',
    'period=',
    'cmp=',
    'sort=asc',
    'cols=site',
    'period=custom&from=2024-01-01',
    'f.colour=red',
    'f.__proto__=a',
    'f.item=,,',
    'f.item=a+b',
    `f.item=${'a,'.repeat(51)}`,
  ])('with "%s" is no view', (query) => expect(viewOf(`m=cooks.count&${query}`)).toBeNull());
});
