/*
 * Checks the survey settings that are saved together: brand, voice, avatar, interviewer and
 * consent texts. A save carries the consent texts of a single locale, and there it must hold one
 * for each required purpose. A missing interviewer name becomes an empty string, so readers of the
 * parsed value need not handle undefined.
 */
import * as z from 'zod';
import { fields, flag, trimmedText } from '../../validation/vocabulary.ts';
import { requiredConsentPurposes } from '../design/consents.ts';
import { zSurveyLocale } from '../locales.ts';

export const zSurveyAdvancedSettings = z.object({ verify_email: flag });
export type SurveyAdvancedSettings = z.infer<typeof zSurveyAdvancedSettings>;

export const zSurveySettingsSave = z.object({
  brand: trimmedText(1, 80),
  voice: trimmedText(1, 200),
  avatar_id: trimmedText(1, 200),
  /** Empty for an interviewer without a name. */
  interviewer_name: trimmedText(0, 40).default(''),
  consent: z.object({
    locale: zSurveyLocale,
    texts: z.object(fields(requiredConsentPurposes, trimmedText(1, 4000))),
  }),
  advanced: zSurveyAdvancedSettings,
});
export type SurveySettingsSave = z.infer<typeof zSurveySettingsSave>;
