/*
 * Holds the vocabulary to what a caller sees of it: which values pass, and which issues the others
 * get, at which path and in which order. Many tests go through `issues`, which writes an issue as
 * its path and code, or as the code alone when it concerns the whole value. An empty list
 * therefore means that the value passed, and one issue too many fails a test as surely as one too
 * few. A rule that always fails serves as a probe: "custom" in the list shows that it ran.
 */
import { afterEach, describe, expect, test } from 'vitest';
import * as z from 'zod';
import {
  absoluteLink,
  allOrNone,
  areDistinctIds,
  emailAddress,
  exactlyOne,
  fileName,
  findings,
  integer,
  list,
  mapOf,
  matching,
  nonBlank,
  oneOf,
  sameId,
  text,
  trimmedText,
} from './vocabulary.ts';

/** Where and how a value fails, or nothing when it passes. */
const issues = (schema: z.ZodType, value: unknown) =>
  schema.safeParse(value).error?.issues.map(({ code, path }) => [path.join('.'), code].filter(Boolean).join(' ')) ?? [];

test('counts a text in UTF-16 units, so an emoji is two', () => {
  expect(issues(text(2, 2), '😀')).toEqual([]);
  // Four units against a bound of 2. Counted in code points, the two emoji would pass.
  expect(issues(text(0, 2), '😀😀')).toEqual(['too_big']);
  expect(issues(text(2), 'a')).toEqual(['too_small']);
});

test('measures a trimmed text after trimming', () => {
  // The no-break space, the byte order mark and the line separator all count as white space for
  // `trim`. Three units remain, just the upper bound.
  expect(trimmedText(1, 3).parse('\u00a0\ufeff abc\u2028\n')).toBe('abc');
  expect(issues(trimmedText(1), ' \t ')).toEqual(['too_small']);
});

test('takes whole numbers of any size', () => {
  // 1e20 lies far beyond 2^53 − 1, where `safeInteger` would refuse it.
  expect(issues(integer(), 1e20)).toEqual([]);
  expect(issues(integer(), 0.5)).toEqual(['invalid_type']);
  expect([-1, 0, 9, 10].map((value) => issues(integer(0, 9), value))).toEqual([['too_small'], [], [], ['too_big']]);
});

test('takes e-mail addresses, and refuses a text of megabytes without running out of stack', () => {
  expect(issues(emailAddress(), 'ann@example.com')).toEqual([]);
  expect(issues(emailAddress(), 'ann@')).toEqual(['invalid_format']);
  // The length check comes first and leaves `too_big`, on which the check of the form returns
  // without trying its pattern. Hence one issue and not two.
  expect(issues(emailAddress(), `ann@${'a.'.repeat(5_000_000)}`)).toEqual(['too_big']);
});

test('tells an absent, a mistyped and an unlisted text apart', () => {
  const messages = [undefined, null, 5, [], 'X'].map(
    (value) => oneOf(['x', 'y']).safeParse(value).error?.issues[0]?.message,
  );
  // What isn't a text is worded as a wrong type. Only "X", a text that differs from an entry by
  // its letter case, is told the choices.
  expect(messages).toEqual([
    'Invalid input: expected string, received undefined',
    'Invalid input: expected string, received null',
    'Invalid input: expected string, received number',
    'Invalid input: expected string, received array',
    'Invalid option: expected one of "x"|"y"',
  ]);
});

describe('a choice that nobody has made is worded like a text that nobody has written', () => {
  // `z.config` merges into one configuration for the whole program. So `customError` must be named
  // to be cleared, or its words would reach the tests that follow.
  afterEach(() => z.config({ ...z.locales.en(), customError: undefined }));

  // The call's words may go by the field.
  const error: z.core.$ZodErrorMap = ({ code, path }) =>
    code === 'invalid_type' ? `${path}: please fill in` : undefined;
  const kind = oneOf(['x', 'y']);
  // `exclude` and `extract` each derive a new schema, here with x and y left, and it must word a
  // missing choice as `oneOf` does.
  const cut = [oneOf(['x', 'y', 'z']).exclude(['z']), oneOf(['x', 'y', 'z']).extract(['x', 'y'])] as const;
  const form = z.object({
    name: text(),
    kind,
    kinds: list(list(kind)),
    kindOf: mapOf(text(), kind),
    cut: z.tuple(cut),
  });
  // Six nulls, one for the plain text and five for choices at different depths: a field, a list in
  // a list, a map and both places of a tuple.
  const blank = { name: null, kind: null, kinds: [[null]], kindOf: { a: null }, cut: [null, null] };

  // The words of the call win over those of the program, and these over the language. `error`
  // answers only to the code `invalid_type`, so the last row also shows that a missing choice asks
  // for its words under that code.
  test.each<[string, z.core.$ZodConfig, z.core.ParseContext<z.core.$ZodIssue>, string]>([
    ['the language', z.locales.de(), {}, 'Ungültige Eingabe: erwartet string, erhalten null'],
    ['the program', { customError: () => 'Please fill in' }, {}, 'Please fill in'],
    ['the call', { customError: () => 'Please fill in' }, { error }, 'kind: please fill in'],
  ])('by %s', (_, config, call, words) => {
    z.config(config);
    const found = form.safeParse(blank, call).error?.issues ?? [];
    // The words of the call begin with the path, such as "kinds,0,0". Putting "kind" in its place
    // makes all six messages comparable.
    expect(found.map(({ message, path }) => message.replace(`${path}`, 'kind'))).toEqual(Array(6).fill(words));
    // Only the wording is borrowed: the issue itself keeps the code `invalid_value` and the list
    // of choices.
    expect(found.at(1)).toMatchObject({ code: 'invalid_value', received: 'null', values: ['x', 'y'] });
  });
});

