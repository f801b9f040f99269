// Drafts and their review by AI roles. Every `document_id` here names a draft. States are free text, chosen by the
// services.
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, text, valueMap } from '../../validation/vocabulary.ts';
import { modelUsage } from './model-usage.ts';

/** A document being drafted within a matter. */
export const zLegalDraft = baseEntity.extend({
  matter_id: zId,
  doc_type: text().nullish(),
  title: text().nullish(),
  protective_goal: text().nullish(),
  /** Whether outside AI models may process it. */
  external_models_allowed: flag,
  auto_strengthen: flag,
  intake_status: text(),
  current_version_id: zId.nullish(),
  created_by: zId.nullish(),
});
export type LegalDraft = z.infer<typeof zLegalDraft>;

export const zLegalDraftVersion = z.object({
  id: zId,
  document_id: zId,
  /** Counted within the draft. */
  version_no: integer(),
  content: text().nullish(),
  content_format: text(),
  status: text(),
  review_status: text(),
  created_via: text().nullish(),
  /** The version it was derived from: versions form a tree. */
  parent_version_id: zId.nullish(),
  created_by: zId.nullish(),
  created_at: zTimestamp,
});
export type LegalDraftVersion = z.infer<typeof zLegalDraftVersion>;

/** One run of an AI role, which reads a version of a draft and may write another. */
export const zLegalRoleRun = z.object({
  id: zId,
  document_id: zId.nullish(),
  role: text(1),
  status: text(),
  input_version_id: zId.nullish(),
  output_version_id: zId.nullish(),
  model: text().nullish(),
  prompt_version: text().nullish(),
  pipeline_version: text().nullish(),
  params: valueMap,
  instructions: text().nullish(),
  /** The model's answer as it came. */
  raw_output: text().nullish(),
  score: z.number().nullish(),
  ...modelUsage,
  /** Started automatically. */
  auto: flag,
  cycle: integer(),
  error: text().nullish(),
  created_by: zId.nullish(),
  created_at: zTimestamp,
  started_at: zTimestamp.nullish(),
  finished_at: zTimestamp.nullish(),
});
export type LegalRoleRun = z.infer<typeof zLegalRoleRun>;

/** A review mark on a draft. */
export const zLegalMark = z.object({
  id: zId,
  document_id: zId,
  kind: text(1),
  label: text().nullish(),
  mark_type: text().nullish(),
  text: text().nullish(),
  /** Where in the draft it sits. */
  location: text().nullish(),
  status: text(),
  closed_by: zId.nullish(),
  closed_at: zTimestamp.nullish(),
  note: text().nullish(),
  created_at: zTimestamp,
});
export type LegalMark = z.infer<typeof zLegalMark>;

export const zLegalAuditFinding = z.object({
  id: zId,
  /** The run that raised it. */
  role_run_id: zId.nullish(),
  document_id: zId,
  category: text().nullish(),
  severity: text().nullish(),
  description: text().nullish(),
  location: text().nullish(),
  route_to: text().nullish(),
  blocks_release: flag,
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
  note: text().nullish(),
  decided_by: zId.nullish(),
  decided_at: zTimestamp,
});
export type LegalGateDecision = z.infer<typeof zLegalGateDecision>;

/** Gathers the facts and the plan for a draft. */
export const zLegalIntakeSession = baseEntity.extend({
  document_id: zId,
  /** The field of law. */
  domain: text().nullish(),
  status: text(),
  known_facts: valueMap.nullish(),
  plan: valueMap.nullish(),
  /** The structured description of the document to be drafted. */
  passport: valueMap.nullish(),
  /** A plain number: not in minor units, and without a currency. */
  cost: z.number(),
  error: text().nullish(),
  created_by: zId.nullish(),
});
export type LegalIntakeSession = z.infer<typeof zLegalIntakeSession>;
