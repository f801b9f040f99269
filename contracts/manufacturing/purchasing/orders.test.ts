/*
 * Checks what a purchase line still owes.
 */
import { expect, test } from 'vitest';
import { at } from '../../testing/samples.ts';
import { manufacturingPurchaseOutstanding } from './orders.ts';

// A target outlives closing: 80 - 30 leaves 50. Without one, closing leaves 0. Receiving 120 of
// 100 gives -20, which is raised to 0.
test.each([
  [{ closed_at: null, manufacturing_target_quantity: null }, 70],
  [{ closed_at: at }, 0],
  [{ closed_at: at, manufacturing_target_quantity: 80 }, 50],
  [{ manufacturing_target_quantity: 0 }, 0],
  [{ received_quantity: 120 }, 0],
  [{ outstanding_quantity: 5 }, 5],
  [{ outstanding_quantity: 0 }, 0],
])('a line of 100 with 30 received and %o still owes %i', (change, outstanding) => {
  expect(manufacturingPurchaseOutstanding({ quantity: 100, received_quantity: 30, ...change })).toBe(outstanding);
});
