// A language model drafts a questionnaire, checks a question or rephrases it. Its answers are read strictly.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { zTranslationQuestionKind } from '../../finance-documents/translation/survey-items.ts';
import {
  distinctBy,
  flag,
  integer,
  list,
  modelId,
  oneOf,
  text,
  tokenPrice,
  writtenText,
} from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';

/** The longest research goal, in characters. */
export const SURVEY_GOAL_MAX = 1000;
/** The longest brand in a request for a draft, in characters. */
export const SURVEY_AUTHOR_BRAND_MAX = 120;
export const SURVEY_DRAFT_MIN_QUESTIONS = 3;
export const SURVEY_DRAFT_MAX_QUESTIONS = 8;

export const researchGoal = writtenText(SURVEY_GOAL_MAX);
export const questionText = writtenText(1000);
const shortText = writtenText(200);
const alternates = list(questionText, 2, 2);

/** The bounds and prices of the authoring model's calls. */
export const zSurveyAuthorPolicy = z.strictObject({
  enabled: flag,
  model: modelId,
  input_microusd_per_token: tokenPrice,
  output_microusd_per_token: tokenPrice,
  max_input_bytes: integer(1024, 65_536),
  max_output_tokens: integer(256, 8192),
  per_call_timeout_ms: integer(1000, 100_000),
});
export type SurveyAuthorPolicy = z.infer<typeof zSurveyAuthorPolicy>;

const call = { request_id: zId, model: modelId, locale: zSurveyLocale };

export const zSurveyAuthorRequest = z.discriminatedUnion('task', [
  z.strictObject({ task: z.literal('draft'), ...call, goal: researchGoal, brand: text(0, SURVEY_AUTHOR_BRAND_MAX) }),
  z.strictObject({ task: z.literal('check'), ...call, question: questionText }),
  z.strictObject({ task: z.literal('rephrase'), ...call, question: questionText }),
]);
export type SurveyAuthorRequest = z.infer<typeof zSurveyAuthorRequest>;

const readDifferently = distinctBy((option: string) => option.trim().toLowerCase());

/** One question of a questionnaire that the model has drafted. */
export const zSurveyDraftQuestion = z
  .strictObject({
    text: questionText,
    alternates,
    kind: zTranslationQuestionKind,
    options: list(shortText, 0, 8),
  })
  .refine(
    ({ kind, options }) => (kind === 'open' ? options.length === 0 : options.length >= 2 && readDifferently(options)),
    'Choice questions need 2–8 distinct options; open questions none',
  );
export type SurveyDraftQuestion = z.infer<typeof zSurveyDraftQuestion>;

export const zSurveyDraftResult = z.strictObject({
  title: shortText,
  title_en: shortText,
  questions: list(zSurveyDraftQuestion, SURVEY_DRAFT_MIN_QUESTIONS, SURVEY_DRAFT_MAX_QUESTIONS),
});
export type SurveyDraftResult = z.infer<typeof zSurveyDraftResult>;

/** The flaws that a check can find in a question. */
export const surveyQuestionIssues = ['none', 'double', 'leading', 'unclear'] as const;

export const zSurveyQuestionCheck = z
  .strictObject({
    issue: oneOf(surveyQuestionIssues),
    /** Null exactly when the issue is "none". */
    suggestion: questionText.nullable(),
  })
  .refine(({ issue, suggestion }) => (issue === 'none') === (suggestion === null), 'An issue needs a suggestion');
export type SurveyQuestionCheck = z.infer<typeof zSurveyQuestionCheck>;

export const zSurveyRephrasings = z.strictObject({ alternates });
export type SurveyRephrasings = z.infer<typeof zSurveyRephrasings>;

export const zSurveyAuthorResponse = z.discriminatedUnion('task', [
  z.strictObject({ task: z.literal('draft'), result: zSurveyDraftResult }),
  z.strictObject({ task: z.literal('check'), result: zSurveyQuestionCheck }),
  z.strictObject({ task: z.literal('rephrase'), result: zSurveyRephrasings }),
]);
export type SurveyAuthorResponse = z.infer<typeof zSurveyAuthorResponse>;
