import * as z from 'zod';
import { screeningLangs } from '../crm/screenings/choices.ts';
import { zTranslationLocale } from '../finance-documents/translation/locale.ts';
import { frozen } from '../validation/constants.ts';
import { areDistinct, list, mapOf, text } from '../validation/vocabulary.ts';

/** Compared as exact text: "ru" and "ru-RU" are two locales. */
export const zSurveyLocale = zTranslationLocale;
export type SurveyLocale = z.infer<typeof zSurveyLocale>;

/** A map with a value for any number of survey locales. */
export const byLocale = <Value extends z.ZodType>(value: Value) => mapOf(zSurveyLocale, value);

/** A text in any number of survey locales, empty in none of them. */
export const translatedText = byLocale(text(1));

/** The locales that a survey is offered in, and the one among them that it is written in. */
export const zSurveyLanguages = z
  .strictObject({
    source_locale: zSurveyLocale,
    locales: list(zSurveyLocale, 1),
  })
  .refine(
    ({ source_locale, locales }) => locales.includes(source_locale) && areDistinct(locales),
    'Invalid survey language configuration',
  );
export type SurveyLanguages = z.infer<typeof zSurveyLanguages>;

export const defaultSurveyLanguages = frozen({ source_locale: 'ru', locales: [...screeningLangs] });

/** The languages for which there are count words and a greeting sample. */
// biome-ignore format: one line reads better than nineteen
export const surveyPublicLocales = [
  'en', 'ru', 'es', 'vi', 'fr', 'de', 'cs', 'sk', 'nl', 'ky', 'hi', 'id', 'uz', 'it', 'lt', 'pl', 'hu', 'kk', 'tr',
] as const;
export type SurveyPublicLocale = (typeof surveyPublicLocales)[number];

/** What stands before the first hyphen of a locale, in the letter case it has there. */
export const languageOf = (locale: string) => locale.split('-', 1)[0] ?? '';
