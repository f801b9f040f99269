import { expect, test } from 'vitest';
import { z } from 'zod';
import { emailAddress, integer, list, mapOf, oneOf, text, trimmedText } from './vocabulary.ts';

/** Where and how a value fails, or nothing when it passes. */
const issues = (schema: z.ZodType, value: unknown) =>
  schema.safeParse(value).error?.issues.map(({ code, path }) => [path.join('.'), code].filter(Boolean).join(' ')) ?? [];

test('counts a text in UTF-16 units, so an emoji is two', () => {
  expect(issues(text(2, 2), '😀')).toEqual([]);
  expect(issues(text(0, 2), '😀😀')).toEqual(['too_big']);
  expect(issues(text(2), 'a')).toEqual(['too_small']);
});

test('measures a trimmed text after trimming', () => {
  expect(trimmedText(1, 3).parse('\u00a0\ufeff abc\u2028\n')).toBe('abc');
  expect(issues(trimmedText(1), ' \t ')).toEqual(['too_small']);
});

test('takes whole numbers of any size', () => {
  expect(issues(integer(), 1e20)).toEqual([]);
  expect(issues(integer(), 0.5)).toEqual(['invalid_type']);
  expect([-1, 0, 9, 10].map((value) => issues(integer(0, 9), value))).toEqual([['too_small'], [], [], ['too_big']]);
});

test('takes e-mail addresses, and refuses a text of megabytes without running out of stack', () => {
  expect(issues(emailAddress(), 'ann@example.com')).toEqual([]);
  expect(issues(emailAddress(), 'ann@')).toEqual(['invalid_format']);
  expect(issues(emailAddress(), `ann@${'a.'.repeat(5_000_000)}`)).toEqual(['too_big']);
});

test('tells an absent, a mistyped and an unlisted text apart', () => {
  const messages = [undefined, null, 5, [], 'X'].map(
    (value) => oneOf(['x', 'y']).safeParse(value).error?.issues[0]?.message,
  );
  expect(messages).toEqual([
    'Invalid input: expected string, received undefined',
    'Invalid input: expected string, received null',
    'Invalid input: expected string, received number',
    'Invalid input: expected string, received array',
    'Invalid option: expected one of "x"|"y"',
  ]);
});

test('reports a foreign key of a map at that key and keeps the order of the others', () => {
  const prices = mapOf(['s', 'm', 'l'], integer());
  expect(issues(prices, { s: 1, xl: 2 })).toEqual(['xl invalid_key']);
  expect(Object.keys(prices.parse({ l: 3, s: 1 }))).toEqual(['l', 's']);
});

test('runs the rules of a record beside failed bounds and patterns, but not beside wrong types', () => {
  const record = z
    .strictObject({ size: integer(0, 5), name: text(0, 2), kind: oneOf(['a', 'b']), tags: list(z.string(), 0, 1) })
    .refine(() => false);
  const valid = { size: 1, name: '', kind: 'a', tags: [] };
  expect(issues(record, { ...valid, size: 0.5 })).toEqual(['size invalid_type', 'custom']);
  expect(issues(record, { ...valid, name: 'long' })).toEqual(['name too_big', 'custom']);
  expect(issues(record, { ...valid, tags: ['', ''] })).toEqual(['tags too_big', 'custom']);
  expect(issues(record, { ...valid, more: 1 })).toEqual(['unrecognized_keys', 'custom']);
  expect(issues(record, { ...valid, kind: 'c' })).toEqual(['kind invalid_value']);
  expect(issues(record, { ...valid, tags: [1] })).toEqual(['tags.0 invalid_type']);
});
