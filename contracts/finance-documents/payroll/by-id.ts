import { ownEntry } from '../../validation/constants.ts';

/** Values by identifier, in a `Map` or a plain object. A null entry counts as none. */
export type PayrollLookup<Value> =
  | ReadonlyMap<string, Value | null | undefined>
  | Readonly<Record<string, Value | null | undefined>>;

const isMap = (entries: object): entries is ReadonlyMap<string, unknown> => entries instanceof Map;

export const lookUp = <Value>(entries: PayrollLookup<Value>, id: string): Value | null =>
  (isMap(entries) ? entries.get(id) : ownEntry(entries, id)) ?? null;
