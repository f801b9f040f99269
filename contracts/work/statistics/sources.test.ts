/*
 * Pins how a source's name selects its aggregation.
 */
import { expect, test } from 'vitest';
import { statSourceAggregation } from './sources.ts';

// "constructor" would be found on a plain object's prototype; here it must count as unknown.
test.each([
  ['tasks_open', 'last'],
  ['lk_cost_per_network_registration', 'avg'],
  ['fp_margin', 'sum'],
  ['constructor', 'sum'],
  [null, 'sum'],
])('the values of %o combine by %o', (source, aggregation) => expect(statSourceAggregation(source)).toBe(aggregation));
