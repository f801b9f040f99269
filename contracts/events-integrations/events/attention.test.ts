/*
 * Checks how notice types map to categories and tones, and that the category list keeps its rules.
 */
import { expect, test } from 'vitest';
import {
  attentionCategories,
  attentionCategoryKeys,
  eventCategory,
  eventTone,
  isCriticalCategory,
} from './attention.ts';

// The whole text has to match: `rf.step` doesn't cover `rf.step_completed`, and letter case
// counts.
test.each([
  ['task.created', 'assigned', 'attention'],
  ['task.review_requested', 'approval', 'attention'],
  ['submission.graded', 'learning', 'attention'],
  ['rf.step_overdue', 'overdue', 'urgent'],
  ['ops.write_canary_restored', 'overdue', 'urgent'],
  ['task.completed', 'decision', 'info'],
  ['meeting.soon', 'messages', 'info'],
  ['rf.step', 'assigned', 'attention'],
  ['rf.step_completed', 'other', 'info'],
  ['Task.created', 'other', 'info'],
  ['constructor', 'other', 'info'],
])('a notice of the type "%s" falls under "%s" and has the tone "%s"', (type, category, tone) =>
  expect([eventCategory(type), eventTone(type)]).toEqual([category, tone]),
);

test('no type stands in two categories', () => {
  // The types are joined into one list first, so a repeat within a single category is found as
  // well.
  const types = attentionCategories.flatMap((category) => category.types);
  expect(types.filter((type, at) => types.indexOf(type) !== at)).toEqual([]);
});

// 'Overdue' stands for an unknown key, which counts as not critical.
test('only what is overdue is critical', () =>
  expect([...attentionCategoryKeys, 'Overdue'].filter(isCriticalCategory)).toEqual(['overdue']));
