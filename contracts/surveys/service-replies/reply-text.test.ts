/*
 * Checks how a template becomes the text of a reply: which nouns follow the counts, how the brand
 * is inserted, and what is refused with which error.
 */
import { expect, test } from 'vitest';
import { surveyServiceText } from './reply-text.ts';

// Without a renderer German gets English nouns; "localized_v1" gives it its own. English and
// Russian read the same way with or without it.
test.each([
  [12, 1, 'ru', undefined, 'двенадцать вопросов, одну минуту'],
  [2, 22, 'ru-RU', 'localized_v1', 'два вопроса, двадцать две минуты'],
  [21, 11, 'ru', undefined, 'двадцать один вопрос, одиннадцать минут'],
  [12, 1, 'en', undefined, 'twelve questions, one minute'],
  [1, 21, 'en', 'localized_v1', 'one question, twenty one minutes'],
  [12, 1, 'de', undefined, '12 questions, 1 minute'],
  [12, 1, 'de', 'localized_v1', '12 Fragen, 1 Minute'],
  [22, 12, 'pl', 'localized_v1', '22 pytania, 12 minut'],
])('%d questions and %d minutes in %s with the renderer %s are "%s"', (questions, minutes, locale, renderer, text) => {
  expect(surveyServiceText('{questions}, {minutes}', '', questions, minutes, locale, renderer)).toBe(text);
});

// "$&" in a brand must come out literally, though `String.replace` gives it a meaning in a
// replacement string. A placeholder inside the brand is filled in as well, and a text of exactly
// 1000 characters still passes.
test.each([
  ['{brand}: {n} in {m}. {brand}!', 'Tallora', 'Tallora: 3 in 10. Tallora!'],
  ['Hello from {brand}', "$& $' Co", "Hello from $& $' Co"],
  ['{brand}', 'Top {n}', 'Top 3'],
  ['{brand}'.repeat(20), '{n}'.repeat(50), '3'.repeat(1000)],
])('the template "%s" takes the brand "%s"', (template, brand, text) => {
  expect(surveyServiceText(template, brand, 3, 10, 'en')).toBe(text);
});

// The last row would make 35 billion characters, so the refusal has to come before the whole text
// is built.
test.each([
  ['a placeholder in another case', '{Brand}', 'Tallora'],
  ['a brace in the brand', '{brand}', ':-}'],
  ['nothing but white space', ' {brand} ', ''],
  ['1001 characters', '{brand}!', 'a'.repeat(1000)],
  ['gigabytes', '{brand}'.repeat(70_000), 'a'.repeat(500_000)],
])('a text with %s is refused', (_, template, brand) => {
  expect(() => surveyServiceText(template, brand, 3, 10, 'en')).toThrow('survey_service_template_invalid');
});

// The template has no placeholder, yet all arguments are checked. The last two rows also have the
// bad count 0 but report the locale and the renderer, so those are checked first.
test.each([
  [0, 10, 'en', undefined, 'survey_service_template_invalid'],
  [3, 0, 'de', 'localized_v1', 'survey_service_template_invalid'],
  [0, 10, 'en-DE', 'localized_v1', 'survey_service_count_locale_unsupported'],
  [0, 10, 'en', '', 'survey_service_count_renderer_invalid'],
])(
  'even "Hello" fails for %d questions, %d minutes, %s and the renderer %j',
  (questions, minutes, locale, renderer, code) => {
    expect(() => surveyServiceText('Hello', '', questions, minutes, locale, renderer)).toThrow(code);
  },
);
