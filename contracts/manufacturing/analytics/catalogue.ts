/*
 * Declares as plain data which facts the analytics can draw on and which measures are built from
 * them. Fact sets name their storage, the capabilities a reader needs and the dimensions they
 * offer. Measures belong to one fact set and carry a formula that reads a stored field or refers
 * to other measures by id, even across fact sets. Nothing is calculated here: the helpers build
 * records, and the finished lists are frozen into one catalogue.
 */
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { frozen } from '../../validation/constants.ts';
import type { Frozen } from '../../validation/types.ts';
import type {
  ManufacturingAnalyticsBetter as Better,
  ManufacturingAnalyticsDimension as Dimension,
  ManufacturingAnalyticsFactSet as FactSet,
  ManufacturingAnalyticsFactSetSpec as FactSetSpec,
  ManufacturingAnalyticsFormula as Formula,
  ManufacturingAnalyticsMeasure as Measure,
  ManufacturingAnalyticsUnit as Unit,
} from './catalogue-records.ts';

/**
 * The type ties these names to the platform's list of capabilities, while the record schema checks
 * only their pattern.
 */
const analyst: Capability[] = ['manufacturing.analytics'];
const analystWithView: Capability[] = ['manufacturing.analytics', 'manufacturing.view'];
const salesReader: Capability[] = ['stats.distribution.view'];

/**
 * Several rows share one of these arrays, so a change reaches them all: byItem serves measures of
 * output, shipments, plan and stock.
 */
const byItem: Dimension[] = ['date', 'item'];
const byCategory: Dimension[] = ['date', 'item', 'category', 'source'];
const byMarket: Dimension[] = ['date', 'item', 'market'];
const byArea: Dimension[] = ['date', 'item', 'area'];
const byRecipe: Dimension[] = ['date', 'item', 'site', 'stage', 'shift', 'recipe'];
const byItemAndShift: Dimension[] = ['date', 'item', 'site', 'shift'];
const byReason: Dimension[] = ['date', 'reason', 'site', 'stage', 'shift'];
const byShift: Dimension[] = ['date', 'site', 'shift'];
const byMaterial: Dimension[] = ['date', 'material', 'item', 'recipe', 'site'];
const byCity: Dimension[] = ['date', 'country', 'distributor', 'chain', 'city'];
/**
 * Keeps the dimensions of byCity, so a dimension added there is offered by the sell-out facts too.
 */
const byPoint: Dimension[] = [...byCity, 'point', 'item', 'representative'];

// biome-ignore format: one row a line
const factSets: (Omit<FactSetSpec, 'capabilities'> & { capabilities: Capability[] })[] = [
  { id: 'output', source: 'accounting', storage: 'daily_snapshot', capabilities: analyst, dimensions: byCategory },
  { id: 'shipments', source: 'accounting', storage: 'daily_snapshot', capabilities: analyst, dimensions: byCategory },
  { id: 'plan', source: 'platform', storage: 'plan_approval', capabilities: analystWithView, dimensions: byMarket },
  { id: 'stock', source: 'accounting', storage: 'stock_slice', capabilities: analystWithView, dimensions: byArea },
  { id: 'cooks', source: 'platform', storage: 'operations', capabilities: analystWithView, dimensions: byRecipe },
  { id: 'downtime', source: 'platform', storage: 'operations', capabilities: analystWithView, dimensions: byReason },
  { id: 'consumption', source: 'platform', storage: 'operations', capabilities: analystWithView, dimensions: byMaterial },
  { id: 'sell_out', source: 'distribution', storage: 'distribution_reports', capabilities: salesReader, dimensions: byPoint },
];

/**
 * Checks only the part before the dot. A misspelt name such as 'plan.aproved' still compiles as an
 * operand, and it is the tests that notice that no such measure exists.
 */
type MeasureId<Of extends FactSet = FactSet> = `${Of}.${string}`;

const sum = (field: string): Formula => ({ op: 'sum', field });
/**
 * For levels such as stock, which must not be added up over days: 100 on Monday and the same 100
 * on Tuesday are 100, not 200.
 */
const last = (field: string): Formula => ({ op: 'last', field });
const count = (field: string): Formula => ({ op: 'count', field });
const distinct = (field: string): Formula => ({ op: 'distinct', field });
/**
 * The order of the operands matters: a deviation of 5 to a norm of 100 is a share of 0.05.
 */
const ratio = (of: MeasureId, to: MeasureId): Formula => ({ op: 'ratio', of, to });
const difference = (of: MeasureId, minus: MeasureId): Formula => ({ op: 'difference', of, minus });
const dailyAverage = (of: MeasureId, days: number): Formula => ({ op: 'daily_average', of, days });
const pace = (of: MeasureId): Formula => ({ op: 'pace', of });

