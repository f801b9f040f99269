import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { list, text } from '../../validation/vocabulary.ts';
import { questionReference, segmentName } from '../keys.ts';
import { zSurveyLocale } from '../locales.ts';

/** The answers that are coded and counted together: those to one question, of one wave, locale, region and segment. */
export const zSurveyResultCell = z.object({
  wave_id: zId,
  question_id: questionReference,
  locale: zSurveyLocale,
  region: text(0, 100).nullable(),
  segment: segmentName,
});
export type SurveyResultCell = z.infer<typeof zSurveyResultCell>;

/** A cell, perhaps narrowed to some recruitment sources. */
export const zSurveyResultFilter = zSurveyResultCell.extend({ source_ids: list(zId, 0, 100).nullable().default(null) });
export type SurveyResultFilter = z.infer<typeof zSurveyResultFilter>;

/** A filter over a whole study. Unlike that of a cell it takes neither an empty region nor an empty list of sources. */
export const zSurveyStudyResultFilter = z.object({
  locale: zSurveyLocale.nullable().default(null),
  region: text(1, 100).nullable().default(null),
  segment: segmentName.nullable().default(null),
  source_ids: list(zId, 1, 100).nullable().default(null),
});
export type SurveyStudyResultFilter = z.infer<typeof zSurveyStudyResultFilter>;
