// Processing turns the speech of a finished session into results with a language model.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { billingFields, budgetCents, usDollars } from '../billing.ts';
import { zSurveyTranscriptionQualitySettings } from './transcription-quality.ts';
import { recogniserModel } from './transcriptions.ts';

export const SURVEY_PROCESSING_MAX_INPUT_BYTES = 262_144;
export const SURVEY_PROCESSING_MAX_OUTPUT_TOKENS = 16_000;
/** Not the bound of `max_audio_seconds`, which may be set higher. */
export const SURVEY_PROCESSING_MAX_AUDIO_SECONDS = 3600;

/** The settings of processing. Its amounts are US cents, and nothing compares the two. */
export const zSurveyProcessingPolicy = z.object({
  enabled: flag,
  model: text(1),
  total_budget_minor: budgetCents.optional(),
  maximum_job_minor: budgetCents.optional(),
  max_concurrent: integer(1, 10),
  currency: usDollars,
});
export type SurveyProcessingPolicy = z.infer<typeof zSurveyProcessingPolicy>;

const pricePerToken = z.number().min(0);

/** The caps of processing, and its prices in millionths of a US dollar, which may be fractions. */
export const zSurveyProcessingLimits = z.object({
  model: text(1),
  max_model_calls: integer(1, 300),
  max_input_bytes: integer(1000, SURVEY_PROCESSING_MAX_INPUT_BYTES),
  max_output_tokens: integer(100, SURVEY_PROCESSING_MAX_OUTPUT_TOKENS),
  input_microusd_per_token: pricePerToken,
  output_microusd_per_token: pricePerToken,
  max_audio_seconds: integer(1, 7200),
  asr_model: recogniserModel,
  max_asr_calls: integer(1, 300),
  asr_microusd_per_second: z.number().min(100),
  asr_quality: zSurveyTranscriptionQualitySettings,
});
export type SurveyProcessingLimits = z.infer<typeof zSurveyProcessingLimits>;

/** The lease and the cost of processing one session. Its amounts are US cents. */
export const zSurveyProcessingRun = z.object({
  ...billingFields,
  id: zId,
  session_id: zId,
  reserved_minor: integer(1),
  actual_minor: integer(0).nullable(),
  currency: usDollars,
  model: text(),
  status: oneOf(['reserved', 'closed']),
  lease_expires_at: zTimestamp,
  created_at: zTimestamp,
  closed_at: zTimestamp.nullable(),
  usage: valueMap,
  result_hash: digest.nullable(),
});
export type SurveyProcessingRun = z.infer<typeof zSurveyProcessingRun>;

export const zSurveyProcessingRequest = z.strictObject({ request_id: zId, actor_id: zId.optional() });
export type SurveyProcessingRequest = z.infer<typeof zSurveyProcessingRequest>;

export const zSurveyProcessingResponse = z.object({
  status: oneOf(['idle', 'replay', 'queued', 'processed']),
  session_id: zId.optional(),
});
export type SurveyProcessingResponse = z.infer<typeof zSurveyProcessingResponse>;
