/*
 * Defines the settings of a survey's voice interviews and, apart from them, the prices and caps
 * used to cost such interviews. Field ranges are checked first, then two refinements compare
 * fields with each other. A reservation is held against the total only if both are given, so 500
 * without a total passes. A policy without an engine counts as "live" and needs a decision model.
 */
import * as z from 'zod';
import { zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';
import { budgetCents, usDollars } from '../billing.ts';

export const voiceEngine = oneOf(['live', 'realtime']);

/** A survey's voice settings. */
export const zSurveyVoicePolicy = z
  .object({
    enabled: flag,
    /** Absent means "live". */
    engine: voiceEngine.optional(),
    max_duration_seconds: integer(60, 1200),
    max_concurrent: integer(1, 1000).optional(),
    session_reservation_minor: budgetCents.optional(),
    total_budget_minor: budgetCents.optional(),
    currency: usDollars.optional(),
    decision_model: text(1).optional(),
    voice: text(1),
    avatar_id: text(1),
  })
  .refine(
    ({ session_reservation_minor: reservation, total_budget_minor: total }) =>
      reservation === undefined || total === undefined || reservation <= total,
    'Session reservation exceeds total budget',
  )
  .refine(
    (policy) => policy.engine === 'realtime' || policy.decision_model !== undefined,
    'The live engine requires a decision model',
  );
/**
 * The refinements leave no trace in this type: it lets `decision_model` be absent whatever the
 * engine, so only a parsed value is known to keep both rules.
 */
export type SurveyVoicePolicy = z.infer<typeof zSurveyVoicePolicy>;

/** The approved prices, in whole millionths of a US dollar, and the caps of voice interviews. */
export const zSurveyVoiceCostLimits = z.object({
  approved_until: zTimestamp.optional(),
  /** Addresses of any scheme: whoever makes them clickable opens http and https only. */
  evidence: list(urlOfAnyScheme(), 1),
  decision_model: text(1),
  live_expiry_mode: z.literal('server_expiry'),
  live_max_session_seconds: integer(60, 86_340),
  live_clock_margin_seconds: integer(0, 60),
  avatar_max_session_seconds: integer(60, 3600),
  live_microusd_per_second: integer(1),
  avatar_microusd_per_minute: integer(1),
  decision_input_microusd_per_token: integer(1),
  decision_output_microusd_per_token: integer(1),
  transcription_microusd_per_second: integer(1),
  transcription_minimum_seconds: integer(1, 60),
  max_model_calls: integer(1, 500),
  max_transcription_calls: integer(1, 500),
  max_input_bytes: integer(4096, 32_768),
  max_output_tokens: integer(256, 2048),
});
/**
 * Ranges vanish here too, leaving plain numbers; only `live_expiry_mode` keeps its single value.
 */
export type SurveyVoiceCostLimits = z.infer<typeof zSurveyVoiceCostLimits>;
