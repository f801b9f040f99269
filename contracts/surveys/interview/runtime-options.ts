import * as z from 'zod';
import { list, oneOf, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';
import { zSurveyLocale } from '../locales.ts';

export const surveyVoiceGenders = ['female', 'male'] as const;

export const zSurveyRuntimeOptionsRequest = z.object({ locale: zSurveyLocale.optional() });
export type SurveyRuntimeOptionsRequest = z.infer<typeof zSurveyRuntimeOptionsRequest>;

const mediaUrl = urlOfAnyScheme();
const option = z.object({ id: text(1), label: text(1) });

/** The voices, avatars and models on offer. Samples and previews are to be played or drawn, never opened as links. */
export const zSurveyRuntimeOptions = z.object({
  voices: list(option.extend({ gender: oneOf(surveyVoiceGenders).optional(), sample_url: mediaUrl.optional() })),
  avatars: list(z.object({ id: text(1), name: text(1), preview_url: mediaUrl.optional() })).optional(),
  decision_models: list(option),
  analysis_models: list(option),
});
export type SurveyRuntimeOptions = z.infer<typeof zSurveyRuntimeOptions>;
