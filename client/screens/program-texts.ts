import type { LocalizedText } from '../core/state/types';

/** A programme's own text in the app's language, else in English, else what stands in for it. */
export const programText = (texts: LocalizedText, locale: string, otherwise: string): string =>
  texts[locale] || texts.en || otherwise;

/** A date of the service in the app's language; the text itself when it is no date. */
export function formatDate(text: string | undefined, locale: string, parts: Intl.DateTimeFormatOptions): string {
  if (!text) return '';
  try {
    return new Intl.DateTimeFormat(locale, parts).format(new Date(text));
  } catch {
    return text;
  }
}

// Invisible marks keep a part of a text together where the text around it runs the other way.

/** For people's names, addresses and time zones. */
export const leftToRight = (text: string): string => text && `\u2066${text}\u2069`;

/** For what people wrote in any language. */
export const inOwnDirection = (text: string): string => text && `\u2068${text}\u2069`;
