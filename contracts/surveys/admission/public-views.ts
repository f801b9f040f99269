/*
 * Describes what the public survey page is given to show, in two stages. Before the interview it
 * gets the questionnaire's texts, languages, qualification questions and consent texts; from then
 * on it gets the state of one session. Both shapes take their locales from the same schema, and
 * the session borrows its status and rating from the fieldwork schemas.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { absoluteLink, flag, integer, list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';
import { surveyConsentPurposes } from '../design/consents.ts';
import { zSurveyQuestionContext } from '../design/question.ts';
import { formatRating, sessionStatus } from '../fieldwork/sessions.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveyPersonalSnapshot } from '../summaries/personal-snapshot.ts';

/**
 * The ids of a question and its options are what a qualification request sends back as answers, as
 * in { client: ['yes'] }; prompt and label are only for display.
 */
const qualificationQuestion = z.object({
  id: text(),
  prompt: text(),
  options: list(z.object({ id: text(), label: text() })),
  multiple: flag.optional(),
});

/** What the public page shows before the interview, in one locale. */
export const zSurveyPublicInstrument = z.object({
  version_id: zId,
  version_updated_at: zTimestamp,
  locale: zSurveyLocale,
  /** All that the respondent may choose from. */
  locales: list(zSurveyLocale),
  brand: text(),
  interviewer_name: text().nullish(),
  title: text(),
  introduction: text(),
  estimated_minutes: integer(1),
  question_count: integer(0),
  is_test: flag,
  qualification: list(qualificationQuestion),
  consent_texts: mapOf(surveyConsentPurposes, text()),
});
/**
 * The page returns version_id and version_updated_at with its qualification and consent requests,
 * so both must reach it unchanged.
 */
export type SurveyPublicInstrument = z.infer<typeof zSurveyPublicInstrument>;

/** What the public page shows of a running or finished session. */
export const zSurveyPublicSession = z.object({
  id: zId,
  locale: zSurveyLocale,
  status: sessionStatus,
  is_test: flag,
  interviewer_name: text().nullish(),
  question_index: integer(0),
  question_count: integer(1),
  current_question: text().nullable(),
  current_question_context: zSurveyQuestionContext.nullish(),
  personal_result_state: oneOf(['legacy', 'pending', 'ready', 'unavailable']).optional(),
  personal_result: zSurveyPersonalSnapshot.nullish(),
  completion_text: text().nullable(),
  material_url: absoluteLink().nullable(),
  idle_seconds: integer(1),
  server_idle: flag.optional(),
  resume_after_seconds: integer(1).optional(),
  resume_ttl_seconds: integer(1).optional(),
  brand: text().optional(),
  talk_seconds: integer(0).optional(),
  format_rating: formatRating.nullish(),
});
/**
 * Null and absent differ here: completion_text must be present even when null, brand may be absent
 * but not null, and interviewer_name may be either.
 */
export type SurveyPublicSession = z.infer<typeof zSurveyPublicSession>;
