import type * as z from 'zod';
import { isAbsent, issueKind } from '../../validation/issues.ts';

type Issue = z.core.$ZodIssue;

export interface WebinarProposalIssue {
  /** Field names and list positions joined with dots. */
  path: string;
  code: ReturnType<typeof codeOf> | 'unknown_field';
}

const MAX_REPORTED_ISSUES = 20;

function codeOf(issue: Issue) {
  const origin = 'origin' in issue ? issue.origin : undefined;
  switch (issueKind(issue)) {
    case 'invalid_union_discriminator':
      return 'invalid_slide_kind';
    case 'invalid_type':
      return isAbsent(issue) ? 'required' : 'invalid_type';
    case 'too_big':
      return origin === 'array' ? 'too_many' : 'too_long';
    case 'too_small':
      if (origin === 'array') return 'too_few';
      return origin === 'string' ? 'required' : 'too_small';
    case 'invalid_enum_value':
      return 'invalid_option';
    case 'invalid_string':
      return 'invalid_format';
    default:
      return 'invalid_value';
  }
}

function entriesOf(issue: Issue): WebinarProposalIssue[] {
  if (issue.code === 'unrecognized_keys')
    return issue.keys.map((key) => ({ path: [...issue.path, key].join('.'), code: 'unknown_field' }));
  return [{ path: issue.path.join('.') || '(root)', code: codeOf(issue) }];
}

/**
 * The first issues of a refused proposal as short codes, from which its performer sees what to mend.
 * The codes are the same in every locale of zod. Only where the caller words the messages himself must he parse with
 * `reportInput`, or an absent inner record or plain number reads as "invalid_type" in place of "required".
 */
export const webinarProposalIssues = (issues: readonly Issue[]): WebinarProposalIssue[] =>
  issues.flatMap(entriesOf).slice(0, MAX_REPORTED_ISSUES);
