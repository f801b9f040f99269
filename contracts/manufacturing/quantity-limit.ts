/** The most that one lot, line or job can hold, in the item's base unit. */
export const MAX_QUANTITY = 1_000_000_000;
