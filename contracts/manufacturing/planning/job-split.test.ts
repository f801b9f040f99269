/*
 * Runs the split through a helper that turns its parts into one short line, so that a row shows
 * week starts and quantities together. Null stays null, which keeps "no split" apart from an empty
 * text.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { type ManufacturingSplitInput, suggestManufacturingSplit } from './job-split.ts';

/**
 * 1 May 2024 is a Wednesday, so the weeks start on 1, 6, 13 and 20; the 27th falls to the limit of
 * four.
 */
const may = { quantity: 1000, period: '2024-05', today: '2024-04-20', shipments: [] };
const shipped = (quantities: Record<string, number>) => ({
  shipments: Object.entries(quantities).map(([date, quantity]) => ({ date, quantity })),
});

/** The parts as "day of May: quantity". */
const split = (change: Partial<ManufacturingSplitInput>) =>
  suggestManufacturingSplit({ ...may, ...change })
    ?.map(({ week_start, quantity }) => `${week_start.replace('2024-05-', '')}: ${quantity}`)
    .join(', ') ?? null;

// With step 50 and 700 shipped, the other 300 give each week 75: 75 rounds to 100, 675 to 700, and
// the last week takes the remaining 100.
test.each([
  [{}, '01: 250, 06: 250, 13: 250, 20: 250'],
  [{ today: '2024-05-03' }, '03: 250, 06: 250, 13: 250, 20: 250'],
  [{ today: '2024-05-04' }, '04: 250, 13: 250, 20: 250, 27: 250'],
  [{ today: '2024-05-13' }, '13: 333, 20: 333, 27: 334'],
  [{ today: '2024-05-25' }, null],
  [{ today: '2024-06-01' }, null],
  [{ quantity: 999, step: 100 }, '01: 200, 06: 200, 13: 200, 20: 399'],
  [{ quantity: 25, step: 10 }, '01: 10, 06: 10, 13: 5'],
  [{ quantity: 5, step: 10 }, null],
  [{ step: 50, ...shipped({ '2024-05-08': 600, '2024-05-21': 100 }) }, '01: 100, 06: 700, 13: 100, 20: 100'],
  [{ step: 50, ...shipped({ '2024-05-08': 1500, '2024-05-21': 500 }) }, '06: 750, 20: 250'],
  [
    { today: '2024-05-13', ...shipped({ '2024-05-02': 400, '2024-05-27T00:00:00Z': 600, '2024-06-03': -1 }) },
    '13: 400, 27: 600',
  ],
])('a job for May with %j is split as %s', (change, parts) => expect(split(change)).toBe(parts));

// Each half is exactly 499999999.5, reached through a product near 6e17.
test('a half goes up also where the products are too large for a double', () =>
  expect(split({ quantity: 999_999_999, ...shipped({ '2024-05-01': 600_000_065, '2024-05-20': 600_000_065 }) })).toBe(
    '01: 500000000, 20: 499999999',
  ));

// A negative shipment throws only within the month; the table passes over one in June.
test.each([{ quantity: 0 }, { step: 0.5 }, { period: '2024-5' }, shipped({ '2024-05-08': -1 })])(
  'a split with %j is thrown',
  (change) => expect(() => split(change)).toThrow(ZodError),
);
