/*
 * Checks how bodies of the translation API are held against the contract that their path selects.
 * The checker answers null for a body that fits, and otherwise the matched pattern with a list of
 * issues, each a place and a code. List positions appear as "*", which lets equal faults in
 * different entries fall together. The later tests pin the limits on how much is read and told.
 */
import { afterEach, expect, test } from 'vitest';
import * as z from 'zod';
import { at, id } from '../../testing/samples.ts';
import { checkTranslationApiContract, zTranslationApiDocumentDetail } from './document-api.ts';

const state = { target_lang: 'de', status: 'running', progress: 0.5 };
/**
 * Valid as it stands, so each issue in a test comes from what that test changes.
 */
const document = {
  id,
  filename: 'offer.docx',
  source_format: 'docx',
  source_lang: 'ru',
  is_legal: false,
  status: 'done',
  created_at: at,
  jobs: [state],
};

/**
 * Gives undefined, not an empty list, when the body fits.
 */
const issuesOfList = (body: unknown) =>
  checkTranslationApiContract('/api/documents', body)?.issues.map(({ at, code }) => `${at} ${code}`);

// The locale is global to zod, so one left on Russian would carry over into later tests.
afterEach(() => void z.config(z.locales.en()));

// The text body fits none of these contracts, which makes the checker reveal the pattern it chose.
// "jobs" directly after the list path is taken as an id.
test.each([
  ['/api/documents', '/api/documents'],
  ['/api/documents/', '/api/documents'],
  ['/api/documents?next=/a/b?c', '/api/documents'],
  ['/api/documents/jobs', '/api/documents/:id'],
  ['/api/documents/7/jobs?all', '/api/documents/:id/jobs'],
  ['/api/documents/7/translate', '/api/documents/:id/translate'],
  ['/api/documents/7/', undefined],
  ['/api/documents#top', undefined],
  ['/api/tasks', undefined],
])('the path %s has the contract %s', (path, pattern) =>
  expect(checkTranslationApiContract(path, 'no body')?.pattern).toBe(pattern),
);

// By default a zod object strips unknown keys when parsing, so the last check guards the extra
// fields at both levels.
test('a body keeps its contract, and its undeclared fields too', () => {
  const richer = { ...document, owner: 'Ana', jobs: [{ ...state, eta: 3 }] };
  expect(checkTranslationApiContract('/api/documents', [richer])).toBeNull();
  expect(checkTranslationApiContract('/api/documents', [])).toBeNull();
  expect(zTranslationApiDocumentDetail.parse(richer)).toEqual(richer);
});

test.each(['en', 'ru'] as const)('each fault has its kind, also when zod speaks %s', (language) => {
  z.config(z.locales[language]());
  const changes = [
    { status: undefined },
    { source: 7 },
    { status: 'lost' },
    { id: 'seven', created_at: 'today' },
    { filename: '', word_count: 1.5 },
    { jobs: [state, { ...state, progress: 2 }] },
  ];
  // Six changed documents give eight issues, as two of them have two faults each. A missing field
  // and one of the wrong type share a code, while an unknown word in an enum has its own.
  expect(issuesOfList(changes.map((change) => ({ ...document, ...change })))).toEqual([
    '*.status invalid_type',
    '*.source invalid_type',
    '*.status invalid_enum_value',
    '*.id invalid_string',
    '*.created_at invalid_string',
    '*.filename too_small',
    '*.word_count invalid_type',
    '*.jobs.*.progress too_big',
  ]);
});

test.each([
  ['/api/documents', document],
  ['/api/documents/7', []],
])('a body of the wrong shape for %s is one issue at the root', (path, body) =>
  expect(checkTranslationApiContract(path, body)?.issues).toEqual([{ at: '', code: 'invalid_type' }]),
);

// Repeats must not use up the room for issues, or the last document's fault would be lost.
test('the same faults in many documents are told once and hide no later one', () =>
  expect(issuesOfList([...Array(200).fill({}), { ...document, status: 'lost' }])).toEqual([
    ...(issuesOfList([{}]) ?? []),
    '*.status invalid_enum_value',
  ]));

// The list has just 21 entries, but 20 × 330 = 6600 empty jobs lie inside, so the cut-off cannot
// go by entries alone.
test('a hopeless body is not read to its end, however few entries hold its faults', () => {
  const hopeless = Array(20).fill({ ...document, jobs: Array(330).fill({}) });
  expect(issuesOfList([...hopeless, { ...document, status: 'lost' }])).not.toContain('*.status invalid_enum_value');
});

test('only the first twenty different faults are told', () => {
  const everyField = (value: unknown) =>
    Object.fromEntries(Object.keys(zTranslationApiDocumentDetail.shape).map((field) => [field, value]));
  const issues = issuesOfList([everyField({}), everyField('')]);
  expect(issues).toHaveLength(20);
  // Depends on the order and number of the schema's fields, so adding or moving one may change
  // which issue comes twentieth.
  expect(issues?.at(-1)).toBe('*.source invalid_enum_value');
});
