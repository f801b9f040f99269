/*
 * Checks how the storage path of a receipt's document is built from two ids and a file name.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { id, otherId } from '../../testing/samples.ts';
import { manufacturingQualityDocumentPath } from './receiving.ts';

test.each([
  [' Scan.PDF ', 'document.pdf'],
  ['archive.tar.gz', 'document.gz'],
  ['scan', 'document'],
  ['scan.ninechars', 'document'],
  ['scan.p_f', 'document'],
  ['scan.\u212Aml', 'document'],
  ['scan.pdf/../x', 'document'],
])('the file "%s" is stored as %s', (fileName, stored) => {
  expect(manufacturingQualityDocumentPath(id.toUpperCase(), otherId.toUpperCase(), fileName)).toBe(
    `${id}/receipts/${otherId}/${stored}`,
  );
});

test('no path is made of other texts than identifiers', () => {
  expect(() => manufacturingQualityDocumentPath(id, `../${otherId}`, 'scan.pdf')).toThrow(ZodError);
});
