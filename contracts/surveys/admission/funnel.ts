// The entry funnel: how far visitors of the public page get between their first view and their first answer.
import * as z from 'zod';
import { integer, list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';

export const surveyFunnelSteps = [
  'start_viewed',
  'inapp_shown',
  'inapp_copy',
  'inapp_chrome',
  'start_pressed',
  'mic_prompt',
  'mic_granted',
  'mic_denied',
  'mic_busy',
  'mic_missing',
  'mic_recovered',
  'contact_shown',
  'code_sent',
  'code_verified',
  'wait_shown',
  'wait_left',
  'voice_connected',
  'voice_failed',
  'first_question_heard',
  'first_answer',
  'later_saved',
  'later_link',
  'left_before_answer',
] as const;

export const surveyVoiceFailedReasons = [
  'ticket_failed',
  'socket_error',
  'socket_closed',
  'capacity',
  'configuration',
  'timeout',
  'audio_locked',
  'unknown',
] as const;

const humanClientKinds = ['browser', 'inapp'] as const;
export const surveyClientKinds = [...humanClientKinds, 'bot'] as const;

export const surveyClientPlatforms = ['ios', 'android', 'windows', 'macos', 'linux', 'other'] as const;

export const surveyClientBrowsers = [
  'safari',
  'chrome',
  'firefox',
  'edge',
  'samsung',
  'opera',
  'yandex',
  'instagram',
  'facebook',
  'tiktok',
  'telegram',
  'vk',
  'ok',
  'linkedin',
  'snapchat',
  'line',
  'wechat',
  'other',
] as const;

/** A reported step, without the rule that pairs it with its reason. */
export const reportedStepFields = {
  step: oneOf(surveyFunnelSteps),
  reason: oneOf(surveyVoiceFailedReasons).optional(),
};

/** A step that has a reason exactly when it is "voice_failed". */
export const zSurveyFunnelStepInput = z
  .object(reportedStepFields)
  .refine(({ step, reason }) => (step === 'voice_failed') === (reason !== undefined));
export type SurveyFunnelStepInput = z.infer<typeof zSurveyFunnelStepInput>;

export const zSurveyFunnelStepCounts = mapOf(surveyFunnelSteps, integer(0));
export type SurveyFunnelStepCounts = z.infer<typeof zSurveyFunnelStepCounts>;

export const zSurveyFunnelReasonCounts = mapOf(surveyVoiceFailedReasons, integer(0));
export type SurveyFunnelReasonCounts = z.infer<typeof zSurveyFunnelReasonCounts>;

/** The counts of one kind of visitor. Bots form no segment. */
export const zSurveyFunnelSegment = z.object({
  locale: text().nullable(),
  platform: oneOf(surveyClientPlatforms).nullable(),
  browser: oneOf(surveyClientBrowsers).nullable(),
  client_kind: oneOf(humanClientKinds).nullable(),
  visits: integer(0),
  steps: zSurveyFunnelStepCounts,
  voice_failed: zSurveyFunnelReasonCounts,
});
export type SurveyFunnelSegment = z.infer<typeof zSurveyFunnelSegment>;

/** No schema, but the fields that a funnel report spreads among its own. */
export const zSurveyFunnelStepFields = {
  bot_visits: integer(0).default(0),
  loads: integer(0).default(0),
  sessions_without_voice: integer(0).default(0),
  steps: zSurveyFunnelStepCounts.default({}),
  voice_failed: zSurveyFunnelReasonCounts.default({}),
  segments: list(zSurveyFunnelSegment).default([]),
};
