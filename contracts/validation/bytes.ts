/** The size of a text in UTF-8. */
export const utf8Bytes = (text: string) => new TextEncoder().encode(text).length;

/** The size in UTF-8 of a value's compact JSON. What can't be written, being nested too deeply, is beyond any bound. */
export function jsonBytes(value: unknown): number {
  try {
    return utf8Bytes(JSON.stringify(value));
  } catch {
    return Number.POSITIVE_INFINITY;
  }
}
