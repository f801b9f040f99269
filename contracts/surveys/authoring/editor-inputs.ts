import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { flag, oneOf } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { questionText, researchGoal } from './model-calls.ts';

/** What an author wants to find out, for the model to draft a questionnaire from. */
export const zSurveyGoal = z.strictObject({ goal: researchGoal });
export type SurveyGoal = z.infer<typeof zSurveyGoal>;

/** A question that the author wants checked or rephrased. */
export const zSurveyQuestionAssist = z.strictObject({ question: questionText, locale: zSurveyLocale });
export type SurveyQuestionAssist = z.infer<typeof zSurveyQuestionAssist>;

/** Marks a study as a template, or takes the mark away. */
export const zSurveyTemplateFlag = z.strictObject({ study_id: zId, template: flag });
export type SurveyTemplateFlag = z.infer<typeof zSurveyTemplateFlag>;

export const surveyStarterTemplates = ['churn', 'first_impression', 'why_us', 'work_blockers'] as const;

/** Starts a survey from a starter template or from a study that is marked as one. */
export const zSurveyFromTemplate = z.union([
  z.strictObject({ starter: oneOf(surveyStarterTemplates) }),
  z.strictObject({ study_id: zId }),
]);
export type SurveyFromTemplate = z.infer<typeof zSurveyFromTemplate>;
