// All languages but English and Russian count in digits, followed by the noun in the form that the number asks for.
// Unlike the Russian nouns these are in the nominative, and a template has to be worded for that: "Délka: 1 minuta".
import { frozen } from '../../validation/constants.ts';
import type { SurveyPublicLocale } from '../locales.ts';
import { type NounForms, requireCount } from './number-words.ts';

/** What a service reply counts. */
export type SurveyServiceCountKind = 'questions' | 'minutes';

type Script = 'Latn' | 'Cyrl' | 'Deva';
type PluralRule = 'invariant' | 'one_other' | 'one_few' | 'polish' | 'lithuanian';
type CountData =
  | { script: Script; rule: 'legacy' }
  | ({ script: Script; rule: PluralRule } & Record<SurveyServiceCountKind, NounForms>);

/** Script, plural rule and nouns of each language. The two with the rule "legacy" count in words instead. */
// biome-ignore format: one language a line
export const surveyServiceCountData = frozen({
  en: { script: 'Latn', rule: 'legacy' },
  ru: { script: 'Cyrl', rule: 'legacy' },
  es: { script: 'Latn', rule: 'one_other', questions: ['pregunta', 'preguntas', 'preguntas'], minutes: ['minuto', 'minutos', 'minutos'] },
  vi: { script: 'Latn', rule: 'invariant', questions: ['câu hỏi', 'câu hỏi', 'câu hỏi'], minutes: ['phút', 'phút', 'phút'] },
  fr: { script: 'Latn', rule: 'one_other', questions: ['question', 'questions', 'questions'], minutes: ['minute', 'minutes', 'minutes'] },
  de: { script: 'Latn', rule: 'one_other', questions: ['Frage', 'Fragen', 'Fragen'], minutes: ['Minute', 'Minuten', 'Minuten'] },
  cs: { script: 'Latn', rule: 'one_few', questions: ['otázka', 'otázky', 'otázek'], minutes: ['minuta', 'minuty', 'minut'] },
  sk: { script: 'Latn', rule: 'one_few', questions: ['otázka', 'otázky', 'otázok'], minutes: ['minúta', 'minúty', 'minút'] },
  nl: { script: 'Latn', rule: 'one_other', questions: ['vraag', 'vragen', 'vragen'], minutes: ['minuut', 'minuten', 'minuten'] },
  ky: { script: 'Cyrl', rule: 'invariant', questions: ['суроо', 'суроо', 'суроо'], minutes: ['мүнөт', 'мүнөт', 'мүнөт'] },
  hi: { script: 'Deva', rule: 'invariant', questions: ['प्रश्न', 'प्रश्न', 'प्रश्न'], minutes: ['मिनट', 'मिनट', 'मिनट'] },
  id: { script: 'Latn', rule: 'invariant', questions: ['pertanyaan', 'pertanyaan', 'pertanyaan'], minutes: ['menit', 'menit', 'menit'] },
  uz: { script: 'Latn', rule: 'invariant', questions: ['savol', 'savol', 'savol'], minutes: ['daqiqa', 'daqiqa', 'daqiqa'] },
  it: { script: 'Latn', rule: 'one_other', questions: ['domanda', 'domande', 'domande'], minutes: ['minuto', 'minuti', 'minuti'] },
  lt: { script: 'Latn', rule: 'lithuanian', questions: ['klausimas', 'klausimai', 'klausimų'], minutes: ['minutė', 'minutės', 'minučių'] },
  pl: { script: 'Latn', rule: 'polish', questions: ['pytanie', 'pytania', 'pytań'], minutes: ['minuta', 'minuty', 'minut'] },
  hu: { script: 'Latn', rule: 'invariant', questions: ['kérdés', 'kérdés', 'kérdés'], minutes: ['perc', 'perc', 'perc'] },
  kk: { script: 'Cyrl', rule: 'invariant', questions: ['сұрақ', 'сұрақ', 'сұрақ'], minutes: ['минут', 'минут', 'минут'] },
  tr: { script: 'Latn', rule: 'invariant', questions: ['soru', 'soru', 'soru'], minutes: ['dakika', 'dakika', 'dakika'] },
} as const satisfies Record<SurveyPublicLocale, CountData>);

