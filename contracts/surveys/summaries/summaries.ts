// The few points in which a language model sums up a wave or a study, each backed by a theme and its quotes.
import * as z from 'zod';
import { zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinct, flag, integer, list, text } from '../../validation/vocabulary.ts';
import { questionReference } from '../keys.ts';
import { zSurveyLocale } from '../locales.ts';

export const SURVEY_SUMMARY_MAX_POINTS = 5;
export const SURVEY_SUMMARY_MIN_INTERVIEWS = 5;
/** Between two builds of a summary. */
export const SURVEY_SUMMARY_COOLDOWN_MINUTES = 10;
/** The fraction by which the number of interviews must have grown since the last build to call for another. */
export const SURVEY_SUMMARY_REBUILD_GROWTH = 0.2;
/** The longest text of a point. */
export const SURVEY_SUMMARY_POINT_MAX = 240;
export const SURVEY_SUMMARY_QUOTES_PER_POINT = 4;
/** The input bounds only the themes of all questions together. */
export const SURVEY_SUMMARY_THEMES_PER_QUESTION = 8;
export const SURVEY_SUMMARY_QUOTES_PER_THEME = 4;
/** The longest text of a quote. */
export const SURVEY_SUMMARY_QUOTE_MAX = 400;

const MAX_QUESTIONS = 64;

/** Summaries and translated answers are in the platform's content locales, not in the survey's own. */
export const zSurveySummaryLocale = zLocale;
export type SurveySummaryLocale = z.infer<typeof zSurveySummaryLocale>;

export const zSurveySummaryInputQuote = z.object({
  id: zId,
  answer_id: zId,
  /** The language that the quote is in. */
  locale: zSurveyLocale,
  text: text(1, SURVEY_SUMMARY_QUOTE_MAX),
});
export type SurveySummaryInputQuote = z.infer<typeof zSurveySummaryInputQuote>;

export const zSurveySummaryInputTheme = z.object({
  id: zId,
  question_id: questionReference,
  title: text(1, 240),
  /** How many respondents share the theme. */
  people: integer(1),
  quotes: list(zSurveySummaryInputQuote, 1, SURVEY_SUMMARY_QUOTES_PER_THEME),
});
export type SurveySummaryInputTheme = z.infer<typeof zSurveySummaryInputTheme>;

export const zSurveySummaryInputQuestion = z.object({
  id: questionReference,
  text: text(1, 2000),
  /** How many respondents were asked. */
  base: integer(0),
  answered: integer(0),
  skipped: integer(0),
});
export type SurveySummaryInputQuestion = z.infer<typeof zSurveySummaryInputQuestion>;

/** The material that the model is given. */
export const zSurveySummaryInput = z
  .object({
    /** The language that the summary is to be written in. */
    locale: zSurveySummaryLocale,
    questions: list(zSurveySummaryInputQuestion, 1, MAX_QUESTIONS),
    themes: list(zSurveySummaryInputTheme, 1, MAX_QUESTIONS * SURVEY_SUMMARY_THEMES_PER_QUESTION),
  })
  .refine(({ questions, themes }) => {
    const asked = new Set(questions.map((question) => question.id));
    return areDistinct(themes.map((theme) => theme.id)) && themes.every((theme) => asked.has(theme.question_id));
  }, 'Theme outside the questions');
export type SurveySummaryInput = z.infer<typeof zSurveySummaryInput>;

/** The request to build a summary, by the worker that holds the claim. */
export const zSurveySummaryRequest = z.object({ claim_id: zId, input: zSurveySummaryInput });
export type SurveySummaryRequest = z.infer<typeof zSurveySummaryRequest>;

export const zSurveySummaryPoint = z.object({
  text: text(1, SURVEY_SUMMARY_POINT_MAX),
  theme_id: zId,
  quote_ids: list(zId, 1, SURVEY_SUMMARY_QUOTES_PER_POINT),
});
export type SurveySummaryPoint = z.infer<typeof zSurveySummaryPoint>;

export const zSurveySummaryPoints = list(zSurveySummaryPoint, 1, SURVEY_SUMMARY_MAX_POINTS);
export type SurveySummaryPoints = z.infer<typeof zSurveySummaryPoints>;

export const zSurveySummaryResponse = z.object({
  status: z.literal('saved'),
  summary_id: zId,
  points: zSurveySummaryPoints,
});
export type SurveySummaryResponse = z.infer<typeof zSurveySummaryResponse>;

/** Whether a worker may build a summary now: only "claimed" lets it. "few" means too few interviews. */
export const zSurveySummaryClaim = z.discriminatedUnion('status', [
  z.object({ status: z.literal('few') }),
  z.object({ status: z.literal('current'), summary_id: zId }),
  z.object({ status: z.literal('cooldown'), retry_at: zTimestamp }),
  z.object({ status: z.literal('claimed'), claim_id: zId, summary_id: zId }),
]);
export type SurveySummaryClaim = z.infer<typeof zSurveySummaryClaim>;

/** A summary as it is stored. */
export const zSurveySummary = z.object({
  id: zId,
  study_id: zId,
  wave_id: zId,
  /** It covers the whole study, not just its wave. */
  study_wide: flag,
  locale: text(),
  /** Null until it is built. */
  points: list(zSurveySummaryPoint).nullable(),
  /** How many were counted at the build. */
  interviews: integer(0).nullable(),
  built_at: zTimestamp.nullable(),
  reviewed_at: zTimestamp.nullable(),
  claimed_at: zTimestamp.nullable(),
  retry_after: zTimestamp.nullable(),
});
export type SurveySummary = z.infer<typeof zSurveySummary>;
