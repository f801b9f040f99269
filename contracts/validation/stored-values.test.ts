/*
 * Pins down how `storedNumber` reads a value of whatever kind.
 */
import { expect, test } from 'vitest';
import { storedNumber } from './stored-values.ts';

// `toBe` compares by `Object.is`, so a row can expect NaN.
test.each([
  [undefined, Number.NaN],
  [null, 0],
  [true, 1],
  [' \n', 0],
  [' -.5e1 ', -5],
  ['0x1F', 31],
  ['1,5', Number.NaN],
  [[], 0],
  [[null], 0],
  [[['7']], 7],
  [[true], Number.NaN],
  [[1, 2], Number.NaN],
  [{ toString: 1, valueOf: 1 }, Number.NaN],
  [[{ toString: 1, valueOf: 1 }], Number.NaN],
])('the stored value %j is the number %d', (value, number) => expect(storedNumber(value)).toBe(number));
