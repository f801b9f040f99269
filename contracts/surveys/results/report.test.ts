/*
 * Checks that a report's snapshot is refused when it carries an identifier or grows too large, and
 * how these findings combine with the issues of single fields. The last test finds the size limit
 * to the byte.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { surveyReportSnapshotMaxBytes, zSurveyReportSnapshot } from './report.ts';

const hasIds = 'survey_report_has_ids';
const tooLarge = 'survey_report_too_large';

/**
 * The spaces around the text are there to be trimmed, and the missing themes to be filled in.
 */
const question = (labels: string[]) => ({
  text: '  Why?  ',
  denominator: 9,
  answered: 7,
  skipped: 1,
  no_answer: 1,
  categories: labels.map((label) => ({ label, people: 1, source_erased: false })),
});
const labelled = (...labels: string[]) => ({ questions: [question(labels)] });

const snapshot = {
  version: 1,
  locale: 'en',
  title: 'Prices',
  slice: { locale: null, segment: null },
  progress: { completed: 9, processed: 8, total: 10 },
  summary: null,
  ...labelled('Too dear'),
};

/** 360,000 bytes in half as many letters. */
const longLabels: string[] = Array(9).fill('я'.repeat(20_000));

// The search for identifiers still runs after a title that is too long (14 × 36 = 504 letters,
// over 500) or an undeclared field at the top, but not after a wrong version. 31 digits in a row
// are allowed and 32 are not.
testChanges('a report', zSurveyReportSnapshot, snapshot, [
  [labelled(`see ${id}.`), [hasIds]],
  [{ title: id.toUpperCase() }, [hasIds]],
  [labelled('1'.repeat(32)), [hasIds]],
  [labelled('1'.repeat(31)), []],
  [labelled(...longLabels, ...longLabels, id), [hasIds, tooLarge]],
  [{ title: id.repeat(14) }, ['title: too_big', hasIds]],
  [{ title: id, version: 2 }, ['version: invalid_value']],
  [{ title: id, study_id: id }, ['unrecognized_keys', hasIds]],
  [{ slice: { ...snapshot.slice, wave_id: id } }, ['slice: unrecognized_keys']],
]);

test('a report is measured in bytes, as it is held: trimmed and with its defaults', () => {
  // The long labels take 360,000 bytes and the next one 30,000, at three bytes a letter. That
  // leaves 3216 for the rest, and each "x" adds exactly one.
  const filledTo = (letters: number) => ({
    ...snapshot,
    ...labelled(...longLabels, '字'.repeat(10_000), 'x'.repeat(letters)),
  });
  const held = zSurveyReportSnapshot.parse(filledTo(1));
  expect(held).toMatchObject({ slice: { wave: null }, questions: [{ text: 'Why?', themes: [] }] });

  // Measured on the parsed report, because the input still has its spaces and lacks the defaults.
  const room = surveyReportSnapshotMaxBytes - Buffer.byteLength(JSON.stringify(held));
  // One letter is already counted in `held`, so `room` more reach the limit exactly, which is
  // allowed.
  expect(issuesOf(zSurveyReportSnapshot, filledTo(1 + room))).toEqual([]);
  expect(issuesOf(zSurveyReportSnapshot, filledTo(2 + room))).toEqual([tooLarge]);
});
