// Where a signal leads: to the place where the user can act on it, else to where they can at least look at it.
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { distributionSalesRoute, manufacturingAnalyticsReadyView } from '../analytics/ready-views.ts';
import { encodeManufacturingAnalyticsView } from '../analytics/view-query.ts';
import { holdsAny, manufacturingCanReadDemand } from '../capabilities.ts';
import type { ManufacturingLeaderSignalKey } from './signals.ts';

const explorerRoute = '/manufacturing/analytics';
const demandPlanRoute = '/manufacturing?tab=demand&view=plan';

/** The address of a ready view, else of the bare explorer. An extra field takes the place of one of its name. */
export function readyViewHref(id: string, extra: Readonly<Record<string, string>> = {}): string {
  const entry = manufacturingAnalyticsReadyView(id);
  if (entry?.kind !== 'view') return explorerRoute;
  const query = new URLSearchParams(encodeManufacturingAnalyticsView(entry.state));
  for (const [name, value] of Object.entries(extra)) query.set(name, value);
  return `${explorerRoute}?${query}`;
}

/** Undefined for a user who has no way to the matter. */
export function signalRoute(signal: ManufacturingLeaderSignalKey, held: readonly string[]): string | undefined {
  const has = (...anyOf: Capability[]) => holdsAny(held, anyOf);
  const mayAnalyse = has('manufacturing.analytics') && has('manufacturing.view');
  // "asc" and "desc" are no sorts of a view state: the page must take them out before it decodes the rest.
  const analysis = (view: string, sort: 'asc' | 'desc') =>
    mayAnalyse ? readyViewHref(view, { view, signal, sort }) : undefined;

  switch (signal) {
    case 'accounting_down':
      return has('manufacturing.settings') ? '/manufacturing/settings?section=accounting' : undefined;
    case 'stockout_risk':
      return manufacturingCanReadDemand(held) ? demandPlanRoute : analysis('stock_cover', 'asc');
    case 'pace':
      return analysis('plan_fact', 'asc');
    case 'ageing_stock':
      if (has('manufacturing.plan')) return '/manufacturing?tab=stock&view=quality&filter=market_risk';
      if (has('manufacturing.quality', 'manufacturing.warehouse'))
        return '/manufacturing?tab=stock&view=quality&filter=expiring';
      return analysis('stock_cover', 'asc');
    case 'bottleneck_load':
      if (has('manufacturing.approve', 'manufacturing.dispatch')) return '/manufacturing?tab=jobs';
      return manufacturingCanReadDemand(held) ? demandPlanRoute : analysis('output_by_site', 'desc');
    case 'retail_report_missing':
      return has('stats.distribution.view') ? distributionSalesRoute : undefined;
  }
}
