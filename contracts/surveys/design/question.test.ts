/*
 * Checks that a question is reduced to the texts of exactly one locale, and that a gap throws
 * instead of borrowing from another locale.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { type SurveyQuestion, surveyQuestionContext } from './question.ts';

/**
 * Only English is complete: German has no label, French no wording. The alternate must not reach
 * the result.
 */
const question: SurveyQuestion = {
  id: 'pick',
  kind: 'single_choice',
  wording: { en: { text: 'Which one?', alternate: 'Your pick?' }, de: { text: 'Welches?' } },
  collect_until_exhausted: false,
  options: [{ id: 'tea', labels: { en: 'Tea', fr: 'Thé' } }],
};

test('a question is narrowed to one locale', () => {
  expect(surveyQuestionContext(question, 'en')).toEqual({
    id: 'pick',
    text: 'Which one?',
    kind: 'single_choice',
    options: [{ id: 'tea', label: 'Tea' }],
    allow_other: false,
  });
  expect(surveyQuestionContext({ ...question, allow_other: true }, 'en').allow_other).toBe(true);
});

// "en-GB" does not fall back to "en".
test.each([
  ['fr', 'its wording'],
  ['de', 'a label'],
  ['en-GB', 'both'],
])('it fails in %s, which lacks %s', (locale) => {
  expect(() => surveyQuestionContext(question, locale)).toThrow(z.ZodError);
});
