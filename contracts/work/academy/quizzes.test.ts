/*
 * Runs `courseQuestionValid` over each kind of question. Three options fail 'true_false' even with
 * one right answer, and 'multiple' is content with a single right one.
 */
import { expect, test } from 'vitest';
import { courseQuestionValid } from './quizzes.ts';

test.each([
  ['true_false', [false, true], true],
  ['true_false', [true, true], false],
  ['true_false', [true, false, false], false],
  ['single', [false, false, true, false], true],
  ['single', [true, true], false],
  ['single', [false, false], false],
  ['multiple', [true, true], true],
  ['multiple', [true, false], true],
  ['multiple', [false, false], false],
] as const)('a %s question with the answers %j is valid: %s', (kind, answers, isValid) => {
  expect(courseQuestionValid({ kind, options: answers.map((correct) => ({ correct })) })).toBe(isValid);
});