/**
 * NoInfer makes the first argument alone decide the fact set. Without it, a row 'stock.raw' under
 * 'plan' would widen the type instead of failing to compile. The tuples keep the order id, unit,
 * better, formula, dimensions.
 */
const measuresOf = <Of extends FactSet>(
  factSet: Of,
  rows: [MeasureId<NoInfer<Of>>, Unit, Better, Formula, Dimension[]][],
): Measure[] =>
  rows.map(([id, unit, better, formula, dimensions]) => ({ id, factSet, unit, formula, better, dimensions }));

/**
 * A measure that combines others may offer only dimensions that all its operands have. So
 * 'plan.attainment' has no market, though 'plan.approved' does, because 'shipments.item_net' is
 * kept by date and item only. Operands are found by id, so they may stand further down, as
 * 'cooks.planned' does. Formulas may nest: with 105 used against a norm of 100,
 * 'consumption.deviation' is 5 and its share 0.05. The counts of points leave out the dimension
 * 'point', by which a distinct count could never exceed 1.
 */
const measures = [
  ...measuresOf('output', [
    ['output.quantity', 'source_unit', 'higher', sum('quantity'), byCategory],
    ['output.item_quantity', 'item_unit', 'higher', sum('item_quantity'), byItem],
  ]),
  ...measuresOf('shipments', [
    ['shipments.net', 'source_unit', 'higher', sum('quantity'), byCategory],
    ['shipments.item_net', 'item_unit', 'higher', sum('item_quantity'), byItem],
    ['shipments.daily_average', 'item_unit', 'neutral', dailyAverage('shipments.item_net', 30), byItem],
  ]),
  ...measuresOf('plan', [
    ['plan.approved', 'item_unit', 'neutral', sum('approved_quantity'), byMarket],
    ['plan.current', 'item_unit', 'neutral', sum('current_quantity'), byMarket],
    ['plan.pace', 'item_unit', 'neutral', pace('plan.approved'), byItem],
    ['plan.attainment', 'share', 'higher', ratio('shipments.item_net', 'plan.approved'), byItem],
    ['plan.gap', 'item_unit', 'higher', difference('shipments.item_net', 'plan.pace'), byItem],
  ]),
  ...measuresOf('stock', [
    ['stock.finished', 'item_unit', 'neutral', last('finished_quantity'), byItem],
    ['stock.raw', 'item_unit', 'neutral', last('raw_quantity'), byItem],
    ['stock.reserved', 'item_unit', 'neutral', last('reserved_quantity'), byItem],
    ['stock.cover_days', 'days', 'target', ratio('stock.finished', 'shipments.daily_average'), byItem],
    ['stock.target_days', 'days', 'neutral', last('target_days'), byItem],
  ]),
  ...measuresOf('cooks', [
    ['cooks.count', 'count', 'higher', sum('cooks'), byRecipe],
    ['cooks.job_progress', 'share', 'higher', ratio('cooks.count', 'cooks.planned'), byItemAndShift],
    ['cooks.planned', 'count', 'neutral', sum('planned_cooks'), byItemAndShift],
  ]),
  ...measuresOf('downtime', [
    ['downtime.minutes', 'minutes', 'lower', sum('minutes'), byReason],
    ['downtime.pauses', 'count', 'lower', count('pause'), byReason],
    ['downtime.shift_share', 'share', 'lower', ratio('downtime.minutes', 'downtime.shift_minutes'), byShift],
    ['downtime.shift_minutes', 'minutes', 'neutral', sum('shift_minutes'), byShift],
  ]),
  ...measuresOf('consumption', [
    ['consumption.actual', 'item_unit', 'lower', sum('actual_quantity'), byMaterial],
    ['consumption.norm', 'item_unit', 'neutral', sum('norm_quantity'), byMaterial],
    ['consumption.deviation', 'item_unit', 'lower', difference('consumption.actual', 'consumption.norm'), byMaterial],
    ['consumption.deviation_share', 'share', 'lower', ratio('consumption.deviation', 'consumption.norm'), byMaterial],
  ]),
  ...measuresOf('sell_out', [
    ['sell_out.amount', 'money', 'higher', sum('amount'), byPoint],
    ['sell_out.units', 'count', 'higher', sum('units'), byPoint],
    ['sell_out.active_points', 'count', 'higher', distinct('point'), [...byCity, 'item', 'representative']],
    ['sell_out.new_points', 'count', 'higher', distinct('new_point'), [...byCity, 'representative']],
  ]),
];

/** All that the analytics can report. The analytics service evaluates the formulas. */
export const manufacturingAnalyticsCatalog: Frozen<{ version: 1; factSets: typeof factSets; measures: Measure[] }> =
  frozen({ version: 1, factSets, measures });
