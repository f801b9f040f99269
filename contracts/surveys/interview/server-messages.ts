/*
 * Checks each message from the voice service, choosing the shape by its `type`. Engine state and
 * the media viewer's address reuse the schemas of their own modules, so a change there also
 * changes what the socket carries. An error's `code` is left open, which lets a code unknown to
 * the client still parse.
 */
import * as z from 'zod';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zSurveyQuestionContext } from '../design/question.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveyInterviewState } from './engine.ts';
import { zSurveyVoiceViewer } from './ticket.ts';

/** What the voice service sends on the interview socket. */
export const zSurveyVoiceServerMessage = z.discriminatedUnion('type', [
  z.object({ type: z.literal('admission_pending') }),
  z.object({
    type: z.literal('ready'),
    viewer: zSurveyVoiceViewer,
    locale: zSurveyLocale,
    captions: flag.optional(),
  }),
  z.object({ type: z.literal('capture_ready') }),
  z.object({ type: z.literal('question'), question: zSurveyQuestionContext }),
  z.object({
    type: z.literal('service'),
    phase: oneOf(['greeting', 'awaiting_ready', 'closing_playback', 'last_two']),
  }),
  z.object({ type: z.literal('state'), state: zSurveyInterviewState }),
  z.object({ type: z.literal('warning'), text: text(0, 1000) }),
  z.object({ type: z.literal('caption'), text: text(), kind: oneOf(['question', 'followup']) }),
  z.object({ type: z.literal('playback'), state: oneOf(['speaking', 'listening']) }),
  z.object({ type: z.literal('transcript'), question_id: text(), event_id: text(), text: text() }),
  z.object({ type: z.literal('closed'), reason: text(), retry: flag.optional() }),
  z.object({
    type: z.literal('error'),
    /** Any text: `surveyVoiceErrorCode` makes a known code of it. */
    code: text(),
    retry_after_s: integer(1, 300).optional(),
  }),
]);
/**
 * `captions`, both `retry` fields and the like may be absent, so a reader must handle undefined.
 * `retry_after_s` starts at 1: a sender with no wait to name leaves it out, since 0 is refused.
 */
export type SurveyVoiceServerMessage = z.infer<typeof zSurveyVoiceServerMessage>;
