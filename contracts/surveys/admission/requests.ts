import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, fields, flag, list, mapOf, matching, text, urlSafeToken } from '../../validation/vocabulary.ts';
import { optionalConsentPurposes, requiredConsentPurposes } from '../design/consents.ts';
import { formatRating } from '../fieldwork/sessions.ts';
import { qualificationKey, sourceCode } from '../keys.ts';
import { zSurveyLocale } from '../locales.ts';
import { reportedStepFields } from './funnel.ts';

/** What the public link carries. */
export const zSurveyPublicEntry = z.object({
  source_code: sourceCode.optional(),
  test_token: urlSafeToken.optional(),
  locale: zSurveyLocale.optional(),
});
export type SurveyPublicEntry = z.infer<typeof zSurveyPublicEntry>;

/** The ids of the chosen options, by qualification question. */
export const zSurveyQualificationAnswers = mapOf(qualificationKey, list(qualificationKey, 1, 12));
export type SurveyQualificationAnswers = z.infer<typeof zSurveyQualificationAnswers>;

/** The tags of the link by which the respondent arrived. */
export const zSurveyTouch = z.object(
  fields(['utm_source', 'utm_medium', 'utm_campaign', 'utm_content', 'utm_term', 'ref'], text(0, 200).optional()),
);
export type SurveyTouch = z.infer<typeof zSurveyTouch>;

/** A respondent's answers to the qualification questions of the version that the page showed. */
export const zSurveyPublicQualification = zSurveyPublicEntry.extend({
  locale: zSurveyLocale,
  version_id: zId,
  version_updated_at: zTimestamp,
  answers: zSurveyQualificationAnswers,
  touch: zSurveyTouch,
  captcha_token: text(0, 4096).optional(),
});
export type SurveyPublicQualification = z.infer<typeof zSurveyPublicQualification>;

/** Refused as a whole when participation, voice recording or adulthood is withheld. */
export const zSurveyConsentSelection = z.object({
  ...fields(requiredConsentPurposes, z.literal(true)),
  ...fields(optionalConsentPurposes, flag),
});
export type SurveyConsentSelection = z.infer<typeof zSurveyConsentSelection>;

/** What the public page asks for. An id proves nothing: the service must check the token sent beside the body. */
export const zSurveyPublicRequest = z.discriminatedUnion('action', [
  z.object({ action: z.literal('open'), entry: zSurveyPublicEntry, request_id: zId.optional() }),
  z.object({ action: z.literal('qualify'), input: zSurveyPublicQualification }),
  z.object({ action: z.literal('start'), input: zSurveyPublicQualification }),
  z.object({
    action: z.literal('request_code'),
    admission_id: zId,
    request_id: zId,
    email: emailAddress(text(0, 254)),
  }),
  z.object({ action: z.literal('verify_code'), admission_id: zId, challenge_id: zId, code: matching(/^\d{6}$/) }),
  z.object({
    action: z.literal('consent'),
    admission_id: zId,
    version_id: zId,
    version_updated_at: zTimestamp,
    locale: zSurveyLocale,
    consents: zSurveyConsentSelection,
  }),
  z.object({ action: z.literal('session'), session_id: zId }),
  z.object({ action: z.literal('voice'), session_id: zId }),
  z.object({ action: z.literal('progress'), admission_id: zId.optional(), entry: zSurveyPublicEntry }),
  z.object({ action: z.literal('return_link'), session_id: zId, request_id: zId }),
  z.object({ action: z.literal('withdraw'), session_id: zId }),
  z.object({ action: z.literal('rate_format'), session_id: zId, rating: formatRating }),
  z.object({ action: z.literal('step'), source_code: sourceCode, ...reportedStepFields, session_id: zId.optional() }),
  z.object({ action: z.literal('resume'), session_id: zId, token: urlSafeToken }),
]);
export type SurveyPublicRequest = z.infer<typeof zSurveyPublicRequest>;
