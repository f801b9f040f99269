/*
 * Describes the written work of a lesson, what a learner hands in for it and the comments that a
 * user keeps. The records refer to each other by identifier alone, and each schema reads its own
 * record without looking at another: `attempt` isn't compared with `allowed_attempts`. The types
 * are inferred from the schemas, so a changed field changes both.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, link, list, oneOf, text, textMap, trimmedText } from '../../validation/vocabulary.ts';

/**
 * Without `as const` the entries would widen to `string`, and the inferred type with them.
 */
export const submissionTypes = ['text', 'file', 'link'] as const;
export const zSubmissionType = oneOf(submissionTypes);
export type SubmissionType = z.infer<typeof zSubmissionType>;

export const submissionStates = ['draft', 'submitted', 'graded', 'returned'] as const;
export const zSubmissionState = oneOf(submissionStates);
export type SubmissionState = z.infer<typeof zSubmissionState>;

/**
 * The `id` is any text that isn't empty, not a `zId` like those of the records.
 */
export const zAssignmentQuestion = z.object({
  id: text(1),
  prompt: zLocalized,
});
export type AssignmentQuestion = z.infer<typeof zAssignmentQuestion>;

/** The written work that a lesson asks for. */
export const zAcademyAssignment = z.object({
  id: zId,
  lesson_id: zId,
  instructions: zLocalized.nullable(),
  submission_type: zSubmissionType,
  points: integer(0),
  due_at: zTimestamp.nullable(),
  allowed_attempts: integer(1),
  questions: list(zAssignmentQuestion),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AcademyAssignment = z.infer<typeof zAcademyAssignment>;

/** What a learner hands in for an assignment. */
export const zSubmission = z.object({
  id: zId,
  assignment_id: zId,
  learner_user_id: zId,
  state: zSubmissionState,
  attempt: integer(1),
  body: text().nullable(),
  /** The answers to the assignment's questions. */
  answers: textMap.nullable(),
  attachment_url: link().nullable(),
  grade: z.number().nullable(),
  feedback: text().nullable(),
  grader_id: zId.nullable(),
  late: flag,
  submitted_at: zTimestamp.nullable(),
  graded_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Submission = z.infer<typeof zSubmission>;

/** A comment that one user keeps to use again. */
export const zCommentTemplate = z.object({
  id: zId,
  owner_user_id: zId,
  body: trimmedText(1, 2000),
  created_at: zTimestamp,
});
/**
 * The body is measured after trimming, so white space alone is refused as too short.
 */
export type CommentTemplate = z.infer<typeof zCommentTemplate>;
