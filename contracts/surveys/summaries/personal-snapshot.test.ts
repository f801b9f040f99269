/*
 * Checks the limits of a personal result, both those of single fields and those that hold across
 * all sections together.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zSurveyPersonalSnapshot } from './personal-snapshot.ts';

const tooLarge = 'Personal result exceeds aggregate size limit';
const material = { title: 'M', url: 'https://example.com' };

const section = (quotes: number, length = 1) => ({
  question_id: 'q1',
  question: 'Q',
  missing_answer: null,
  quotes: Array(quotes).fill({ turn_id: id, receipt_id: id, text: 'x'.repeat(length) }),
});

const snapshot = {
  session_id: id,
  version_id: id,
  locale: 'de',
  revision: 1,
  title: 'T',
  introduction: 'I',
  sections: [section(1)],
  conclusion: 'C',
  disclaimer: 'D',
  materials: [material, material],
};

// Sections of 250 and 251 quotes each pass alone, but their 501 break the shared limit of 500. The
// overlong title reports two issues, because the aggregate check still runs after a field is too
// long.
testChanges('a personal result', zSurveyPersonalSnapshot, snapshot, [
  [{ sections: [section(500), section(0)] }, []],
  [{ sections: [section(250), section(251)] }, [tooLarge]],
  [{ title: ' \n' }, ['title: custom']],
  [{ title: 'x'.repeat(2_000_000) }, ['title: too_big', tooLarge]],
  [{ materials: [material, { ...material, url: 'http://example.com' }] }, ['materials.1.url: invalid_format']],
]);

test('every text and address of a personal result counts towards its two million characters', () => {
  // Four texts of one letter, two questions of one and two materials of twenty.
  const rest = 2_000_000 - 99 * 20_000 - 46;
  // The missing answer takes up what is left: 2,000,000 - 1,980,000 - 46 = 19,954 characters,
  // which stays under the 20,000 that one text may have. So one more character breaks only the
  // aggregate limit.
  const withMissingAnswer = (length: number) => ({
    ...snapshot,
    sections: [section(99, 20_000), { ...section(0), missing_answer: 'x'.repeat(length) }],
  });
  expect(issuesOf(zSurveyPersonalSnapshot, withMissingAnswer(rest))).toEqual([]);
  expect(issuesOf(zSurveyPersonalSnapshot, withMissingAnswer(rest + 1))).toEqual([tooLarge]);
});
