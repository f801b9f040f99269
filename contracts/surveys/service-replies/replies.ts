import * as z from 'zod';
import { fields, text } from '../../validation/vocabulary.ts';
import { clipFields } from '../design/clip-wording.ts';
import { byLocale } from '../locales.ts';
import { LOCALIZED_COUNTS, MAX_REPLY_LENGTH } from './reply-text.ts';

/** What the interviewer says in every interview besides the questions: a greeting, a farewell, two acknowledgements. */
export const surveyServiceClipTargets = ['greeting', 'farewell', 'ack1', 'ack2'] as const;

const replyText = text(1, MAX_REPLY_LENGTH);

/** One service reply in one locale. */
export const zSurveyServiceWording = z.object({
  /** May hold {brand}, {n} and {m} for digits, {questions} and {minutes} for a count with its noun. */
  template: replyText,
  /** The template as `surveyServiceText` renders it, to the character. */
  text: replyText,
  ...clipFields,
});
export type SurveyServiceWording = z.infer<typeof zSurveyServiceWording>;

export const zSurveyServiceReplies = z.object({
  /** Without it every language but Russian counts with English nouns: see `upgradeSurveyServiceCounts`. */
  count_renderer: z.literal(LOCALIZED_COUNTS).optional(),
  brand: text(0, 200),
  wording: byLocale(z.object(fields(surveyServiceClipTargets, zSurveyServiceWording))),
});
export type SurveyServiceReplies = z.infer<typeof zSurveyServiceReplies>;

/** The templates of the replies by locale, with a second greeting that names no brand. */
export const zSurveyServiceTemplates = byLocale(
  z.object(fields(['greeting', 'greeting_unbranded', 'farewell', 'ack1', 'ack2'], replyText)),
);
export type SurveyServiceTemplates = z.infer<typeof zSurveyServiceTemplates>;
