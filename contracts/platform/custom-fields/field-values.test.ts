/*
 * Checks custom field values at two levels. `customFieldValueIssue` judges a value by its field's
 * rules and gives one issue or null, while `zStructuredCustomFieldValue` knows no field and
 * refuses only what exceeds the widest bounds.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { id, otherId } from '../../testing/samples.ts';
import type { StructuredCustomFieldType } from './field-rules.ts';
import { type CustomFieldValueIssue, customFieldValueIssue, zStructuredCustomFieldValue } from './field-values.ts';

/**
 * The rules skip `zCustomFieldRules`, which would refuse options or a reference kind on a text
 * field. One set can serve every type because each judge reads only the rules it needs.
 */
const judge = (type: StructuredCustomFieldType, value: unknown, required = true) =>
  customFieldValueIssue({ type, required, options: ['red', 'blue'], reference_kind: 'deal' }, value);

/**
 * The endings run from 10 upwards, so up to 90 ids stay distinct and as long as the sample. With
 * 51 of them, only the count can be at fault.
 */
const ids = (count: number) => Array.from({ length: count }, (_, at) => id.slice(0, -2) + (10 + at));

// Length is tested before blankness: eleven blanks are a bad date, though ten count as empty
// below. A select given a list answers "option", since its judge has no separate type issue.
test.each<[StructuredCustomFieldType, string, CustomFieldValueIssue | null, unknown]>([
  ['text', '1,000 letters', null, 'a'.repeat(1000)],
  ['text', '1,001 blanks', 'length', ' '.repeat(1001)],
  ['text', 'a number', 'type', 1],
  ['longtext', '16,000 letters', null, 'a'.repeat(16_000)],
  ['longtext', '16,001 letters', 'length', 'a'.repeat(16_001)],
  ['date', 'a leap day', null, '2024-02-29'],
  ['date', 'a leap day of another year', 'date', '2025-02-29'],
  ['date', 'the year 0', 'date', '0000-01-01'],
  ['date', 'eleven blanks', 'date', ' '.repeat(11)],
  ['number', 'zero', null, 0],
  ['number', 'the empty text', 'type', ''],
  ['number', 'an infinity', 'type', Number.POSITIVE_INFINITY],
  ['link', '2,048 characters', null, 'https://example.com/'.padEnd(2048, 'a')],
  ['link', '2,049 characters', 'url', 'https://example.com/'.padEnd(2049, 'a')],
  ['link', 'a script', 'url', 'javascript:alert(1)'],
  ['checkbox', 'false', null, false],
  ['checkbox', 'a text', 'type', 'true'],
  ['select', 'an option', null, 'red'],
  ['select', 'another letter case', 'option', 'Red'],
  ['select', 'an empty list', 'option', []],
  ['multiselect', 'two options', null, ['blue', 'red']],
  ['multiselect', 'one option twice', 'option', ['red', 'red']],
  ['multiselect', 'the empty text', 'option', ''],
  ['checklist', 'an item that is no option', 'option', ['red', 'green']],
  ['entity', 'a record of its kind', null, { kind: 'deal', id }],
  ['entity', 'a record of another kind', 'reference', { kind: 'company', id }],
  ['entity', 'an extra field', 'reference', { kind: 'deal', id, name: 'Deal' }],
  ['file', '50 files', null, ids(50)],
  ['file', '51 files', 'reference', ids(51)],
  ['file', 'a name among its files', 'reference', [otherId, 'report.pdf']],
])('a required %s field answers %s with %s', (type, _, issue, value) => expect(judge(type, value)).toBe(issue));

// Null and undefined are caught before the type's judge runs; blank texts and empty lists are
// caught inside it.
test.each<[StructuredCustomFieldType, unknown]>([
  ['text', ' \n'],
  ['date', ' '.repeat(10)],
  ['link', ''],
  ['select', ' '],
  ['checklist', []],
  ['file', []],
  ['checkbox', null],
  ['entity', undefined],
])('to a %s field %j is empty, which only a required one minds', (type, value) =>
  expect([judge(type, value), judge(type, value, false)]).toEqual(['required', null]),
);

test.each([
  ['the longest text', 'a'.repeat(16_000)],
  ['the longest list', Array(100).fill('a'.repeat(200))],
  ['a reference', { kind: 'contact', id }],
  ['a fraction', -1.5],
])('%s can be sent', (_, value) => expect(zStructuredCustomFieldValue.parse(value)).toEqual(value));

// `JSON.parse` overflows -1e999 to negative infinity. The number schema lets it through so that
// the refinement can name the issue.
test.each([
  ['a longer text', 'a'.repeat(16_001)],
  ['a longer list', Array(101).fill('a')],
  ['a longer item', ['a'.repeat(201)]],
  ['an infinite number', JSON.parse('-1e999')],
])('%s is refused by the transport rule', (_, value) =>
  expect(issuesOf(zStructuredCustomFieldValue, value)).toEqual(['invalid_field_transport_value']),
);
