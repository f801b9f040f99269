import * as z from 'zod';
import { flag, integer, trimmedText } from '../../validation/vocabulary.ts';

const hourlyLimit = integer(1, 1_000_000);

/** How the public service lets respondents in. "OTP" is the six-digit code that verifies an e-mail address. */
export const zSurveyAdmissionPolicy = z.object({
  enabled: flag,
  captcha_required: flag,
  brand: trimmedText(1, 80),
  admission_ttl_seconds: integer(600, 86_400),
  otp_ttl_seconds: integer(60, 600),
  otp_attempts: integer(1, 5),
  otp_resend_seconds: integer(60, 600),
  contact_hourly_limit: hourlyLimit,
  device_hourly_limit: hourlyLimit,
  network_hourly_limit: hourlyLimit,
  resume_ttl_seconds: integer(600, 604_800),
  idle_seconds: integer(60, 3600),
  verify_email: flag.optional(),
});
export type SurveyAdmissionPolicy = z.infer<typeof zSurveyAdmissionPolicy>;
