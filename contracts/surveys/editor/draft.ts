// Unfinished work must be savable, so a draft takes empty texts and short lists, and no rule compares its fields.
import * as z from 'zod';
import { fields, list, mapOf, text } from '../../validation/vocabulary.ts';
import { zSurveyClipWording } from '../design/clip-wording.ts';
import { surveyConsentPurposes } from '../design/consents.ts';
import { zSurveyIdleConfig, zSurveyIdleWording } from '../design/idle.ts';
import { surveyMisuseClipTargets, zSurveyMisuseConfig } from '../design/misuse.ts';
import {
  qualificationCondition,
  zSurveyQualificationQuestion,
  zSurveyQualificationRule,
} from '../design/qualification.ts';
import { questionWording, zSurveyQuestion } from '../design/question.ts';
import { uncheckedContent } from '../design/version-fields.ts';
import { byLocale } from '../locales.ts';
import { surveyServiceClipTargets, zSurveyServiceReplies, zSurveyServiceWording } from '../service-replies/replies.ts';

const spokenText = text(0, 1000);
const anyTextByLocale = byLocale(text());
const options = list(z.object({ id: text(), labels: anyTextByLocale }));

const idle = zSurveyIdleConfig.extend({
  wording: byLocale(zSurveyIdleWording.extend({ text: spokenText })),
});

const misuse = zSurveyMisuseConfig.extend({
  wording: byLocale(z.object(fields(surveyMisuseClipTargets, zSurveyClipWording.extend({ text: spokenText })))),
});

const serviceReply = zSurveyServiceWording.extend({ template: spokenText, text: spokenText });
const serviceReplies = zSurveyServiceReplies.extend({
  wording: byLocale(z.object(fields(surveyServiceClipTargets, serviceReply))),
});

const wording = questionWording.extend({
  text: text(),
  /** A stored version may lack it: the editor fills in null when it opens one. */
  alternate: text().nullable(),
  more: zSurveyClipWording.extend({ text: text() }).optional(),
});

const qualificationRule = zSurveyQualificationRule.extend({
  conditions: list(qualificationCondition.extend({ field: text() })),
  segment: text(),
});

const participant = z.object({
  title: anyTextByLocale.optional(),
  introduction: anyTextByLocale,
  estimated_minutes: z.number(),
  completion_text: anyTextByLocale,
  /** Whatever has been typed so far: never to be shown as a link. */
  material_url: text().nullable(),
});

/** The content of a version while it is being written. */
export const zSurveyEditorDraft = uncheckedContent.extend({
  idle: idle.optional(),
  misuse: misuse.optional(),
  service_replies: serviceReplies.optional(),
  questions: list(zSurveyQuestion.extend({ wording: byLocale(wording), options }), 1),
  qualification: list(qualificationRule),
  qualification_questions: list(zSurveyQualificationQuestion.extend({ prompt: anyTextByLocale, options })).optional(),
  participant: participant.optional(),
  default_segment: text(),
  consent_texts: mapOf(surveyConsentPurposes, anyTextByLocale),
});
export type SurveyEditorDraft = z.infer<typeof zSurveyEditorDraft>;
