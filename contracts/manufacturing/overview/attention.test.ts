/*
 * Checks how queue counts and leader signals merge into one ranked list, how that list is cut into
 * a shown part and the rest, and when it counts as all clear. Items are shortened to a name and a
 * tone, so that a whole ranking reads as a list of strings.
 */
import { expect, test } from 'vitest';
import { at } from '../../testing/samples.ts';
import { type ManufacturingAttentionItem, manufacturingOverviewAttention } from './attention.ts';
import type { ManufacturingQueueCounts } from './queue-counts.ts';
import type { ManufacturingQueueSignals } from './signals.ts';

const waiting = (count: number, urgent = 0) => ({ count, urgent, urgent_unknown: 0, configured: true });
const summary = (item: ManufacturingAttentionItem) =>
  `${item.kind === 'queue' ? item.queue.id : item.signal} ${item.tone}`;

/**
 * `satisfies` checks the sample against the signals' type but keeps each field's own type, so
 * `bottleneck_load` can be spread below without a null check.
 */
const raised = {
  accounting_down_since: at,
  pace: {
    planned: 100,
    shipped: 20,
    pace: 50,
    forecast: 40,
    behind_percent: 60,
    elapsed_working_days: 10,
    total_working_days: 20,
    through: '2026-03-13',
  },
  stockout_risk: { items_count: 1, min_cover_days: 2, lead_time_days: 5, target_days: null, to_produce_units: 9 },
  ageing_stock: { lots_count: 1, units_quantity: 5, horizon_days: 14, earliest_fails_in_days: -1 },
  bottleneck_load: {
    state: 'overload',
    area_code: 'oven',
    area_name: { en: 'Oven' },
    need: 3,
    possible: 2,
    load_percent: 150,
    short_shifts: 1,
  },
  retail_report_missing: { period: '2026-02', missing_count: 1, expected_count: 2, due_date: '2026-03-10' },
} satisfies ManufacturingQueueSignals;

test('a broken link to accounting comes first, then urgent queues, the other signals and calm queues, by size', () => {
  // Q-03 has nothing waiting and Q-08 isn't configured, so neither is listed in spite of its 9
  // urgent. Q-06 leads with 2 urgent; Q-05 and Q-02 tie at 1 and go by count, 6 before 5. Q-01 and
  // Q-07 tie on both and keep their order.
  const counts = {
    'Q-01': waiting(1),
    'Q-02': waiting(5, 1),
    'Q-03': waiting(0, 9),
    'Q-04': waiting(50),
    'Q-05': waiting(6, 1),
    'Q-06': waiting(2, 2),
    'Q-07': waiting(1),
    'Q-08': { ...waiting(9, 9), configured: false },
  };
  const { shown, more } = manufacturingOverviewAttention(counts, raised, []);
  expect(shown.map(summary)).toEqual([
    'accounting_down danger',
    'Q-06 danger',
    'Q-05 danger',
    'Q-02 danger',
    'stockout_risk danger',
  ]);
  // Without a limit the twelve items split into five and seven. The missing retail report is
  // neutral, yet it stays ahead of Q-04 with its 50, since signals precede calm queues whatever
  // their tone.
  expect(more.map(summary)).toEqual([
    'pace danger',
    'ageing_stock danger',
    'bottleneck_load danger',
    'retail_report_missing neutral',
    'Q-04 neutral',
    'Q-01 neutral',
    'Q-07 neutral',
  ]);
});

test('a signal carries its figures and a link only for those who may follow it, a queue always its link', () => {
  const underload = { ...raised.bottleneck_load, state: 'underload' } as const;
  const signals = { accounting_down_since: at, pace: null, bottleneck_load: underload };
  const held = new Set(['manufacturing.dispatch']);
  const { shown, more } = manufacturingOverviewAttention({ 'Q-13': waiting(2) }, signals, held, 2);
  // `toStrictEqual` would also fail on an `href` that is present but undefined, so the link must
  // be left out altogether. The null pace raises no item, and the limit of 2 pushes the queue into
  // `more`.
  expect(shown).toStrictEqual([
    { kind: 'signal', signal: 'accounting_down', tone: 'danger', since: at },
    { kind: 'signal', signal: 'bottleneck_load', tone: 'neutral', href: '/manufacturing?tab=jobs', data: underload },
  ]);
  expect(more).toMatchObject([{ kind: 'queue', count: 2, urgent: 0, href: '/manufacturing?tab=demand&view=plan' }]);
});

// An empty `unknown_sources` says that the sources answered; where it is absent, only a raised
// signal makes `hasSignals` true. The limit of 0 shows no item, yet the last row isn't all clear,
// because that goes by the whole list and not by the shown part.
test.each<[ManufacturingQueueCounts | null, ManufacturingQueueSignals | null, boolean, boolean]>([
  [{}, null, false, false],
  [{}, { pace: null }, false, false],
  [{}, { unknown_sources: [] }, true, true],
  [null, { unknown_sources: [] }, true, true],
  [{}, { unknown_sources: ['pace'] }, true, false],
  [{}, { accounting_down_since: at }, true, false],
  [{ 'Q-01': waiting(1) }, { unknown_sources: [] }, true, false],
])('with counts %j and signals %j, hasSignals is %s and allClear %s', (counts, signals, hasSignals, allClear) =>
  expect(manufacturingOverviewAttention(counts, signals, [], 0)).toMatchObject({
    hasSignals,
    allClear,
    unknownSources: signals?.unknown_sources ?? [],
  }),
);
