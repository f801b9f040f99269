import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { dayByForm, flag, integer, oneOf, text } from '../../validation/vocabulary.ts';

/** A holder's report is reviewed by an approver, or through a routed flow. */
export const qualificationReviewModes = ['approver', 'route'] as const;
export const zQualificationReviewMode = oneOf(qualificationReviewModes);
export type QualificationReviewMode = z.infer<typeof zQualificationReviewMode>;

/** What leads to a level in the academy. */
export const qualificationSubjects = ['course', 'path'] as const;
export const zQualificationSubject = oneOf(qualificationSubjects);
export type QualificationSubject = z.infer<typeof zQualificationSubject>;

export const personQualificationStatuses = ['provisional', 'permanent', 'expired', 'revoked'] as const;
export const zPersonQualificationStatus = oneOf(personQualificationStatuses);
export type PersonQualificationStatus = z.infer<typeof zPersonQualificationStatus>;

export const personQualificationSources = ['course', 'manual'] as const;
export const zPersonQualificationSource = oneOf(personQualificationSources);
export type PersonQualificationSource = z.infer<typeof zPersonQualificationSource>;

export const qualificationReportStates = ['draft', 'submitted', 'accepted', 'returned'] as const;
export const zQualificationReportState = oneOf(qualificationReportStates);
export type QualificationReportState = z.infer<typeof zQualificationReportState>;

/** A skill that the organisation recognises and pays for, in ranked levels. */
export const zQualification = z.object({
  id: zId,
  name: zLocalized,
  description: zLocalized.nullable(),
  review_mode: zQualificationReviewMode,
  /** The routed flow that reviews reports. */
  rf_template_id: zId.nullable(),
  requires_report: flag,
  provisional_days: integer(1).nullable(),
  archived_at: zTimestamp.nullable(),
});
export type Qualification = z.infer<typeof zQualification>;

export const zQualificationLevel = z.object({
  id: zId,
  qualification_id: zId,
  rank: integer(1),
  name: zLocalized,
  /** The payroll counts it in full for a permanent grant only. */
  pay_coefficient: z.number().positive(),
  subject_type: zQualificationSubject.nullable(),
  /** The course or learning path that leads to the level. */
  subject_id: zId.nullable(),
});
export type QualificationLevel = z.infer<typeof zQualificationLevel>;

/** The level that a position requires from a day on. */
export const zPositionQualification = z.object({
  id: zId,
  position_id: zId,
  qualification_id: zId,
  level_id: zId,
  effective_from: dayByForm,
});
export type PositionQualification = z.infer<typeof zPositionQualification>;

const reason = text(0, 500).nullable();

/** The grant of a level to a person. */
export const zPersonQualification = z.object({
  id: zId,
  person_id: zId,
  qualification_id: zId,
  level_id: zId,
  status: zPersonQualificationStatus,
  source: zPersonQualificationSource,
  serial: text(),
  granted_at: zTimestamp,
  provisional_until: zTimestamp.nullable(),
  permanent_at: zTimestamp.nullable(),
  /** The certificate behind a grant from a course. */
  academy_certificate_id: zId.nullable(),
  granted_by: zId.nullable(),
  grant_basis: reason,
  revoked_at: zTimestamp.nullable(),
  revoked_by: zId.nullable(),
  revoke_reason: reason,
});
export type PersonQualification = z.infer<typeof zPersonQualification>;

/** What a holder writes where the qualification requires a report. */
export const zQualificationReport = z.object({
  id: zId,
  person_qualification_id: zId,
  /** In Markdown. */
  body_md: text(),
  state: zQualificationReportState,
  submitted_at: zTimestamp.nullable(),
  /** The run of the routed flow that reviews it. */
  rf_run_id: zId.nullable(),
  decided_by: zId.nullable(),
  decided_at: zTimestamp.nullable(),
  feedback: text().nullable(),
  created_at: zTimestamp,
});
export type QualificationReport = z.infer<typeof zQualificationReport>;
