import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinct, digest, list, text } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveySummaryLocale } from './summaries.ts';

/** How long a failed translation of an answer rests before it is tried again. */
export const SURVEY_TRANSLATION_RETRY_HOURS = 24;
/** In one request. */
export const SURVEY_TRANSLATION_ITEMS_MAX = 40;
/** The longest text of one item. */
export const SURVEY_TRANSLATION_TEXT_MAX = 20_000;

const itemText = text(1, SURVEY_TRANSLATION_TEXT_MAX);

/** One text to translate: a whole answer, or one category of an answer. */
export const zSurveyTextTranslationItem = z.object({
  /** That of the category where there is one, else that of the answer. */
  id: zId,
  answer_id: zId,
  category_id: zId.nullable(),
  source_locale: zSurveyLocale,
  text: itemText,
  source_hash: digest,
});
export type SurveyTextTranslationItem = z.infer<typeof zSurveyTextTranslationItem>;

export const zSurveyTextTranslationRequest = z
  .object({
    /** The language to translate into. */
    locale: zSurveySummaryLocale,
    items: list(zSurveyTextTranslationItem, 1, SURVEY_TRANSLATION_ITEMS_MAX),
  })
  .refine(
    ({ items }) =>
      areDistinct(items.map((item) => item.id)) &&
      items.every((item) => item.id === (item.category_id ?? item.answer_id)),
    'Duplicate or mismatched translation item',
  );
export type SurveyTextTranslationRequest = z.infer<typeof zSurveyTextTranslationRequest>;

export const zSurveyTextTranslationResponse = z.object({
  items: list(z.object({ id: zId, text: itemText }), 0, SURVEY_TRANSLATION_ITEMS_MAX),
});
export type SurveyTextTranslationResponse = z.infer<typeof zSurveyTextTranslationResponse>;

/** The stored translation of one text into one locale. */
export const zSurveyTextTranslation = z.object({
  answer_id: zId,
  category_id: zId.nullable(),
  locale: text(),
  /** Ties the translation to the text that it was made from. */
  source_hash: text(),
  /** Null while there is no translation. */
  text: text().nullable(),
  /** When the last attempt failed. */
  failed_at: zTimestamp.nullable(),
});
export type SurveyTextTranslation = z.infer<typeof zSurveyTextTranslation>;
