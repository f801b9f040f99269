/*
 * Checks the limits on a programme's outcomes: the length of a label, the pairing of availability
 * with target, and the size of a whole request.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import {
  PROGRAM_CONDITION_REQUEST_BYTES,
  zProgramConditionInput,
  zProgramOutcome,
  zProgramOutcomeInput,
} from './conditions.ts';

const labelled = (en: string) => ({ targetTaskId: null, label: { en } });

testChanges('an outcome input', zProgramOutcomeInput, labelled('a'.repeat(2000)), [
  [{ label: { en: 'Yes', ru: 'я'.repeat(2001) } }, ['label: custom']],
  [{ label: { ru: 'я'.repeat(2001) } }, ['label: перевод обязателен для базовой локали "en"', 'label: custom']],
]);

// Changing either field alone must fail, since "unavailable" demands a null target and "visible"
// an id.
testChanges('a hidden outcome', zProgramOutcome, { ...labelled('Yes'), id, sort: 0, availability: 'unavailable' }, [
  [{ targetTaskId: id }, ['targetTaskId: invalid_type']],
  [{ availability: 'visible' }, ['targetTaskId: invalid_type']],
]);

test('the outcomes of an input may fill their limit to the byte', () => {
  const outcomes = Array.from({ length: 16 }, () => labelled('я'.repeat(2000)));
  // Sixteen labels of 2000 two-byte letters take 64,000 bytes and the JSON around all seventeen
  // outcomes 681, which leaves 855. That is below 2000, so the last label meets the total limit
  // before its own.
  const room = PROGRAM_CONDITION_REQUEST_BYTES - Buffer.byteLength(JSON.stringify([...outcomes, labelled('')]));
  const issuesWith = (letters: number) =>
    issuesOf(zProgramConditionInput, {
      taskId: id,
      expectedRevision: null,
      locale: 'ru',
      outcomes: [...outcomes, labelled('a'.repeat(letters))],
    });
  expect(issuesWith(room)).toEqual([]);
  expect(issuesWith(room + 1)).toEqual(['custom']);
});
