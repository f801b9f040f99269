/*
 * Checks both roundings for exact, zero, negative and very large dividends.
 */
import { expect, test } from 'vitest';
import { ceilDiv, floorDiv } from './exact-division.ts';

// For -7 / 2 BigInt gives -3, which is already the ceiling; only the floor has to step down, to
// -4.
test.each([
  [7n, 2n, 3n, 4n],
  [6n, 2n, 3n, 3n],
  [0n, 5n, 0n, 0n],
  [-7n, 2n, -4n, -3n],
  [10n ** 21n + 1n, 10n, 10n ** 20n, 10n ** 20n + 1n],
])('%s / %s lies between %s and %s', (dividend, divisor, floor, ceiling) => {
  expect([floorDiv(dividend, divisor), ceilDiv(dividend, divisor)]).toEqual([floor, ceiling]);
});
