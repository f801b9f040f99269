import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { integer } from '../../validation/vocabulary.ts';

/** Why the voice service takes no interview now. */
export const surveyVoiceErrorCodes = ['capacity', 'busy', 'maintenance', 'unavailable'] as const;
export type SurveyVoiceErrorCode = (typeof surveyVoiceErrorCodes)[number];

/** The code itself where it is a known one, else "unavailable". */
export const surveyVoiceErrorCode = (code: unknown): SurveyVoiceErrorCode =>
  surveyVoiceErrorCodes.find((known) => known === code) ?? 'unavailable';

/** When the client may try again. "unavailable" names no time. */
export const surveyVoiceRetryAfterSeconds = frozen<Partial<Record<SurveyVoiceErrorCode, number>>>({
  capacity: 10,
  busy: 5,
  maintenance: 10,
});

export const zSurveyVoiceHealth = z.object({
  status: z.literal('ok'),
  connections: integer(0).nullable(),
  /** Of one machine. */
  max_connections: integer(1).nullable(),
  machines: integer(1).nullable(),
});
export type SurveyVoiceHealth = z.infer<typeof zSurveyVoiceHealth>;

export const surveyVoiceResumeCapacity = 70;

/** How many connections the service takes with one of several machines to spare. Null where the report doesn't tell. */
export function surveyVoiceCapacityLimit({ machines, max_connections }: SurveyVoiceHealth): number | null {
  if (machines === null || max_connections === null) return null;
  return max_connections * Math.max(machines - 1, 1);
}
