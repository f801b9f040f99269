/*
 * Checks the limits of theme titles and the choice between an existing and a new theme in a group.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zSurveyThemeGroups, zSurveyThemeTitle } from './themes.ts';

// Length is counted in UTF-16 units: 61 emoji make 122, over the limit of 120. Only the English
// title may not be blank.
testChanges('a theme title', zSurveyThemeTitle, { en: 'Price and value' }, [
  [{ ru: 'я'.repeat(120), 'sr-Latn': '' }, []],
  [{ ru: 'я'.repeat(121) }, ['custom']],
  [{ en: '😀'.repeat(61) }, ['custom']],
  [{ en: ' ', ru: 'Цена' }, ['custom']],
  [{ en: 'Price\nand value' }, ['custom']],
  [{ ru: 'Це\u200bна' }, ['custom']],
  [{ en: 'Price\u{e0041}' }, ['custom']],
]);

// The refinement also runs on a missing English title, hence two issues.
test('a theme title without English breaks the rule of localized texts and its own', () =>
  expect(issuesOf(zSurveyThemeTitle, { ru: 'Цена' })).toEqual([
    'перевод обязателен для базовой локали "en"',
    'custom',
  ]));

// Exactly one of the two must be null.
test.each([
  [id, null, true],
  [null, { en: 'Price' }, true],
  [id, { en: 'Price' }, false],
  [null, null, false],
])('a group into the theme %s with the title %o is taken: %s', (theme_id, title, isTaken) =>
  expect(zSurveyThemeGroups.safeParse([{ theme_id, title, category_ids: [id] }]).success).toBe(isTaken),
);
