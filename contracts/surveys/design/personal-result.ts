import * as z from 'zod';
import { list, text } from '../../validation/vocabulary.ts';
import { httpsAddress } from '../https-address.ts';
import { questionId, segmentName } from '../keys.ts';
import { byLocale } from '../locales.ts';

/** A personal result in one locale. Its texts may be empty: `surveyPersonalResultIssues` tells what is missing. */
export const zSurveyPersonalResultWording = z.object({
  title: text(0, 200),
  introduction: text(0, 4000),
  conclusion: text(0, 4000),
  disclaimer: text(0, 2000),
  missing_answer: text(0, 2000),
  materials: list(z.object({ title: text(0, 200), url: z.union([z.literal(''), httpsAddress]) }), 0, 3),
});
export type SurveyPersonalResultWording = z.infer<typeof zSurveyPersonalResultWording>;

const template = z.object({
  segment: segmentName,
  question_ids: list(questionId, 0, 20),
  wording: byLocale(zSurveyPersonalResultWording),
});

/** One template for each segment whose respondents get a personal result. */
export const zSurveyPersonalResultConfig = z.object({ templates: list(template, 0, 40) });
export type SurveyPersonalResultConfig = z.infer<typeof zSurveyPersonalResultConfig>;
