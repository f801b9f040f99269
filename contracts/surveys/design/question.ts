import * as z from 'zod';
import { zTranslationQuestionKind } from '../../finance-documents/translation/survey-items.ts';
import { ownEntry } from '../../validation/constants.ts';
import { flag, list, nonBlank, text } from '../../validation/vocabulary.ts';
import { questionId } from '../keys.ts';
import { byLocale, translatedText } from '../locales.ts';
import { zSurveyClipWording } from './clip-wording.ts';

const BLANK_ALTERNATE = 'Alternate text cannot be blank';

/** How one question is put in one locale. Results and translation take shorter texts than this record does. */
export const questionWording = zSurveyClipWording.extend({
  alternate: nonBlank(text(), BLANK_ALTERNATE).nullish(),
  alternate_second: nonBlank(text(0, 1000), BLANK_ALTERNATE).nullish(),
  /** The prepared follow-up that asks for more. */
  more: zSurveyClipWording.optional(),
});

export const zSurveyQuestion = z.object({
  id: questionId,
  kind: zTranslationQuestionKind,
  wording: byLocale(questionWording),
  /** The interviewer asks for further answers until the respondent has none left. */
  collect_until_exhausted: flag,
  allow_other: flag.optional(),
  options: list(z.object({ id: text(1), labels: translatedText })),
});
export type SurveyQuestion = z.infer<typeof zSurveyQuestion>;

/** One question in one locale, as the interview works with it. */
export const zSurveyQuestionContext = z.object({
  id: questionId,
  text: text(1),
  kind: zTranslationQuestionKind,
  options: list(z.object({ id: text(1), label: text(1) })),
  allow_other: flag,
});
export type SurveyQuestionContext = z.infer<typeof zSurveyQuestionContext>;

/** Throws the issues of `zSurveyQuestionContext` when the locale lacks the question's wording or an option's label. */
export const surveyQuestionContext = (question: SurveyQuestion, locale: string): SurveyQuestionContext =>
  zSurveyQuestionContext.parse({
    id: question.id,
    text: ownEntry(question.wording, locale)?.text,
    kind: question.kind,
    options: question.options.map(({ id, labels }) => ({ id, label: ownEntry(labels, locale) })),
    allow_other: question.allow_other === true,
  });
