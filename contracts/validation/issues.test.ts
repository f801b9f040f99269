/*
 * Parses a field inside an object and checks how its issue is classified. Every message is "Nope",
 * so neither the kind nor the absence can be read from the wording.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { isAbsent, issueKind } from './issues.ts';
import { integer, list, oneOf, text } from './vocabulary.ts';

const kindsOf = (field: z.ZodType, value: unknown, reportInput: boolean) =>
  z
    .object({ field })
    .safeParse({ field: value }, { error: () => 'Nope', reportInput })
    .error?.issues.map((issue) => (isAbsent(issue) ? `absent, ${issueKind(issue)}` : issueKind(issue)));

// Without `reportInput` the issue has lost its input, so the answer rests on the `received` noted
// during the parse: for the choice of "a", 1 is a number and mistyped, "b" a text and unlisted.
test.each<[string, z.ZodType, unknown, string]>([
  ['an absent text', text(), undefined, 'absent, invalid_type'],
  ['an absent list', list(text()), undefined, 'absent, invalid_type'],
  ['a fraction', integer(), 0.5, 'invalid_type'],
  ['an absent choice', oneOf(['a']), undefined, 'absent, invalid_type'],
  ['a mistyped choice', oneOf(['a']), 1, 'invalid_type'],
  ['an unlisted choice', oneOf(['a']), 'b', 'invalid_enum_value'],
])('knows %s whatever the messages say', (_, field, value, kind) =>
  expect(kindsOf(field, value, false)).toEqual([kind]),
);

// zod's own types note no `received`, so these cases need the reported input.
test.each<[string, z.ZodType, unknown, string]>([
  ['an absent switch', z.boolean(), undefined, 'absent, invalid_type'],
  ['an absent literal', z.literal(1), undefined, 'absent, invalid_type'],
  ['a mistyped literal', z.literal(1), '1', 'invalid_type'],
  ['another literal', z.literal(1), 2, 'invalid_enum_value'],
])('knows %s by its reported input', (_, field, value, kind) => expect(kindsOf(field, value, true)).toEqual([kind]));
