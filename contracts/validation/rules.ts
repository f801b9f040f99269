// What the rules of many records ask.
import * as z from 'zod';
import { MAX_ISSUES } from './collections.ts';
import { isBlank } from './plain-text.ts';

/** Whether no value stands in a list twice, compared exactly. */
export const areDistinct = (values: readonly unknown[]) => new Set(values).size === values.length;

/** The rule that no two entries of a list have the same key. */
export const distinctBy =
  <Entry>(keyOf: (entry: Entry) => unknown) =>
  (entries: readonly Entry[]) =>
    areDistinct(entries.map(keyOf));

/** Whether two identifiers name one record: `zId` takes either letter case and keeps it. Null names none. */
export const sameId = (one: string | null | undefined, other: string | null | undefined) =>
  one != null && one.toLowerCase() === other?.toLowerCase();

/** Whether no record stands in a list of identifiers twice, in whatever letter case. */
export const areDistinctIds = distinctBy((id: string) => id.toLowerCase());

/** Whether the values are all there, or all null or absent. */
export const allOrNone = (...values: readonly unknown[]) =>
  values.every((value) => value == null) || values.every((value) => value != null);

/** Whether one of the values is there, and all others are null or absent. */
export const exactlyOne = (...values: readonly unknown[]) => values.filter((value) => value != null).length === 1;

type Texts = Readonly<Record<string, string>>;

/** Whether a text by locale says something in at least one of them. */
export const hasFilledText = (texts: Texts) => !Object.values(texts).every(isBlank);

/** The rule that a text by locale is too long in none of them. */
export const textsAtMost = (max: number) => (texts: Texts) => Object.values(texts).every(({ length }) => length <= max);

/** What a rule has found: its message alone, or with the place inside the record. */
type Finding = string | { message?: string; path?: PropertyKey[] };

/**
 * A rule that may find several things, such as one for each row: `.check(findings(function* (order) { yield … }))`.
 * Like a list it stops at its 1,000th issue.
 */
export const findings = <Value>(find: (value: Value) => Iterable<Finding>) =>
  z.check<Value>(({ value, issues }) => {
    let found = 0;
    for (const finding of find(value)) {
      const { message, path = [] } = typeof finding === 'string' ? { message: finding } : finding;
      // A copy, for zod puts the names of the records around in front of it.
      issues.push({ code: 'custom', message, path: [...path], input: value, continue: true });
      found += 1;
      if (found === MAX_ISSUES) return;
    }
  });
