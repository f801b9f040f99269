/*
 * Checks which stages follow a given one and which is the default for a kind, with archived stages
 * left out of both.
 */
import { expect, test } from 'vitest';
import { at } from '../../testing/samples.ts';
import { manufacturingDefaultStage, manufacturingNextStages } from './stages.ts';

/**
 * Glazing has no archived_at at all, which counts as in use. It shares position 20 with cooling.
 */
const stages = [
  { code: 'old', sort: 0, default_for_kind: 'finished', archived_at: at },
  { code: 'packing', sort: 30, default_for_kind: 'finished', archived_at: null },
  { code: 'glazing', sort: 20, default_for_kind: 'finished' },
  { code: 'cooling', sort: 20, default_for_kind: null },
  { code: 'cooking', sort: 10, default_for_kind: null },
] as const;

test('the next stages are those in use, each once, by position and then as listed', () => {
  // Cooling is named first and twice, but glazing precedes it in the stage list, which settles the
  // tie. No stage has the code 'gone', so it drops out.
  const moves = ['cooling', 'old', 'packing', 'gone', 'glazing', 'cooling'].map((to_code) => ({
    from_code: 'cooking',
    to_code,
  }));
  const next = manufacturingNextStages(stages, [...moves, { from_code: 'cooling', to_code: 'cooking' }], 'cooking');
  expect(next.map(({ code }) => code)).toEqual(['glazing', 'cooling', 'packing']);
});

test('the default stage of a kind is the first one in use', () => {
  // List order decides here, not position: packing at 30 comes before glazing at 20.
  expect(manufacturingDefaultStage(stages, 'finished')?.code).toBe('packing');
  expect(manufacturingDefaultStage(stages, 'semifinished')).toBeUndefined();
});
