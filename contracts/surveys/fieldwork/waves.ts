import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { translatedText } from '../locales.ts';

/** An exclusion wave builds on the categories of answers that an earlier wave has brought. */
export const surveyMethods = ['open_interview', 'exclusion'] as const;

/** A category of answers that a wave takes over from its source wave. */
export const zSurveyExclusionCategory = z.object({
  id: text(1),
  labels: translatedText,
  source_question_id: text(1),
  /** The question of this wave's version. */
  target_question_id: text(1),
  /** The answers of the source wave that make up the category. */
  source_answer_ids: list(zId, 1),
});
export type SurveyExclusionCategory = z.infer<typeof zSurveyExclusionCategory>;

/** A round of fieldwork, which puts one version in front of respondents. */
export const zSurveyWave = baseEntity
  .extend({
    study_id: zId,
    version_id: zId,
    number: integer(1),
    method: oneOf(surveyMethods),
    source_wave_id: zId.nullable(),
    exclusion_categories: list(zSurveyExclusionCategory),
    categories_approved_by: zId.nullable(),
    categories_approved_at: zTimestamp.nullable(),
    status: oneOf(['draft', 'open', 'closed']),
  })
  .refine(
    (wave) => wave.method !== 'exclusion' || (wave.source_wave_id !== null && wave.exclusion_categories.length > 0),
    'Exclusion requires a source wave and reviewed categories',
  )
  .refine(
    (wave) =>
      wave.method !== 'open_interview' || (wave.source_wave_id === null && wave.exclusion_categories.length === 0),
    'Open interviews cannot preload exclusion categories',
  )
  .refine((wave) => wave.source_wave_id !== wave.id, 'A wave cannot source itself');
export type SurveyWave = z.infer<typeof zSurveyWave>;
