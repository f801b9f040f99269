import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf } from '../../validation/vocabulary.ts';

/** The states in which a public link admits nobody. */
export const surveyPublicRefusals = [
  'recruitment_paused',
  'closed',
  'not_started',
  'invalid_link',
  'region',
  'repeat',
  'rate_limited',
  'unavailable',
] as const;

export const surveyPublicStates = ['ok', 'busy', 'resume', ...surveyPublicRefusals] as const;

/** What a visitor who opens the link is told. */
export const zSurveyPublicAvailability = z.object({
  state: oneOf(surveyPublicStates),
  session_id: zId.optional(),
});
export type SurveyPublicAvailability = z.infer<typeof zSurveyPublicAvailability>;

/** The decision on a respondent's qualification answers. */
export const zSurveyAdmissionResult = z.object({
  status: oneOf(['eligible', 'ineligible', 'rate_limited']),
  admission_id: zId.optional(),
  expires_at: zTimestamp.optional(),
});
export type SurveyAdmissionResult = z.infer<typeof zSurveyAdmissionResult>;

/** The answer to a request for a one-time code. */
export const zSurveyOtpIssueResult = z.object({
  status: oneOf(['issued', 'cooldown', 'rate_limited', 'expired']),
  created: flag.optional(),
  challenge_id: zId.optional(),
  expires_at: zTimestamp.optional(),
  retry_after: integer(0).optional(),
});
export type SurveyOtpIssueResult = z.infer<typeof zSurveyOtpIssueResult>;

export const zSurveyOtpVerification = z.object({ status: oneOf(['verified', 'invalid']) });
export type SurveyOtpVerification = z.infer<typeof zSurveyOtpVerification>;

/** The session that an admission has led to. */
export const zSurveyAdmissionCommit = z.object({ session_id: zId, expires_at: zTimestamp });
export type SurveyAdmissionCommit = z.infer<typeof zSurveyAdmissionCommit>;
