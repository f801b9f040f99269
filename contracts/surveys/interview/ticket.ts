import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { text, urlOfAnyScheme } from '../../validation/vocabulary.ts';

const address = urlOfAnyScheme();

/** What the respondent's client is given to open the interview socket. */
export const zSurveyVoiceTicket = z.object({
  session_id: zId,
  ticket: text(32),
  expires_at: zTimestamp,
  websocket_url: address,
});
export type SurveyVoiceTicket = z.infer<typeof zSurveyVoiceTicket>;

export const zSurveyVoiceBootstrapInput = z.object({
  session_id: zId,
  credential: text(32, 256),
});
export type SurveyVoiceBootstrapInput = z.infer<typeof zSurveyVoiceBootstrapInput>;

/** Where the respondent's client attaches to the interviewer's media. */
export const zSurveyVoiceViewer = z.object({
  url: address,
  token: text(1),
});
export type SurveyVoiceViewer = z.infer<typeof zSurveyVoiceViewer>;
