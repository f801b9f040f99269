// The exchange with the AI authoring. "plan" drafts a course from a brief and source texts,
// "tidy" suggests titles and summaries for the lessons of a course, and "quiz" drafts questions from a text.
import * as z from 'zod';
import { zId, zLang } from '../../base-calls/base-types.ts';
import {
  flag,
  integer,
  list,
  matching,
  modelId,
  oneOf,
  text,
  tokenPrice,
  writtenText,
} from '../../validation/vocabulary.ts';
import { shortText, zCourseV2Question, zKvdCourseV2 } from './course-document.ts';
import { zCourseFormat } from './courses.ts';
import { MAX_SUMMARY_LENGTH, SUMMARY_TOO_LONG } from './lesson-summary.ts';

/** The blocks that the authoring writes, which are those that name their `source`. */
export const COURSE_AI_BLOCK_TYPES = ['text', 'test', 'written', 'glossary'] as const;

/** How a drafted course checks its learners. */
export const courseDraftChecks = ['quiz', 'written', 'none'] as const;

export const COURSE_DRAFT_MAX_SOURCES = 11;
export const COURSE_TIDY_MAX_LESSONS = 120;
export const COURSE_QUIZ_MAX_TEXT = 20_000;

const lessonKey = matching(/^L\d{1,3}$/);

/** The language model that the authoring calls, with its prices and the bounds of one call. */
export const zAcademyAuthorPolicy = z.strictObject({
  enabled: flag,
  model: modelId,
  input_microusd_per_token: tokenPrice,
  output_microusd_per_token: tokenPrice,
  /** A valid request may be larger: the service cuts or refuses it. */
  max_input_bytes: integer(4096, 1_000_000),
  max_output_tokens: integer(1024, 64_000),
  per_call_timeout_ms: integer(1000, 280_000),
});
export type AcademyAuthorPolicy = z.infer<typeof zAcademyAuthorPolicy>;

export const zCourseDraftBrief = z.strictObject({
  audience: text(0, 300),
  goal: writtenText(600),
  format: zCourseFormat,
  check: oneOf(courseDraftChecks),
});
export type CourseDraftBrief = z.infer<typeof zCourseDraftBrief>;

export const zCourseDraftSource = z.strictObject({
  name: text(1, 200),
  text: writtenText(1_000_000),
});
export type CourseDraftSource = z.infer<typeof zCourseDraftSource>;

export const zCourseTidyLesson = z.strictObject({
  /** What suggestions call the lesson, such as "L7". */
  key: lessonKey,
  title: shortText,
  summary: text(0, MAX_SUMMARY_LENGTH),
  excerpt: text(0, 3000),
});
export type CourseTidyLesson = z.infer<typeof zCourseTidyLesson>;

const requestFields = { request_id: zId, model: modelId, locale: zLang };

export const zAcademyAuthorRequest = z.discriminatedUnion('task', [
  z.strictObject({
    task: z.literal('plan'),
    ...requestFields,
    brief: zCourseDraftBrief,
    sources: list(zCourseDraftSource, 1, COURSE_DRAFT_MAX_SOURCES),
  }),
  z.strictObject({
    task: z.literal('tidy'),
    ...requestFields,
    course: z.strictObject({ title: shortText, lessons: list(zCourseTidyLesson, 1, COURSE_TIDY_MAX_LESSONS) }),
  }),
  z.strictObject({ task: z.literal('quiz'), ...requestFields, text: writtenText(COURSE_QUIZ_MAX_TEXT) }),
]);
export type AcademyAuthorRequest = z.infer<typeof zAcademyAuthorRequest>;

/** A new summary or title for a lesson. */
export const zCourseTidySuggestion = z
  .strictObject({
    /** May be a key that the request didn't have. */
    lesson: lessonKey,
    kind: oneOf(['summary', 'title']),
    value: shortText,
  })
  .refine(({ kind, value }) => kind !== 'summary' || value.length <= MAX_SUMMARY_LENGTH, SUMMARY_TOO_LONG);
export type CourseTidySuggestion = z.infer<typeof zCourseTidySuggestion>;

/** May hold questions without a right answer: ask `courseQuestionValid`. */
export const zCourseQuizDraft = z.strictObject({ questions: list(zCourseV2Question, 3, 5) });
export type CourseQuizDraft = z.infer<typeof zCourseQuizDraft>;

export const zAcademyAuthorResponse = z.discriminatedUnion('task', [
  z.strictObject({ task: z.literal('plan'), run_id: zId, result: zKvdCourseV2 }),
  z.strictObject({
    task: z.literal('tidy'),
    run_id: zId,
    result: z.strictObject({ suggestions: list(zCourseTidySuggestion, 0, 240) }),
  }),
  z.strictObject({ task: z.literal('quiz'), run_id: zId, result: zCourseQuizDraft }),
]);
export type AcademyAuthorResponse = z.infer<typeof zAcademyAuthorResponse>;
