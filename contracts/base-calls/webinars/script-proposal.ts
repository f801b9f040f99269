/*
 * Defines what a written webinar script may contain and estimates how long its spoken text takes.
 * `slide` builds the fields that all kinds share, and the union adds the interactive part that
 * fits each kind. A performer's submission is checked only for its size and flags;
 * `zWebinarScriptPayload` applies the full slide rules.
 */
import * as z from 'zod';
import { flag, integer, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import type { WebinarSlideKind } from './deck.ts';

/** The slides that a script may hold: those that are made of words. */
export const webinarScriptSlideKinds = [
  'cover',
  'problem',
  'pillars',
  'vote',
  'word_cloud',
  'quiz',
  'offer',
  'giveaway',
] as const satisfies readonly WebinarSlideKind[];
export const zWebinarScriptSlideKind = oneOf(webinarScriptSlideKinds);
export type WebinarScriptSlideKind = z.infer<typeof zWebinarScriptSlideKind>;

/**
 * The minimum binds the payload only: a submission may bring a single slide, while a payload of
 * two is refused. The maximum holds for both.
 */
export const WEBINAR_SCRIPT_MIN_SLIDES = 3;
export const WEBINAR_SCRIPT_MAX_SLIDES = 40;

/**
 * The `const` type parameter keeps the kind as a literal type, which lets the union tell its
 * members apart. The object is strict, and stays so when extended, so misplaced keys are refused.
 */
const slide = <const Kind extends WebinarScriptSlideKind>(kind: Kind) =>
  z.strictObject({
    slide_kind: z.literal(kind),
    title: trimmedText(1, 160),
    content: trimmedText(0, 1200).optional(),
    speaker_script: trimmedText(0, 6000).optional(),
    /** What leads over to the next slide. */
    bridge: trimmedText(0, 400).optional(),
  });

/**
 * The range 0 to 3 fits the longest list, so the refinement compares the index with the actual
 * choices: with two of them, index 2 fails. Its `path` puts the issue on the index and not on the
 * quiz.
 */
const quiz = z
  .strictObject({
    choices: list(trimmedText(1, 160), 2, 4),
    correct_index: integer(0, 3),
  })
  .refine(({ choices, correct_index }) => correct_index < choices.length, { path: ['correct_index'] });

/**
 * `slide_kind` picks the one member to check against, so issues speak of that kind only. A vote
 * and a quiz cannot work without `interactive`, which is therefore required; for a problem, word
 * cloud, offer or giveaway it is optional, and a cover or pillars slide refuses it.
 */
export const zWebinarScriptSlide = z.discriminatedUnion('slide_kind', [
  slide('cover'),
  slide('problem').extend({
    interactive: z.strictObject({ highlight: trimmedText(1, 200) }).optional(),
  }),
  slide('pillars'),
  slide('vote').extend({
    interactive: z.strictObject({ options: list(trimmedText(1, 120), 2, 2) }),
  }),
  slide('word_cloud').extend({
    interactive: z.strictObject({ max_words_per_user: integer(1, 5).optional() }).optional(),
  }),
  slide('quiz').extend({ interactive: quiz }),
  slide('offer').extend({
    interactive: z.strictObject({ cta_label: trimmedText(1, 60) }).optional(),
  }),
  slide('giveaway').extend({
    interactive: z.strictObject({ prize_title: trimmedText(1, 160) }).optional(),
  }),
]);
export type WebinarScriptSlide = z.infer<typeof zWebinarScriptSlide>;

export const zWebinarScriptPayload = z.strictObject({
  slides: list(zWebinarScriptSlide, WEBINAR_SCRIPT_MIN_SLIDES, WEBINAR_SCRIPT_MAX_SLIDES),
});
export type WebinarScriptPayload = z.infer<typeof zWebinarScriptPayload>;

/** What a performer sends in one go. The slides are judged once the script is put together. */
export const zWebinarScriptSubmit = z.strictObject({
  slides: list(z.unknown(), 1, WEBINAR_SCRIPT_MAX_SLIDES),
  append: flag.optional(),
  final: flag.optional(),
  note: trimmedText(0, 1000).optional(),
});
export type WebinarScriptSubmit = z.infer<typeof zWebinarScriptSubmit>;

const SPOKEN_CHARACTERS_PER_SECOND = 14;
const MIN_SPEECH_SECONDS = 5;

/** How long a speaker will need for a script. */
export function speakerScriptSeconds(script?: string | null): number {
  // A missing script counts as an empty one, and surrounding blanks take no time.
  const { length } = (script ?? '').trim();
  // Empty is tested first, or the minimum would give silence 5 seconds. "Hello" rounds to 0 and is
  // raised to 5; 6000 characters give 428.57, hence 429.
  return length === 0 ? 0 : Math.max(MIN_SPEECH_SECONDS, Math.round(length / SPOKEN_CHARACTERS_PER_SECOND));
}
