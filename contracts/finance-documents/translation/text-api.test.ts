/*
 * Checks what a client of the text API is told about a request: accepted, or one error code. Each
 * case changes a valid request, parses it and turns the failure into its code with
 * translationApiErrorCode. Other tests look at the parsed value itself, and at failures built by
 * hand.
 */
import { expect, test } from 'vitest';
import type * as z from 'zod';
import { translationApiErrorCode } from './api-errors.ts';
import { zTranslationApiCreateTask, zTranslationApiQuickRequest } from './text-api.ts';

const request = { text: 'Привет', target_languages: ['de'] };

/**
 * The change replaces whole fields of the valid request, so a case names only what it is about.
 */
function answerTo(schema: z.ZodType, change: object) {
  const { error } = schema.safeParse({ ...request, ...change });
  return error ? translationApiErrorCode(error) : 'accepted';
}

// Cases with two faults fix which code wins: a bad text before an unsupported language, a control
// character before the length, and a malformed tag or an undeclared field before both.
test.each([
  ['the longest text between blanks', { text: ` ${'a'.repeat(50_000)}\r\n` }, 'accepted'],
  ['a tab and a line feed', { text: 'a\tb\nc' }, 'accepted'],
  ['a regional form of the source language', { target_languages: ['ru-RU'] }, 'accepted'],
  ['blanks only', { text: ' \n ' }, 'invalid_text'],
  ['a carriage return inside', { text: 'a\r\nb' }, 'invalid_text'],
  ['a text that is too long', { text: 'a'.repeat(50_001) }, 'text_too_long'],
  ['a control character in a text that is too long', { text: '\u007f'.repeat(50_001) }, 'invalid_text'],
  ['the source language', { target_languages: ['de', 'ru'] }, 'unsupported_language'],
  ['no text and the source language', { text: '', target_languages: ['ru'] }, 'invalid_text'],
  ['no language', { target_languages: [] }, 'invalid_request'],
  ['no text and a tag in capitals', { text: '', target_languages: ['DE'] }, 'invalid_request'],
  ['no text and an undeclared field', { text: '', tone: 'warm' }, 'invalid_request'],
])('a task with %s is answered as its client expects', (_, change, answer) =>
  expect(answerTo(zTranslationApiCreateTask, change)).toBe(answer),
);

// The reference fails because the quick request doesn't declare it and is strict.
test('a quick translation takes a shorter text and no reference', () => {
  expect(answerTo(zTranslationApiQuickRequest, { text: 'a'.repeat(2000) })).toBe('accepted');
  expect(answerTo(zTranslationApiQuickRequest, { text: 'a'.repeat(2001) })).toBe('text_too_long');
  expect(answerTo(zTranslationApiQuickRequest, { reference: 'order-7' })).toBe('invalid_request');
});

test('a request comes out trimmed, with each language once', () =>
  expect(zTranslationApiCreateTask.parse({ text: ' Привет\r', target_languages: ['de', 'en', 'de'] })).toEqual({
    text: 'Привет',
    target_languages: ['de', 'en'],
  }));

// Plain objects inherit a "constructor" member, so a careless lookup of the code by name would
// find something.
test('a failure without issues, or with a code that the API lacks, is an invalid request', () => {
  const issue = { code: 'custom' as const, path: [], message: '', params: { apiCode: 'constructor' } };
  expect(translationApiErrorCode({ issues: [] })).toBe('invalid_request');
  expect(translationApiErrorCode({ issues: [issue] })).toBe('invalid_request');
});
