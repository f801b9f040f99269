import { isFiniteNumber } from '../../validation/plain-numbers.ts';

/**
 * Rounds to four decimals, with halves going up. The epsilon lifts halves that a double holds a little too low, but no
 * longer reaches them above 2. Stored lines were rounded this way, so a better formula would disagree with them.
 */
export const round4 = (value: number) => Math.round((value + Number.EPSILON) * 10_000) / 10_000;

export const finiteOr = (value: unknown, fallback: number) => (isFiniteNumber(value) ? value : fallback);
