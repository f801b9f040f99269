/*
 * Checks the plural forms against `Intl.PluralRules`, then which tags have count words and which
 * error wins.
 */
import { expect, test } from 'vitest';
import { localizedSurveyServiceCount, surveyServiceCountData, surveyServiceCountLocale } from './count-words.ts';

/**
 * English and Russian have no nouns in this table, so they are left out.
 */
const counted = Object.entries(surveyServiceCountData).flatMap(([language, data]) =>
  data.rule === 'legacy' ? [] : [{ language, forms: data.minutes }],
);

test.each(counted)("the plurals of $language agree with Unicode's", ({ language, forms: [one, few, many] }) => {
  const rules = new Intl.PluralRules(language);
  // Any category besides these two falls back to `many`: 5 is "many" in Polish but "other" in
  // Czech.
  const nouns: Partial<Record<Intl.LDMLPluralRule, string>> = { one, few };
  const counts = Array.from({ length: 2500 }, (_, index) => index + 1);
  expect(counts.map((count) => localizedSurveyServiceCount(count, 'minutes', language))).toEqual(
    counts.map((count) => `${count} ${nouns[rules.select(count)] ?? many}`),
  );
});

// The count is checked before the tag, so 0 in "xx" reports the count.
test.each([
  [0, 'xx', 'survey_service_template_invalid'],
  [1, 'xx', 'survey_service_count_locale_unsupported'],
  [1, 'ru', 'survey_service_count_legacy_number'],
])('%d in %s fails with %s', (count, tag, code) => {
  expect(() => localizedSurveyServiceCount(count, 'questions', tag)).toThrow(code);
});

test.each([
  ['hi', 'hi'],
  ['es-419', 'es'],
  ['en-gb', 'en'],
  ['uz-Latn-AF', 'uz'],
  ['kk-CYRL-cn', 'kk'],
])('%s counts as %s', (tag, language) => expect(surveyServiceCountLocale(tag)).toBe(language));

// "uz-AF" fails for want of a script, while "uz-Latn-AF" above passes. The language itself must be
// in lower case.
test.each(['uz-AF', 'ky-cn', 'kk-CN', 'en-DE', 'hi-Latn', 'sr-Latn', 'EN', 'de-DE-1996', ''])(
  '"%s" has no count words',
  (tag) => {
    expect(() => surveyServiceCountLocale(tag)).toThrow('survey_service_count_locale_unsupported');
  },
);
