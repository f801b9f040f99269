/*
 * Checks that the name is trimmed, and is null when blank, over 40 characters or absent; a bad
 * `voice` beside it does no harm.
 */
import { expect, test } from 'vitest';
import { surveyInterviewerName } from './defaults.ts';

test.each([
  [{ interviewer_name: '  Anna ', voice: 7 }, 'Anna'],
  [{ interviewer_name: ' ' }, null],
  [{ interviewer_name: 'a'.repeat(41) }, null],
  [{}, null],
  ['Anna', null],
  [null, null],
])("the interviewer's name in %j is %j", (stored, name) => expect(surveyInterviewerName(stored)).toBe(name));
