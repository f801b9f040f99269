import type { LocalizedText } from '../core/state/types';

/** A programme's own text in the app's language, else in English, else what stands in for it. */
export const programText = (texts: LocalizedText, locale: string, otherwise: string): string =>
  texts[locale] || texts.en || otherwise;

/** A date of the service in the app's language; the text itself when it is no date. */
export function formatDate(text: string | undefined, locale: string, parts: Intl.DateTimeFormatOptions): string {
  if (!text) return '';
  try {
    const format = namesMonths(locale)
      ? new Intl.DateTimeFormat(locale, parts)
      : new Intl.DateTimeFormat('ru', { ...parts, weekday: undefined, month: '2-digit', day: '2-digit' });
    return format.format(new Date(text));
  } catch {
    return text;
  }
}

/**
 * Some browsers can't in Kazakh, Kyrgyz and Uzbek: they write "M12", or a word of another language. Dates then stand in
 * figures, which all three countries write as Russian does.
 */
const namesMonths = (locale: string): boolean =>
  Intl.DateTimeFormat.supportedLocalesOf(locale).length > 0 &&
  !/^M\d/.test(new Intl.DateTimeFormat(locale, { month: 'short' }).format(0));

// Invisible marks keep a part of a text together where the text around it runs the other way.

/** For people's names, addresses and time zones. */
export const leftToRight = (text: string): string => text && `\u2066${text}\u2069`;

/** For what people wrote in any language. */
export const inOwnDirection = (text: string): string => text && `\u2068${text}\u2069`;
