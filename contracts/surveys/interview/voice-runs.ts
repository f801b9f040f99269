/*
 * Describes a voice interview as stored and passed on: the run with its lease and cost, the
 * admission that bundles the run with its session, version and policy, and the fragments of
 * transcript, which point back to the run by `voice_run_id`. The run takes its engine values and
 * policy from the voice policy's own schemas, so a change there reaches stored runs too.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { billingFields, usDollars } from '../billing.ts';
import { zSurveyVersion } from '../design/version.ts';
import { zSurveySession } from '../fieldwork/sessions.ts';
import { endsNotBeforeStart, speechText } from '../speech.ts';
import { voiceEngine, zSurveyVoicePolicy } from './voice-policy.ts';

/** The lease, the deadline and the cost of one voice interview. Its amounts are US cents. */
export const zSurveyVoiceRun = z.object({
  voice_policy: zSurveyVoicePolicy.nullish(),
  engine: voiceEngine.optional(),
  ...billingFields,
  id: zId,
  session_id: zId,
  study_id: zId,
  status: oneOf(['active', 'closed', 'expired']),
  lease_expires_at: zTimestamp,
  deadline_at: zTimestamp,
  reservation_minor: integer(1),
  actual_cost_minor: integer(0).nullable(),
  currency: usDollars,
  usage: valueMap,
  usage_complete: flag,
  close_reason: text().nullable(),
  input_cutoff_ms: integer(0).nullable(),
  drain_until_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  closed_at: zTimestamp.nullable(),
});
/**
 * Nullable fields such as `closed_at` must be present, if only as null; `voice_policy` and
 * `engine` may be missing altogether.
 */
export type SurveyVoiceRun = z.infer<typeof zSurveyVoiceRun>;

/** An admitted session with all that the voice service needs to interview it. */
export const zSurveyVoiceAdmission = z.object({
  session: zSurveySession,
  version: zSurveyVersion,
  policy: zSurveyVoicePolicy,
  study_id: zId,
  run: zSurveyVoiceRun,
  interviewer_name: text().nullish(),
});
/**
 * `policy` is required here, whereas `run.voice_policy` may be null or missing.
 */
export type SurveyVoiceAdmission = z.infer<typeof zSurveyVoiceAdmission>;

/** A stretch of the provider's live transcript. */
export const zSurveyVoiceFragment = z
  .object({
    id: zId,
    voice_run_id: zId,
    session_id: zId,
    question_id: text(),
    provider_event_id: text(1, 200),
    raw_text: speechText,
    started_ms: integer(0),
    ended_ms: integer(0),
    created_at: zTimestamp,
  })
  .refine(endsNotBeforeStart);
/**
 * The type can't express that the end isn't before the start; parsing checks it.
 */
export type SurveyVoiceFragment = z.infer<typeof zSurveyVoiceFragment>;
