// Qualification sorts respondents into segments before the interview, and says which of them may take part.
import * as z from 'zod';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { qualificationKey } from '../keys.ts';
import { translatedText } from '../locales.ts';

export const qualificationCondition = z.object({
  /** The id of a qualification question. */
  field: text(1),
  operator: oneOf(['equals', 'includes', 'exists']),
  /** The id of one of that question's options; "exists" needs none. */
  value: text().nullable(),
});

export const zSurveyQualificationRule = z.object({
  id: text(1),
  priority: integer(),
  conditions: list(qualificationCondition),
  /** The segment that the rule assigns. Results and reports take at most 200 characters. */
  segment: text(1),
  /** Whether respondents of this segment may take part. */
  eligible: flag,
});
export type SurveyQualificationRule = z.infer<typeof zSurveyQualificationRule>;

export const zSurveyQualificationQuestion = z.object({
  id: qualificationKey,
  prompt: translatedText,
  options: list(z.object({ id: qualificationKey, labels: translatedText }), 2, 12),
});
export type SurveyQualificationQuestion = z.infer<typeof zSurveyQualificationQuestion>;

/** The default segment, then each that at least one rule lets take part. */
export const eligibleSegments = (defaultSegment: string, rules: readonly SurveyQualificationRule[]) =>
  new Set([defaultSegment, ...rules.filter(({ eligible }) => eligible).map(({ segment }) => segment)]);
