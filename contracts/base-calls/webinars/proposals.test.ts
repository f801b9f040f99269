/*
 * Checks the proposal schemas together with `webinarProposalIssues`: a value is parsed, and its
 * issues are compared as "path: code" lines, in order. Because the lists are compared whole, an
 * extra issue or a changed order fails a test just as a missing one does. The last tests cover the
 * speech estimate and the open statuses, which need no schema.
 */
import { expect, onTestFinished, test } from 'vitest';
import * as z from 'zod';
import { zWebinarDesignPayload } from './design-proposal.ts';
import { webinarProposalIssues } from './proposal-issues.ts';
import { isWebinarProposalOpen, zWebinarProposalBrief } from './proposals.ts';
import { speakerScriptSeconds, zWebinarScriptPayload } from './script-proposal.ts';

/**
 * A value that parses has no `error`, so the fallback turns success into an empty list, and the
 * tables can hold good and bad input alike.
 */
const codes = (schema: z.ZodType, value: unknown) =>
  webinarProposalIssues(schema.safeParse(value).error?.issues ?? []).map(({ path, code }) => `${path}: ${code}`);

const brief = { topic: 'Spring', lang: 'en' };

// Each row is spread over the valid brief, so `{}` tests the brief itself and `lang: undefined`
// overwrites the language. Trimming comes before measuring: 300 letters between spaces pass and
// 301 do not. A number above its maximum also reads "too_long", since only arrays get a code of
// their own there. Unknown keys follow the field issues in the order of the input, "b" before "a".
test.each<[object, string[]]>([
  [{}, []],
  [{ topic: `  ${'a'.repeat(300)}  ` }, []],
  [{ topic: 'a'.repeat(301) }, ['topic: too_long']],
  [{ topic: ' \u00a0\n' }, ['topic: required']],
  [{ topic: null }, ['topic: invalid_type']],
  [{ lang: undefined }, ['lang: required']],
  [{ lang: 5 }, ['lang: invalid_type']],
  [{ lang: 'EN' }, ['lang: invalid_option']],
  [{ duration_min: 721 }, ['duration_min: too_long']],
  [{ duration_min: 4 }, ['duration_min: too_small']],
  [{ duration_min: 30.5 }, ['duration_min: invalid_type']],
  [{ b: 1, a: 1, lang: 'xx' }, ['lang: invalid_option', 'b: unknown_field', 'a: unknown_field']],
])('a brief with %j gives %j', (change, expected) =>
  expect(codes(zWebinarProposalBrief, { ...brief, ...change })).toEqual(expected),
);

const cover = { slide_kind: 'cover', title: 'Hello' };
/**
 * The options are `unknown` so that rows can pass a wrong count or a wrong type, such as 7.
 */
const vote = (...options: unknown[]) => ({ slide_kind: 'vote', title: 'Which?', interactive: { options } });
const quiz = (correct_index: number, ...choices: string[]) => ({
  slide_kind: 'quiz',
  title: 'What?',
  interactive: { choices, correct_index },
});

test('the codes are the same in every locale of the schema library', () => {
  // The locale is global to zod. The reset is registered before the switch, so English returns
  // even when an expectation below throws.
  onTestFinished(() => void z.config(z.locales.en()));
  z.config(z.locales.ru());
  expect(codes(zWebinarProposalBrief, {})).toEqual(['topic: required', 'lang: required']);
  expect(codes(zWebinarProposalBrief, { topic: 1, lang: 1 })).toEqual(['topic: invalid_type', 'lang: invalid_type']);
  expect(codes(zWebinarDesignPayload, {})).toEqual(['deck: required']);
  expect(codes(zWebinarDesignPayload, { deck: 1 })).toEqual(['deck: invalid_type']);
});

