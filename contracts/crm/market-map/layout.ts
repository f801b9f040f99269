// The market map is a grid of countries by company roles that shows how far the deals of one pipeline have come.
import type { Localized } from '../../base-calls/base-types.ts';
import { addToGroup } from '../../validation/groups.ts';
import { compareCodeUnits, compareTexts } from '../../validation/text-order.ts';
import type { CrmMarketMap } from './map.ts';

/** The column of the companies without a role. */
export const CRM_MAP_NO_ROLE = '';

type Company = CrmMarketMap['companies'][number];
type Deal = Company['deals'][number];

export interface CrmMarketMapOptions {
  pipelineId: string | null;
  /** Shows only companies with a deal from this source, and counts only those deals. */
  source?: string | null;
  /** Shows only companies that are rated "strong". */
  strongOnly?: boolean;
  /** Takes a company's role only from its card, and only when it is confirmed there. */
  confirmedOnly?: boolean;
}

export interface CrmMarketMapCompany extends Pick<Company, 'id' | 'name' | 'roleKey' | 'roleSource' | 'rating'> {
  /** The furthest open stage of its deals. */
  stageId: string | null;
  stageIndex: number | null;
  source: string | null;
}

export interface CrmMarketMapCell {
  count: number;
  /** The furthest among its companies. */
  stageIndex: number | null;
  /** Furthest first, then by name. */
  companies: CrmMarketMapCompany[];
}

export interface CrmMarketMapRow {
  countryCode: string | null;
  total: number;
  /** By column, only those with a company. A role may be called "constructor": ask with `Object.hasOwn`. */
  cells: Record<string, CrmMarketMapCell>;
  /** The furthest open stage in this country, and how many companies have reached it. */
  furthest: { stageId: string; stageIndex: number; count: number } | null;
}

export interface CrmMarketMapView {
  /** The pipeline's open stages: every `stageIndex` is a place in this list. */
  stages: { id: string; name: Localized }[];
  columns: string[];
  rows: CrmMarketMapRow[];
  /** The companies by column. One whose role has no column counts only in its row and in `total`. */
  totals: Record<string, number>;
  total: number;
  /** All sources of the pipeline's deals, whatever the filters. */
  sources: string[];
}

function roleOf(company: Company, confirmedOnly: boolean): Pick<Company, 'roleKey' | 'roleSource'> {
  if (!confirmedOnly) return { roleKey: company.roleKey, roleSource: company.roleSource };
  return company.cardRoleStatus === 'confirmed'
    ? { roleKey: company.cardRoleKey, roleSource: 'confirmed' }
    : { roleKey: null, roleSource: null };
}

/** How far the deals have come. Of two in one stage the earlier one counts. */
function progressOf(deals: readonly Deal[], stageIndexes: ReadonlyMap<string, number>) {
  let furthest: Deal | undefined;
  let stageIndex: number | null = null;
  for (const deal of deals) {
    const index = stageIndexes.get(deal.stageId);
    if (index === undefined || (stageIndex !== null && index <= stageIndex)) continue;
    furthest = deal;
    stageIndex = index;
  }
  return { stageId: furthest?.stageId ?? null, stageIndex, source: furthest?.source ?? deals[0]?.source ?? null };
}

const furthestFirst = (one: CrmMarketMapCompany, other: CrmMarketMapCompany) =>
  (other.stageIndex ?? -1) - (one.stageIndex ?? -1) || compareTexts(one.name, other.name);

const fullestCountryFirst = (one: CrmMarketMapRow, other: CrmMarketMapRow) =>
  Number(one.countryCode === null) - Number(other.countryCode === null) ||
  other.total - one.total ||
  compareTexts(one.countryCode ?? '', other.countryCode ?? '');

const columnOf = ({ roleKey }: CrmMarketMapCompany) => roleKey ?? CRM_MAP_NO_ROLE;

/** The companies stand furthest first. */
function cellOf(companies: CrmMarketMapCompany[]): CrmMarketMapCell {
  return { count: companies.length, stageIndex: companies[0]?.stageIndex ?? null, companies };
}

function rowOf(countryCode: string | null, companies: CrmMarketMapCompany[]): CrmMarketMapRow {
  const byColumn = new Map<string, CrmMarketMapCompany[]>();
  for (const company of companies.sort(furthestFirst)) addToGroup(byColumn, columnOf(company), company);

  const { stageId = null, stageIndex = null } = companies[0] ?? {};
  const count = companies.filter((company) => company.stageIndex === stageIndex).length;
  return {
    countryCode,
    total: companies.length,
    cells: Object.fromEntries([...byColumn].map(([column, members]) => [column, cellOf(members)])),
    furthest: stageId === null || stageIndex === null ? null : { stageId, stageIndex, count },
  };
}

/** Lays the companies out by country and role, with the progress of their deals in one pipeline. */
export function buildCrmMarketMap(
  map: CrmMarketMap,
  { pipelineId, source, strongOnly = false, confirmedOnly = false }: CrmMarketMapOptions,
): CrmMarketMapView {
  const pipeline = map.pipelines.find(({ id }) => id === pipelineId);
  const stages = (pipeline?.stages ?? []).filter(({ closed }) => !closed).map(({ id, name }) => ({ id, name }));
  const stageIndexes = new Map(stages.map(({ id }, index) => [id, index]));

  const sources = new Set<string>();
  const byCountry = new Map<string | null, CrmMarketMapCompany[]>();
  const countByColumn = new Map<string, number>();
  for (const company of map.companies) {
    const pipelineDeals = company.deals.filter((deal) => deal.pipelineId === pipeline?.id);
    for (const deal of pipelineDeals) if (deal.source) sources.add(deal.source);

    const deals = source ? pipelineDeals.filter((deal) => deal.source === source) : pipelineDeals;
    if ((source && deals.length === 0) || (strongOnly && company.rating.level !== 'strong')) continue;

    const { id, name, rating } = company;
    const placed = { id, name, ...roleOf(company, confirmedOnly), ...progressOf(deals, stageIndexes), rating };
    addToGroup(byCountry, company.countryCode, placed);
    countByColumn.set(columnOf(placed), (countByColumn.get(columnOf(placed)) ?? 0) + 1);
  }

  const shownRoles = map.roles.filter(({ key, archived }) => !archived || countByColumn.has(key));
  const columns = [...shownRoles.map(({ key }) => key), CRM_MAP_NO_ROLE];
  const rows = [...byCountry].map(([countryCode, companies]) => rowOf(countryCode, companies));
  return {
    stages,
    columns,
    rows: rows.sort(fullestCountryFirst),
    totals: Object.fromEntries(columns.map((column) => [column, countByColumn.get(column) ?? 0])),
    total: rows.reduce((sum, { total }) => sum + total, 0),
    sources: [...sources].sort(compareCodeUnits),
  };
}

/** How strongly a cell is coloured: 0 without an open deal, 1 in the first of `stageCount` stages, 3 in the last. */
export function crmMarketMapTone(stageIndex: number | null, stageCount: number): number {
  if (stageIndex === null) return 0;
  return stageCount <= 1 ? 3 : 1 + Math.round((2 * stageIndex) / (stageCount - 1));
}
