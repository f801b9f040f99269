import { expect, test } from 'vitest';
import { selectDubVoiceForF0 } from './dubbing.ts';

test.each([
  [117.9, 'male_deep', 'male_alt'],
  [118, 'male_mid', 'male_alt'],
  [165, 'female_warm', 'female_alt'],
  [210, 'female_bright', 'female_alt'],
  [null, 'male_mid', 'male_alt'],
  [Number.POSITIVE_INFINITY, 'male_mid', 'male_alt'],
])('a voice of %s Hz is dubbed as %s, every other speaker as %s', (f0, even, odd) => {
  expect([0, 1, 2, 3, -1].map((index) => selectDubVoiceForF0(f0, index).register)).toEqual([
    even,
    odd,
    even,
    odd,
    even,
  ]);
});

test('takes the voice of the register from the palette', () => {
  expect(selectDubVoiceForF0(220).voiceId).toBe('hpp4J3VqNfWAUOO0d1Us');
  const palette = { maleDeep: 'a', maleMid: 'b', maleAlt: 'c', femaleWarm: 'd', femaleBright: 'e', femaleAlt: 'f' };
  expect(selectDubVoiceForF0(170, 1, palette)).toEqual({ register: 'female_alt', voiceId: 'f' });
});
