/*
 * Shapes the short views of studies, waves and interview lengths. A null count of completed
 * interviews is distinct from 0, so it must not be shown as zero. The interview length is split on
 * `enough`: the median exists only when that is true, and the strict shapes reject a median sent
 * along with false.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, text } from '../../validation/vocabulary.ts';

/** A study's line in the catalogue of surveys. */
export const zSurveyCatalogSummary = z.object({
  study_id: zId,
  wave_number: integer(1).nullable(),
  wave_opened_at: zTimestamp.nullable(),
  completed: integer(0).nullable(),
  link_code: text().nullable(),
  edited_at: zTimestamp,
});
export type SurveyCatalogSummary = z.infer<typeof zSurveyCatalogSummary>;

export const zSurveyWaveSummary = z.object({
  wave_id: zId,
  number: integer(1),
  version_id: zId,
  version_number: integer(1),
  opened_at: zTimestamp,
  ended_at: zTimestamp.nullable(),
  completed: integer(0).nullable(),
  is_current: flag,
});
export type SurveyWaveSummary = z.infer<typeof zSurveyWaveSummary>;

/** The measured length of an interview, once enough of them have been held. */
export const zSurveyInterviewMinutes = z.discriminatedUnion('enough', [
  z.strictObject({ enough: z.literal(false) }),
  z.strictObject({ enough: z.literal(true), median_ms: z.number().positive(), count: integer(5).optional() }),
]);
export type SurveyInterviewMinutes = z.infer<typeof zSurveyInterviewMinutes>;
