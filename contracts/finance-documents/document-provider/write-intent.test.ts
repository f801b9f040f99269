/*
 * Changes one field at a time in a valid create or upload intent and expects the issue at that
 * field. The last test shows that parsing also brings an intent into one normal form.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id } from '../../testing/samples.ts';
import { zDocumentProviderWriteIntent } from './write-intent.ts';

/**
 * Already in normal form, since the last test compares a parsed intent with it.
 */
const create = {
  commandId: 'command-1',
  positionId: id,
  expectedPositionUpdatedAt: at,
  name: 'Plan.docx',
  kind: 'create',
};

// The extension is matched in lower case and at the end. A whole surrogate pair passes, half of
// one does not.
testChanges('a new office file', zDocumentProviderWriteIntent, create, [
  [{ name: '📈.xlsx' }, []],
  [{ name: 'Plan.DOCX' }, ['name: custom']],
  [{ name: 'Plan.docx.exe' }, ['name: custom']],
  [{ name: '\ud83d.docx' }, ['name: custom']],
  [{ expectedPositionUpdatedAt: '2026-03-02T10:00:00.123456Z' }, []],
  [{ expectedPositionUpdatedAt: '2026-03-02T10:00:00.1234567Z' }, ['expectedPositionUpdatedAt: custom']],
]);

// An upload needs no extension. Its size stands exactly at the limit, so one byte more fails.
testChanges(
  'an upload',
  zDocumentProviderWriteIntent,
  { ...create, name: 'Logo', kind: 'upload', size: 26_214_400, mime: 'image/svg+xml', contentDigest: hash },
  [
    [{ name: '..' }, ['name: custom']],
    [{ name: 'a'.repeat(166) }, ['name: too_big']],
    [{ size: 26_214_401 }, ['size: too_big']],
    [{ mime: 'text/plain;charset=utf-8' }, ['mime: invalid_format']],
  ],
);

test('two spellings of one intent come out alike', () =>
  expect(zDocumentProviderWriteIntent.parse({ ...create, positionId: id.toUpperCase(), name: ' Plan.docx ' })).toEqual(
    create,
  ));
