/*
 * Checks which justification texts count as missing, and which of them an edit would empty.
 */
import { expect, test } from 'vitest';
import { clearedJustification, DEFAULT_FP_REQUEST_JUSTIFICATION, missingJustification } from './justification.ts';

const strict = DEFAULT_FP_REQUEST_JUSTIFICATION;
/**
 * Situation is required but switched off, and data is on but optional, so only the solution can be
 * missing.
 */
const lenient = { ...strict, situation: { enabled: false, required: true }, data: { enabled: true, required: false } };

test('a blank or absent text is missing where its slot is enabled and required', () => {
  expect(missingJustification(strict, { situation: ' ', data: 'Figures' })).toEqual(['situation', 'solution']);
  expect(missingJustification(lenient, { solution: null })).toEqual(['solution']);
});

test('an edit clears only the required texts that it names and that were filled', () => {
  const before = { situation: 'Late', data: 'Figures', solution: ' ' };
  // The solution is emptied too, but it was blank before and so isn't reported.
  expect(clearedJustification(strict, before, { situation: ' ', solution: '' })).toEqual(['situation']);
  // The solution isn't named in this edit, so its absence clears nothing.
  expect(clearedJustification(strict, before, { situation: 'Early', data: null })).toEqual(['data']);
  expect(clearedJustification(lenient, before, { situation: '', data: '' })).toEqual([]);
});
