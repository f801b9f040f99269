/*
 * Defines the blocks that a lesson is built from and reads them out of a lesson's loosely typed
 * `content`. Every kind of block extends one base, and its `type` decides which further fields are
 * checked. Parsing fills in defaults and drops undeclared keys, so what comes back may differ from
 * what was stored.
 */
import * as z from 'zod';
import { zLocalized, zPercent } from '../../base-calls/base-types.ts';
import { flag, integer, link, list, oneOf, text } from '../../validation/vocabulary.ts';

/**
 * Nothing ties this list to the union `zLessonBlock`, so a new type has to be added to both.
 */
export const lessonBlockTypes = [
  'video',
  'text',
  'test',
  'written',
  'drawing',
  'matching',
  'pair',
  'file',
  'glossary',
] as const;
export const zLessonBlockType = oneOf(lessonBlockTypes);
export type LessonBlockType = z.infer<typeof zLessonBlockType>;

export const zLessonBlockBase = z.object({
  id: text(1),
  title: text().optional(),
  live: flag.optional(),
  /** Marks a block that the AI authoring wrote, and whether it has been reviewed. */
  ai: z.object({ state: oneOf(['draft', 'checked']), source: text(0, 300).optional() }).optional(),
});
export type LessonBlockBase = z.infer<typeof zLessonBlockBase>;

/**
 * A block saved without a pass mark demands a full score: a missing `pass_pct` comes back as 100.
 */
const passPercent = zPercent.default(100);

/**
 * The 'test' and 'written' blocks hold only an optional id of their quiz or assignment, not the
 * questions, and may stand without one. A drawing given just its task comes back with `scenes` 1
 * and `allow_add_scenes` true. `LessonBlock` is the type after parsing, where such defaults are
 * present.
 */
export const zLessonBlock = z.discriminatedUnion('type', [
  zLessonBlockBase.extend({
    type: z.literal('video'),
    url: link(),
    description: zLocalized.nullish(),
    min_watch_pct: zPercent.optional(),
  }),
  zLessonBlockBase.extend({ type: z.literal('text'), body: zLocalized }),
  zLessonBlockBase.extend({ type: z.literal('test'), quiz_id: text().optional() }),
  zLessonBlockBase.extend({
    type: z.literal('written'),
    assignment_id: text().optional(),
    hours_claim: flag.optional(),
  }),
  zLessonBlockBase.extend({
    type: z.literal('drawing'),
    task: text(),
    scenes: integer(1, 20).default(1),
    allow_add_scenes: flag.default(true),
  }),
  zLessonBlockBase.extend({
    type: z.literal('matching'),
    description: text().optional(),
    pairs: list(z.object({ left: text(), right: text() })),
    pass_pct: passPercent,
  }),
  zLessonBlockBase.extend({
    type: z.literal('pair'),
    instruction: text().optional(),
    student_note: text().optional(),
    phrases: list(z.object({ q: text(), a: text() })),
    pass_pct: passPercent,
    shuffle_retry: flag.optional(),
  }),
  zLessonBlockBase.extend({ type: z.literal('file'), url: link(), name: text().optional() }),
  zLessonBlockBase.extend({ type: z.literal('glossary'), terms: list(z.object({ term: text(), definition: text() })) }),
]);
export type LessonBlock = z.infer<typeof zLessonBlock>;

/** The `content` of a lesson that is made of blocks. */
export const zLessonBlocksContent = z.object({ blocks: list(zLessonBlock) });
export type LessonBlocksContent = z.infer<typeof zLessonBlocksContent>;

/** The blocks of a lesson's `content`. One bad block makes it null, which must never be saved as "no blocks". */
export const lessonBlocksOf = (content: unknown): LessonBlock[] | null =>
  zLessonBlocksContent.safeParse(content).data?.blocks ?? null;
