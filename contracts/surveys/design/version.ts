/*
 * Describes a questionnaire version as a record with its approvals, and the snapshot of it that
 * goes to translation. Both embed the fully checked content, so parsing either one also runs the
 * rules between fields, and a draft that is still incomplete fails in both.
 */
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zTranslationFingerprint } from '../../finance-documents/translation/survey-items.ts';
import { flag, integer, list } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveyVersionContent } from './version-content.ts';

/**
 * The approval and publication fields are nullable but not optional: a step not yet taken must be
 * written as null, not left out.
 */
export const zSurveyVersion = baseEntity.extend({
  questionnaire_id: zId,
  number: integer(1),
  content: zSurveyVersionContent,
  approved_locales: list(zSurveyLocale),
  pretest_completed_at: zTimestamp.nullable(),
  marketing_approved_at: zTimestamp.nullable(),
  marketing_approved_by: zId.nullable(),
  legal_approved_at: zTimestamp.nullable(),
  legal_approved_by: zId.nullable(),
  published_at: zTimestamp.nullable(),
  published_by: zId.nullable(),
});
export type SurveyVersion = z.infer<typeof zSurveyVersion>;

/** A version's content as it is handed to translation into one locale. */
export const zSurveyTranslationSnapshot = z.strictObject({
  version_id: zId,
  updated_at: zTimestamp,
  source_locale: zSurveyLocale,
  target_locale: zSurveyLocale,
  source_fingerprint: zTranslationFingerprint,
  target_fingerprint: zTranslationFingerprint.nullable(),
  translation_fresh: flag,
  content: zSurveyVersionContent,
});
export type SurveyTranslationSnapshot = z.infer<typeof zSurveyTranslationSnapshot>;
