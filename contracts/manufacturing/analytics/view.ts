import * as z from 'zod';
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { daysBetween, isRealDay } from '../../validation/calendar.ts';
import { frozen } from '../../validation/constants.ts';
import type { Frozen } from '../../validation/types.ts';
import { list, mapOf, matching, oneOf } from '../../validation/vocabulary.ts';
import {
  type ManufacturingAnalyticsDimension,
  type ManufacturingAnalyticsFactSet,
  zManufacturingAnalyticsDimension,
  zManufacturingAnalyticsGrain,
  zManufacturingAnalyticsMeasure,
} from './catalogue-records.ts';
import { zExploreComparison, zExploreDay } from './explore.ts';
import { manufacturingAnalyticsMeasure, manufacturingAnalyticsMeasureCapabilities } from './measures.ts';

/** The section under which analytics views are saved. */
export const MANUFACTURING_ANALYTICS_VIEW_SECTION = 'manufacturing.analytics';
export const MANUFACTURING_ANALYTICS_VIEW_NAME_MAX = 120;
/** The most that the filter of a saved view may take. */
export const MANUFACTURING_ANALYTICS_VIEW_FILTER_BYTES = 8192;
/** What it takes to share a saved view. */
export const MANUFACTURING_ANALYTICS_SHARE_CAPABILITY = 'manufacturing.settings' satisfies Capability;
/** The longest custom period, both ends counted. */
export const MANUFACTURING_ANALYTICS_MAX_DAYS = 400;

/** The dimensions that name people: no view may break down or filter by them. */
export const manufacturingAnalyticsPersonDimensions: readonly ManufacturingAnalyticsDimension[] = frozen([
  'representative',
]);

export const zManufacturingAnalyticsPeriod = oneOf([
  'week',
  'previous_week',
  'month',
  'previous_month',
  'quarter',
  'year',
  'custom',
]);
export type ManufacturingAnalyticsPeriod = z.infer<typeof zManufacturingAnalyticsPeriod>;

export const zManufacturingAnalyticsSort = oneOf(['value', 'growth', 'decline']);
export type ManufacturingAnalyticsSort = z.infer<typeof zManufacturingAnalyticsSort>;

/** Never with a comma, which joins the values in an address. */
const filterValue = matching(/^[A-Za-z0-9_.:-]{1,64}$/);

/** What the explorer shows. It admits views that make no sense: ask `manufacturingAnalyticsViewProblem` too. */
export const zManufacturingAnalyticsViewState = z.strictObject({
  version: z.literal(1),
  /** The ready view that it was derived from. */
  base: matching(/^[a-z0-9_]{1,64}$/).nullable(),
  measure: zManufacturingAnalyticsMeasure.shape.id,
  rows: zManufacturingAnalyticsDimension.nullable(),
  columns: zManufacturingAnalyticsDimension.nullable(),
  grain: zManufacturingAnalyticsGrain,
  period: zManufacturingAnalyticsPeriod,
  /** The first day of a custom period. */
  from: zExploreDay.nullable(),
  /** Its last day, included. */
  to: zExploreDay.nullable(),
  compare: zExploreComparison,
  filters: mapOf(zManufacturingAnalyticsDimension, list(filterValue, 1, 50)),
  sort: zManufacturingAnalyticsSort,
});
export type ManufacturingAnalyticsViewState = z.infer<typeof zManufacturingAnalyticsViewState>;

/** The state of a ready view is shared and frozen. */
type View = Frozen<ManufacturingAnalyticsViewState>;

export type ManufacturingAnalyticsViewProblem =
  | 'unknown_measure'
  | 'money_measure'
  | 'person_dimension'
  | 'dimension_not_in_measure'
  | 'columns_without_rows'
  | 'same_dimension'
  | 'invalid_range';

function isRange(from: string | null, to: string | null): boolean {
  if (from === null || to === null || !isRealDay(from) || !isRealDay(to)) return false;
  return from <= to && daysBetween(from, to) < MANUFACTURING_ANALYTICS_MAX_DAYS;
}

/** The first reason why a view can't be shown, or null. */
export function manufacturingAnalyticsViewProblem(view: View): ManufacturingAnalyticsViewProblem | null {
  const measure = manufacturingAnalyticsMeasure(view.measure);
  if (!measure) return 'unknown_measure';
  if (measure.unit === 'money') return 'money_measure';

  const used = [view.rows, view.columns, ...Object.keys(view.filters)].filter((dimension) => dimension !== null);
  const allowed: readonly string[] = measure.dimensions;
  if (manufacturingAnalyticsPersonDimensions.some((dimension) => used.includes(dimension))) return 'person_dimension';
  if (!used.every((dimension) => allowed.includes(dimension))) return 'dimension_not_in_measure';

  if (view.columns !== null && view.rows === null) return 'columns_without_rows';
  if (view.columns !== null && view.columns === view.rows) return 'same_dimension';
  if (view.period === 'custom' && !isRange(view.from, view.to)) return 'invalid_range';
  return null;
}

/** Null for a view of an unknown measure. */
export const manufacturingAnalyticsViewFactSet = (view: Pick<View, 'measure'>): ManufacturingAnalyticsFactSet | null =>
  manufacturingAnalyticsMeasure(view.measure)?.factSet ?? null;

/** What a reader of a view needs. The list is empty for an unknown measure, so refuse views with a problem first. */
export const manufacturingAnalyticsViewCapabilities = (view: Pick<View, 'measure'>): Capability[] =>
  manufacturingAnalyticsMeasure(view.measure) ? manufacturingAnalyticsMeasureCapabilities(view.measure) : [];
