// A full warehouse and the longest sell-out report take time in step with their size.
import {
  calculateMaterialShortages,
  pickManufacturingLotsFefo,
  suggestManufacturingConsumption,
  zDistributionDataset,
} from '@tallora/contracts/manufacturing';
import { printGrowth } from './measure.ts';

/** Numbers in no order, the same at every run: lots that come sorted would flatter the sort. */
const scattered = (at: number, below: number) => ((at * 2_654_435_761) % 2 ** 32) % below;
const dayOf2026 = (day: number) => new Date(Date.UTC(2026, 0, 1 + day)).toISOString().slice(0, 10);

/** Ten lots of each item, so the items grow with the lots. */
const lotsOf = (count: number) =>
  Array.from({ length: count }, (_, at) => ({
    id: `lot-${at}`,
    item_id: `item-${at % (count / 10)}`,
    produced_at: `${dayOf2026(scattered(at, 59))}T06:00:00Z`,
    best_before: dayOf2026(60 + scattered(at, 293)),
    quantity: 1000,
    blocked_quantity: scattered(at, 101),
  }));

const bySize = <Input>(build: (lots: ReturnType<typeof lotsOf>) => Input) => ({
  '1,000 lots': build(lotsOf(1000)),
  '10,000 lots': build(lotsOf(10_000)),
});

printGrowth(
  'supply: shortages',
  calculateMaterialShortages,
  bySize((lots) => {
    const stock = lots.map(({ item_id, quantity }) => ({ itemId: item_id, quantity }));
    const needs = stock.map(({ itemId }, at) => ({ itemId, jobId: `job-${at}`, quantity: 3000, assignedAvailable: 5 }));
    return { needs, shared: stock, requested: stock };
  }),
);

printGrowth(
  'supply: FEFO picks',
  pickManufacturingLotsFefo,
  bySize((lots) => ({ lots, quantity: 1_000_000_000, shelfLifeDays: 365, requiredPercent: 10, on: '2026-03-01' })),
);

printGrowth(
  'supply: lots to consume',
  ({ recipe, lots }) => suggestManufacturingConsumption(recipe, 1_000_000_000, lots),
  bySize((lots) => {
    const ingredients = lots.slice(0, lots.length / 10).map(({ item_id }) => ({ item_id, quantity: 7 }));
    return { recipe: { output_quantity: 10, ingredients }, lots };
  }),
);

const filled = (length: number, at = 0) => String(at).padEnd(length, 'я');

/** A snapshot, whose rule reads every row again, with every text at its longest. */
const datasetOf = (rows: number) => ({
  version: 1,
  name: filled(300),
  country: 'RS',
  distributor: filled(200),
  currency: 'RSD',
  kind: 'snapshot',
  snapshot_label: '2026-03-31',
  period_confirmed: true,
  rows: Array.from({ length: rows }, (_, at) => ({
    period: '2026-03',
    customer: filled(500, at),
    outlet: filled(500, at),
    product: filled(500, at),
    city: filled(200, at),
    salesperson: filled(200, at),
    amount_micros: Number.MAX_SAFE_INTEGER,
    quantity: 12.5,
    sheet: filled(100, at),
    row: at + 1,
  })),
});

printGrowth('sell-out: the largest dataset', (dataset) => zDistributionDataset.parse(dataset), {
  '2,500 rows': datasetOf(2500),
  '25,000 rows': datasetOf(25_000),
});
