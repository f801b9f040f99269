// Stored replies are compared with what is rendered here, so a change of one character makes stored versions invalid.
import { isBlank } from '../../validation/plain-text.ts';
import { languageOf } from '../locales.ts';
import { localizedSurveyServiceCount, type SurveyServiceCountKind, surveyServiceCountLocale } from './count-words.ts';
import { russianForm, surveyServiceNumber } from './number-words.ts';

export const MAX_REPLY_LENGTH = 1000;

/** The count renderer that gives every language its own nouns. */
export const LOCALIZED_COUNTS = 'localized_v1';

const nouns = {
  questions: { ru: ['вопрос', 'вопроса', 'вопросов'], one: 'question', other: 'questions' },
  minutes: { ru: ['минуту', 'минуты', 'минут'], one: 'minute', other: 'minutes' },
} as const;

function countText(count: number, kind: SurveyServiceCountKind, locale: string, isLocalized: boolean): string {
  const language = isLocalized ? surveyServiceCountLocale(locale) : languageOf(locale);
  if (isLocalized && language !== 'en' && language !== 'ru') return localizedSurveyServiceCount(count, kind, locale);

  const number = surveyServiceNumber(count, locale, kind === 'minutes');
  const { ru, one, other } = nouns[kind];
  if (language === 'ru') return `${number} ${russianForm(count, ru)}`;
  return `${number} ${count === 1 ? one : other}`;
}

/** Fills one placeholder. Not with `replaceAll`, to which a "$&" in the value is a command. */
function filled(template: string, placeholder: string, value: string): string {
  const parts = template.split(placeholder);
  // Refused before it is built, for a long brand in a long template would make gigabytes.
  // What later steps fill in leaves at least a third of the length: "{n}" becomes "1".
  if ((parts.length - 1) * value.length > 3 * MAX_REPLY_LENGTH) throw new Error('survey_service_template_invalid');
  return parts.join(value);
}

/** The text that the interviewer speaks for a template. Throws an error whose message is a "survey_service_…" code. */
export function surveyServiceText(
  template: string,
  brand: string,
  questions: number,
  minutes: number,
  locale: string,
  countRenderer?: string,
): string {
  const isLocalized = countRenderer === LOCALIZED_COUNTS;
  if (!isLocalized && countRenderer !== undefined) throw new Error('survey_service_count_renderer_invalid');

  // The brand comes first, so placeholders inside it are filled too.
  const values = {
    '{brand}': brand,
    '{n}': String(questions),
    '{m}': String(minutes),
    '{questions}': countText(questions, 'questions', locale, isLocalized),
    '{minutes}': countText(minutes, 'minutes', locale, isLocalized),
  };
  let text = template;
  for (const [placeholder, value] of Object.entries(values)) text = filled(text, placeholder, value);

  if (/[{}]/.test(text) || isBlank(text) || text.length > MAX_REPLY_LENGTH)
    throw new Error('survey_service_template_invalid');
  return text;
}
