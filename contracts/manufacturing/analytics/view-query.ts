// A view travels as the query of an address, and is saved in the same form.
import { compareCodeUnits } from '../../validation/text-order.ts';
import type { Frozen } from '../../validation/types.ts';
import { zManufacturingAnalyticsDimension } from './catalogue-records.ts';
import {
  type ManufacturingAnalyticsViewState,
  manufacturingAnalyticsViewProblem,
  zManufacturingAnalyticsViewState,
} from './view.ts';

const FILTER_PREFIX = 'f.';

/** The query fields of a view, unescaped. Their order is fixed, so equal views have equal addresses. */
export function encodeManufacturingAnalyticsView(
  view: Frozen<ManufacturingAnalyticsViewState>,
): Record<string, string> {
  const query: Record<string, string> = {
    v: String(view.version),
    m: view.measure,
    grain: view.grain,
    period: view.period,
    cmp: view.compare,
    sort: view.sort,
  };
  if (view.base) query.base = view.base;
  if (view.rows) query.rows = view.rows;
  if (view.columns) query.cols = view.columns;
  if (view.period === 'custom' && view.from && view.to) {
    query.from = view.from;
    query.to = view.to;
  }
  const filters = Object.entries(view.filters).sort(([one], [other]) => compareCodeUnits(one, other));
  for (const [dimension, values] of filters)
    if (values?.length) query[FILTER_PREFIX + dimension] = [...values].sort().join(',');
  return query;
}

/** The view that query fields describe, or null if it is invalid or has a problem. Other fields are ignored. */
export function decodeManufacturingAnalyticsView(
  query: Readonly<Record<string, string | undefined>>,
): ManufacturingAnalyticsViewState | null {
  const filters: ManufacturingAnalyticsViewState['filters'] = {};
  for (const [name, values] of Object.entries(query)) {
    if (!name.startsWith(FILTER_PREFIX) || !values) continue;
    // Asked here, for a map drops a key "__proto__" in silence, and the view would open without that filter.
    const { data: dimension } = zManufacturingAnalyticsDimension.safeParse(name.slice(FILTER_PREFIX.length));
    if (!dimension) return null;
    filters[dimension] = values.split(',').filter((value) => value !== '');
  }

  const isCustom = query.period === 'custom';
  const { data: view } = zManufacturingAnalyticsViewState.safeParse({
    version: Number(query.v ?? 1),
    base: query.base || null,
    measure: query.m,
    rows: query.rows || null,
    columns: query.cols || null,
    grain: query.grain ?? 'day',
    period: query.period ?? 'month',
    from: isCustom ? (query.from ?? null) : null,
    to: isCustom ? (query.to ?? null) : null,
    compare: query.cmp ?? 'previous',
    filters,
    sort: query.sort ?? 'value',
  });
  return view && manufacturingAnalyticsViewProblem(view) === null ? view : null;
}
