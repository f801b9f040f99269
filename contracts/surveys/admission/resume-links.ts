import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { oneOf } from '../../validation/vocabulary.ts';
import { surveyPersonalDeliveryStates } from '../delivery-states.ts';

/** The scheduled delivery of a link with which an interrupted session can be resumed. */
export const zSurveyResumeJob = z.object({
  id: zId,
  session_id: zId,
  voice_run_id: zId,
  status: oneOf(surveyPersonalDeliveryStates),
  due_at: zTimestamp,
  browser_closed_at: zTimestamp.nullable(),
  cancelled_at: zTimestamp.nullable(),
  lease_id: zId.nullable(),
  lease_expires_at: zTimestamp.nullable(),
  dispatched_at: zTimestamp.nullable(),
  /** The access token with the purpose "resume". */
  resume_token_id: zId.nullable(),
  created_at: zTimestamp,
});
export type SurveyResumeJob = z.infer<typeof zSurveyResumeJob>;
