// What the language model says about a session's speech, and the answers that processing makes of it.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { flag, list, nonBlank } from '../../validation/vocabulary.ts';
import { speechSourceKind, speechText } from '../speech.ts';

const russianTranslation = nonBlank(speechText).nullable();

export const zSurveySourceAnalysis = z.object({
  /** Of the speech source. */
  id: zId,
  substantive: flag,
  translation_ru: russianTranslation,
});
export type SurveySourceAnalysis = z.infer<typeof zSurveySourceAnalysis>;

export const zSurveySourceAnalyses = list(zSurveySourceAnalysis);
export type SurveySourceAnalyses = z.infer<typeof zSurveySourceAnalyses>;

export const zSurveyCategoryProposal = z.object({
  source_id: zId,
  quote: speechText,
  existing_category_ids: list(zId, 0, 100),
});
export type SurveyCategoryProposal = z.infer<typeof zSurveyCategoryProposal>;

export const zSurveyCategoryProposals = list(zSurveyCategoryProposal, 0, 200);
export type SurveyCategoryProposals = z.infer<typeof zSurveyCategoryProposals>;

export const zSurveyProcessingCategories = list(z.object({ id: zId, label: speechText }));
export type SurveyProcessingCategories = z.infer<typeof zSurveyProcessingCategories>;

/** One answer as processing yields it. */
export const zSurveyProcessingAnswer = z.object({
  source_kind: speechSourceKind,
  source_id: zId,
  /** May be white space only, which a stored answer may not. */
  text: speechText,
  translation_ru: russianTranslation,
  substantive: flag,
  redacted: flag,
});
export type SurveyProcessingAnswer = z.infer<typeof zSurveyProcessingAnswer>;
