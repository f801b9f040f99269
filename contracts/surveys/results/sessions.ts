/*
 * Tells which session statuses count in the results and describes those results at three depths.
 * The state of the processing is nested in the list line as `result`, which may be null, and the
 * list line is nested in the detail as `session`, next to the answers, audio and category answers.
 * The status lists defined here and the quality lists from the reviews feed the state schema. No
 * rule compares one field with another, so whoever writes these records must keep the status,
 * lease, hashes and times consistent.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { sessionStatus } from '../fieldwork/sessions.ts';
import { zSurveyInterviewerAudio } from '../interview/recordings.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveyMisuseAssessment, zSurveyMisuseSource } from '../moderation/misuse.ts';
import { zSurveyTranscriptVerification } from '../privacy/retention.ts';
import { zSurveyProcessingSource } from '../processing/snapshot.ts';
import { zSurveyTranscription } from '../processing/transcriptions.ts';
import { zSurveyAnswer, zSurveyResultAudio } from './answers.ts';
import { zSurveyCategoryAnswer } from './categories.ts';
import { surveyQualityReasons, surveyQualityStatuses } from './reviews.ts';

/**
 * Kept apart from the job's status: the schema takes a "ready" job whose privacy is still
 * "pending".
 */
export const surveyPrivacyStatuses = ['pending', 'ready', 'blocked'] as const;
/**
 * The schema doesn't tie "failed" to a `processing_error`; that field may be null with any of
 * these.
 */
export const surveyResultJobStatuses = ['pending', 'processing', 'ready', 'failed'] as const;

/** Whether a session of this status counts in the results. */
export const surveySessionCounted = (status: string) =>
  status === 'completed' || status === 'stopped' || status === 'paused';

/** The state of a session's results: its processing job, its privacy gate and its quality. */
export const zSurveyResultSession = z.object({
  misuse_quarantined_at: zTimestamp.nullable(),
  misuse_review_required: flag,
  /** Where the texts of the answers come from: the live transcript or the independent transcriptions. */
  transcription_basis: oneOf(['working_live', 'independent_asr']),
  transcription_ids: list(zId),
  transcription_manifest_hash: digest.nullable(),
  transcription_epoch: integer(0),
  processing_error: oneOf([
    'transcription_coverage',
    'transcription_empty',
    'transcription_unknown',
    'transcription_failed',
    'transcription_quality',
    'processing_failed',
    'reprocess_required',
  ]).nullable(),
  session_id: zId,
  job_status: oneOf(surveyResultJobStatuses),
  privacy_status: oneOf(surveyPrivacyStatuses),
  quality_status: oneOf(surveyQualityStatuses),
  quality_reason: oneOf(surveyQualityReasons),
  lease_id: zId.nullable(),
  lease_expires_at: zTimestamp.nullable(),
  attempts: integer(0),
  auto_retries: integer(0).default(0),
  retry_after: zTimestamp.nullable().default(null),
  source_hash: digest.nullable(),
  completed_lease_id: zId.nullable(),
  result_hash: digest.nullable(),
  processed_at: zTimestamp.nullable(),
  withdrawn_at: zTimestamp.nullable(),
  reviewed_at: zTimestamp.nullable(),
  reviewed_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
/**
 * This is the type after parsing, so `auto_retries` and `retry_after` are always present: a record
 * without them gets 0 and null.
 */
export type SurveyResultSession = z.infer<typeof zSurveyResultSession>;

/** A session's line in the list of results. What a model writes about a study is `zSurveySummary`. */
export const zSurveyResultSummary = z.object({
  /** Of the session. */
  id: zId,
  version_id: zId,
  source_id: zId.nullable(),
  locale: zSurveyLocale,
  segment: text(),
  region: text().nullable(),
  status: sessionStatus,
  is_test: flag,
  created_at: zTimestamp,
  started_at: zTimestamp.nullable().default(null),
  ended_at: zTimestamp.nullable().default(null),
  result: zSurveyResultSession.nullable(),
});
/**
 * `started_at` and `ended_at` come out as null when the input lacks them, while `result` has no
 * default and must be given, if only as null.
 */
export type SurveyResultSummary = z.infer<typeof zSurveyResultSummary>;

/** One session with everything that is recorded for it. */
export const zSurveyResultDetail = z.object({
  session: zSurveyResultSummary,
  current: flag.default(false),
  answers: list(zSurveyAnswer),
  audio: list(zSurveyResultAudio),
  memberships: list(zSurveyCategoryAnswer),
  verification: zSurveyTranscriptVerification.nullish(),
  privacy_respondent_id: zId.optional(),
  interviewer_audio: list(zSurveyInterviewerAudio).optional(),
  transcriptions: list(zSurveyTranscription).optional(),
  working_sources: list(zSurveyProcessingSource).optional(),
  misuse_assessments: list(zSurveyMisuseAssessment).optional(),
  misuse_sources: list(zSurveyMisuseSource).optional(),
});
/**
 * A missing `current` becomes false. The optional lists stay undefined when absent, which a reader
 * can tell from an empty list, and `verification` may be either null or undefined.
 */
export type SurveyResultDetail = z.infer<typeof zSurveyResultDetail>;
