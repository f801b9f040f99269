import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import { digest, flag, integer, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { endsNotBeforeStart } from '../speech.ts';
import { zSurveyAttribution } from './sources.ts';

export const surveySessionStatuses = [
  'ready',
  'active',
  'paused',
  'completed',
  'stopped',
  'disqualified',
  'technical_failure',
] as const;
export const sessionStatus = oneOf(surveySessionStatuses);

export const surveyQuestionStates = [
  'asking',
  'listening',
  'pause',
  'clarifying',
  'collecting_more',
  'exhausted',
  'skipped',
] as const;
export const questionState = oneOf(surveyQuestionStates);

/** How a respondent liked being interviewed this way. */
export const surveyFormatRatings = ['unhappy', 'fine', 'love'] as const;
export const formatRating = oneOf(surveyFormatRatings);

/** The SQL state by which the survey store signals a write conflict. */
export const surveyConflictSqlState = 'PT409';

/** One respondent's interview in one wave. */
export const zSurveySession = baseEntity.extend({
  respondent_id: zId,
  wave_id: zId,
  version_id: zId,
  source_id: zId.nullable(),
  locale: zSurveyLocale,
  segment: text(1),
  region: text().nullable(),
  /** The answers to the qualification questions. */
  qualification: valueMap,
  first_touch: zSurveyAttribution,
  last_touch: zSurveyAttribution,
  status: sessionStatus,
  /** The current question. */
  question_id: text().nullable(),
  question_state: questionState,
  is_test: flag,
  test_invite_id: zId.nullish(),
  revision: integer(0),
  started_at: zTimestamp.nullable(),
  ended_at: zTimestamp.nullable(),
  format_rating: formatRating.nullish(),
  format_rated_at: zTimestamp.nullish(),
});
export type SurveySession = z.infer<typeof zSurveySession>;

/** What the interviewer or the respondent said in one go. */
export const zSurveyTurn = z
  .object({
    id: zId,
    session_id: zId,
    event_key: text(1, 200),
    question_id: text(1),
    speaker: oneOf(['interviewer', 'respondent']),
    text: text(1),
    locale: zSurveyLocale,
    started_ms: integer(0),
    ended_ms: integer(0),
    question_state: questionState,
    created_at: zTimestamp,
  })
  .refine(endsNotBeforeStart, 'Turn ends before it starts');
export type SurveyTurn = z.infer<typeof zSurveyTurn>;

/** A token that opens a session to its respondent. Only its digest is stored. */
export const zSurveyAccessToken = z
  .object({
    id: zId,
    session_id: zId,
    token_hash: digest,
    purpose: oneOf(['session', 'resume', 'voice_ticket']),
    redeemed_token_id: zId.nullish(),
    expires_at: zTimestamp,
    revoked_at: zTimestamp.nullable(),
    consumed_at: zTimestamp.nullable(),
    created_at: zTimestamp,
  })
  .refine((token) => instantOf(token.expires_at) > instantOf(token.created_at), 'Expired at creation');
export type SurveyAccessToken = z.infer<typeof zSurveyAccessToken>;
