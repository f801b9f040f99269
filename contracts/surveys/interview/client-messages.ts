/*
 * Checks each message from the respondent's client, choosing the shape by its `type`, so an
 * unlisted type is refused. Control messages share their actions and scope with the interview
 * engine's contract.
 */
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { integer, text } from '../../validation/vocabulary.ts';
import { controlAction, questionScope } from './engine.ts';

/** What the respondent's client sends on the interview socket. */
export const zSurveyVoiceClientMessage = z.discriminatedUnion('type', [
  z.object({ type: z.literal('media_ready') }),
  z.object({ type: z.literal('begin_interview') }),
  z.object({ type: z.literal('authenticate'), session_id: zId, ticket: text(32, 256) }),
  z.object({
    type: z.literal('microphone'),
    /** One chunk of captured audio. */
    audio: text(1, 64_000),
    sequence: integer(0),
    started_ms: integer(0),
  }),
  z.object({ type: z.literal('control'), action: controlAction, scope: questionScope.optional() }),
  z.object({ type: z.literal('interrupt') }),
  z.object({ type: z.literal('ping') }),
  z.object({ type: z.literal('pause') }),
]);
/**
 * Narrow on `type` before reading other fields. A control's `scope` may be absent, but when
 * present it carries both `question_id` and `revision`.
 */
export type SurveyVoiceClientMessage = z.infer<typeof zSurveyVoiceClientMessage>;
