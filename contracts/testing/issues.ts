import { inspect } from 'node:util';
import { expect, test } from 'vitest';
import type * as z from 'zod';

/**
 * What is wrong with a value, each issue as "path: what" or, at the root, "what".
 * "What" is the message where the schema has one of its own, else zod's code: "lines.0.note: too_big", "custom".
 */
export function issuesOf(schema: z.ZodType, value: unknown): string[] {
  const issues = schema.safeParse(value, { error: () => '' }).error?.issues ?? [];
  return issues.map(({ code, message, path }) => {
    const what = message || code;
    return path.length > 0 ? `${path.join('.')}: ${what}` : what;
  });
}

const brief = (value: unknown) =>
  inspect(value, { depth: 3, breakLength: Number.POSITIVE_INFINITY, maxStringLength: 24, maxArrayLength: 3 });

/** Tests that a value is valid, and that each change of its fields gives exactly these issues, in this order. */
export function testChanges(
  what: string,
  schema: z.ZodType,
  valid: object,
  rows: readonly (readonly [change: object, issues: readonly string[]])[],
) {
  test(`${what} is read`, () => expect(issuesOf(schema, valid)).toEqual([]));
  for (const [change, issues] of rows)
    test(`${what} with ${brief(change)} ${issues.length > 0 ? `gives ${issues.join(', ')}` : 'is read'}`, () =>
      expect(issuesOf(schema, { ...valid, ...change })).toEqual(issues));
}
