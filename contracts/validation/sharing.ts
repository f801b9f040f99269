// Schemas never change, so thousands of fields can share a few. That saves every importer time and memory.
import * as z from 'zod';
import { $constructor, type util } from 'zod/v4/core';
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

/** Builds one schema for each object that it is made from: a list of values, or another schema. */
export function sharedBySource<Source extends object, Schema>(build: (source: Source) => Schema) {
  const built = new WeakMap<Source, Schema>();
  return (source: Source): Schema => {
    const schema = built.get(source) ?? build(source);
    built.set(source, schema);
    return schema;
  };
}

function once<Wrapper>(wrap: (schema: z.ZodType) => Wrapper) {
  const wrapperOf = sharedBySource(wrap);
  return function (this: z.ZodType): Wrapper {
    return wrapperOf(this);
  };
}

const sharedWrappers = { optional: once(z.optional), nullable: once(z.nullable), nullish: once(z.nullish) };

/** A type of zod whose schemas answer `.optional()`, `.nullable()` and `.nullish()` with the same wrapper every time. */
export const withSharedWrappers = <Schema extends z.ZodType>(name: string, Type: $constructor<Schema>) =>
  $constructor<Schema>(name, Type.init, sharedWrappers as util.ProtoOf<Schema>);
