// The languages that Tallora speaks. No schema library here: the phone client loads this file at start.

// Two things don't ask for a new language by themselves. Speech that isn't written in Latin letters passes for Russian
// until `calls/utterance-language.ts` knows its script. And the app's typeface may lack some of its letters
// (`client/components/faces.ts`).
/** The catalogue, in the order of every list of languages. */
export const WEBINAR_LANGUAGES = [
  { code: 'en', label: 'English', shortLabel: 'EN', centralAsia: false },
  { code: 'ru', label: 'Русский', shortLabel: 'RU', centralAsia: false },
  { code: 'sr-Latn', label: 'Srpski', shortLabel: 'SR', centralAsia: false },
  { code: 'de', label: 'Deutsch', shortLabel: 'DE', centralAsia: false },
  { code: 'cs', label: 'Čeština', shortLabel: 'CS', centralAsia: false },
  { code: 'es', label: 'Español', shortLabel: 'ES', centralAsia: false },
  { code: 'fr', label: 'Français', shortLabel: 'FR', centralAsia: false },
  { code: 'it', label: 'Italiano', shortLabel: 'IT', centralAsia: false },
  { code: 'lt', label: 'Lietuvių', shortLabel: 'LT', centralAsia: false },
  { code: 'sk', label: 'Slovenčina', shortLabel: 'SK', centralAsia: false },
  { code: 'pl', label: 'Polski', shortLabel: 'PL', centralAsia: false },
  { code: 'hu', label: 'Magyar', shortLabel: 'HU', centralAsia: false },
  { code: 'nl', label: 'Nederlands', shortLabel: 'NL', centralAsia: false },
  { code: 'pt', label: 'Português', shortLabel: 'PT', centralAsia: false },
  { code: 'ro', label: 'Română', shortLabel: 'RO', centralAsia: false },
  { code: 'tr', label: 'Türkçe', shortLabel: 'TR', centralAsia: false },
  { code: 'ar', label: 'العربية', shortLabel: 'AR', centralAsia: false },
  { code: 'hi', label: 'हिन्दी', shortLabel: 'HI', centralAsia: false },
  { code: 'zh', label: '简体中文', shortLabel: 'ZH', centralAsia: false },
  { code: 'ja', label: '日本語', shortLabel: 'JA', centralAsia: false },
  { code: 'ko', label: '한국어', shortLabel: 'KO', centralAsia: false },
  { code: 'vi', label: 'Tiếng Việt', shortLabel: 'VI', centralAsia: false },
  { code: 'id', label: 'Bahasa Indonesia', shortLabel: 'ID', centralAsia: false },
  { code: 'th', label: 'ภาษาไทย', shortLabel: 'TH', centralAsia: false },
  { code: 'ky', label: 'Кыргызча', shortLabel: 'KY', centralAsia: true },
  { code: 'kk', label: 'Қазақша', shortLabel: 'KK', centralAsia: true },
  // The second character is U+02BB, a letter of its own and no apostrophe.
  { code: 'uz', label: 'Oʻzbekcha', shortLabel: 'UZ', centralAsia: true },
] as const;

export const CALL_LANGUAGES = WEBINAR_LANGUAGES;

export type WebinarLang = (typeof WEBINAR_LANGUAGES)[number]['code'];

export interface WebinarLanguage {
  readonly code: WebinarLang;
  /** The language's name in the language itself. */
  readonly label: string;
  /** Two capitals for places where space is short. */
  readonly shortLabel: string;
  readonly centralAsia: boolean;
}

export const webinarLangCodes: readonly WebinarLang[] = WEBINAR_LANGUAGES.map(({ code }) => code);

/** The language alone, without script and region: "sr" for "sr_Cyrl-RS". */
const primarySubtag = (tag: string) =>
  tag
    .trim()
    .toLowerCase()
    .replace(/[-_].*/s, '');

const languages = new Map<string, WebinarLanguage>(
  WEBINAR_LANGUAGES.map((language) => [primarySubtag(language.code), language]),
);
const findLanguage = (tag: string | null | undefined) => languages.get(primarySubtag(tag ?? ''));

/** The catalogue's code for a language tag of any form, or nothing when the catalogue lacks the language. */
export const matchLanguage = (tag: string | null | undefined): WebinarLang | null => findLanguage(tag)?.code ?? null;

const [english, russian] = WEBINAR_LANGUAGES;

/** Calls fall back to Russian. */
export const getCallLanguage = (tag?: string | null): WebinarLanguage => findLanguage(tag) ?? russian;
export const normalizeCallLocale = (tag?: string | null): WebinarLang => getCallLanguage(tag).code;

/** Webinars and the user interface fall back to English. */
export const getWebinarLanguage = (tag?: string | null): WebinarLanguage => findLanguage(tag) ?? english;
export const normalizeWebinarLocale = (tag?: string | null): WebinarLang => getWebinarLanguage(tag).code;
