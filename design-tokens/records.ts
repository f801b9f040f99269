/** A record with the same keys in the same order and every value replaced. */
export function mapValues<K extends string, V, W>(record: Readonly<Record<K, V>>, change: (value: V) => W) {
  return Object.fromEntries(Object.entries<V>(record).map(([key, value]) => [key, change(value)])) as Record<K, W>;
}
