/*
 * Exercises the limits of a delivered batch and the stricter format of a document's time. The two
 * builders make valid documents and lines, so that each case departs from the rules only where it
 * means to.
 */
import { testChanges } from '../../testing/issues.ts';
import { at } from '../../testing/samples.ts';
import { zAccountingDocumentBatch, zAccountingDocumentObservation } from './observations.ts';

const line = (line_no: number, section = 'material') => ({
  section,
  line_no,
  item_external_id: 'corn',
  quantity: 0,
  place_external_id: null,
});
const document = (external_id: string, lines: object[] = []) => ({
  external_id,
  role: 'production',
  number: null,
  document_at: at,
  data_version: 'v1',
  posted: true,
  deletion_mark: false,
  lines_complete: true,
  lines,
  platform_key: null,
});
/**
 * 40 documents of 500 lines give exactly 20,000 lines, the most that a batch may hold. Line
 * numbers start at 1, hence the shift of the index.
 */
const fullLines = Array.from({ length: 500 }, (_, index) => line(index + 1));
const fullBatch = Array.from({ length: 40 }, (_, index) => document(`${index}`, fullLines));
const repeatedDocument = 'A document appears once per batch';
const repeatedLine = 'A line appears once per document';

testChanges(
  'a batch of documents',
  zAccountingDocumentBatch,
  { system: 'onec', documents: [document('a', [line(1), line(1, 'goods')])], removed: ['z', 'z'] },
  [
    [{ removed: ['a'] }, [repeatedDocument]],
    [{ documents: ['a', 'a', 'b', 'b'].map((id) => document(id)) }, [repeatedDocument]],
    [
      { documents: ['a', 'a'].map((id) => document(id, [line(1), line(1), line(1)])) },
      [repeatedDocument, repeatedLine, repeatedLine],
    ],
    [{ documents: fullBatch }, []],
    [{ documents: [...fullBatch, document('a', [line(1)])] }, ['Too many lines in one batch']],
  ],
);

// 30 February fits the pattern and is rejected as a date.
testChanges('an observed document', zAccountingDocumentObservation, document('a'), [
  [{ document_at: '2026-03-02T10:00:00.123456+03:00' }, []],
  [{ document_at: '2026-03-02T10:00:00.1234567Z' }, ['document_at: invalid_format']],
  [{ document_at: '2026-03-02T10:00:00+0300' }, ['document_at: invalid_format']],
  [{ document_at: '2026-02-30T10:00:00Z' }, ['document_at: invalid_format']],
]);
