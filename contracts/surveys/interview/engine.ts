// What the interview engine is driven with: an event goes in, and the new state comes out with what to do next.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { questionState, sessionStatus } from '../fieldwork/sessions.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveySpeechDecision } from './speech-decision.ts';

/** What a respondent may ask for without speaking. */
export const controlAction = oneOf(['repeat', 'skip', 'stop']);

/** The question that a sender means, and the revision of the state that it saw. */
export const questionScope = z.object({
  question_id: text(1, 200),
  revision: integer(0),
});

export const zSurveyInterviewEvent = z.discriminatedUnion('type', [
  z.object({
    type: z.literal('interviewer'),
    action: oneOf(['complete', 'skip', 'stop']),
    ...questionScope.shape,
    audio_cursor_ms: integer(0),
  }),
  z.object({ type: z.literal('start') }),
  z.object({ type: z.literal('question_played') }),
  z.object({ type: z.literal('silence') }),
  z.object({ type: z.literal('interruption') }),
  z.object({
    type: z.literal('speech'),
    audio_cursor_ms: integer(0).optional(),
    text: text(1),
    locale: zSurveyLocale,
    started_ms: integer(0),
    ended_ms: integer(0),
    decision: zSurveySpeechDecision,
  }),
  z.object({ type: z.literal('control'), action: controlAction, audio_cursor_ms: integer(0).optional() }),
  z.object({ type: z.literal('disconnect') }),
  z.object({ type: z.literal('technical_limit') }),
]);
export type SurveyInterviewEvent = z.infer<typeof zSurveyInterviewEvent>;

export const zSurveyInterviewState = z.object({
  question_id: text().nullable(),
  question_state: questionState,
  status: sessionStatus,
  revision: integer(0),
});
export type SurveyInterviewState = z.infer<typeof zSurveyInterviewState>;

export const zSurveyInterviewAction = z.discriminatedUnion('type', [
  z.object({ type: z.literal('question_live'), question_id: text() }),
  z.object({ type: z.literal('question_clip'), question_id: text(), clip_path: text() }),
  z.object({
    type: z.literal('followup'),
    kind: oneOf(['more', 'clarify', 'return_to_question']),
    clarification: text().nullable(),
  }),
  z.object({ type: z.literal('listen') }),
  z.object({ type: z.literal('interrupt') }),
  z.object({ type: z.literal('close'), reason: oneOf(['completed', 'respondent', 'disconnect', 'technical_limit']) }),
]);
export type SurveyInterviewAction = z.infer<typeof zSurveyInterviewAction>;

/** The outcome of one event. */
export const zSurveyInterviewReceipt = z.object({
  state: zSurveyInterviewState,
  actions: list(zSurveyInterviewAction),
  late: flag,
});
export type SurveyInterviewReceipt = z.infer<typeof zSurveyInterviewReceipt>;

/** One event that the interview engine was given, with its receipt. */
export const zSurveyInterviewAudit = z.object({
  id: zId,
  session_id: zId,
  voice_run_id: zId,
  event_key: text(1, 200),
  request_hash: digest,
  event: zSurveyInterviewEvent,
  result: zSurveyInterviewReceipt,
  origin_question_id: text().nullable(),
  created_at: zTimestamp,
});
export type SurveyInterviewAudit = z.infer<typeof zSurveyInterviewAudit>;
