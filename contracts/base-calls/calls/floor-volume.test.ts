/*
 * Checks by tables how a stored floor level is cleaned up and which volume factor follows from
 * level, audio route and interpreter.
 */
import { expect, test } from 'vitest';
import { computeAdaptiveEarDuckingFactor, normalizeEarOriginalVolume } from './floor-volume.ts';

// Rounding comes before the test for 4, so 3.5 becomes 4 and falls back to 30, while 4.5 becomes 5
// and stays.
test.each([
  [74.6, 75],
  [150, 100],
  [-3, 0],
  [3.4, 3],
  [3.5, 30],
  [4, 30],
  [4.5, 5],
  ['60', 30],
  [Number.NaN, 30],
])('the level %j counts as %s', (value, percent) => expect(normalizeEarOriginalVolume(value, 30)).toBe(percent));

test.each([
  ['earpiece', 50, true, 0.5],
  ['earpiece', 150, true, 1],
  ['speaker', 50, false, 0.5],
  ['speaker', 50, true, 0.04],
  ['speaker', 2, true, 0.02],
  ['speaker', 0, true, 0],
  ['speaker', null, true, 0.04],
  ['speaker', Number.NaN, false, 0.5],
])(
  'on the %s at %s percent, interpreter speaking: %s, the floor plays at %s',
  (audioRoute, manualPercent, interpreterSpeakingOrHold, factor) =>
    expect(computeAdaptiveEarDuckingFactor({ audioRoute, manualPercent, interpreterSpeakingOrHold })).toBe(factor),
);
