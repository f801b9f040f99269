import * as z from 'zod';
import { $constructor, util } from 'zod/v4/core';
import { noteReceived } from './checks.ts';
import { sharedBySource, withSharedWrappers } from './sharing.ts';

/** How the caller of a parse words its issues. An error map isn't told. */
const wordsOfCall = new WeakMap<z.core.$ZodRawIssue, z.core.$ZodErrorMap>();

/** A choice that nobody has made is no wrong option: it has the words that a mistyped text would have. */
function wordAsText(issue: z.core.$ZodRawIssue): string | undefined {
  noteReceived(issue);
  if (typeof issue.input === 'string') return undefined;
  const ofText = { ...issue, code: 'invalid_type', expected: 'string' } as const;
  const { customError, localeError } = z.config();
  for (const word of [wordsOfCall.get(issue), customError, localeError]) {
    const message = util.unwrapMessage(word?.(ofText));
    if (message !== undefined) return message;
  }
  return undefined;
}

const Choice = $constructor<z.ZodEnum>('Choice', (inst, def) => {
  z.ZodEnum.init(inst, def);
  // zod 4.6: its own give a plain enumeration.
  const { extract, exclude } = inst;
  Object.assign(inst, {
    extract: (...cut: Parameters<typeof extract>) => new Choice(extract(...cut).def),
    exclude: (...cut: Parameters<typeof exclude>) => new Choice(exclude(...cut).def),
  });
  const { parse } = inst._zod;
  inst._zod.parse = (payload, context: z.core.ParseContextInternal<z.core.$ZodIssue>) => {
    const found = payload.issues.length;
    const read = parse(payload, context);
    const issue = payload.issues[found];
    if (issue && context.error) wordsOfCall.set(issue, context.error);
    return read;
  };
});

const choiceOf = sharedBySource(
  (values: readonly string[]) =>
    new Choice({ type: 'enum', entries: Object.fromEntries(values.map((value) => [value, value])), error: wordAsText }),
);

/** One text of a closed list. Its issues tell an absent value, a wrong type and a text that is not listed apart. */
export const oneOf = <const Values extends readonly string[]>(values: Values) =>
  choiceOf(values) as z.ZodEnum<z.core.util.ToEnum<Values[number]>>;

const SharedFlag = withSharedWrappers('SharedFlag', z.ZodBoolean);

/** True or false. */
export const flag = new SharedFlag({ type: 'boolean', error: noteReceived });
