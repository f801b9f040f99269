// Tables and defaults that all callers in a process share.
import type { Frozen } from './types.ts';

/** Freezes plain data with all that is in it, so that one tenant's caller can't change the next one's default. */
export function frozen<const Value>(value: Value): Frozen<Value> {
  if (typeof value === 'object' && value !== null)
    for (const inner of Object.values(Object.freeze(value))) frozen(inner);
  return value;
}

/** A table's entry for a text from outside: to a bare lookup, "constructor" is a key of every table. */
export const ownEntry = <Table extends object>(table: Table, key: string) =>
  Object.hasOwn(table, key) ? table[key as keyof Table] : undefined;
