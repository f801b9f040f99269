/*
 * Pins how orgCaption drops empty parts: the number 0 vanishes as second part, the string '0'
 * stays.
 */
import { expect, test } from 'vitest';
import { orgCaption } from './captions.ts';

test.each([
  [2, 1, 'Sales', '2.1 · Sales'],
  [2, null, 'Sales', '2 · Sales'],
  [0, 0, '', '0'],
  ['6A', '0', null, '6A.0'],
])('%o, %o and %o make the caption %o', (first, second, title, caption) =>
  expect(orgCaption(first, second, title)).toBe(caption),
);
