/*
 * Checks how needs are summed by item and set against supplies, and which invalid quantities
 * throw.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { calculateMaterialShortages } from './shortages.ts';

const need = (itemId: string, jobId: string, quantity: number, assignedAvailable = 0) => ({
  itemId,
  jobId,
  quantity,
  assignedAvailable,
});
const entry = (itemId: string, quantity: number) => ({ itemId, quantity });

// Each need is cut off at zero by itself: 5 − 50 counts as 0, so sugar needs 20 + 10 = 30. Shared
// stock of 5 + 7 leaves 18 missing, and requests for 3 leave 15. The −1 passes because no need
// names its item, so it is never parsed.
test('needs are set against shared stock, then against requests, and one job’s surplus helps no other', () =>
  expect(
    calculateMaterialShortages({
      needs: [need('sugar', 'b', 5, 50), need('salt', 'a', 4), need('sugar', 'a', 30, 10), need('sugar', 'b', 10)],
      shared: [entry('salt', 9), entry('sugar', 5), entry('sugar', 7), entry('unneeded', -1)],
      requested: [entry('sugar', 1), entry('sugar', 2), entry('salt', 3)],
    }),
  ).toEqual([
    { itemId: 'sugar', needed: 30, jobIds: ['b', 'a'], shared: 12, requested: 3, missingNow: 18, toRequest: 15 },
    { itemId: 'salt', needed: 4, jobIds: ['a'], shared: 9, requested: 3, missingNow: 0, toRequest: 0 },
  ]));

test.each([
  { needs: [need('salt', 'a', 0.5)] },
  { needs: [need('salt', 'a', 1, -1)] },
  { requested: [entry('salt', 1_000_000_001)] },
])('%j throws its issues', (change) =>
  expect(() =>
    calculateMaterialShortages({ needs: [need('salt', 'a', 1)], shared: [], requested: [], ...change }),
  ).toThrow(ZodError),
);
