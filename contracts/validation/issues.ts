import * as z from 'zod';
import { util } from 'zod/v4/core';
import { typeName } from './checks.ts';

type Issue = z.core.$ZodIssue;

/** What is wrong with a value, in names that clients may rely on whatever the schema library calls them. */
export type IssueKind =
  | 'invalid_type'
  | 'too_small'
  | 'too_big'
  | 'invalid_string'
  | 'invalid_enum_value'
  | 'invalid_union_discriminator'
  | 'unrecognized_keys'
  | 'custom';

/** The type of the refused value: known after a parse with `reportInput`, and always for the words of the vocabulary. */
function receivedType(issue: Issue): unknown {
  if ('input' in issue) return typeName(issue.input);
  return 'received' in issue ? issue.received : undefined;
}

/** Whether the issue is about a value that isn't there at all. */
export function isAbsent(issue: Issue): boolean {
  const received = receivedType(issue);
  if (received !== undefined || issue.code !== 'invalid_type') return received === 'undefined';
  // zod 4.6: its own types say it in their message only, so ask the locale in use how it would word an absent value.
  return issue.message === util.unwrapMessage(z.config().localeError?.({ ...issue, input: undefined }));
}

/** An absent or mistyped `z.literal` is told from a wrong one only after a parse with `reportInput`. */
export function issueKind(issue: Issue): IssueKind {
  switch (issue.code) {
    case 'invalid_type':
    case 'too_small':
    case 'too_big':
    case 'unrecognized_keys':
      return issue.code;
    case 'invalid_format':
      return 'invalid_string';
    case 'invalid_value': {
      const received = receivedType(issue);
      const hasRightType = received === undefined || issue.values.some((value) => typeName(value) === received);
      return hasRightType ? 'invalid_enum_value' : 'invalid_type';
    }
    case 'invalid_union':
      return issue.discriminator === undefined ? 'custom' : 'invalid_union_discriminator';
    default:
      return 'custom';
  }
}
