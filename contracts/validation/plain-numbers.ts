/** `Number.isFinite`, which also tells the compiler. */
export const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value);

/** The nearest number within the bounds. NaN stays NaN. */
export const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);
