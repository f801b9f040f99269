import * as z from 'zod';
import { integer, text } from '../../validation/vocabulary.ts';
import { byLocale } from '../locales.ts';
import { remarkWording } from './clip-wording.ts';

/** What a respondent who has fallen silent hears, and the mail with the link that leads back. */
export const zSurveyIdleWording = remarkWording.extend({
  mail_subject: text(0, 200),
  mail_body: text(0, 4000),
  mail_link_label: text(0, 200),
});
export type SurveyIdleWording = z.infer<typeof zSurveyIdleWording>;

export const zSurveyIdleConfig = z.object({
  warning_seconds: integer(5, 300),
  pause_seconds: integer(5, 300),
  resume_after_seconds: integer(60, 86_400),
  resume_ttl_seconds: integer(600, 604_800),
  /** Need not cover every locale of the version. */
  wording: byLocale(zSurveyIdleWording),
});
export type SurveyIdleConfig = z.infer<typeof zSurveyIdleConfig>;
