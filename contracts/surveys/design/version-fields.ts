import * as z from 'zod';
import { flag, list, text } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';
import { zSurveyServiceReplies } from '../service-replies/replies.ts';
import { consentTexts } from './consents.ts';
import { zSurveyIdleConfig } from './idle.ts';
import { zSurveyLocalization } from './localization.ts';
import { zSurveyMisuseConfig } from './misuse.ts';
import { zSurveyParticipantContent } from './participant.ts';
import { zSurveyPersonalResultConfig } from './personal-result.ts';
import { zSurveyQualificationQuestion, zSurveyQualificationRule } from './qualification.ts';
import { zSurveyQuestion } from './question.ts';

/** The content of a version without the rules between its fields. The editor's draft relaxes it further. */
export const uncheckedContent = z.object({
  /** In the order in which issues are reported. */
  locales: list(zSurveyLocale, 1),
  localization: zSurveyLocalization.optional(),
  /** Questions that collect until exhausted carry a prepared `more` wording. */
  prepared_more: flag.optional(),
  idle: zSurveyIdleConfig.optional(),
  misuse: zSurveyMisuseConfig.optional(),
  service_replies: zSurveyServiceReplies.optional(),
  personal_result: zSurveyPersonalResultConfig.optional(),
  /** In the order of the interview. */
  questions: list(zSurveyQuestion, 1),
  qualification: list(zSurveyQualificationRule),
  qualification_questions: list(zSurveyQualificationQuestion, 0, 8).optional(),
  participant: zSurveyParticipantContent.optional(),
  /** The segment of a respondent whom no rule assigns. */
  default_segment: text(1),
  consent_texts: consentTexts,
});
export type SurveyVersionContent = z.infer<typeof uncheckedContent>;
