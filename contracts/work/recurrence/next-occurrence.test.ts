/*
 * Runs rule texts through `parseRrule` and `nextOccurrence` together, first as whole series, then
 * as single steps. The last test changes parsed rules by hand to reach values that the parser
 * refuses.
 */
import { expect, test } from 'vitest';
import { nextOccurrence } from './next-occurrence.ts';
import { parseRrule } from './rule-text.ts';

// With MO,SU every second week from Wednesday 8 January, Monday the 6th lies before the start, so
// the series opens on Sunday the 12th and goes on with Monday the 20th. Months without a 31st are
// skipped, and 29 February 2096 leads to 2104 because 2100 is no leap year.
test.each([
  ['FREQ=DAILY;INTERVAL=2;COUNT=3', '2024-02-27', '2024-02-27 2024-02-29 2024-03-02'],
  ['FREQ=DAILY;BYDAY=FR;UNTIL=20250104', '2025-01-03', '2025-01-03 2025-01-04'],
  ['FREQ=WEEKLY;UNTIL=20250118', '2025-01-05', '2025-01-05 2025-01-12'],
  ['FREQ=WEEKLY;BYDAY=WE,MO;COUNT=3', '2025-01-08', '2025-01-08 2025-01-13 2025-01-15'],
  ['FREQ=WEEKLY;INTERVAL=2;BYDAY=MO,SU;COUNT=4', '2025-01-08', '2025-01-12 2025-01-20 2025-01-26 2025-02-03'],
  ['FREQ=WEEKLY;INTERVAL=3;BYDAY=MO;COUNT=2', '2025-01-05', '2025-01-20 2025-02-10'],
  ['FREQ=MONTHLY;COUNT=3', '2024-12-31', '2024-12-31 2025-01-31 2025-03-31'],
  ['FREQ=MONTHLY;INTERVAL=12;COUNT=2', '2096-02-29', '2096-02-29 2104-02-29'],
  ['FREQ=MONTHLY;COUNT=2', '0050-12-15', '0050-12-15 0051-01-15'],
  ['FREQ=DAILY', '9999-12-30', '9999-12-30 9999-12-31'],
])('the whole series %s from %s is %s', (ruleText, start, series) => {
  const days: string[] = [];
  while (days.length < 10) {
    // Each found day is fed back as `after`, and the number found so far lets COUNT end the
    // series.
    const next = nextOccurrence(parseRrule(ruleText), start, days.at(-1) ?? '0001-01-01', days.length);
    if (!next) break;
    days.push(next);
  }
  expect(days.join(' ')).toBe(series);
});

// The 400th month after January 1990 is May 2023: that occurrence is still found, the one after it
// isn't.
test.each([
  ['FREQ=DAILY;INTERVAL=2', '2025-01-01', '2025-01-02', '2025-01-03'],
  ['FREQ=WEEKLY;INTERVAL=2;BYDAY=MO,WE', '2025-01-08', '2025-01-13', '2025-01-20'],
  ['FREQ=WEEKLY;BYDAY=FR', '2027-01-04', '2025-01-01', '2027-01-08'],
  ['FREQ=MONTHLY', '1990-01-15', '2023-04-20', '2023-05-15'],
  ['FREQ=MONTHLY', '1990-01-15', '2023-05-20', null],
  ['FREQ=DAILY', '2025-02-30', '2025-01-01', null],
  ['FREQ=DAILY', '2025-01-01', '2025-01-01T10:00:00Z', null],
])('%s from %s goes on after %s with %s', (ruleText, start, after, next) => {
  expect(nextOccurrence(parseRrule(ruleText), start, after)).toBe(next);
});

test.each([{ until: '2025-02-30' }, { until: '' }, { interval: 0 }, { interval: -1e9 }])(
  'a rule made by hand with %o has no next day',
  (change) => {
    for (const frequency of ['DAILY', 'WEEKLY', 'MONTHLY'])
      expect(nextOccurrence({ ...parseRrule(`FREQ=${frequency}`), ...change }, '2025-01-01', '2025-01-01')).toBeNull();
  },
);
