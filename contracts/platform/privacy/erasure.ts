/*
 * Describes a request to erase personal data in two shapes: the stored record with its progress
 * and report, and the smaller input that creates one. Both take the kind of subject from one list,
 * which the consent events share, so a kind added here is accepted there too.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, oneOf, text, valueMap } from '../../validation/vocabulary.ts';

/** The kinds of party whose personal data the platform holds. */
export const privacySubjectTypes = ['contact', 'lead', 'person', 'guest', 'survey_respondent'] as const;
export const zPrivacySubjectType = oneOf(privacySubjectTypes);
export type PrivacySubjectType = z.infer<typeof zPrivacySubjectType>;

/** A request to erase a person's data. */
export const zErasureRequest = z.object({
  id: zId,
  subject_type: zPrivacySubjectType,
  subject_id: zId,
  subject_email: text().nullable(),
  status: oneOf(['new', 'approved', 'executing', 'done', 'rejected']),
  requested_at: zTimestamp,
  executed_at: zTimestamp.nullable(),
  /** What the erasure did. */
  report: valueMap.nullable(),
});
export type ErasureRequest = z.infer<typeof zErasureRequest>;

/**
 * The input carries no status or times. An email given here must be a valid address, while the
 * stored record takes any text or null. The reason has no counterpart in zErasureRequest.
 */
export const zCreateErasureRequest = z.object({
  subjectType: zPrivacySubjectType,
  subjectId: zId,
  subjectEmail: emailAddress().optional(),
  reason: text(0, 5000).optional(),
});
export type CreateErasureRequest = z.infer<typeof zCreateErasureRequest>;
