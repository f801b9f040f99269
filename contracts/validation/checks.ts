// What the words of the vocabulary are made of.
import * as z from 'zod';
import { $ZodAsyncError } from 'zod/v4/core';

export const UNBOUNDED = Number.POSITIVE_INFINITY;

interface Facts {
  minimum?: number;
  maximum?: number;
  format?: string;
  pattern?: RegExp;
}

/** A check that also tells zod what it asks for, so that JSON Schema can say it. */
export function described<Value>(check: z.core.CheckFn<Value>, { pattern, ...facts }: Facts) {
  const built = z.check(check);
  built._zod.onattach.push(({ _zod: { bag } }) => {
    Object.assign(bag, facts);
    if (pattern) bag.patterns = new Set(bag.patterns instanceof Set ? bag.patterns : []).add(pattern);
  });
  return built;
}

/** The bounds that are worth telling: JSON has no infinity. */
export const boundsOf = (min: number, max: number, least: number): Facts => ({
  ...(min > least && { minimum: min }),
  ...(max < UNBOUNDED && { maximum: max }),
});

/** The bounds of a text or list. Unlike zod's own they count UTF-16 units and never silence the rules around them. */
export const sizeBetween = <Value extends { length: number }>(origin: 'string' | 'array', min: number, max: number) =>
  described<Value>(
    ({ value, issues }) => {
      if (value.length >= min && value.length <= max) return;
      const size = { origin, inclusive: true, input: value, continue: true } as const;
      // In front, for a list's size is reported before what is wrong with its elements.
      issues.unshift(
        value.length < min ? { code: 'too_small', minimum: min, ...size } : { code: 'too_big', maximum: max, ...size },
      );
    },
    boundsOf(min, max, 0),
  );

/** Reads a part of a value. Unlike `safeParse` it leaves the issues unworded, for whoever reads the whole. */
export function readRaw(schema: z.core.$ZodType, value: unknown, context: z.core.ParseContextInternal) {
  const reading = schema._zod.run({ value, issues: [] }, context);
  if (reading instanceof Promise) throw new $ZodAsyncError();
  return reading;
}

export const typeName = (value: unknown) => (value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value);

/**
 * An error map that words nothing, but leaves the type of a mistyped value on its issue as `received`.
 * A finished issue has lost its input, and its message may be in any language.
 */
export function noteReceived(issue: z.core.$ZodRawIssue): undefined {
  if (issue.code === 'invalid_type' || issue.code === 'invalid_value')
    Object.assign(issue, { received: issue.received ?? typeName(issue.input) });
}
