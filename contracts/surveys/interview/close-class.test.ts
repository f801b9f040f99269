/*
 * Pins how a close reason and the delay before the interview went on combine into one class.
 */
import { expect, test } from 'vitest';
import { surveyVoiceCloseClass } from './close-class.ts';

// A known reason wins over the delay, and 90,000 ms still counts as continued.
test.each([
  ['completed', undefined, 'completed'],
  ['misuse', 10, 'respondent'],
  ['technical_limit', 10, 'budget'],
  [null, 0, 'continued'],
  ['disconnect', 90_000, 'continued'],
  ['disconnect', 90_001, 'technical'],
  ['disconnect', -1, 'technical'],
  ['disconnect', Number.NaN, 'technical'],
  ['disconnect', null, 'technical'],
  ['Completed', '10', 'technical'],
])('a close by %s that goes on after %o ms is "%s"', (reason, continuedAfterMs, closeClass) => {
  expect(surveyVoiceCloseClass(reason, continuedAfterMs)).toBe(closeClass);
});
