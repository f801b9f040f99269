import * as z from 'zod';
import { timestampPattern } from '../validation/calendar.ts';
import { isBlank } from '../validation/plain-text.ts';
import { formatted, integer, mapOf, oneOf, text } from '../validation/vocabulary.ts';

/** An identifier. Its version and variant digits carry no meaning here. */
export const zId = formatted('guid', z.regexes.guid);

/** An identifier that is held in lower case, so that one record has one spelling. `zId` keeps what was sent. */
export const lowerCaseId = zId.toLowerCase();

/** An instant as ISO 8601 text with "Z" or a UTC offset. */
export const zTimestamp = formatted('datetime', timestampPattern);

/** A currency code, stored in upper case. */
export const zCurrency = text(3, 3).toUpperCase();

export const zMoney = z.object({
  /** In the currency's minor unit. */
  amount_minor: integer(),
  currency: zCurrency,
});
export type Money = z.infer<typeof zMoney>;

export const zPercent = z.number().min(0).max(100);

/** A language tag of any kind, where the catalogue's languages would be too few. */
export const zLang = text(2, 35);

/** The locales in which the business platform stores its content. */
export const SUPPORTED_LOCALES = ['en', 'ru', 'sr-Latn'] as const;
export const DEFAULT_LOCALE = 'en';
export const zLocale = oneOf(SUPPORTED_LOCALES);
export type Locale = z.infer<typeof zLocale>;

export const isLocale = (value: unknown): value is Locale => (SUPPORTED_LOCALES as readonly unknown[]).includes(value);

/** A text in any of the content locales, or in none. */
export const textByLocale = mapOf(SUPPORTED_LOCALES, text());
export type TextByLocale = z.infer<typeof textByLocale>;

/** A text in the content locales, of which the default one is always there. */
export const zLocalized = textByLocale
  .refine(
    // Spelt out, for the compiler names `Localized` by the root index, and importers of one record would read them all.
    (texts): texts is TextByLocale & { [DEFAULT_LOCALE]: string } => texts[DEFAULT_LOCALE] !== undefined,
    'перевод обязателен для базовой локали "en"',
  )
  .meta({ required: [DEFAULT_LOCALE] });
export type Localized = z.infer<typeof zLocalized>;

/** The text of a localized value for a locale, else in the default locale, else in whatever locale has one. */
export function localize(value: string | Partial<Record<Locale, string | undefined>>, locale: string): string {
  if (typeof value === 'string') return value;
  const texts: Record<string, unknown> = value;
  const candidates = [texts[locale], texts[DEFAULT_LOCALE], ...Object.values(texts)];
  const isFilled = (text: unknown): text is string => typeof text === 'string' && !isBlank(text);
  return candidates.find(isFilled) ?? '';
}

/** The head of every stored record. */
export const baseEntity = z.object({
  id: zId,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
