// The structured drafts of a screening. Their times are seconds into the recording, fractions allowed.
import * as z from 'zod';
import { zLang } from '../../base-calls/base-types.ts';
import { list, text } from '../../validation/vocabulary.ts';
import { zScreeningHallPhase } from './choices.ts';

/**
 * Neither the range nor the order of two times is checked, so code that reads a draft can't count
 * on `t_end` being later than `t_start` or on a time lying within `duration_sec`.
 */
const seconds = z.number();
/**
 * Shared by `objections` and `quotes`, so a field added here is asked of both.
 */
const timedTexts = list(z.object({ t: seconds, text: text() }));

/** What is said when in a recording. */
export const zScreeningMap = z.object({
  lang: zLang,
  duration_sec: seconds,
  /** When the offer begins. */
  offer_sec: seconds,
  blocks: list(z.object({ t_start: seconds, t_end: seconds, kind: text(), title: text(), summary: text() })),
  promises: list(z.object({ t: seconds, t_reveal: seconds.nullable(), quote: text(), topic: text() })),
  facts: list(z.object({ t_first: seconds, text: text(), value: text(), source: z.literal('transcript') })),
  cases: list(z.object({ t: seconds, who: text(), result: text() })),
  objections: timedTexts,
  peaks: list(z.object({ t: seconds, why: text() })),
  offer: z.object({ t: seconds, what: text(), conditions: list(text()), deadline: text().nullable() }),
  hooks_for_landing: list(text()),
  quotes: timedTexts,
  interactives: list(z.object({ t: seconds, quote: text(), asks: text() })).default([]),
  materials: list(z.object({ t: seconds, what: text() })).default([]),
});
/**
 * The type after parsing: `interactives` and `materials` are always lists here, since a map
 * without them gets empty ones.
 */
export type ScreeningMap = z.infer<typeof zScreeningMap>;

/** Five titles to choose from. */
export const zScreeningNaming = z.object({
  variants: list(z.object({ title: text(), formula: text(), why: text(), chars: z.number() }), 5, 5),
});
/**
 * A draft with four or six variants fails to parse. `chars` is taken as it was given, not counted
 * from `title`.
 */
export type ScreeningNaming = z.infer<typeof zScreeningNaming>;

/**
 * `phase` must be one of the known hall phases, while `anchor` is any text. Only `reply` may be
 * left out.
 */
export const zScreeningHallLine = z.object({
  t: seconds,
  name: text(),
  text: text(),
  phase: zScreeningHallPhase,
  anchor: text(),
  reply: text().optional(),
});
export type ScreeningHallLine = z.infer<typeof zScreeningHallLine>;

/** The script of the hall. */
export const zScreeningHall = z.object({ lines: list(zScreeningHallLine) });
/**
 * The lines keep the order in which they were given; parsing does not sort them by `t`.
 */
export type ScreeningHall = z.infer<typeof zScreeningHall>;
