// Rounding of figures that were computed in doubles, where 9 / (9 / 7) is 6.999… and 29 / 7 × 7 is 29.000…4.

/** The whole number that a value misses only by the noise of a few operations, else the value itself. */
function withoutNoise(value: number): number {
  const nearest = Math.round(value);
  return Math.abs(value - nearest) <= 2 * Number.EPSILON * Math.abs(value) ? nearest : value;
}

export const roundDown = (value: number) => Math.floor(withoutNoise(value));
export const roundUp = (value: number) => Math.ceil(withoutNoise(value));

/** The whole number nearest to a figure divided by a whole one. Doubled, a half is whole and sheds its noise. */
export const roundHalfUp = (value: number, divisor = 1) => Math.round(withoutNoise(2 * value) / (2 * divisor));

/** A sum with no more noise than a single addition has: what each one rounds away is kept and added at the end. */
export function preciseSum(values: readonly number[]): number {
  let sum = 0;
  let lost = 0;
  for (const value of values) {
    const next = sum + value;
    lost += Math.abs(sum) >= Math.abs(value) ? sum - next + value : value - next + sum;
    sum = next;
  }
  return sum + lost;
}
