/*
 * Tests what a stage page relies on: scene layouts and their freshness, stored designs, image
 * paths and the built-in labels. The tables pair an input with its expected reading, and the
 * shared path and colour set are valid, so a refusal comes from the one thing a row alters.
 */
import { expect, test } from 'vitest';
import { isSceneLayoutFresh, normalizeWebinarSceneLayout } from './scene-layout.ts';
import { parseWebinarDeckDesign, parseWebinarSlideDesign, zWebinarSlideImagePath } from './slide-design.ts';
import { getDefaultWebinarStageLabels, zWebinarStageLabels } from './stage-labels.ts';

test.each([
  ['side_by_side', 'side_by_side'],
  ['Speaker', 'slide_speaker'],
  [null, 'slide_speaker'],
])('the scene layout %j is read as %s', (value, layout) => expect(normalizeWebinarSceneLayout(value)).toBe(layout));

// Times are compared as instants and not as strings: 21:00 at +0300 is 18:00 UTC, equal to the
// reference, and equal counts as fresh. One second earlier does not, nor does any candidate listed
// here against a reference that is no timestamp.
test.each([
  [undefined, undefined, true],
  ['2026-03-01T18:00:00Z', undefined, false],
  ['2026-03-01T18:00:00Z', '2026-03-01T21:00:00+0300', true],
  ['2026-03-01T18:00:00Z', '2026-03-01T17:59:59Z', false],
  ['layout 2', '2026-03-01T18:00:00Z', false],
  ['soon', '2026-03-01T18:00:00Z', false],
])('after a change at %s, one at %s is fresh: %s', (reference, candidate, fresh) =>
  expect(isSceneLayoutFresh(reference, candidate)).toBe(fresh),
);

/**
 * Two ids of 36 characters joined by a slash; `slice` removes the slash that the second repeat
 * leaves at the end. With the extension that makes 78 characters, within the limit of 120.
 */
const path = `${'0a1b2c3d-0000-0000-0000-00000000000f/'.repeat(2).slice(0, -1)}.webp`;
const tokens = {
  bg: '#FFFFFF',
  surface: '#eeeeee',
  fg: '#000000',
  muted: '#777777',
  accent: '#1D7347',
  border: '#cccccc',
};

// Unknown fields are dropped at the top and inside `background`, but the colour set is strict. One
// foreign colour therefore costs the whole design, including its valid theme, and so does a dim of
// 0.59 against the minimum of 0.6.
test.each<[string, unknown, object]>([
  ['nothing', null, {}],
  ['a field of a later version', { theme: 'paper', sound: 'on' }, { theme: 'paper' }],
  ['a whole colour set', { tokens }, { tokens }],
  ['a colour set with a foreign field', { theme: 'paper', tokens: { ...tokens, shadow: '#000000' } }, {}],
  ['a colour set without its border', { tokens: { ...tokens, border: undefined } }, {}],
  ['an image dimmed to the limit', { background: { path, dim: 0.85, x: 1 } }, { background: { path, dim: 0.85 } }],
  ['an image dimmed too little', { theme: 'paper', background: { path, dim: 0.59 } }, {}],
])('of a deck design with %s the sound whole is kept, or nothing', (_, stored, design) =>
  expect(parseWebinarDeckDesign(stored)).toEqual(design),
);

test('a slide design is read in the same way', () => {
  expect(parseWebinarSlideDesign({ align: 'center', sound: 'on' })).toEqual({ align: 'center' });
  // The leading slash breaks the anchored path pattern, and the valid `align` is lost with it.
  expect(parseWebinarSlideDesign({ align: 'center', image: { path: `/${path}` } })).toEqual({});
});

test.each([
  [path, true],
  [path.toUpperCase(), false],
  [path.replace('webp', 'jpeg'), false],
  [`x/${path}`, false],
])('%s is an image path: %s', (text, valid) => expect(zWebinarSlideImagePath.safeParse(text).success).toBe(valid));

test.each([
  ['ru-RU', 'В ЭФИРЕ'],
  ['KK', 'В ЭФИРЕ'],
  ['ky', 'В ЭФИРЕ'],
  ['sr_Cyrl', 'UŽIVO'],
  ['uz', 'LIVE'],
  [undefined, 'LIVE'],
])('a viewer with the language %s reads "%s"', (tag, live) =>
  expect(getDefaultWebinarStageLabels(tag).live).toBe(live),
);

test.each(['en', 'ru', 'sr'])('the labels in %s are complete and keep their form', (tag) => {
  const labels = getDefaultWebinarStageLabels(tag);
  expect(zWebinarStageLabels.parse(labels)).toEqual(labels);
  for (const key of ['connecting', 'live', 'ended', 'replay'] as const)
    expect(labels[key]).toBe(labels[key].toUpperCase());
  // Looks for the single character "…", so a label typed with three full stops would drop out of
  // the list and fail the test.
  const open = Object.entries(labels).filter(([, label]) => label.endsWith('…'));
  expect(open.map(([key]) => key)).toEqual([
    'chat_placeholder',
    'ask_question',
    'word_cloud_placeholder',
    'waiting_for_host',
    'waiting_slide',
  ]);
});
