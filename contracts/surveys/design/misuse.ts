import * as z from 'zod';
import { fields, integer } from '../../validation/vocabulary.ts';
import { byLocale } from '../locales.ts';
import { noSpeechProbability } from '../speech.ts';
import { remarkWording } from './clip-wording.ts';

/** The keys of the interviewer's six replies to misuse. */
export const surveyMisuseClipTargets = ['w1', 'w2', 'w3', 'r1', 'j1', 'p1'] as const;

const minuteToThirtyDays = integer(60, 2_592_000);

export const zSurveyMisuseConfig = z.object({
  off_topic_questions: integer(2, 10),
  repeated_questions: integer(3, 10),
  soft_per_strike: integer(1, 10),
  strikes_to_stop: integer(2, 10),
  cooldown_seconds: minuteToThirtyDays,
  repeated_cooldown_seconds: minuteToThirtyDays,
  repeat_window_seconds: minuteToThirtyDays,
  /** The tolerance that the speech check adds to the end of a segment. */
  segment_padding_ms: integer(0, 1000),
  /** The highest accepted probability that a segment holds no speech. */
  max_no_speech_prob: noSpeechProbability,
  /** The lowest accepted average log-probability of a segment. */
  min_avg_logprob: z.number().min(-10).max(0),
  normal_review_percent: integer(0, 100),
  /** Need not cover every locale of the version. */
  wording: byLocale(z.object(fields(surveyMisuseClipTargets, remarkWording))),
});
export type SurveyMisuseConfig = z.infer<typeof zSurveyMisuseConfig>;
