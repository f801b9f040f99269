import * as z from 'zod';
import { baseEntity, zId, zPercent, zTimestamp } from '../../base-calls/base-types.ts';
import { mapOf, oneOf, text } from '../../validation/vocabulary.ts';

export const ddCheckStatuses = ['pending', 'passed', 'failed'] as const;
export const zDdCheckStatus = oneOf(ddCheckStatuses);
export type DdCheckStatus = z.infer<typeof zDdCheckStatus>;

/** The stages of the review proper, in the order in which a project passes them. */
export const ddStageKeys = [
  'integrity_control',
  'financial_viability',
  'execution_legal',
  'risk_return',
  'committee',
] as const;
export const zDdStageKey = oneOf(ddStageKeys);
export type DdStageKey = z.infer<typeof zDdStageKey>;

/** The review stages with what comes before and after them. */
export const ddCaseStages = ['questions', ...ddStageKeys, 'monitoring', 'rejected'] as const;
export const zDdCaseStage = oneOf(ddCaseStages);
export type DdCaseStage = z.infer<typeof zDdCaseStage>;

export const ddQuestionsStatuses = ['not_sent', 'sent', 'received'] as const;
export const zDdQuestionsStatus = oneOf(ddQuestionsStatuses);
export type DdQuestionsStatus = z.infer<typeof zDdQuestionsStatus>;

export const ddMonitoringStatuses = ['active', 'issue', 'exit'] as const;
export const zDdMonitoringStatus = oneOf(ddMonitoringStatuses);
export type DdMonitoringStatus = z.infer<typeof zDdMonitoringStatus>;

export const committeeDecisions = ['approve', 'reject', 'defer'] as const;
export const zCommitteeDecisionKind = oneOf(committeeDecisions);
export type CommitteeDecisionKind = z.infer<typeof zCommitteeDecisionKind>;

/** The score that an AI gave a project. */
export const zScoringResult = baseEntity.extend({
  project_id: zId,
  score: zPercent,
  model: text().optional(),
  agent_run_id: zId.nullish(),
  summary: text().optional(),
  /** Partial scores by criterion. */
  breakdown: mapOf(text(), z.number()).optional(),
});
export type ScoringResult = z.infer<typeof zScoringResult>;

export const zDueDiligenceCheck = baseEntity.extend({
  project_id: zId,
  check_type: text(1),
  status: zDdCheckStatus,
  notes: text().nullish(),
  artifacts: text().nullish(),
  completed_at: zTimestamp.nullish(),
});
export type DueDiligenceCheck = z.infer<typeof zDueDiligenceCheck>;

/** Where the due diligence of a project stands. */
export const zDdCase = baseEntity.extend({
  project_id: zId,
  stage: zDdCaseStage,
  /** Of the list of questions for the project. */
  questions_status: zDdQuestionsStatus,
  questions_note: text().nullish(),
  monitoring_status: zDdMonitoringStatus.nullish(),
  monitoring_notes: text().nullish(),
  last_review_at: zTimestamp.nullish(),
  stage_changed_at: zTimestamp,
});
export type DdCase = z.infer<typeof zDdCase>;

export const zCommitteeDecision = baseEntity.extend({
  project_id: zId,
  decision: zCommitteeDecisionKind,
  rationale: text().optional(),
  decided_by: zId,
});
export type CommitteeDecision = z.infer<typeof zCommitteeDecision>;

/** An assessment of a project in free form. */
export const zAssessment = baseEntity.extend({
  project_id: zId,
  kind: text(1),
  summary: text().optional(),
  value: z.number().optional(),
});
export type Assessment = z.infer<typeof zAssessment>;
