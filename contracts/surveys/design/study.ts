import type * as z from 'zod';
import { baseEntity, zId, zLocalized } from '../../base-calls/base-types.ts';
import { flag, matching, oneOf, valueMap } from '../../validation/vocabulary.ts';

export const surveyResearchTypes = [
  'marketing',
  'being_doing_having',
  'price_test',
  'concept_test',
  'ethnic',
  'problems',
  'satisfaction',
  'positioning',
  'public_relations',
  'communication',
  'creative_test',
] as const;

export const surveyStudyStatuses = ['draft', 'active', 'paused', 'archived'] as const;

/** What is researched, and for which product. */
export const zSurveyStudy = baseEntity.extend({
  slug: matching(/^[a-z0-9][a-z0-9-]{1,79}$/),
  title: zLocalized,
  research_type: oneOf(surveyResearchTypes),
  product_scope: zLocalized,
  status: oneOf(surveyStudyStatuses),
  config: valueMap,
  /** New studies can be started from this one. */
  is_template: flag.optional(),
});
export type SurveyStudy = z.infer<typeof zSurveyStudy>;

/** Its questions are in its numbered versions. */
export const zSurveyQuestionnaire = baseEntity.extend({
  study_id: zId,
  title: zLocalized,
});
export type SurveyQuestionnaire = z.infer<typeof zSurveyQuestionnaire>;
