// The words that every schema is written in. Each stands for something zod counts, bounds or reports differently.
import { z } from 'zod';

type Check<T> = (payload: z.core.ParsePayload<T>) => void;

const sizeBetween =
  <T extends { length: number }>(origin: 'string' | 'array', min: number, max: number): Check<T> =>
  ({ value, issues }) => {
    const size = { origin, inclusive: true, input: value, continue: true } as const;
    // In front, for a list's size is reported before what is wrong with its elements.
    if (value.length < min) issues.unshift({ code: 'too_small', minimum: min, ...size });
    if (value.length > max) issues.unshift({ code: 'too_big', maximum: max, ...size });
  };

/** Text whose length is counted in UTF-16 units, as JavaScript and the services' storage count it. */
export const text = (min: number, max = Number.POSITIVE_INFINITY) => z.string().check(sizeBetween('string', min, max));

/** Text that is trimmed first and measured then. */
export const trimmedText = (min = 0, max = Number.POSITIVE_INFINITY) =>
  z
    .string()
    .trim()
    .check(sizeBetween('string', min, max));

/** A whole number, of any size unless it is given bounds. */
export const integer = (min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY) =>
  z
    .number()
    .check(({ value, issues }) => {
      if (Number.isInteger(value)) return;
      issues.push({ code: 'invalid_type', expected: 'int', input: value, continue: true });
    })
    .min(min)
    .max(max);

/** A list with bounds on its size. The rules around it still run when it is too long. */
export const list = <T extends z.ZodType>(element: T, min: number, max = Number.POSITIVE_INFINITY) => {
  const checkSize = sizeBetween<unknown[]>('array', min, max);
  // The size counts even when elements have the wrong type, which would silence an ordinary check.
  return z
    .array(element)
    .superRefine((_, payload) => checkSize(payload), { when: ({ value }) => Array.isArray(value) });
};

const typeName = (value: unknown) => (value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value);

/** One text of a closed list. Its issues tell an absent value, a wrong type and a text that is not listed apart. */
export const oneOf = <const T extends readonly string[]>(values: T) =>
  z.enum(values, {
    error: ({ input }) =>
      typeof input === 'string' ? undefined : `Invalid input: expected string, received ${typeName(input)}`,
  });

/** A map with any selection of the given keys. A key that is not among them is an issue at that key. */
export const mapOf = <const K extends readonly string[], V extends z.ZodType>(keys: K, value: V) =>
  z.partialRecord(
    z.custom<K[number]>((key) => keys.includes(key as string)),
    value,
  );

/** A map from any key to text, such as translations by language. */
export const textMap = () => z.record(z.string(), z.string());

/** A map from any key to any value, for contents that the record leaves open. */
export const valueMap = () => z.record(z.string(), z.unknown());

/** A digest or token of so many lower-case hexadecimal digits. */
export const hex = (digits: number) => z.string().regex(new RegExp(`^[0-9a-f]{${digits}}$`));

/** An e-mail address. None is longer than 320 characters. */
export const emailAddress = (max = 320) =>
  text(0, max).check(({ value, issues }) => {
    // Only within the bound: the pattern would run out of stack on a text of megabytes.
    if (value.length > max || z.regexes.email.test(value)) return;
    issues.push({ code: 'invalid_format', format: 'email', input: value, continue: true });
  });

/** Whether no value stands in a list twice, compared exactly. */
export const areDistinct = (values: readonly unknown[]) => new Set(values).size === values.length;
