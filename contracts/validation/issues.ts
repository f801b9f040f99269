import type { z } from 'zod';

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

// Only the message of an issue says what was received, and only when the type was wrong.
const receivedType = /, received (\S+)$/;

/** Whether the issue is about a value that isn't there at all. */
export const isAbsent = ({ message }: Issue) => receivedType.exec(message)?.[1] === 'undefined';

export function issueKind(issue: Issue): IssueKind {
  switch (issue.code) {
    case 'invalid_type':
    case 'too_small':
    case 'too_big':
    case 'unrecognized_keys':
      return issue.code;
    case 'invalid_format':
      return 'invalid_string';
    case 'invalid_value':
      return receivedType.test(issue.message) ? 'invalid_type' : 'invalid_enum_value';
    case 'invalid_union':
      return issue.discriminator === undefined ? 'custom' : 'invalid_union_discriminator';
    default:
      return 'custom';
  }
}
