/*
 * Describes the texts around the interview. Only the title may be left out; without material the
 * address is an explicit null.
 */
import * as z from 'zod';
import { countCodePoints, isBlank } from '../../validation/plain-text.ts';
import { integer, text } from '../../validation/vocabulary.ts';
import { httpsAddress } from '../https-address.ts';
import { byLocale, translatedText } from '../locales.ts';

/**
 * The limit counts code points, not UTF-16 units: 500 emoji pass although their `length` is 1,000.
 */
const title = text().refine(
  (value) => !isBlank(value) && countCodePoints(value) <= 500,
  'Participant title must contain 1–500 characters',
);

/** What a participant reads before and after the interview. */
export const zSurveyParticipantContent = z.object({
  title: byLocale(title).optional(),
  introduction: translatedText,
  estimated_minutes: integer(1, 120),
  completion_text: translatedText,
  material_url: httpsAddress.nullable(),
});
export type SurveyParticipantContent = z.infer<typeof zSurveyParticipantContent>;
