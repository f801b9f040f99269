// A product of two quantities can pass 2^53, where a double is off by one. Divisors are positive.

export function floorDiv(dividend: bigint, divisor: bigint): bigint {
  const quotient = dividend / divisor;
  // BigInt cuts towards zero, which is upwards for a negative quotient.
  return dividend % divisor < 0n ? quotient - 1n : quotient;
}

export const ceilDiv = (dividend: bigint, divisor: bigint) => -floorDiv(-dividend, divisor);
