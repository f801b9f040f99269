import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag } from '../../validation/vocabulary.ts';

const verifiedFields = {
  /** The digest of the transcript's source that a reviewer confirmed. */
  verified_source_hash: digest.nullable(),
  verified_at: zTimestamp.nullable(),
  verified_by: zId.nullable(),
};

/** When a session's transcript was verified, its audio deleted and its text erased. */
export const zSurveySessionRetention = z.object({
  session_id: zId,
  ...verifiedFields,
  audio_delete_requested_at: zTimestamp.nullable(),
  audio_deleted_at: zTimestamp.nullable(),
  text_erased_at: zTimestamp.nullable(),
  /** The request under which the text was erased. */
  erasure_request_id: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type SurveySessionRetention = z.infer<typeof zSurveySessionRetention>;

export const zSurveyTranscriptVerification = z.object({
  session_id: zId,
  /** Of the transcript's source as it is now; null while there is none. */
  source_hash: digest.nullable(),
  raw_source_hash: digest.optional(),
  ...verifiedFields,
  /** Whether the verification covers the source as it is now. The service says so: the digests aren't compared here. */
  current: flag,
  audio_deleted_at: zTimestamp.nullable(),
});
export type SurveyTranscriptVerification = z.infer<typeof zSurveyTranscriptVerification>;

/** A reviewer confirms the transcript whose digest they saw, and so none that has changed since. */
export const zSurveyVerifyTranscriptInput = z.object({ session_id: zId, expected_source_hash: digest });
export type SurveyVerifyTranscriptInput = z.infer<typeof zSurveyVerifyTranscriptInput>;

export const zSurveyIdentityCutoff = z.object({
  /** Of the identity's value. */
  value_hash: digest,
  cutoff_at: zTimestamp,
  /** When this record expires. */
  expires_at: zTimestamp,
});
export type SurveyIdentityCutoff = z.infer<typeof zSurveyIdentityCutoff>;
