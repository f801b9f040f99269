import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { surveyPersonalDeliveryStates } from '../delivery-states.ts';
import { zSurveyVersionContent } from '../design/version-content.ts';
import { zSurveyLocale } from '../locales.ts';
import { answerText } from '../speech.ts';
import { zSurveyPersonalSnapshot } from './personal-snapshot.ts';

/** An answer that a personal result may quote. A late one is never quoted. */
export const zSurveyPersonalAnswer = z.object({
  session_id: zId,
  turn_id: zId,
  receipt_id: zId,
  question_id: text(),
  locale: zSurveyLocale,
  revision: integer(1),
  intent: oneOf(['answer', 'exhausted']),
  late: z.literal(false),
  text: answerText,
});
export type SurveyPersonalAnswer = z.infer<typeof zSurveyPersonalAnswer>;

/** What the personal result of a completed session is built from. */
export const zSurveyPersonalSource = z.object({
  session_id: zId,
  version_id: zId,
  locale: zSurveyLocale,
  /** The respondent's, which selects the template. */
  segment: text(),
  revision: integer(1),
  status: z.literal('completed'),
  content: zSurveyVersionContent,
  answers: list(zSurveyPersonalAnswer, 0, 500),
});
export type SurveyPersonalSource = z.infer<typeof zSurveyPersonalSource>;

/** A session's personal result as it is stored, with the state of its delivery. */
export const zSurveyPersonalResult = z.object({
  id: zId,
  session_id: zId,
  /** Null until it is built. */
  snapshot: zSurveyPersonalSnapshot.nullable(),
  /** Of the source that the snapshot was built from. */
  source_hash: digest.nullable(),
  delivery_status: oneOf(surveyPersonalDeliveryStates),
  /** Held by the worker that delivers it. */
  lease_id: zId.nullable(),
  lease_expires_at: zTimestamp.nullable(),
  revoked_at: zTimestamp.nullable(),
  dispatched_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type SurveyPersonalResult = z.infer<typeof zSurveyPersonalResult>;
