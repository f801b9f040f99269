import * as z from 'zod';
import { zId, zPercent } from '../../base-calls/base-types.ts';
import { fields, flag, integer, list, oneOf, textMap } from '../../validation/vocabulary.ts';
import { segmentName } from '../keys.ts';
import { zSurveyLocale } from '../locales.ts';
import { answerText } from '../speech.ts';
import { zSurveyResultCell } from './cells.ts';
import { surveyThemeTitleSources } from './themes.ts';

/** The people who are counted for a question, and what they did with it. Nothing checks that the counts add up. */
export const questionCounts = fields(['denominator', 'answered', 'skipped', 'no_answer'], integer(0));

const categoryRow = z.object({
  id: zId,
  ids: list(zId, 1).optional(),
  label: answerText,
  people: integer(0),
  percentage: zPercent,
  source_answer_id: zId.nullable(),
  source_erased: flag.default(false),
});

const themeRow = z.object({
  id: zId,
  /** By locale. */
  title: textMap,
  title_source: oneOf(surveyThemeTitleSources),
  category_ids: list(zId, 1),
  people: integer(0),
  percentage: zPercent,
  categories: list(categoryRow, 1),
});

/** How many people of a cell answered, and how many of them fall into each category or theme. */
export const zSurveyTabulation = z.object({
  cell: zSurveyResultCell.extend({
    locale: zSurveyLocale.nullable(),
    segment: segmentName.nullable(),
    version_id: zId,
  }),
  ...questionCounts,
  group: oneOf(['category', 'theme']).default('category'),
  categories: list(categoryRow),
  themes: list(themeRow).default([]),
});
export type SurveyTabulation = z.infer<typeof zSurveyTabulation>;
