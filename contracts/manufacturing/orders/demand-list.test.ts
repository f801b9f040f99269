/*
 * Checks how the order filter reads its state: a missing one means open, while null or an unlisted
 * word fails the parse.
 */
import { expect, test } from 'vitest';
import { zManufacturingDemandOrderFilter } from './demand-list.ts';

test.each([
  [undefined, 'open'],
  ['to_ship', 'toShip'],
  ['toShip', 'toShip'],
  ['short', undefined],
  [null, undefined],
])('the filter’s state %s is read as %s', (state, read) =>
  expect(zManufacturingDemandOrderFilter.safeParse({ state }).data?.state).toBe(read),
);
