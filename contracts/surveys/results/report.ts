// A report leaves the platform, so its snapshot takes no undeclared field and carries no identifier.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { jsonBytes } from '../../validation/bytes.ts';
import { findings, flag, integer, list, text, trimmedText } from '../../validation/vocabulary.ts';
import { segmentName } from '../keys.ts';
import { zSurveyLocale } from '../locales.ts';
import { answerText } from '../speech.ts';
import { questionCounts } from './tabulation.ts';

/** Finds a UUID, or any 32 hexadecimal digits in a row, anywhere in a text. */
export const surveyReportIdPattern = /[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}|[0-9a-f]{32}/i;

/** Of the snapshot's compact JSON in UTF-8, once its texts are trimmed and its defaults filled. */
export const surveyReportSnapshotMaxBytes = 393_216;

const MAX_QUESTIONS = 200;
const MAX_CATEGORIES = 500;

const title = trimmedText(1, 500);
const slicedBy = { locale: zSurveyLocale.nullable(), segment: segmentName.nullable() };

export const zSurveyReportCategory = z.strictObject({
  /** May quote an answer, and stays in the frozen report when that answer is erased later. */
  label: answerText,
  people: integer(0),
  source_erased: flag,
});
export type SurveyReportCategory = z.infer<typeof zSurveyReportCategory>;

export const zSurveyReportTheme = z.strictObject({
  title,
  ai: flag,
  people: integer(0),
  categories: list(zSurveyReportCategory, 1, MAX_CATEGORIES),
});
export type SurveyReportTheme = z.infer<typeof zSurveyReportTheme>;

export const zSurveyReportQuestion = z.strictObject({
  text: trimmedText(1, 5000),
  ...questionCounts,
  categories: list(zSurveyReportCategory, 0, MAX_CATEGORIES),
  themes: list(zSurveyReportTheme, 0, 200).default([]),
});
export type SurveyReportQuestion = z.infer<typeof zSurveyReportQuestion>;

/** The results of chosen questions, frozen when the report is made. */
export const zSurveyReportSnapshot = z
  .strictObject({
    version: z.literal(1),
    locale: zSurveyLocale,
    title,
    slice: z.strictObject({
      ...slicedBy,
      /** The wave's number. */
      wave: integer(1).nullable().default(null),
    }),
    progress: z.strictObject({ completed: integer(0), processed: integer(0), total: integer(0) }),
    summary: z.null(),
    questions: list(zSurveyReportQuestion, 1, MAX_QUESTIONS),
  })
  .check(
    findings(function* (snapshot) {
      const bytes = jsonBytes(snapshot);
      // The fields' bounds allow more than one string can hold, and what can't be written can't be searched.
      if (Number.isFinite(bytes) && surveyReportIdPattern.test(JSON.stringify(snapshot))) yield 'survey_report_has_ids';
      if (bytes > surveyReportSnapshotMaxBytes) yield 'survey_report_too_large';
    }),
  );
export type SurveyReportSnapshot = z.infer<typeof zSurveyReportSnapshot>;

/** A report as it is stored. It is live until it is revoked. */
export const zSurveyReport = z.object({
  id: zId,
  study_id: zId,
  snapshot: zSurveyReportSnapshot.nullable(),
  created_by: zId,
  created_at: zTimestamp,
  revoked_at: zTimestamp.nullable(),
  revoked_by: zId.nullable(),
});
export type SurveyReport = z.infer<typeof zSurveyReport>;

export const zSurveyCreateReportInput = z.strictObject({
  study_id: zId,
  question_ids: list(text(1, 200), 1, MAX_QUESTIONS),
  ...slicedBy,
  wave_id: zId.nullable().default(null),
});
export type SurveyCreateReportInput = z.infer<typeof zSurveyCreateReportInput>;

export const zSurveyRevokeReportInput = z.strictObject({ id: zId });
export type SurveyRevokeReportInput = z.infer<typeof zSurveyRevokeReportInput>;