// Two covers follow the tested slide to reach the minimum of three, which leaves the slide at
// position 0 as the sole source of issues. A quiz with two choices and index 2 is within 0 to 3
// but fails the comparison 2 < 2, hence "invalid_value".
test.each<[object, string[]]>([
  [vote('yes', 'no'), []],
  [{ ...cover, interactive: {} }, ['slides.0.interactive: unknown_field']],
  [{ slide_kind: 'vote', title: 'Which?' }, ['slides.0.interactive: required']],
  [vote('yes'), ['slides.0.interactive.options: too_few']],
  [vote('yes', ' '), ['slides.0.interactive.options.1: required']],
  [vote('yes', 'no', 7), ['slides.0.interactive.options: too_many', 'slides.0.interactive.options.2: invalid_type']],
  [quiz(1, 'a', 'b'), []],
  [quiz(2, 'a', 'b'), ['slides.0.interactive.correct_index: invalid_value']],
  [quiz(0, 'a', 'b', 'c', 'd', 'e'), ['slides.0.interactive.choices: too_many']],
  [{ ...cover, slide_kind: 'video_clip' }, ['slides.0.slide_kind: invalid_slide_kind']],
  [{ title: 'Hello' }, ['slides.0.slide_kind: invalid_slide_kind']],
])('a script with the slide %j gives %j', (slide, expected) =>
  expect(codes(zWebinarScriptPayload, { slides: [slide, cover, cover] })).toEqual(expected),
);

test('a script is judged by its size first, and reported up to twenty issues', () => {
  expect(codes(zWebinarScriptPayload, { slides: [cover, {}] })).toEqual([
    'slides: too_few',
    'slides.1.slide_kind: invalid_slide_kind',
  ]);
  // Each of the 41 slides has two unknown keys, which zod reports as one issue and `entriesOf`
  // splits into two entries. With "too_many" in front that makes 83 entries, so the cut to 20 must
  // come after the splitting.
  const long = codes(zWebinarScriptPayload, { slides: Array(41).fill({ ...cover, x: 1, y: 1 }) });
  expect(long).toHaveLength(20);
  expect(long.slice(0, 3)).toEqual(['slides: too_many', 'slides.0.x: unknown_field', 'slides.0.y: unknown_field']);
});

test('a proposed design leaves the images alone', () => {
  expect(zWebinarDesignPayload.parse({ deck: {} })).toEqual({ deck: {}, slides: [] });
  const slides = [{ slide_id: 'x', design: { accent: 'red', image: {} } }];
  expect(codes(zWebinarDesignPayload, { deck: { theme: 'pink', background: {} }, slides })).toEqual([
    'deck.theme: invalid_option',
    'deck.background: unknown_field',
    'slides.0.slide_id: invalid_format',
    'slides.0.design.accent: invalid_format',
    'slides.0.design.image: unknown_field',
  ]);
});

// Issues with an empty path would otherwise be reported under an empty name. An array counts as a
// wrong type, undefined as a missing value.
test('a value that is no record is reported at its root', () => {
  expect(codes(zWebinarProposalBrief, [])).toEqual(['(root): invalid_type']);
  expect(codes(zWebinarProposalBrief, undefined)).toEqual(['(root): required']);
});

// The pair 76 and 77 marks the rounding edge: 76 / 14 is about 5.43 and gives 5, while 77 / 14 is
// exactly 5.5 and gives 6.
test.each([
  [undefined, 0],
  [' \n', 0],
  ['Hello', 5],
  ['a'.repeat(76), 5],
  [` ${'a'.repeat(77)} `, 6],
  ['a'.repeat(6000), 429],
])('the script %j is spoken in %i seconds', (script, seconds) => expect(speakerScriptSeconds(script)).toBe(seconds));

test('a proposal is open until it is decided or withdrawn', () => {
  const statuses = ['requested', 'in_progress', 'ready', 'changes_requested', 'accepted', 'rejected', 'cancelled', ''];
  expect(statuses.map(isWebinarProposalOpen)).toEqual([true, true, true, true, false, false, false, false]);
});
