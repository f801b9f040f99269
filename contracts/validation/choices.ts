import * as z from 'zod';
import { noteReceived, typeName } from './checks.ts';
import { sharedBySource, withSharedWrappers } from './sharing.ts';

function tellTypeFromValue(issue: z.core.$ZodRawIssue) {
  noteReceived(issue);
  const { input } = issue;
  return typeof input === 'string' ? undefined : `Invalid input: expected string, received ${typeName(input)}`;
}

const choiceOf = sharedBySource((values: readonly string[]) => z.enum(values, { error: tellTypeFromValue }));

/** One text of a closed list. Its issues tell an absent value, a wrong type and a text that is not listed apart. */
export const oneOf = <const Values extends readonly string[]>(values: Values) =>
  choiceOf(values) as z.ZodEnum<z.core.util.ToEnum<Values[number]>>;

const SharedFlag = withSharedWrappers('SharedFlag', z.ZodBoolean);

/** True or false. */
export const flag = new SharedFlag({ type: 'boolean', error: noteReceived });
