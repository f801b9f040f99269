/*
 * Checks when a job counts as stale and how its last run may be written, then that the job table
 * can be looked up by key.
 */
import { expect, test } from 'vitest';
import { cronJobByKey, cronJobs, isScheduleStale, shellCronJobs } from './scheduled-jobs.ts';

/**
 * The fixed clock keeps every row exact to the millisecond.
 */
const now = new Date('2026-03-02T10:15:00Z');
/**
 * 3 × 5 gives a limit of 15 minutes, so the edge lies at 10:00:00Z: a run at that instant is still
 * fresh, one a millisecond older is stale.
 */
const staleAfterQuarterHour = { expectedEveryMin: 3, graceFactor: 5 };

// Offsets count: 11:00+01:00 is 10:00Z and fresh, while 10:15+01:00 is 09:15Z and an hour old. A
// run in the future has a negative age, which never exceeds the limit.
test.each([
  ['2026-03-02T10:00:00Z', false],
  ['2026-03-02T09:59:59.999Z', true],
  ['2026-03-02T11:00:00+01:00', false],
  ['2026-03-02T10:15:00+01:00', true],
  [new Date('2026-03-02T10:00:00Z'), false],
  [Date.parse('2026-03-02T10:00:00Z'), false],
  [Date.parse('2026-03-02T10:00:00Z') - 1, true],
  ['2027-01-01T00:00:00Z', false],
  [undefined, true],
  [null, true],
  ['', true],
  ['never 2099', true],
  [new Date(Number.NaN), true],
  [Number.POSITIVE_INFINITY, true],
])('at 10:15 a job with a quarter of an hour of grace that last ran at %o is stale: %s', (lastRun, isStale) => {
  expect(isScheduleStale(lastRun, staleAfterQuarterHour, now)).toBe(isStale);
  expect(isScheduleStale(lastRun, staleAfterQuarterHour, now.getTime())).toBe(isStale);
});

test('the number 0 is no run, and the clock tells the present unless it is given', () => {
  // With the clock at 1 the age would be a single millisecond, so only the early return for falsy
  // values can give true here.
  expect(isScheduleStale(0, staleAfterQuarterHour, 1)).toBe(true);
  expect(isScheduleStale(Date.now() - 60_000, staleAfterQuarterHour)).toBe(false);
  expect(isScheduleStale(Date.now() - 3_600_000, staleAfterQuarterHour)).toBe(true);
});

test('a job is found by its key, which it shares with none, and tells where it runs', () => {
  // A map keeps one entry for a repeated key, so the sizes agree only while no two jobs share one.
  expect(cronJobByKey.size).toBe(cronJobs.length);
  expect(cronJobByKey.get('chat-push')).toStrictEqual({
    job: 'chat-push',
    path: '/api/cron/chat-push',
    schedule: '* * * * *',
    expectedEveryMin: 1,
    graceFactor: 15,
    critical: true,
  });
  expect(cronJobByKey.get('legal-tick')).toMatchObject({ path: '/api/tick', service: 'legal-worker', critical: false });
  expect(cronJobByKey.get('write-canary')).toMatchObject({ path: 'pg_cron:write-canary', source: 'pg_cron' });
  expect(shellCronJobs).toEqual(cronJobs.filter(({ path }) => path.startsWith('/api/cron/')));
});
