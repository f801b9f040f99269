// Drafts and their review by AI roles. Every `document_id` here names a draft. States are free text, chosen by the
// services.
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, text, valueMap } from '../../validation/vocabulary.ts';
import { maybeId, maybeInstant, maybeText } from '../columns.ts';
import { modelUsage } from './model-usage.ts';

/** A document being drafted within a matter. */
export const zLegalDraft = baseEntity.extend({
  matter_id: zId,
  doc_type: maybeText,
  title: maybeText,
  protective_goal: maybeText,
  /** Whether outside AI models may process it. */
  external_models_allowed: z.boolean(),
  auto_strengthen: z.boolean(),
  intake_status: text(),
  current_version_id: maybeId,
  created_by: maybeId,
});
export type LegalDraft = z.infer<typeof zLegalDraft>;

export const zLegalDraftVersion = z.object({
  id: zId,
  document_id: zId,
  /** Counted within the draft. */
  version_no: integer(),
  content: maybeText,
  content_format: text(),
  status: text(),
  review_status: text(),
  created_via: maybeText,
  /** The version it was derived from: versions form a tree. */
  parent_version_id: maybeId,
  created_by: maybeId,
  created_at: zTimestamp,
});
export type LegalDraftVersion = z.infer<typeof zLegalDraftVersion>;

/** One run of an AI role, which reads a version of a draft and may write another. */
export const zLegalRoleRun = z.object({
  id: zId,
  document_id: maybeId,
  role: text(1),
  status: text(),
  input_version_id: maybeId,
  output_version_id: maybeId,
  model: maybeText,
  prompt_version: maybeText,
  pipeline_version: maybeText,
  params: valueMap,
  instructions: maybeText,
  /** The model's answer as it came. */
  raw_output: maybeText,
  score: z.number().nullish(),
  ...modelUsage,
  /** Started automatically. */
  auto: z.boolean(),
  cycle: integer(),
  error: maybeText,
  created_by: maybeId,
  created_at: zTimestamp,
  started_at: maybeInstant,
  finished_at: maybeInstant,
});
export type LegalRoleRun = z.infer<typeof zLegalRoleRun>;

/** A review mark on a draft. */
export const zLegalMark = z.object({
  id: zId,
  document_id: zId,
  kind: text(1),
  label: maybeText,
  mark_type: maybeText,
  text: maybeText,
  /** Where in the draft it sits. */
  location: maybeText,
  status: text(),
  closed_by: maybeId,
  closed_at: maybeInstant,
  note: maybeText,
  created_at: zTimestamp,
});
export type LegalMark = z.infer<typeof zLegalMark>;

export const zLegalAuditFinding = z.object({
  id: zId,
  /** The run that raised it. */
  role_run_id: maybeId,
  document_id: zId,
  category: maybeText,
  severity: maybeText,
  description: maybeText,
  location: maybeText,
  route_to: maybeText,
  blocks_release: z.boolean(),
  status: text(),
  created_at: zTimestamp,
});
export type LegalAuditFinding = z.infer<typeof zLegalAuditFinding>;

/** What was decided at a named gate about one version of a draft. */
export const zLegalGateDecision = z.object({
  id: zId,
  document_version_id: zId,
  gate_name: text(1),
  decision: text(1),
  note: maybeText,
  decided_by: maybeId,
  decided_at: zTimestamp,
});
export type LegalGateDecision = z.infer<typeof zLegalGateDecision>;

/** Gathers the facts and the plan for a draft. */
export const zLegalIntakeSession = baseEntity.extend({
  document_id: zId,
  /** The field of law. */
  domain: maybeText,
  status: text(),
  known_facts: valueMap.nullish(),
  plan: valueMap.nullish(),
  /** The structured description of the document to be drafted. */
  passport: valueMap.nullish(),
  /** A plain number: not in minor units, and without a currency. */
  cost: z.number(),
  error: maybeText,
  created_by: maybeId,
});
export type LegalIntakeSession = z.infer<typeof zLegalIntakeSession>;
