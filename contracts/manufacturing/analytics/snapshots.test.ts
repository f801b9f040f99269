/*
 * Checks which months are read at a given day and hour, and how a stored policy falls back to the
 * default. Most cases build on that default: a window from 8 to 20, the night hour 2, and day 10
 * as the last on which the previous month is read again. Changing the default therefore shifts the
 * expected hours and months here.
 */
import { expect, test } from 'vitest';
import {
  manufacturingAnalyticsSnapshotDue,
  manufacturingAnalyticsSnapshotPlan,
  manufacturingSnapshotFact,
  parseManufacturingAnalyticsPolicy,
  DEFAULT_MANUFACTURING_ANALYTICS_POLICY as usual,
} from './snapshots.ts';

test('only production feeds the output', () =>
  expect(['production', 'shipments', 'output'].map(manufacturingSnapshotFact)).toEqual([
    'output',
    'shipments',
    'shipments',
  ]));

// The text '1' is another version, so even the valid night hour 3 is dropped. In version 1 just
// the bad fields fall back: 24 becomes 2 and 29 becomes 10, while a start hour of 0 is kept.
test.each([
  [null, {}],
  [{ version: '1', night_hour: 3 }, {}],
  [{ version: 1, night_hour: 24, window_end_hour: 18, extra: 1 }, { window_end_hour: 18 }],
  [{ version: 1, window_start_hour: 0, previous_month_until_day: 29 }, { window_start_hour: 0 }],
])('the stored policy %j differs from the default by %j', (stored, difference) =>
  expect(parseManufacturingAnalyticsPolicy(stored)).toStrictEqual({ ...usual, ...difference }),
);

test.each([
  [8, 11, [2, 8, 9, 10, 11]],
  [22, 4, [0, 1, 2, 3, 4, 22, 23]],
  [9, 9, [2, 9]],
])('a window from %d to %d and the night hour give snapshots at %j', (window_start_hour, window_end_hour, due) => {
  const policy = { ...usual, window_start_hour, window_end_hour };
  expect([...Array(24).keys()].filter((hour) => manufacturingAnalyticsSnapshotDue(policy, hour))).toEqual(due);
});

const plan = (today: string, hour: number, observed: string[] = []) =>
  manufacturingAnalyticsSnapshotPlan({ policy: usual, today, hour, observed: new Set(observed) });

// An observed previous month is read again at hour 2 on day 10, but not on day 11, nor at hour 9
// on day 5. The month before that depends on `observed` alone.
test.each([
  ['2025-03-10', 2, ['2025-03', '2025-02', '2025-01'], ['2025-03', '2025-02']],
  ['2025-03-11', 2, ['2025-02', '2025-01'], ['2025-03']],
  ['2025-03-05', 9, ['2025-02', '2025-01'], ['2025-03']],
  ['2025-03-05', 9, ['2025-02'], ['2025-03', '2025-01']],
  ['2025-01-20', 12, [], ['2025-01', '2024-12', '2024-11']],
  ['2025-01-20', 21, [], []],
])('on %s at hour %d, with %j observed, the plan reads %j', (today, hour, observed, months) =>
  expect(plan(today, hour, observed)).toEqual(months),
);

// Hour 12 lies in the window. At an hour that is not due, the plan would be empty before the month
// is looked at.
test('a day without a real month has no plan', () => expect(() => plan('2025-13-01', 12)).toThrow());
