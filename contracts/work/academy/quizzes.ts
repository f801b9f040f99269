import * as z from 'zod';
import { zId, zLocalized, zPercent, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';

export const questionKinds = ['single', 'multiple', 'true_false'] as const;
export const zQuestionKind = oneOf(questionKinds);
export type QuestionKind = z.infer<typeof zQuestionKind>;

/** For a quiz whose author sets no limit. The service fills it in: `zAcademyQuiz` doesn't. */
export const QUIZ_DEFAULT_MAX_ATTEMPTS = 3;
export const QUIZ_MAX_ATTEMPTS_CEIL = 20;

export const zQuestionOption = z.object({
  id: text(),
  label: zLocalized,
  correct: flag,
});
export type QuestionOption = z.infer<typeof zQuestionOption>;

export const zAcademyQuiz = z.object({
  id: zId,
  lesson_id: zId,
  pass_score: zPercent,
  max_attempts: integer(1, QUIZ_MAX_ATTEMPTS_CEIL),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AcademyQuiz = z.infer<typeof zAcademyQuiz>;

/** A question of a quiz with its right answers, which must be taken out before a learner gets it. */
export const zAcademyQuestion = z.object({
  id: zId,
  quiz_id: zId,
  prompt: zLocalized,
  kind: zQuestionKind,
  options: list(zQuestionOption),
  position: integer(0),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AcademyQuestion = z.infer<typeof zAcademyQuestion>;

export const zQuizAttempt = z.object({
  id: zId,
  quiz_id: zId,
  learner_user_id: zId,
  attempt_no: integer(1),
  /** The chosen options of each question. */
  answers: mapOf(text(), list(text())),
  score: zPercent,
  passed: flag,
  submitted_at: zTimestamp,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type QuizAttempt = z.infer<typeof zQuizAttempt>;

/** Whether a question, stored or in a course document, has as many right answers as its kind needs. */
export function courseQuestionValid(question: {
  kind: QuestionKind;
  options: readonly { correct: boolean }[];
}): boolean {
  const rightAnswers = question.options.filter(({ correct }) => correct).length;
  if (question.kind === 'true_false') return question.options.length === 2 && rightAnswers === 1;
  return question.kind === 'single' ? rightAnswers === 1 : rightAnswers >= 1;
}
