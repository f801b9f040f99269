import * as z from 'zod';
import { zId, zMoney, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';

export const agentRunStatuses = ['running', 'succeeded', 'failed'] as const;
export const zAgentRunStatus = oneOf(agentRunStatuses);
export type AgentRunStatus = z.infer<typeof zAgentRunStatus>;

/** One run of an AI agent. No field is tied to the status: a failed run may lack its error. */
export const zAgentRun = z.object({
  id: zId,
  agent: text(1),
  /** The language model. */
  model: text(1),
  status: zAgentRunStatus,
  input_tokens: integer(0).optional(),
  output_tokens: integer(0).optional(),
  cost: zMoney.optional(),
  trace_id: text().optional(),
  error: text().optional(),
  started_at: zTimestamp,
  finished_at: zTimestamp.nullish(),
});
export type AgentRun = z.infer<typeof zAgentRun>;
