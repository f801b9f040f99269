/*
 * Describes a stored lesson, with its place in a section and the rule by which it counts as
 * completed. The record keeps `content` as a plain map, so a lesson can pass here while its blocks
 * are unreadable.
 */
import * as z from 'zod';
import { zId, zLocalized, zPercent, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, textsAtMost, valueMap } from '../../validation/vocabulary.ts';
import { MAX_SUMMARY_LENGTH, SUMMARY_TOO_LONG } from './lesson-summary.ts';

export const lessonKinds = [
  'video',
  'article',
  'glossary',
  'interactive',
  'quiz',
  'assignment',
  'practice',
  'resource',
] as const;
export const zLessonKind = oneOf(lessonKinds);
export type LessonKind = z.infer<typeof zLessonKind>;

export const lessonCompletionModes = ['all_tasks', 'min_watch', 'view', 'scroll', 'quiz_pass', 'manual'] as const;
type CompletionMode = (typeof lessonCompletionModes)[number];

/** The completion modes that are offered as a choice. A rule may have any of `lessonCompletionModes`. */
export const lessonCompletionChoices = ['all_tasks', 'min_watch'] as const satisfies readonly CompletionMode[];

/**
 * An empty rule reads as 'view'. The percentage is optional in every mode, so 'min_watch' may come
 * without one.
 */
export const zLessonCompletionRule = z.object({
  mode: oneOf(lessonCompletionModes).default('view'),
  min_watch_pct: zPercent.optional(),
});
export type LessonCompletionRule = z.infer<typeof zLessonCompletionRule>;

/**
 * The bound on `summary` applies to the text of each language and sits inside `nullable`, so a
 * null summary skips it.
 */
export const zLesson = z.object({
  id: zId,
  section_id: zId,
  title: zLocalized,
  kind: zLessonKind,
  /** Not looked into here: `lessonBlocksOf` reads the blocks out of it. */
  content: valueMap.nullable(),
  position: integer(0),
  required: flag,
  completion_rule: zLessonCompletionRule,
  summary: zLocalized.refine(textsAtMost(MAX_SUMMARY_LENGTH), SUMMARY_TOO_LONG).nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Lesson = z.infer<typeof zLesson>;
