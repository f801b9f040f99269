/*
 * Checks the views drawn from one record of queue counts: the parsed record, the badge, the role
 * strip and the list for today. The badge and the strip add counts up and give them a tone or a
 * state, while today's list sorts the queues into shown, more, clear and unconfigured.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import {
  type ManufacturingQueueCounts as Counts,
  type ManufacturingVisibleQueue,
  manufacturingQueueBadge,
  manufacturingRoleStrip,
  manufacturingTodayQueues,
  zManufacturingQueueCounts,
} from './queue-counts.ts';

const waiting = (count: number, urgent = 0) => ({ count, urgent, urgent_unknown: 0, configured: true });
const unconfigured = (count: number) => ({ ...waiting(count), configured: false });

test('counts come out in the queues’ order, with their nulls and without other keys', () => {
  // Q-02 is sent without `urgent_unknown` and comes out with 0, as `waiting(2)` has it.
  const sent = { 'Q-13': null, 'Q-99': waiting(1), 'Q-02': { count: 2, urgent: 0, configured: true } };
  expect(Object.entries(zManufacturingQueueCounts.parse(sent))).toEqual([
    ['Q-02', waiting(2)],
    ['Q-13', null],
  ]);
});

test('a bad count is refused even under a key that would be dropped', () =>
  expect(issuesOf(zManufacturingQueueCounts, { 'Q-99': waiting(-1) })).toEqual(['Q-99.count: too_small']));

// In the second row the 3 is 2 from Q-03 and 1 from Q-18, which counts although it isn't
// configured. Q-01 adds nothing, and its 9 urgent leave the tone alone. In the third row a single
// urgent item is enough to change the tone.
test.each<[Counts, number, string]>([
  [{}, 0, 'attention'],
  [{ 'Q-01': waiting(9, 9), 'Q-03': waiting(2), 'Q-12': null, 'Q-18': unconfigured(1) }, 3, 'attention'],
  [{ 'Q-12': waiting(4), 'Q-19': waiting(1, 1) }, 5, 'urgent'],
])('the badge of %j shows %d as %s', (counts, count, tone) =>
  expect(manufacturingQueueBadge(counts)).toEqual({ count, tone }),
);

// Entries are compared as bare rows of values, so the order of an entry's fields matters here. In
// the last case stock is 10 from Q-07 plus only the 2 urgent of Q-09's 7, which makes 12, and the
// unconfigured Q-07 makes the whole group unavailable.
test.each<[string, Counts, unknown[][]]>([
  ['leaves out queues without a group or a count', { 'Q-04': waiting(3), 'Q-14': null }, []],
  ['knows when the quantities to produce are missing', { 'Q-13': null }, [['demand', 0, 'unavailable', []]]],
  ['hides accounting with nothing to do', { 'Q-18': waiting(0), 'Q-19': waiting(0) }, []],
  ['shows accounting with work', { 'Q-19': waiting(1) }, [['accounting', 1, 'ready', ['Q-19']]]],
  ['shows accounting that is not set up', { 'Q-18': unconfigured(0) }, [['accounting', 0, 'unavailable', ['Q-18']]]],
  [
    'counts only the urgent deliveries, and keeps its own order',
    { 'Q-05': waiting(0), 'Q-07': unconfigured(10), 'Q-09': waiting(7, 2) },
    [
      ['stock', 12, 'unavailable', ['Q-07', 'Q-09']],
      ['quality', 0, 'ready', ['Q-05']],
    ],
  ],
])('the role strip %s', (_, counts, entries) =>
  expect(manufacturingRoleStrip(counts).map(Object.values)).toEqual(entries),
);

// Q-09 precedes Q-22 although it has 1 urgent against 9, and Q-06 with its 9 falls behind Q-05
// with 2: within the urgent and the calm queues, size plays no part.
test('today lists urgent queues first and never goes by size', () => {
  const counts = {
    'Q-01': waiting(1),
    'Q-02': waiting(50),
    'Q-03': waiting(0, 3),
    'Q-04': unconfigured(4),
    'Q-05': waiting(2),
    'Q-06': waiting(9),
    'Q-07': unconfigured(0),
    'Q-09': waiting(7, 1),
    'Q-22': waiting(9, 9),
  };
  const idsOf = (queues: ManufacturingVisibleQueue[]) => queues.map(({ queue }) => queue.id);
  // `idle` gathers whatever fields remain, so the comparison below would also catch an unexpected
  // one.
  const { shown, more, ...idle } = manufacturingTodayQueues(counts);
  expect([idsOf(shown), idsOf(more)]).toEqual([['Q-09', 'Q-22', 'Q-01', 'Q-02', 'Q-05'], ['Q-06']]);
  expect(shown[0]).toMatchObject(waiting(7, 1));
  // Q-03 counts as clear despite its 3 urgent, because its count is 0. Q-04 is unconfigured
  // despite its count of 4.
  expect(idle).toEqual({ clear: ['Q-03'], unconfigured: ['Q-04', 'Q-07'] });
  expect(manufacturingTodayQueues(counts, 0).more).toHaveLength(6);
});
