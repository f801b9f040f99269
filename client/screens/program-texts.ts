import type { LocalizedText, ProgramSession, SavedProgram } from '../core/state/types';

/** A programme's own text in the app's language, else in English. */
export const programText = (texts: LocalizedText | undefined, locale: string): string =>
  texts?.[locale] || texts?.en || '';

export const titleOf = ({ title, slug }: SavedProgram | ProgramSession, locale: string): string =>
  programText(title, locale) || slug;

/** A date of the service in the app's language; the text itself when it is no date. */
export function formatDate(text: string | undefined, locale: string, parts: Intl.DateTimeFormatOptions): string {
  if (!text) return '';
  try {
    const format = namesMonths(locale)
      ? new Intl.DateTimeFormat(locale, { ...parts, numberingSystem: 'latn' })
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
