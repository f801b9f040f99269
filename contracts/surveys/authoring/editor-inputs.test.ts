/*
 * Checks that a survey starts from one template only: both union members are strict, so naming two
 * templates gives each an unknown key.
 */
import { expect, test } from 'vitest';
import { id } from '../../testing/samples.ts';
import { zSurveyFromTemplate } from './editor-inputs.ts';

test.each([
  [{ starter: 'churn' }, true],
  [{ study_id: id }, true],
  [{ starter: 'churn', study_id: id }, false],
  [{}, false],
])('%j names exactly one template: %s', (input, isRead) => {
  expect(zSurveyFromTemplate.safeParse(input).success).toBe(isRead);
});
