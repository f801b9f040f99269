import type { LocalizedText, ProgramSession, SavedProgram } from '../core/state/types';

/** A programme's own text in the app's language, else in English. */
export const programText = (texts: LocalizedText | undefined, locale: string): string =>
  texts?.[locale] || texts?.en || '';

export const titleOf = ({ title, slug }: SavedProgram | ProgramSession, locale: string): string =>
  programText(title, locale) || slug;

/** It can change at any time, and asking is slow: ask once for all dates that are drawn together. */
export function deviceTimeZone(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || 'Local';
  } catch {
    return 'Local';
  }
}

/** A date of the service in the app's language and the device's time zone; the text itself when it is no date. */
export function formatDate(
  text: string | undefined,
  locale: string,
  timeZone: string,
  parts: Intl.DateTimeFormatOptions,
): string {
  if (!text) return '';
  try {
    return dateFormat(locale, timeZone, parts).format(new Date(text));
  } catch {
    return text;
  }
}

const formats = new Map<string, Intl.DateTimeFormat>();

/** Making one is slow. It takes the device's time zone by itself, which here only tells it from older ones. */
function dateFormat(locale: string, timeZone: string, parts: Intl.DateTimeFormatOptions): Intl.DateTimeFormat {
  const key = JSON.stringify([locale, timeZone, parts]);
  const known = formats.get(key);
  if (known) return known;
  const format = namesMonths(locale)
    ? new Intl.DateTimeFormat(locale, { ...parts, numberingSystem: 'latn' })
    : new Intl.DateTimeFormat('ru', { ...parts, weekday: undefined, month: '2-digit', day: '2-digit' });
  formats.set(key, format);
  return format;
}

/**
 * Some browsers can't in Kazakh, Kyrgyz and Uzbek: they write "M12", or a word of another language. Dates then stand in
 * figures, which all three countries write as Russian does.
 */
const namesMonths = (locale: string): boolean =>
  Intl.DateTimeFormat.supportedLocalesOf(locale).length > 0 &&
  !/^M\d/.test(new Intl.DateTimeFormat(locale, { month: 'short' }).format(0));
