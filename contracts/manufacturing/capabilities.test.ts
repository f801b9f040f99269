import { expect, test } from 'vitest';
import { manufacturingCanReadDemand } from './capabilities.ts';

test.each([
  [['*'], true],
  [['manufacturing.view', 'manufacturing.demand.view'], true],
  [['manufacturing.approve', 'manufacturing.view'], true],
  [['manufacturing.plan'], false],
  [['manufacturing.view', 'manufacturing.operate'], false],
])('whether a holder of %j reads demand: %s', (capabilities, mayRead) =>
  // An iterator can be read only once.
  expect(manufacturingCanReadDemand(capabilities.values())).toBe(mayRead),
);

test('a text does not pass for a list of capabilities', () =>
  // @ts-expect-error Only plain JavaScript can hand one in.
  expect(manufacturingCanReadDemand('crm.*')).toBe(false));
