/*
 * Describes learning paths through three linked records: the path itself, the place of a course in
 * it, and its assignment to a learner. The last two refer to the path by `path_id`. Level and
 * state come from the lists for courses, so a change to those lists changes what a path accepts
 * too.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { integer } from '../../validation/vocabulary.ts';
import { zCourseLevel, zCourseState } from './courses.ts';

/** Courses strung together. */
export const zLearningPath = z.object({
  id: zId,
  title: zLocalized,
  summary: zLocalized.nullable(),
  level: zCourseLevel,
  state: zCourseState,
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type LearningPath = z.infer<typeof zLearningPath>;

/** A course's place in a learning path. */
export const zPathCourse = z.object({
  id: zId,
  path_id: zId,
  course_id: zId,
  position: integer(0),
});
export type PathCourse = z.infer<typeof zPathCourse>;

/** A learning path that a learner has been given. */
export const zPathAssignment = z.object({
  id: zId,
  path_id: zId,
  learner_user_id: zId,
  due_at: zTimestamp.nullable(),
  assigned_by: zId.nullable(),
  assigned_at: zTimestamp,
});
export type PathAssignment = z.infer<typeof zPathAssignment>;
