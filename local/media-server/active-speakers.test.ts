/*
 * Moves the clock by hand, so that pauses are exact and nothing waits.
 */
import { expect, test } from 'vitest';
import { ActiveSpeakers } from './active-speakers.ts';

test('a speaker is reported once, through short pauses, until a long silence', () => {
  let now = 0;
  const speakers = new ActiveSpeakers(() => now);
  const after = (ms: number) => {
    now += ms;
    return speakers.changes();
  };
  speakers.hear('ann', 20);
  speakers.hear('ben', 90);
  expect(after(0)).toEqual([{ sid: 'ann', level: 0.1, active: true }]);
  expect(after(500)).toEqual([]);
  speakers.hear('ann', 20);
  expect(after(500)).toEqual([]);
  // Ann was last heard at 500 and it is now 1500: 1000 ms exceed the pause of 700.
  expect(after(500)).toEqual([{ sid: 'ann', level: 0, active: false }]);
  expect(after(500)).toEqual([]);
});
