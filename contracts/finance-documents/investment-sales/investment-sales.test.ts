/*
 * Pins down which stored values switch the accounting on and what text a reported amount is
 * mirrored as.
 */
import { expect, test } from 'vitest';
import { parseMerovanAccountingEnabled } from './accounting-start.ts';
import { zMerovanAmount } from './mirrored-rows.ts';

test('only true and "true" turn the accounting on', () =>
  expect([true, 'true', 'TRUE', ' true', '1', 1, ['true'], undefined].filter(parseMerovanAccountingEnabled)).toEqual([
    true,
    'true',
  ]));

// An expected undefined means rejection: `safeParse` carries no data on failure, and true, null
// and NaN are neither text nor a valid number.
test.each([
  [1500, '1500'],
  [-0, '0'],
  [1.5e-7, '1.5e-7'],
  [' 12.50', ' 12.50'],
  [true, undefined],
  [null, undefined],
  [Number.NaN, undefined],
])('the reported amount %o is mirrored as %o', (reported, mirrored) =>
  expect(zMerovanAmount.safeParse(reported).data).toBe(mirrored),
);
