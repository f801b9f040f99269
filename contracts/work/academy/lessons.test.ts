/*
 * Checks the bound on a lesson's summary and how blocks are read from its `content`, above all the
 * difference between an empty list and unreadable content, which gives null.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { entity, id } from '../../testing/samples.ts';
import { lessonBlocksOf } from './lesson-blocks.ts';
import { zLesson } from './lessons.ts';

const lesson = {
  ...entity,
  section_id: id,
  title: { en: 'Safety' },
  kind: 'article',
  content: null,
  position: 0,
  required: true,
  completion_rule: {},
  summary: null,
};

// The limit counts characters, not bytes: 200 Cyrillic letters pass, though they take 400 bytes in
// UTF-8. One language that is too long fails the whole summary.
testChanges('a lesson', zLesson, lesson, [
  [{ summary: { en: '', ru: 'я'.repeat(200) } }, []],
  [{ summary: { en: '', ru: 'я'.repeat(201) } }, ['summary: Summary over 200']],
  [{ summary: { en: 'a', ru: null } }, ['summary.ru: invalid_type']],
]);

const drawing = { id: 'a', type: 'drawing', task: 'Draw the route' };

test('blocks come back with their defaults and without what they do not declare', () => {
  const pairs = [{ left: 'cat', right: 'кот' }];
  const blocks = [
    { ...drawing, ai: { state: 'draft', cost: 3 }, colour: 'red' },
    { id: 'b', type: 'matching', pairs: [{ ...pairs[0], hint: 'purrs' }] },
  ];
  expect(lessonBlocksOf({ blocks, theme: 'dark' })).toEqual([
    { ...drawing, ai: { state: 'draft' }, scenes: 1, allow_add_scenes: true },
    { id: 'b', type: 'matching', pairs, pass_pct: 100 },
  ]);
  expect(lessonBlocksOf({ blocks: [] })).toEqual([]);
});

// A sound drawing doesn't save the list: in the last two cases the second block is bad, once for
// its unknown type and once for a text without `en`.
test.each([
  [null],
  [[drawing]],
  [{}],
  [{ blocks: { 0: drawing } }],
  [{ blocks: [drawing, { id: 'b', type: 'quiz' }] }],
  [{ blocks: [drawing, { id: 'b', type: 'text', body: { ru: 'Текст' } }] }],
])('%j has no readable blocks', (content) => expect(lessonBlocksOf(content)).toBeNull());
