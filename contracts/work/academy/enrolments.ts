/*
 * Records how a person takes part in a course and how far they have got. An enrolment ties a user
 * to a course with a role, a state and an overall percentage, and lesson progress hangs on that
 * enrolment by `enrollment_id`, with one lesson named in each record.
 */
import * as z from 'zod';
import { zId, zPercent, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, mapOf, oneOf, text } from '../../validation/vocabulary.ts';

export const enrollmentRoles = ['student', 'teacher', 'observer'] as const;
export const zEnrollmentRole = oneOf(enrollmentRoles);
export type EnrollmentRole = z.infer<typeof zEnrollmentRole>;

export const enrollmentStates = ['active', 'completed', 'dropped'] as const;
export const zEnrollmentState = oneOf(enrollmentStates);
export type EnrollmentState = z.infer<typeof zEnrollmentState>;

export const progressStatuses = ['not_started', 'in_progress', 'completed'] as const;
export const zProgressStatus = oneOf(progressStatuses);
export type ProgressStatus = z.infer<typeof zProgressStatus>;

export const DEVICE_CLASSES = ['phone', 'tablet', 'desktop'] as const;
export const zDeviceClass = oneOf(DEVICE_CLASSES);
export type DeviceClass = z.infer<typeof zDeviceClass>;

/**
 * The fields are checked one by one, not against each other: a 'completed' state with a null
 * `completed_at` still passes, so whoever writes the record must keep them in step.
 */
export const zEnrollment = z.object({
  id: zId,
  course_id: zId,
  learner_user_id: zId,
  role: zEnrollmentRole,
  state: zEnrollmentState,
  progress_pct: zPercent,
  last_lesson_id: zId.nullable(),
  started_at: zTimestamp.nullable(),
  completed_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Enrollment = z.infer<typeof zEnrollment>;

/**
 * The keys of `block_state` are any texts, and nothing here compares them with the blocks that the
 * lesson really has.
 */
export const zLessonProgress = z.object({
  id: zId,
  enrollment_id: zId,
  lesson_id: zId,
  status: zProgressStatus,
  position_sec: integer(0).nullable(),
  watched_pct: zPercent.nullable(),
  /** A flag for each block. */
  block_state: mapOf(text(), flag),
  device_class: zDeviceClass.nullable(),
  completed_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type LessonProgress = z.infer<typeof zLessonProgress>;
