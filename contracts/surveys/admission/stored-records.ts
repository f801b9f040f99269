import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, flag, integer, mapOf, oneOf, text } from '../../validation/vocabulary.ts';
import { encipheredContactFields } from '../fieldwork/respondents.ts';
import { zSurveyAttribution } from '../fieldwork/sources.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveyQualificationAnswers } from './requests.ts';

/** One respondent's way into a wave, from the qualification to the opening of a session. */
export const zSurveyAdmission = z.object({
  id: zId,
  token_hash: digest,
  wave_id: zId,
  version_id: zId,
  source_id: zId.nullable(),
  test_invite_id: zId.nullable(),
  version_updated_at: zTimestamp,
  locale: zSurveyLocale,
  region: text().nullable(),
  answers: zSurveyQualificationAnswers,
  segment: text(),
  eligible: flag,
  first_touch: zSurveyAttribution,
  last_touch: zSurveyAttribution,
  /** Null until a session has been opened for it. */
  session_id: zId.nullable(),
  consent_selection: mapOf(text(), flag).nullable(),
  expires_at: zTimestamp,
  created_at: zTimestamp,
  device_hash: digest.nullish(),
});
export type SurveyAdmission = z.infer<typeof zSurveyAdmission>;

/** A one-time code, mailed to the address that it is to verify. */
export const zSurveyOtpChallenge = z.object({
  id: zId,
  admission_id: zId,
  ...encipheredContactFields,
  /** The service must use a keyed digest: a plain one gives six digits away in a million tries. */
  code_hash: digest,
  attempts: integer(0),
  max_attempts: integer(1, 5),
  delivery_status: oneOf(['pending', 'sent', 'failed', 'unknown']),
  delivery_id: text().nullable(),
  verified_at: zTimestamp.nullable(),
  /** When a newer code replaced this one. */
  superseded_at: zTimestamp.nullable(),
  expires_at: zTimestamp,
  created_at: zTimestamp,
});
export type SurveyOtpChallenge = z.infer<typeof zSurveyOtpChallenge>;
