// How the readers of a tenant's settings take what the store holds, which may be anything or nothing.
// None of them fails, and what they return belongs to the caller.
import type * as z from 'zod';
import { ownEntry } from './constants.ts';
import { isJsonObject } from './json-object.ts';
import type { Frozen } from './types.ts';

/** `Number(value)`, but for what makes that throw: a map with a key "toString", or lists nested too deeply. */
export function storedNumber(value: unknown): number {
  let inner = value;
  while (Array.isArray(inner)) {
    if (inner.length > 1) return Number.NaN;
    // A list counts as its text, and "true" is no number.
    inner = inner[0] ?? '';
    if (typeof inner === 'boolean') return Number.NaN;
  }
  return typeof inner === 'object' && inner !== null ? Number.NaN : Number(inner);
}

/** The trimmed text; any other value counts as the empty one. */
export const storedText = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

/** What a text holds as JSON, or null. Other values pass as they are. */
export function storedJson(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return null;
  }
}

/** The items of a list; any other value has none. */
export const storedItems = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** A field of a map; any other value has none. */
export const storedField = (value: unknown, name: string): unknown =>
  isJsonObject(value) ? ownEntry(value, name) : undefined;

export const onUnlessOff = (value: unknown) => value !== false && value !== 'false';

export const offUnlessOn = (value: unknown) => value === true || value === 'true';

/** The reader of a setting that is one of some texts, to the letter. */
export const oneOfOr =
  <Choice extends string>(choices: readonly Choice[], fallback: NoInfer<Choice>) =>
  (value: unknown): Choice =>
    choices.find((choice) => choice === value) ?? fallback;

// A copy is never frozen, whatever its type says.
const ownCopy = <Value>(shared: Frozen<Value>) => structuredClone(shared) as Value;

/**
 * The reader of a record that stands or falls as a whole.
 * With a `logMessage`, a value that is there but doesn't read costs one line in the error log.
 */
export const recordOr =
  <Value>(schema: z.ZodType<Value>, fallback: NoInfer<Frozen<Value>>, logMessage?: string) =>
  (value: unknown): Value => {
    const reading = schema.safeParse(value);
    if (reading.success) return reading.data;
    if (logMessage && value != null) console.error(`${logMessage} ${JSON.stringify(reading.error.issues)}`);
    return ownCopy(fallback);
  };

/** The reader of a record in which each field that doesn't read falls back by itself. */
export const fieldsOr =
  <Schema extends z.ZodObject>(schema: Schema, defaults: NoInfer<Frozen<z.output<Schema>>>) =>
  (value: unknown): z.output<Schema> => {
    const settings = ownCopy<z.output<Schema>>(defaults);
    for (const [name, field] of Object.entries<z.ZodType>(schema.shape)) {
      const { data } = field.safeParse(storedField(value, name));
      if (data !== undefined) Object.assign(settings, { [name]: data });
    }
    return settings;
  };

/** `fieldsOr` for a setting of version 1: any other version gives the whole default. */
export function versionedFieldsOr<Schema extends z.ZodObject>(
  schema: Schema,
  defaults: NoInfer<Frozen<z.output<Schema>>>,
) {
  const read = fieldsOr(schema, defaults);
  return (stored: unknown) => read(storedField(stored, 'version') === 1 ? stored : undefined);
}
