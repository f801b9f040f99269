// Schemas never change, so thousands of fields can share a few. That saves every importer time and memory.
import * as z from 'zod';
import { UNBOUNDED } from './checks.ts';

/** Builds one schema for each pair of bounds. */
export function sharedByBounds<Schema>(least: number, build: (min: number, max: number) => Schema) {
  const built = new Map<string, Schema>();
  return (min = least, max = UNBOUNDED): Schema => {
    const bounds = `${min} ${max}`;
    const schema = built.get(bounds) ?? build(min, max);
    built.set(bounds, schema);
    return schema;
  };
}

function once<Wrapper>(wrap: (schema: z.ZodType) => Wrapper) {
  const wrappers = new WeakMap<z.ZodType, Wrapper>();
  return function (this: z.ZodType): Wrapper {
    const wrapper = wrappers.get(this) ?? wrap(this);
    wrappers.set(this, wrapper);
    return wrapper;
  };
}

const sharedWrappers = { optional: once(z.optional), nullable: once(z.nullable), nullish: once(z.nullish) };

/** A type of zod whose schemas answer `.optional()`, `.nullable()` and `.nullish()` with the same wrapper every time. */
export const withSharedWrappers = <Schema extends z.ZodType>(name: string, Type: z.core.$constructor<Schema>) =>
  z.core.$constructor<Schema>(name, Type.init, sharedWrappers as z.core.util.ProtoOf<Schema>);
