/** The most that one lot, line or job can hold, in the item's base unit. */
export const MAX_QUANTITY = 1_000_000_000;

/** The most that a total of stock or usage can be. */
export const MAX_WIDE_QUANTITY = 1_000_000_000_000;
