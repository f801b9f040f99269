/*
 * Checks that a regional locale falls back to its language's greeting, and that an inherited name
 * such as "constructor" finds nothing.
 */
import { expect, test } from 'vitest';
import { surveyVoiceSampleText, surveyVoiceSampleTexts } from './greeting-samples.ts';

test.each([
  ['kk', surveyVoiceSampleTexts.kk],
  ['de-AT', surveyVoiceSampleTexts.de],
  ['sr-Latn', null],
  ['EN', null],
  ['constructor', null],
])('the sample for %s is %j', (locale, sample) => expect(surveyVoiceSampleText(locale)).toBe(sample));