test('reports a foreign key of a map at that key and keeps the order of the others', () => {
  const prices = mapOf(['s', 'm', 'l'], integer());
  expect(issues(prices, { s: 1, xl: 2 })).toEqual(['xl invalid_key']);
  // The keys come out as they were sent, not in the order of the list, and "m" may be absent.
  expect(Object.keys(prices.parse({ l: 3, s: 1 }))).toEqual(['l', 's']);
});

test('runs the rules of a record beside failed bounds and patterns, but not beside wrong types', () => {
  const record = z
    .strictObject({ size: integer(0, 5), name: text(0, 2), kind: oneOf(['a', 'b']), tags: list(z.string(), 0, 1) })
    .refine(() => false);
  const valid = { size: 1, name: '', kind: 'a', tags: [] };
  // 0.5 is still a number within the bounds, so a rule can work with it although the code says
  // `invalid_type`.
  expect(issues(record, { ...valid, size: 0.5 })).toEqual(['size invalid_type', 'custom']);
  expect(issues(record, { ...valid, name: 'long' })).toEqual(['name too_big', 'custom']);
  expect(issues(record, { ...valid, tags: ['', ''] })).toEqual(['tags too_big', 'custom']);
  expect(issues(record, { ...valid, more: 1 })).toEqual(['unrecognized_keys', 'custom']);
  // From here on the value breaks the type that the rule was written for, so the rule must not
  // run.
  expect(issues(record, { ...valid, kind: 'c' })).toEqual(['kind invalid_value']);
  expect(issues(record, { ...valid, tags: [1] })).toEqual(['tags.0 invalid_type']);
});

test('lets the rules run beside a key of a broken form, but not beside one outside a closed list', () => {
  const never = () => false;
  // "A" breaks the pattern but is a text like any other key, whereas a closed list makes the keys
  // part of the type.
  expect(issues(mapOf(matching(/^[a-z]$/), integer()).refine(never), { A: 1 })).toEqual(['A invalid_key', 'custom']);
  expect(issues(mapOf(['a'], integer()).refine(never), { A: 1 })).toEqual(['A invalid_key']);
});

test('refuses the key "__proto__" where it would refuse another, and drops it elsewhere', () => {
  // `JSON.parse` makes "__proto__" a key of its own. In an object literal it would set the
  // prototype instead.
  const sent = JSON.parse('{"__proto__":{}}');
  expect(issues(mapOf(['a'], z.unknown()), sent)).toEqual(['__proto__ invalid_key']);
  expect(issues(mapOf(matching(/^[a-z]$/), z.unknown()), sent)).toEqual(['__proto__ invalid_key']);
  expect(Object.getPrototypeOf(mapOf(text(), z.unknown()).parse(sent))).toBe(Object.prototype);
});

