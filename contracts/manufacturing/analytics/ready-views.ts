import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { type HeldCapabilities, heldKeys } from '../../platform/access/held-capabilities.ts';
import { frozen } from '../../validation/constants.ts';
import type { Frozen } from '../../validation/types.ts';
import { holdsAny } from '../capabilities.ts';
import type { ManufacturingAnalyticsFactSet } from './catalogue-records.ts';
import { mayReadMeasure } from './measures.ts';
import { type ManufacturingAnalyticsViewState, manufacturingAnalyticsViewFactSet } from './view.ts';
import { encodeManufacturingAnalyticsView } from './view-query.ts';

type View = Frozen<ManufacturingAnalyticsViewState>;

interface ViewEntry {
  kind: 'view';
  id: string;
  /** The roles that it is meant for. Who may open it follows from its measure alone. */
  audience: readonly Capability[];
  chart: 'bars' | 'meters';
  /** The measures that a user may switch between without leaving the ready view. */
  segment?: readonly string[];
  /** The measure that supplies the target value. */
  target?: string;
  state: View;
}

interface LinkEntry {
  kind: 'link';
  id: string;
  /** Any one of them opens it. */
  audience: readonly Capability[];
  href: string;
}

export type ManufacturingAnalyticsReadyView = Readonly<ViewEntry | LinkEntry>;

type Choices = Pick<View, 'measure' | 'grain' | 'period' | 'compare'> &
  Partial<Pick<View, 'rows' | 'columns' | 'filters'>>;

const readyView = (
  id: string,
  entry: Omit<ViewEntry, 'kind' | 'id' | 'state'>,
  { measure, rows = null, columns = null, grain, period, compare, filters = {} }: Choices,
): ViewEntry => ({
  kind: 'view',
  id,
  ...entry,
  // In the schema's order, so that its JSON is that of the same view read from an address.
  state: {
    version: 1,
    base: id,
    measure,
    rows,
    columns,
    grain,
    period,
    from: null,
    to: null,
    compare,
    filters,
    sort: 'value',
  },
});

export const distributionSalesRoute = '/stats/distribution';

/** What the explorer offers before anybody has saved a view. */
// biome-ignore format: an entry's looks on one line, its state on the next
export const manufacturingAnalyticsReadyViews: readonly ManufacturingAnalyticsReadyView[] = frozen([
  readyView(
    'output_shipments_daily',
    { audience: ['manufacturing.analytics'], chart: 'bars', segment: ['output.quantity', 'shipments.net'] },
    { measure: 'output.quantity', grain: 'day', period: 'month', compare: 'previous', filters: { category: ['finished'] } },
  ),
  readyView(
    'plan_fact',
    { audience: ['manufacturing.analytics', 'manufacturing.plan'], chart: 'meters' },
    { measure: 'plan.attainment', rows: 'item', grain: 'month', period: 'month', compare: 'none' },
  ),
  readyView(
    'stock_cover',
    { audience: ['manufacturing.analytics', 'manufacturing.plan'], chart: 'meters', target: 'stock.target_days' },
    { measure: 'stock.cover_days', rows: 'item', grain: 'day', period: 'month', compare: 'none' },
  ),
  readyView(
    'output_by_site',
    { audience: ['manufacturing.dispatch'], chart: 'bars' },
    { measure: 'cooks.job_progress', rows: 'site', columns: 'date', grain: 'week', period: 'month', compare: 'previous' },
  ),
  readyView(
    'downtime_reasons',
    { audience: ['manufacturing.dispatch'], chart: 'meters' },
    { measure: 'downtime.minutes', rows: 'reason', columns: 'site', grain: 'week', period: 'week', compare: 'previous' },
  ),
  readyView(
    'consumption_norm',
    { audience: ['manufacturing.quality'], chart: 'meters' },
    { measure: 'consumption.deviation_share', rows: 'material', columns: 'date', grain: 'month', period: 'quarter', compare: 'previous' },
  ),
  {
    kind: 'link',
    id: 'distribution_sales',
    audience: ['stats.distribution.view', 'stats.distribution.scoped'],
    href: distributionSalesRoute,
  },
]);

/** The ready view or link of that id, or null. */
export const manufacturingAnalyticsReadyView = (id: string): ManufacturingAnalyticsReadyView | null =>
  manufacturingAnalyticsReadyViews.find((entry) => entry.id === id) ?? null;

/** The entries that a holder of these capabilities may open: those meant for their role, and the others. */
export function manufacturingAnalyticsReadyViewsFor(
  capabilities: HeldCapabilities,
  readable: (factSet: ManufacturingAnalyticsFactSet) => boolean = () => true,
): Record<'forRole' | 'other', ManufacturingAnalyticsReadyView[]> {
  const held = heldKeys(capabilities);
  const available = manufacturingAnalyticsReadyViews.filter((entry) => {
    if (entry.kind === 'link') return holdsAny(held, entry.audience);
    const factSet = manufacturingAnalyticsViewFactSet(entry.state);
    return factSet !== null && readable(factSet) && mayReadMeasure(held, entry.state.measure);
  });
  // Whoever holds everything would be every audience at once, and counts as an analyst instead.
  const role = held.includes('*') ? ['manufacturing.analytics'] : held;
  return {
    forRole: available.filter(({ audience }) => holdsAny(role, audience)),
    other: available.filter(({ audience }) => !holdsAny(role, audience)),
  };
}

/** Whether a view's address differs from that of its ready view. A switch inside the segment is no change. */
export function manufacturingAnalyticsViewChanged(view: View): boolean {
  const base = view.base === null ? null : manufacturingAnalyticsReadyView(view.base);
  if (base?.kind !== 'view') return false;
  const measure = base.segment?.includes(view.measure) ? base.state.measure : view.measure;
  const own = encodeManufacturingAnalyticsView({ ...view, measure });
  const ready = encodeManufacturingAnalyticsView(base.state);
  return Object.keys({ ...own, ...ready }).some((name) => own[name] !== ready[name]);
}
