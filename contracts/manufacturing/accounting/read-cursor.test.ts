/*
 * Checks the reader's setting, the paging of a cursor and, above all, the exact byte at which a
 * cursor becomes too large. The size test fills a cursor to the limit and then adds one byte.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { utf8Bytes } from '../../validation/bytes.ts';
import {
  ACCOUNTING_DOCUMENT_CURSOR_MAX_BYTES,
  zAccountingDocumentCursor,
  zAccountingDocumentReaderSettings,
} from './read-cursor.ts';

// The passes may reach equally far back. A deep pass of 1 month falls short of the default window
// of 2.
testChanges('the setting of the reader', zAccountingDocumentReaderSettings, {}, [
  [{ window_months: 3, deep_months: 3 }, []],
  [{ deep_months: 1 }, ['Deep pass covers the window']],
]);

const last = { requests: 0, listed: 0, fetched: 0, removed: 0, invalid: 0, series: 0, deep: false };
const cursor = { version: 1, next: 0, deep_next: 0, deep_completed_at: null, series_skip: 0, last };
/**
 * The object's name holds letters of several bytes, escaped quotes, a comma and a colon, so a
 * measure that counted characters, or separators inside strings, would be off.
 */
const resume = {
  signature: 'a'.repeat(12),
  object: 'Выпуск, "цех": 1',
  period: '2026-03',
  phase: 'listing',
  remaining: 1,
  removal_after: null,
  skip: 100,
  ids: [],
  complete: false,
  groups: [],
};

testChanges('a cursor', zAccountingDocumentCursor, { ...cursor, resume }, [
  [{ resume: { ...resume, skip: 150 } }, ['resume.skip: not_multiple_of']],
]);

test('a cursor is measured with its defaults and a blank after every colon and comma', () => {
  const cursorWith = (ids: number, padding: number) => {
    // A group holds at most 100,000 ids, so four full groups carry the bulk and the fifth is
    // adjusted.
    const groups = [100_000, 100_000, 100_000, 100_000, ids].map((length) => ({
      key: 'group',
      ids: Array.from({ length }, () => id),
      objects: 1,
      complete: true,
    }));
    return { ...cursor, resume: { ...resume, object: resume.object + 'x'.repeat(padding), groups } };
  };
  // Indented JSON, put back on one line: a measure that shares nothing with the schema's.
  const spaced = JSON.stringify(zAccountingDocumentCursor.parse(cursorWith(1, 0)), null, 1)
    .replace(/,\n */g, ', ')
    .replace(/\n */g, '');
  // The measured cursor already has one id in its last group. Each further id costs its text, two
  // quotes, a comma and a blank; what remains is too small for another id and is filled with
  // padding of one byte per letter.
  const room = ACCOUNTING_DOCUMENT_CURSOR_MAX_BYTES - utf8Bytes(spaced);
  const bytesOfId = `, "${id}"`.length;
  const ids = 1 + Math.floor(room / bytesOfId);

  expect(issuesOf(zAccountingDocumentCursor, cursorWith(ids, room % bytesOfId))).toEqual([]);
  expect(issuesOf(zAccountingDocumentCursor, cursorWith(ids, (room % bytesOfId) + 1))).toEqual([
    'Accounting cursor exceeds byte limit',
  ]);
});
