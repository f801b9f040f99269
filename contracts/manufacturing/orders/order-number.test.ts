/*
 * Checks what a number format may contain, how a damaged stored setting falls back to the default,
 * and which numbers are refused.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import {
  formatManufacturingOrderNumber,
  parseManufacturingOrderNumberFormat,
  zManufacturingOrderNumberFormat,
} from './order-number.ts';

const format = { version: 1, prefix: 'SO ', digits: 6 };

testChanges('a number format', zManufacturingOrderNumberFormat, format, [
  [{ prefix: 'SO\u009f' }, ['prefix: No control characters']],
]);

// A bad field falls back alone: the tab costs only the prefix, so six digits stay, whereas version
// 2 loses both settings. With one digit, 42 is still written in full.
test.each([
  [format, 'SO 000042'],
  [{ ...format, prefix: 'SO\t' }, '000042'],
  [{ ...format, digits: '6' }, 'SO 0042'],
  [{ ...format, digits: 1 }, 'SO 42'],
  [{ ...format, version: 2 }, '0042'],
])('under the stored format %j order 42 is %s', (stored, code) =>
  expect(formatManufacturingOrderNumber(42, parseManufacturingOrderNumberFormat(stored))).toBe(code),
);

test.each([0, 7.5, 1_000_000_000])('%d is no order number', (number) =>
  expect(() => formatManufacturingOrderNumber(number)).toThrow(ZodError),
);
