// Reading values that came from outside: each gives the wanted type or nothing.

export type JsonRecord = Readonly<Record<string, unknown>>;

/**
 * `typeof` also says "object" for null and arrays, so both are excluded by hand.
 */
export const asRecord = (value: unknown): JsonRecord | undefined =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as JsonRecord) : undefined;

export const asText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/**
 * NaN and the infinities pass, being numbers too.
 */
export const asNumber = (value: unknown): number | undefined => (typeof value === 'number' ? value : undefined);

/** The elements that `read` accepts. */
export const asList = <Element>(value: unknown, read: (element: unknown) => Element | undefined): Element[] =>
  Array.isArray(value) ? value.map(read).filter((element) => element !== undefined) : [];

/** The entries that `read` accepts. */
export const asMap = <Value>(value: unknown, read: (entry: unknown) => Value | undefined): Record<string, Value> => {
  const entries: [string, Value][] = [];
  for (const [key, entry] of Object.entries(asRecord(value) ?? {})) {
    const accepted = read(entry);
    // Only undefined means refused: an accepted null, 0, false or empty text stays in the result.
    if (accepted !== undefined) entries.push([key, accepted]);
  }
  // Building from pairs makes even a key named `__proto__` an ordinary entry, where an assignment
  // would replace the prototype.
  return Object.fromEntries(entries);
};

export function parseJson(text: string | null | undefined): unknown {
  try {
    // Absent text is read as JSON null, so it gives the same result as malformed text, and callers
    // can't tell the two apart.
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
