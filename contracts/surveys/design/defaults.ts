/*
 * Describes a record of default choices, none of which has to be present, and reads the name alone
 * out of a stored value that need not fit that record.
 */
import * as z from 'zod';
import { isJsonObject } from '../../validation/json-object.ts';
import { list, trimmedText } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { consentTexts } from './consents.ts';

export const zSurveyInterviewerName = trimmedText(1, 40);
export type SurveyInterviewerName = z.infer<typeof zSurveyInterviewerName>;

export const zSurveyDefaults = z.object({
  voice: trimmedText(1, 200).optional(),
  avatar_id: trimmedText(1, 200).optional(),
  interviewer_name: zSurveyInterviewerName.optional(),
  consent_texts: consentTexts.default({}),
  consent_review: list(zSurveyLocale).default([]),
});
export type SurveyDefaults = z.infer<typeof zSurveyDefaults>;

/** The trimmed `interviewer_name` of any stored value, or null where it holds no valid one. */
export function surveyInterviewerName(value: unknown): string | null {
  if (!isJsonObject(value)) return null;
  // Only the name's own schema runs, and `safeParse` does not throw: 41 characters leave `data`
  // undefined, which becomes null.
  return zSurveyInterviewerName.safeParse(value.interviewer_name).data ?? null;
}