/** The regions that a tag may name with each language. "419" is Latin America. */
// biome-ignore format: one language a line
export const surveyServiceCountRegions = frozen<Record<SurveyPublicLocale, string[]>>({
  en: ['US', 'GB', 'CA', 'AU', 'NZ', 'IE', 'IN', 'SG', 'ZA'],
  ru: ['RU', 'BY', 'UA', 'KZ', 'KG', 'UZ'],
  es: ['ES', 'MX', 'AR', 'CO', 'CL', 'PE', 'EC', 'VE', 'UY', 'BO', 'CR', 'GT', 'PA', 'HN', 'DO', 'SV', 'NI', 'CU', 'PY', '419'],
  vi: ['VN'],
  fr: ['FR', 'BE', 'CA', 'CH', 'LU', 'MC'],
  de: ['DE', 'AT', 'CH', 'LI', 'LU'],
  cs: ['CZ'],
  sk: ['SK'],
  nl: ['NL', 'BE', 'SR', 'AW', 'CW', 'SX'],
  ky: ['KG', 'CN'],
  hi: ['IN'],
  id: ['ID'],
  uz: ['UZ', 'AF'],
  it: ['IT', 'SM', 'CH', 'VA'],
  lt: ['LT'],
  pl: ['PL'],
  hu: ['HU', 'RO', 'SK'],
  kk: ['KZ', 'CN'],
  tr: ['TR', 'CY'],
});

/** There the language is written in Arabic script, unless the tag names another. */
const writtenInArabic = ['uz-AF', 'ky-CN', 'kk-CN'];

const tagPattern = /^([a-z]{2,3})(?:-([A-Za-z]{4}))?(?:-([A-Za-z]{2}|[0-9]{3}))?$/;

const hasCountWords = (language: string): language is SurveyPublicLocale =>
  Object.hasOwn(surveyServiceCountData, language);

function fitsCountWords(language: SurveyPublicLocale, script: string | undefined, region: string | undefined): boolean {
  if (region && !surveyServiceCountRegions[language].includes(region)) return false;
  if (script) return script === surveyServiceCountData[language].script.toLowerCase();
  return !writtenInArabic.includes(`${language}-${region}`);
}

/** The language of a tag. Throws unless there are count words for that language, in the tag's script and region. */
export function surveyServiceCountLocale(tag: string): SurveyPublicLocale {
  const [, language = '', script, region] = tagPattern.exec(tag) ?? [];
  if (hasCountWords(language) && fitsCountWords(language, script?.toLowerCase(), region?.toUpperCase()))
    return language;
  throw new Error('survey_service_count_locale_unsupported');
}

const isBetween = (value: number, least: number, most: number) => value >= least && value <= most;

function pluralForm(count: number, rule: PluralRule, [one, few, many]: NounForms): string {
  if (count === 1) return one;
  switch (rule) {
    case 'invariant':
    case 'one_other':
      return many;
    case 'one_few':
      return count <= 4 ? few : many;
    case 'polish':
      return isBetween(count % 10, 2, 4) && !isBetween(count % 100, 12, 14) ? few : many;
    case 'lithuanian':
      if (count % 10 === 0 || isBetween(count % 100, 11, 19)) return many;
      return count % 10 === 1 ? one : few;
  }
}

/** A count in digits with its noun, such as "22 pytania". Throws for English and Russian, which count in words. */
export function localizedSurveyServiceCount(count: number, kind: SurveyServiceCountKind, tag: string): string {
  requireCount(count);
  const data = surveyServiceCountData[surveyServiceCountLocale(tag)];
  if (data.rule === 'legacy') throw new Error('survey_service_count_legacy_number');
  return `${count} ${pluralForm(count, data.rule, data[kind])}`;
}