describe('a hopeless value', () => {
  // Each 0.5 gives `integer()` exactly one issue, so issues and entries can be counted alike.
  const wrong = Array(200_000).fill(0.5);
  const everyRow = findings((rows: number[]) => rows.map((_, at) => ({ path: [at] })));

  test.each<[string, z.ZodType, unknown]>([
    ['a list', list(integer()), wrong],
    ['lists in a list', list(list(integer())), [wrong, wrong]],
    ['a map', mapOf(text(), integer()), { ...wrong }],
    ['the keys of a map', mapOf(['a'], integer()), { ...wrong }],
  ])('is read up to the 1,000th issue of %s, and no rule sees the rest', async (_, field, value) => {
    // The rule throws if it is ever called, which would fail the test.
    const record = z.object({ field }).refine(() => expect.unreachable());
    // The limit has to hold on each of these ways through zod: the usual one, without generated
    // code, asynchronous and compiled.
    const results = [
      record.safeParse({ field: value }),
      record.safeParse({ field: value }, { jitless: true }),
      await record.safeParseAsync({ field: value }),
      z.compile(record).safeParse({ field: value }),
    ];
    expect(results.map(({ error }) => error?.issues.length)).toEqual([1000, 1000, 1000, 1000]);
  });

  const either = z.union([text(), list(text())]);
  // Each carries 100 issues: its own, one as a text and 98 as a list.
  const neither = Array(500).fill(wrong.slice(0, 98));

  // Ten entries of 100 issues reach the limit of 1,000, so ten of the 500 are reported. If a union
  // counted as one issue, all 500 would be.
  test.each<[string, z.ZodType, unknown]>([
    ['a list', list(either), neither],
    ['a map', mapOf(text(), either), { ...neither }],
    ['lists in a list', list(list(either)), neither.map((entry) => [entry])],
    ['unions in a list', list(z.union([list(either), text()])), neither.map((entry) => [entry])],
  ])('counts the issues inside the unions of %s', (_, schema, value) => expect(issues(schema, value)).toHaveLength(10));

  test('still tells that a list is too long, and loses nothing below the limit', () => {
    expect(issues(list(integer(), 0, 2), wrong).slice(0, 2)).toEqual(['too_big', '0 invalid_type']);
    // 999 issues are one short of the limit, so the rule still runs and its issue comes last.
    expect(
      issues(
        list(integer()).refine(() => false),
        wrong.slice(0, 999),
      ).at(-1),
    ).toBe('custom');
  });

  test('stops a rule that would find fault with every row', async () => {
    const record = z.object({ rows: list(z.number()).check(everyRow) });
    const { error } = await record.safeParseAsync({ rows: wrong });
    // Rows count from 0, so the 1,000th issue lies at row 999.
    expect(error?.issues.map(({ path }) => path.join('.')).slice(-2)).toEqual(['rows.998', 'rows.999']);
  });

  test('gives an error that can be written down, however long the key that its issues lie under', () => {
    const { error } = mapOf(text(), list(integer())).safeParse({ ['k'.repeat(1e6)]: wrong });
    // The message holds the issues as JSON. With the key written out under each of 1,000 issues it
    // would take 10^9 characters; this bound has room for the key only once.
    expect(error?.message.length).toBeLessThan(2e6);
  });

  test('is one issue for a pattern that would run out of stack', () => {
    const words = /^(?:[a-z]+\.)*$/;
    expect(issues(matching(words), 'a.'.repeat(10_000_000).concat('!'))).toEqual(['invalid_format']);
    // Four characters against a bound of 3: the pattern, which would fail as well, isn't tried.
    expect(issues(matching(words, text(0, 3)), '!!!!')).toEqual(['too_big']);
  });
});

test('tells its bounds, formats and vocabularies to JSON Schema, and compiles', () => {
  const record = z.object({
    name: nonBlank(trimmedText(1, 5)),
    count: integer(0),
    sizes: list(oneOf(['s', 'm']), 1, 2),
    prices: mapOf(['s'], integer()),
    site: absoluteLink(text(0, 50)),
    code: matching(/^[a-z]$/),
  });
  // A bound that wasn't given is left out, so `count` has a minimum and no maximum.
  expect(z.toJSONSchema(record, { io: 'input' }).properties).toEqual({
    name: { type: 'string', minLength: 1, maxLength: 5, pattern: '\\S' },
    count: { type: 'integer', minimum: 0 },
    sizes: { type: 'array', minItems: 1, maxItems: 2, items: { type: 'string', enum: ['s', 'm'] } },
    prices: {
      type: 'object',
      propertyNames: { type: 'string', enum: ['s'] },
      additionalProperties: { type: 'integer' },
    },
    site: { type: 'string', maxLength: 50, format: 'uri' },
    code: { type: 'string', pattern: '^[a-z]$' },
  });
  const compiled = z.compile(record, { strict: true });
  const valid = { name: ' a ', count: 0, sizes: ['s'], prices: {}, site: ' tg:a ', code: 'a' };
  // Name and link come out trimmed, and a map with a closed list of keys may be empty.
  expect(compiled.parse(valid)).toEqual({ ...valid, name: 'a', site: 'tg:a' });
  expect(issues(compiled, { ...valid, sizes: [] })).toEqual(['sizes too_small']);
});

// Dots are refused only where "." or ".." is the whole name.
test.each([
  ['plan..v2.pdf', true],
  ['...', true],
  ['..', false],
  ['.', false],
  ['a/b', false],
  ['a\\b', false],
  ['a\nb', false],
])('%j is the name of a file: %s', (name, isOne) => expect(fileName(text()).safeParse(name).success).toBe(isOne));

test('knows an identifier in either letter case, and fields that go together', () => {
  expect([sameId('aB', 'Ab'), sameId('a', 'b'), sameId(null, null)]).toEqual([true, false, false]);
  expect([areDistinctIds(['a', 'A']), areDistinctIds(['a', 'b'])]).toEqual([false, true]);
  // 0 and the empty text count as there: only null and undefined are absent.
  expect([allOrNone(0, ''), allOrNone(null, undefined), allOrNone(0, null)]).toEqual([true, true, false]);
  expect([exactlyOne(0, null, undefined), exactlyOne(0, ''), exactlyOne(null)]).toEqual([true, false, false]);
});
