/*
 * Defines the decision model's verdict on an utterance, which the engine's speech event carries.
 * The intent is required, while misuse and the chosen options may be absent.
 */
import * as z from 'zod';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';
import { surveyMisuseMarkers } from '../moderation/misuse-markers.ts';
import { speechTextOrEmpty } from '../speech.ts';

export const surveySpeechIntents = [
  'answer',
  'incomplete',
  'exhausted',
  'repeat',
  'skip',
  'stop',
  'off_topic',
] as const;

/**
 * The list is filtered from moderation's markers, so a marker added there is accepted here too
 * unless excluded.
 */
const misuse = z.object({
  /** Only moderation knows "m11". */
  marker: oneOf(surveyMisuseMarkers.filter((marker) => marker !== 'm11')),
  evidence: speechTextOrEmpty,
});

/** How the decision model judged one utterance of the respondent. */
export const zSurveySpeechDecision = z.object({
  intent: oneOf(surveySpeechIntents),
  evidence: text(),
  clarification: text(0, 500).nullable(),
  misuse: misuse.nullish(),
  selected_option_ids: list(text()).optional(),
  other_answer: flag.optional(),
});
export type SurveySpeechDecision = z.infer<typeof zSurveySpeechDecision>;
