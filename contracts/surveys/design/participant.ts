import * as z from 'zod';
import { integer, text } from '../../validation/vocabulary.ts';
import { httpsAddress } from '../https-address.ts';
import { byLocale, translatedText } from '../locales.ts';

// Unlike every other length this one counts code points, so that an emoji is one character.
const title = text().refine(
  (value) => value.trim() !== '' && [...value].length <= 500,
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
