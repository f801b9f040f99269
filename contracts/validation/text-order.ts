// Made at its first use: a collator costs every importer some milliseconds.
let collator: Intl.Collator | undefined;

/** The order in which people look texts up, the same on every machine whatever its locale. */
export function compareTexts(one: string, other: string): number {
  collator ??= new Intl.Collator('en');
  return collator.compare(one, other);
}

/** The order of UTF-16 units, for days, codes and other texts of one fixed form. */
export const compareCodeUnits = (one: string, other: string) => (one < other ? -1 : one > other ? 1 : 0);
