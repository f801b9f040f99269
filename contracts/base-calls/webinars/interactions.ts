/*
 * Describes two records of audience activity on a slide: a single action by a registration, and a
 * cluster of like words with its count and its labels by language. Both carry the webinar and the
 * slide they belong to.
 */
import * as z from 'zod';
import { flag, fraction, integer, oneOf, text, textMap, valueMap } from '../../validation/vocabulary.ts';
import { baseEntity, zId, zTimestamp } from '../base-types.ts';

/**
 * These name actions, not slides: a "quiz" slide is answered by a "quiz_answer", while "vote" and
 * "word_cloud" are spelled alike in both lists. Keep the two lists apart.
 */
export const webinarInteractionKinds = [
  'vote',
  'word_cloud',
  'quiz_answer',
  'giveaway_entry',
  'one_tap_offer',
  'cta_click',
] as const;
export const zWebinarInteractionKind = oneOf(webinarInteractionKinds);
export type WebinarInteractionKind = z.infer<typeof zWebinarInteractionKind>;

/** What one member of the audience did on an interactive slide. */
export const zWebinarInteraction = z.object({
  id: zId,
  webinar_id: zId,
  slide_id: zId,
  registration_id: zId,
  kind: zWebinarInteractionKind,
  entry_slot: integer(1, 10).default(1),
  draw_seed: fraction.optional(),
  is_winner: flag.default(false),
  payload: valueMap.default({}),
  created_at: zTimestamp,
});
export type WebinarInteraction = z.infer<typeof zWebinarInteraction>;

/** Like words that were given on a word-cloud slide. */
export const zWebinarWordCloudCluster = baseEntity.extend({
  webinar_id: zId,
  slide_id: zId,
  cluster_key: text(),
  normalized_word: text(),
  raw_count: integer(1).default(1),
  labels_by_lang: textMap.default({}),
});
export type WebinarWordCloudCluster = z.infer<typeof zWebinarWordCloudCluster>;
