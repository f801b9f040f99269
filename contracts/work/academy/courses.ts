/*
 * Defines the stored form of a course and its sections, along with the closed lists of values that
 * a course picks from. Each list is declared once as a constant, from which both the runtime check
 * and the static type are derived, so the two can't drift apart. Sections point back to their
 * course by `course_id` and are ordered by `position`.
 */
import * as z from 'zod';
import { zId, zLocalized, zPercent, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, mapOf, oneOf, text } from '../../validation/vocabulary.ts';

export const courseLevels = ['intro', 'basic', 'advanced'] as const;
export const zCourseLevel = oneOf(courseLevels);
export type CourseLevel = z.infer<typeof zCourseLevel>;

export const courseStates = ['draft', 'published', 'archived'] as const;
export const zCourseState = oneOf(courseStates);
export type CourseState = z.infer<typeof zCourseState>;

export const courseCompletionModes = ['all_required', 'min_progress'] as const;

export const courseVisibilities = ['internal', 'public'] as const;
export const zCourseVisibility = oneOf(courseVisibilities);
export type CourseVisibility = z.infer<typeof zCourseVisibility>;

/**
 * The course document and the authoring's brief take their format from this list too, so a value
 * added here is accepted there as well. A document that names none gets 'offline', while a stored
 * course must name one.
 */
export const courseFormats = ['offline', 'online', 'mixed'] as const;
export const zCourseFormat = oneOf(courseFormats);
export type CourseFormat = z.infer<typeof zCourseFormat>;

export const courseAccessModes = ['all', 'audience', 'assigned'] as const;
export const zCourseAccessMode = oneOf(courseAccessModes);
export type CourseAccessMode = z.infer<typeof zCourseAccessMode>;

/**
 * An empty object is a valid rule and reads as 'all_required'. The percentage isn't tied to the
 * mode: 'min_progress' passes without one, so readers must expect it to be missing.
 */
export const zCourseCompletionRule = z.object({
  mode: oneOf(courseCompletionModes).default('all_required'),
  min_progress_pct: zPercent.optional(),
});
export type CourseCompletionRule = z.infer<typeof zCourseCompletionRule>;

export const zAcademyCourse = z.object({
  id: zId,
  title: zLocalized,
  summary: zLocalized.nullable(),
  level: zCourseLevel,
  cover_url: text().nullable(),
  /** How long the course is thought to take. */
  est_minutes: integer(0).nullable(),
  state: zCourseState,
  visibility: zCourseVisibility,
  format: zCourseFormat,
  access_mode: zCourseAccessMode,
  show_locked: flag,
  is_onboarding: flag,
  default_due_days: integer(0, 365).nullable(),
  completion_rule: zCourseCompletionRule,
  created_by: zId.nullable(),
  owner_user_id: zId.nullable(),
  points_enabled_at: zTimestamp.nullish(),
  /** The points that each item earns. */
  points_rates: mapOf(text(), integer(0)).nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AcademyCourse = z.infer<typeof zAcademyCourse>;

export const zCourseSection = z.object({
  id: zId,
  course_id: zId,
  title: zLocalized,
  position: integer(0),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CourseSection = z.infer<typeof zCourseSection>;
