import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, oneOf, text } from '../../validation/vocabulary.ts';

export const RECORDINGS_BUCKET = 'survey-recordings';
export const audioBucket = oneOf([RECORDINGS_BUCKET, 'survey-result-audio']);
export const pathInBucket = text(1, 300);

const writeOutcome = oneOf(['pending', 'succeeded', 'not_started']);

/** One write into an audio bucket, recorded so that what must not stay can be found and deleted. */
export const zSurveyStorageOperation = z.object({
  id: zId,
  session_id: zId,
  voice_run_id: zId.nullable(),
  processing_run_id: zId.nullable(),
  /** One object, or all under a prefix. End a prefix with "/": cleaning up "run/1" also meets "run/10". */
  kind: oneOf(['object', 'prefix']),
  bucket: audioBucket,
  path: pathInBucket,
  audio_hash: digest.nullable(),
  outcome: writeOutcome,
  settled_at: zTimestamp.nullable(),
  cleanup_required: flag,
  cleanup_status: oneOf(['pending', 'leased', 'deleted']),
  /** Held by the worker that cleans up. */
  lease_id: zId.nullable(),
  lease_expires_at: zTimestamp.nullable(),
  /** At cleaning up. */
  attempts: integer(0),
  /** Why the last cleanup failed. */
  error_code: oneOf(['storage_unavailable', 'storage_remaining']).nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type SurveyStorageOperation = z.infer<typeof zSurveyStorageOperation>;

/** The answer to a request to write. */
export const zSurveyUploadAdmission = z.object({
  /** Whether this request created the storage operation. */
  created: flag,
  outcome: writeOutcome,
});
export type SurveyUploadAdmission = z.infer<typeof zSurveyUploadAdmission>;
