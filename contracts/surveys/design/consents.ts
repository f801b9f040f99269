import { frozen } from '../../validation/constants.ts';
import { mapOf } from '../../validation/vocabulary.ts';
import { translatedText } from '../locales.ts';

/** Nobody is interviewed without these, so a version words them in each of its locales. */
export const requiredConsentPurposes = ['participation', 'voice_recording', 'adult'] as const;
export const optionalConsentPurposes = ['marketing', 'analytics'] as const;

export const surveyConsentPurposes = [...requiredConsentPurposes, ...optionalConsentPurposes] as const;
export type SurveyConsentPurpose = (typeof surveyConsentPurposes)[number];

/** The name under which each consent is journalled. */
export const surveyConsentJournalPurposes = frozen({
  participation: 'survey_participation',
  voice_recording: 'survey_voice_recording',
  adult: 'survey_adult',
  marketing: 'survey_marketing',
  analytics: 'survey_analytics',
} as const satisfies Record<SurveyConsentPurpose, string>);

export const consentTexts = mapOf(surveyConsentPurposes, translatedText);
