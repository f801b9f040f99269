import {
  getWebinarLanguage,
  normalizeCallLocale,
  normalizeWebinarLocale,
  WEBINAR_LANGUAGES,
  type WebinarLanguage,
} from '@tallora/contracts/base-calls/languages';
// Phones' JavaScript engine can't name languages, and some browsers can't in Kazakh, Kyrgyz or Uzbek.
// `tools/language-names.ts` writes the file anew when a language is added.
import languageNames from './language-names.json';

export interface LanguagePickerRow {
  readonly item: WebinarLanguage;
  /** The language's name in the app's language. */
  readonly localizedName: string;
  /** False where that name only repeats the language's own. */
  readonly showSubtitle: boolean;
  readonly isSelected: boolean;
  /** Everything by which a search finds the row, folded. */
  readonly searchBlob: string;
}

/** A language's name in another one. */
export function formatLanguageSubtitle(code: string, displayLanguage: string): string {
  const language = WEBINAR_LANGUAGES.find((entry) => entry.code === code);
  if (!language) return getWebinarLanguage(code).label;
  return languageNames[normalizeWebinarLocale(displayLanguage)][language.code];
}

export const getEnglishLanguageName = (code: string): string => formatLanguageSubtitle(code, 'en');

const foldedLetters: Readonly<Record<string, string>> = { ё: 'е', đ: 'd', ø: 'o', ł: 'l' };

/** Folds a text for searching: "Čeština" is found by "cestina", "Oʻzbekcha" by "ozbek". */
export const stripDiacritics = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036F\u02BB\u02BC'`\u2019]/g, '')
    .toLowerCase()
    .replace(/[ёđøł]/g, (letter) => foldedLetters[letter] ?? letter);

export interface LanguagePickerQuery {
  readonly query: string;
  readonly selected?: string | null;
  readonly uiLocale: string;
  readonly deviceLocale?: string | null;
}

/** The rows of a language list: those that match every word of the query, the user's own languages first. */
export function buildLanguagePickerRows(request: LanguagePickerQuery): LanguagePickerRow[] {
  const { query, selected, uiLocale, deviceLocale } = request;
  const selectedCode = selected ? normalizeWebinarLocale(selected) : null;
  const uiCode = normalizeWebinarLocale(uiLocale);
  const first: readonly (string | null)[] = [
    selectedCode,
    uiCode,
    deviceLocale ? normalizeWebinarLocale(deviceLocale) : uiCode,
  ];
  const words = stripDiacritics(query).split(/\s+/).filter(Boolean);

  const rank = ({ item }: LanguagePickerRow) => {
    const position = first.indexOf(item.code);
    return position < 0 ? first.length : position;
  };
  return WEBINAR_LANGUAGES.map((item): LanguagePickerRow => {
    const localizedName = formatLanguageSubtitle(item.code, uiCode);
    const names = [item.label, localizedName, getEnglishLanguageName(item.code), item.code, item.shortLabel];
    return {
      item,
      localizedName,
      showSubtitle: localizedName.trim().localeCompare(item.label.trim(), undefined, { sensitivity: 'base' }) !== 0,
      isSelected: item.code === selectedCode,
      searchBlob: stripDiacritics(names.join(' ')),
    };
  })
    .filter(({ searchBlob }) => words.every((word) => searchBlob.includes(word)))
    .sort((one, other) => rank(one) - rank(other));
}

/** Whether two language tags mean the same language in a call. An absent tag means none. */
export const isSameCallLanguage = (one?: string | null, other?: string | null): boolean =>
  Boolean(one && other) && normalizeCallLocale(one) === normalizeCallLocale(other);
