// Lists and maps that stop reading a hopeless value. zod 4.6: its own collect every issue and hand them on as the
// arguments of one call, which takes seconds and overflows the stack on a request of a few hundred kilobytes.
import * as z from 'zod';
import { $constructor, util } from 'zod/v4/core';
import { noteReceived, readRaw, sizeBetween, UNBOUNDED } from './checks.ts';
import { oneOf } from './choices.ts';
import { sharedBySource } from './sharing.ts';
import { text } from './texts.ts';
import type { List } from './types.ts';

/** The issue at which a list, a map or a rule stops reading. */
export const MAX_ISSUES = 1000;

type Reading = z.core.ParsePayload;
type Context = z.core.ParseContextInternal;

/** A refused union counts with the issues of all its members, which it carries inside. */
function countOf(issue: z.core.$ZodRawIssue | z.core.$ZodIssue): number {
  return issue.code === 'invalid_union' ? issue.errors.flat().reduce((count, inner) => count + countOf(inner), 1) : 1;
}

/** Adds the issues of an entry to those of the whole, which has room for so many. Gives the room that is left. */
function handOn(issues: readonly z.core.$ZodRawIssue[], at: PropertyKey, whole: Reading, room: number): number {
  let left = room;
  for (const issue of issues) {
    left -= countOf(issue);
    // The rest stays unread, so the last issue must keep the rules around the whole from running.
    // No copy, for a choice knows the caller's words by the issue itself.
    Object.assign(issue, { path: [at, ...(issue.path ?? [])], ...(left <= 0 && { continue: undefined }) });
    whole.issues.push(issue);
    if (left <= 0) break;
  }
  return left;
}

const CappedList = $constructor<z.ZodArray, z.core.$ZodArrayDef>('CappedList', (schema, def) => {
  z.ZodArray.init(schema, def);
  const refuseType = schema._zod.parse;
  schema._zod.parse = (whole, context) => {
    if (!Array.isArray(whole.value)) return refuseType(whole, context);
    const items: unknown[] = whole.value.slice();
    whole.value = items;
    let room = MAX_ISSUES;
    for (let at = 0; at < items.length && room > 0; at += 1) {
      const { value, issues } = readRaw(def.element, items[at], context);
      items[at] = value;
      if (issues.length > 0) room = handOn(issues, at, whole, room);
    }
    return whole;
  };
});

const isList = ({ value }: Reading) => Array.isArray(value);

function listSize(min: number, max: number) {
  const size = sizeBetween<unknown[]>('array', min, max);
  // The size counts even when elements have the wrong type, which would silence an ordinary check.
  size._zod.def.when = isList;
  return size;
}

const newList = (element: z.ZodType, checks?: z.core.$ZodCheck<unknown[]>[]) =>
  new CappedList({ type: 'array', element, error: noteReceived, checks });
const unboundedList = sharedBySource((element: z.ZodType) => newList(element));

/** A list, perhaps with bounds on its size. The rules around it still run when it is too long. */
export const list = <Element extends z.ZodType>(element: Element, min = 0, max = UNBOUNDED) =>
  (min > 0 || max < UNBOUNDED ? newList(element, [listSize(min, max)]) : unboundedList(element)) as List<Element>;

function keyIssue(key: string, reading: Reading, context: Context): z.core.$ZodRawIssue {
  const issues = reading.issues.map((issue) => util.finalizeIssue(issue, context, z.config()));
  return {
    code: 'invalid_key',
    origin: 'record',
    issues,
    message: issues.find(({ code }) => code === 'custom')?.message,
    input: key,
    // As with fields: a broken pattern or bound lets the rules run, a text outside a closed list doesn't.
    continue: util.aborted(reading) ? undefined : true,
  };
}

// A key of a megabyte in the paths of a thousand issues would make an error too large to be written.
const LONGEST_KEY_IN_PATH = 1000;

const CappedMap = $constructor<z.ZodRecord, z.core.$ZodRecordDef>('CappedMap', (schema, def) => {
  z.ZodRecord.init(schema, def);
  const refuseType = schema._zod.parse;
  schema._zod.parse = (whole, context) => {
    const sent = whole.value;
    if (!util.isPlainObject(sent)) return refuseType(whole, context);
    const entries: Record<string, unknown> = {};
    whole.value = entries;
    let room = MAX_ISSUES;
    for (const sentKey of Object.keys(sent)) {
      if (room <= 0) break;
      const key = readRaw(def.keyType, sentKey, context);
      const place = sentKey.slice(0, LONGEST_KEY_IN_PATH);
      if (key.issues.length > 0) {
        room = handOn([keyIssue(sentKey, key, context)], place, whole, room);
        if (room <= 0 || util.aborted(key)) continue;
      }
      // Written into the result, it would replace the prototype.
      if (sentKey === '__proto__' || key.value === '__proto__') continue;
      const { value, issues } = readRaw(def.valueType, sent[sentKey], context);
      entries[key.value as string] = value;
      if (issues.length > 0) room = handOn(issues, place, whole, room);
    }
    return whole;
  };
});

type SomeKeys<Key extends string> = z.ZodType<Key, Key> & z.core.$partial;

/** A map with any selection of the listed keys, or with keys that a schema takes. A bad key is an issue at that key. */
export function mapOf<Key extends string, Value extends z.ZodType>(
  keys: readonly Key[] | z.ZodEnum<{ [Name in Key]: Name }>,
  value: Value,
): z.ZodRecord<SomeKeys<Key>, Value>;
export function mapOf<Value extends z.ZodType>(key: z.ZodString, value: Value): z.ZodRecord<z.ZodString, Value>;
export function mapOf(keys: readonly string[] | z.ZodType<string, string>, valueType: z.ZodType): z.ZodType {
  const keyType = keys instanceof z.ZodType ? keys : oneOf(keys);
  return new CappedMap({ type: 'record', keyType, valueType, partial: true, error: noteReceived });
}

/** A map from any key to text, such as translations by language. */
export const textMap = mapOf(text(), text());

/** A map from any key to any value, for contents that the record leaves open. */
export const valueMap = mapOf(text(), z.unknown());

/** One field under many names, to be spread into a record. */
export const fields = <const Name extends string, Value extends z.ZodType>(names: readonly Name[], value: Value) =>
  Object.fromEntries(names.map((name) => [name, value])) as Record<Name, Value>;
