// Themes group the categories of a question. A language model makes them, or the author does.
import * as z from 'zod';
import { DEFAULT_LOCALE, type TextByLocale, zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { questionReference } from '../keys.ts';

export const surveyThemeTitleSources = ['ai', 'author'] as const;
export const surveyThemeStatuses = ['active', 'merged'] as const;

/** In each locale. */
export const SURVEY_THEME_TITLE_MAX = 120;
/** The most categories that one grouping step is given. */
export const SURVEY_THEME_INPUT_MAX = 200;

const controlOrFormat = /[\p{Cc}\p{Cf}]/u;

// Not typed as localized: the rule also runs when the default locale is missing.
const isThemeTitle = (titles: TextByLocale) =>
  !isBlank(titles[DEFAULT_LOCALE] ?? '') &&
  Object.values(titles).every((title) => title.length <= SURVEY_THEME_TITLE_MAX && !controlOrFormat.test(title));

/** One short line in each locale, without anything invisible such as a soft hyphen or a direction mark. */
export const zSurveyThemeTitle = zLocalized.refine(isThemeTitle);
export type SurveyThemeTitle = z.infer<typeof zSurveyThemeTitle>;

export const zSurveyTheme = z.object({
  id: zId,
  study_id: zId,
  question_id: questionReference,
  title: zSurveyThemeTitle,
  /** The title that the model gave. */
  ai_title: zSurveyThemeTitle.nullable(),
  title_source: oneOf(surveyThemeTitleSources),
  status: oneOf(surveyThemeStatuses),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type SurveyTheme = z.infer<typeof zSurveyTheme>;

const placement = z.object({ category_id: zId, theme_id: zId });

/** A category placed in a theme. */
export const zSurveyThemeCategory = placement.extend({ created_at: zTimestamp, updated_at: zTimestamp });
export type SurveyThemeCategory = z.infer<typeof zSurveyThemeCategory>;

export const zSurveyRenameThemeInput = z.object({ id: zId, title: zSurveyThemeTitle.nullable() });
export type SurveyRenameThemeInput = z.infer<typeof zSurveyRenameThemeInput>;

export const zSurveyMoveThemeCategoriesInput = z.object({
  category_ids: list(zId, 1, 200),
  /** Null takes them out of any theme. */
  theme_id: zId.nullable(),
});
export type SurveyMoveThemeCategoriesInput = z.infer<typeof zSurveyMoveThemeCategoriesInput>;

export const zSurveyMergeThemesInput = z.object({
  target_id: zId,
  /** The target may be among them. The service must skip it there, or it vanishes with its categories. */
  source_ids: list(zId, 1, 50),
});
export type SurveyMergeThemesInput = z.infer<typeof zSurveyMergeThemesInput>;

/** The placements that a merge yields. */
export const zSurveyMergedThemeCategories = list(placement, 0, 10_000);
export type SurveyMergedThemeCategories = z.infer<typeof zSurveyMergedThemeCategories>;

/** What the model is given to group the categories of a question. */
export const zSurveyThemeStepInput = z.object({
  /** Those that exist already. */
  themes: list(z.object({ id: zId, title: zSurveyThemeTitle }), 0, 1000),
  lease_ms: integer(0),
  categories: list(z.object({ id: zId, name: text(1, 400) }), 0, SURVEY_THEME_INPUT_MAX),
});
export type SurveyThemeStepInput = z.infer<typeof zSurveyThemeStepInput>;

const groupedIds = list(zId, 1, SURVEY_THEME_INPUT_MAX);
const intoExistingTheme = z.object({ theme_id: zId, title: z.null(), category_ids: groupedIds });
const intoNewTheme = z.object({ theme_id: z.null(), title: zSurveyThemeTitle, category_ids: groupedIds });

/** The model's answer to a grouping step. Nothing keeps it from naming a category in two groups. */
export const zSurveyThemeGroups = list(z.union([intoExistingTheme, intoNewTheme]), 0, SURVEY_THEME_INPUT_MAX);
export type SurveyThemeGroups = z.infer<typeof zSurveyThemeGroups>;
