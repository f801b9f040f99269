/*
 * Schemas for judging the quality of survey sessions and for asking that one be processed again.
 * Both review inputs spread the same judgement and add the same refinement.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { list, oneOf } from '../../validation/vocabulary.ts';

/**
 * A stored status may be "pending", but a reviewer can't set it: `judgement` takes only the other
 * two.
 */
export const surveyQualityStatuses = ['pending', 'valid', 'quarantined'] as const;

/** Why a session is quarantined; "none" for one that isn't. */
export const surveyQualityReasons = ['none', 'protocol', 'technical', 'fraud', 'incomplete'] as const;

const judgement = { status: oneOf(['valid', 'quarantined']), reason: oneOf(surveyQualityReasons) };

/**
 * True when both sides agree: "valid" with "none" and "quarantined" with "fraud" pass, "valid"
 * with "technical" and "quarantined" with "none" don't.
 */
const hasReasonOnlyInQuarantine = ({ status, reason }: { status: string; reason: string }) =>
  (status === 'valid') === (reason === 'none');

export const zSurveyReviewResultInput = z.object({ session_id: zId, ...judgement }).refine(hasReasonOnlyInQuarantine);
export type SurveyReviewResultInput = z.infer<typeof zSurveyReviewResultInput>;

/** One judgement for several sessions. */
export const zSurveyReviewResultsInput = z
  .object({ session_ids: list(zId, 1, 25), ...judgement })
  .refine(hasReasonOnlyInQuarantine);
export type SurveyReviewResultsInput = z.infer<typeof zSurveyReviewResultsInput>;

export const zSurveyRetryProcessingInput = z.object({
  session_id: zId,
  /** That of the result, not of the session. */
  expected_updated_at: zTimestamp,
});
export type SurveyRetryProcessingInput = z.infer<typeof zSurveyRetryProcessingInput>;
