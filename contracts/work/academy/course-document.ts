// A whole course as one portable document: plain texts in one language, no identifiers, questions inside their blocks.
import * as z from 'zod';
import { zLang } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { flag, link, list, text, writtenText } from '../../validation/vocabulary.ts';
import { zCourseFormat } from './courses.ts';
import { MAX_SUMMARY_LENGTH } from './lesson-summary.ts';
import { zQuestionKind } from './quizzes.ts';

export const COURSE_V2_LIMITS = frozen({
  sections: 12,
  /** Of one section, and of the whole course too. */
  lessons: 60,
  blocks: 12,
  /** Of the body of a "text" block. */
  textChars: 20_000,
  questions: 10,
  options: 6,
  terms: 40,
  lessonSummary: MAX_SUMMARY_LENGTH,
});

/** A title, or a line as short as one. */
export const shortText = writtenText(300);

const shortNote = text(0, 300).optional();
const sentence = writtenText(1000);
const url = link(text(0, 2000));

/** Its right answers aren't counted here: ask `courseQuestionValid`. */
export const zCourseV2Question = z.object({
  prompt: sentence,
  kind: zQuestionKind,
  options: list(z.object({ label: shortText, correct: flag }), 2, COURSE_V2_LIMITS.options),
});
export type CourseV2Question = z.infer<typeof zCourseV2Question>;

const writtenQuestion = z.object({ prompt: writtenText(2000), sample: text(0, 4000).optional() });

/** The tags are those of `zLessonBlock`, the fields are not. */
export const zCourseV2Block = z.discriminatedUnion('type', [
  z.object({
    type: z.literal('text'),
    title: shortNote,
    body: writtenText(COURSE_V2_LIMITS.textChars),
    source: shortNote,
  }),
  z.object({
    type: z.literal('test'),
    title: shortNote,
    questions: list(zCourseV2Question, 1, COURSE_V2_LIMITS.questions),
    source: shortNote,
  }),
  z.object({
    type: z.literal('written'),
    title: shortNote,
    questions: list(writtenQuestion, 1, COURSE_V2_LIMITS.questions),
    source: shortNote,
  }),
  z.object({
    type: z.literal('glossary'),
    title: shortNote,
    terms: list(z.object({ term: writtenText(200), definition: sentence }), 1, COURSE_V2_LIMITS.terms),
    source: shortNote,
  }),
  z.object({ type: z.literal('video'), title: shortNote, url }),
  z.object({ type: z.literal('drawing'), title: shortNote, task: writtenText(4000) }),
  z.object({
    type: z.literal('matching'),
    title: shortNote,
    pairs: list(z.object({ left: shortText, right: shortText }), 1, 50),
  }),
  z.object({
    type: z.literal('pair'),
    title: shortNote,
    instruction: text(0, 4000).optional(),
    phrases: list(z.object({ q: sentence, a: sentence }), 1, 50),
  }),
  z.object({ type: z.literal('file'), title: shortNote, url, name: shortNote }),
]);
export type CourseV2Block = z.infer<typeof zCourseV2Block>;

export const zCourseV2Lesson = z.object({
  title: shortText,
  summary: text(0, COURSE_V2_LIMITS.lessonSummary).optional(),
  blocks: list(zCourseV2Block, 1, COURSE_V2_LIMITS.blocks),
});
export type CourseV2Lesson = z.infer<typeof zCourseV2Lesson>;

const section = z.object({ title: shortText, lessons: list(zCourseV2Lesson, 1, COURSE_V2_LIMITS.lessons) });

/** The course document. */
export const zKvdCourseV2 = z.object({
  format: z.literal('kvd-course'),
  version: z.literal(2),
  /** Any language, not only a content locale. */
  locale: zLang,
  title: shortText,
  summary: text(0, 2000).optional(),
  courseFormat: zCourseFormat.default('offline'),
  sections: list(section, 1, COURSE_V2_LIMITS.sections).refine(
    (sections) => sections.reduce((total, { lessons }) => total + lessons.length, 0) <= COURSE_V2_LIMITS.lessons,
    'Too many lessons',
  ),
});
export type KvdCourseV2 = z.infer<typeof zKvdCourseV2>;
