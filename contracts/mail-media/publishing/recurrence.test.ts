/*
 * Checks the rule text for each frequency, and that an interval of 1 writes no INTERVAL and an
 * absent, null or empty end day writes no UNTIL.
 */
import { expect, test } from 'vitest';
import { recurrenceToRrule } from './recurrence.ts';

test.each([
  [{ freq: 'daily', interval: 1 }, 'FREQ=DAILY'],
  [{ freq: 'weekly', interval: 2, until: '2025-03-31' }, 'FREQ=WEEKLY;INTERVAL=2;UNTIL=20250331'],
  [{ freq: 'monthly', interval: 1, until: null }, 'FREQ=MONTHLY'],
  [{ freq: 'monthly', interval: 52, until: '' }, 'FREQ=MONTHLY;INTERVAL=52'],
] as const)('%o is written as %s', (recurrence, rule) => expect(recurrenceToRrule(recurrence)).toBe(rule));
