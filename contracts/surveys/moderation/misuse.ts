import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zSurveyInterviewState } from '../interview/engine.ts';
import { speechTextOrEmpty } from '../speech.ts';
import { surveyMisuseActions, surveyMisuseMarkers, surveyMisuseVerdicts } from './misuse-markers.ts';

const MAX_SOURCES = 10;

const marker = oneOf(surveyMisuseMarkers);
const verdict = oneOf(surveyMisuseVerdicts);
const action = oneOf(surveyMisuseActions);
const reviewStatus = oneOf(['pending', 'confirmed', 'false_positive', 'not_required']);

/** The settings of the search for audio that another session has already played. */
export const zSurveyAudioReplayConfig = z.object({
  enabled: flag.default(true),
  min_seconds: integer(4, 20).default(4),
  lookback_seconds: integer(60, 2_592_000).default(86_400),
  min_rms: z.number().min(0.001).max(0.1).default(0.01),
});
export type SurveyAudioReplayConfig = z.infer<typeof zSurveyAudioReplayConfig>;

const comparedSegments = list(
  z.object({ id: zId, audio_hash: digest, started_ms: integer(0), ended_ms: integer(1), sequence: integer(0) }),
  4,
  20,
);

/** The audio of the current run set against that of a peer session. */
export const zSurveyReplayEvidence = z.object({
  config: zSurveyAudioReplayConfig,
  peer_session_id: zId,
  peer_run_id: zId,
  peer_source_hash: digest,
  current_segments: comparedSegments,
  peer_segments: comparedSegments,
  verified_audio_hash: digest.optional(),
});
export type SurveyReplayEvidence = z.infer<typeof zSurveyReplayEvidence>;

/** What moderation makes of a stretch of speech that the decision model has marked. */
export const zSurveyMisuseAssessment = z.object({
  id: zId,
  session_id: zId,
  voice_run_id: zId,
  version_id: zId,
  event_key: text(),
  question_id: text(),
  expected_revision: integer(0),
  marker,
  policy_hash: digest,
  source_hash: digest,
  source_ids: list(zId),
  current_fragment_ids: list(zId, 1),
  observed_fragment_ids: list(zId),
  status: oneOf(['pending', 'resolved']),
  verdict: verdict.nullable(),
  moderator_run_id: zId.nullable(),
  moderator_started_at: zTimestamp.nullable(),
  replay_evidence: zSurveyReplayEvidence.nullish(),
  semantic_evidence: list(z.object({ source_id: zId, evidence: text() })).nullable(),
  action: action.nullable(),
  applied_at: zTimestamp.nullable(),
  strike: flag,
  result: z.unknown().optional(),
  review_status: reviewStatus,
  reviewed_by: zId.nullable(),
  reviewed_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  completed_at: zTimestamp.nullable(),
});
export type SurveyMisuseAssessment = z.infer<typeof zSurveyMisuseAssessment>;

/** One stretch of the respondent's speech that an assessment rests on. */
export const zSurveyMisuseSource = z.object({
  id: zId,
  assessment_id: zId,
  session_id: zId,
  voice_run_id: zId,
  question_id: text(),
  turn_id: zId.nullable(),
  fragment_ids: list(zId),
  source_hash: digest,
  started_ms: integer(0),
  ended_ms: integer(0),
  /** As the live transcript has it. */
  working_text: speechTextOrEmpty,
  /** Unlike the slices of a transcription, these may have negative times. */
  slices: list(
    z.object({ segment_id: zId, audio_hash: digest, started_ms: integer(), ended_ms: integer() }),
  ).nullable(),
  audio_hash: digest.nullable(),
  status: oneOf(['unstarted', 'pending', 'succeeded', 'low_quality']),
  /** An independent transcription of the same speech. */
  text: speechTextOrEmpty.nullable(),
  diagnostics: z.unknown().optional(),
  agent_run_id: zId.nullable(),
  model: text().nullable(),
  created_at: zTimestamp,
  completed_at: zTimestamp.nullable(),
});
export type SurveyMisuseSource = z.infer<typeof zSurveyMisuseSource>;

/** The moderator model's answer. */
export const zSurveyMisuseSemantic = z.object({
  verdict: verdict.exclude(['low_quality']),
  evidence: list(z.object({ source_id: zId, evidence: speechTextOrEmpty }), 0, MAX_SOURCES),
});
export type SurveyMisuseSemantic = z.infer<typeof zSurveyMisuseSemantic>;

/** An assessment with the speech that was gathered for it. */
export const zSurveyMisusePrepared = z.object({
  /** False when the assessment was there before. */
  created: flag,
  assessment: zSurveyMisuseAssessment,
  sources: list(zSurveyMisuseSource, 0, MAX_SOURCES),
});
export type SurveyMisusePrepared = z.infer<typeof zSurveyMisusePrepared>;

/** The state of the interview that goes with the action applied for an assessment. */
export const zSurveyMisuseResolution = z.object({
  state: zSurveyInterviewState,
  action,
  marker,
  assessment_id: zId,
});
export type SurveyMisuseResolution = z.infer<typeof zSurveyMisuseResolution>;

export const zSurveyReviewMisuseInput = z.object({
  /** Of the assessment. */
  id: zId,
  /** The review status that the reviewer saw. */
  expected: reviewStatus,
  status: oneOf(['confirmed', 'false_positive']),
});
export type SurveyReviewMisuseInput = z.infer<typeof zSurveyReviewMisuseInput>;
