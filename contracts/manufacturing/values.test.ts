/*
 * Checks which storage paths pass for a document, by the issues that the schema raises.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../testing/issues.ts';
import { id, otherId } from '../testing/samples.ts';
import { zManufacturingQualityDocumentPath } from './values.ts';

const folder = `${id}/receipts/${otherId}`;

// An extension has at most 8 characters, so the 9 of `abcdefghi` fail. The last path fails because
// ids are matched in lower case only.
test.each([
  [`${folder}/document`, true],
  [`${folder}/document.heic`, true],
  [`${folder}/document.abcdefghi`, false],
  [`${folder}/documentxpdf`, false],
  [`${folder}/document.pdf/../../secret`, false],
  [`../${folder}/document`, false],
  [`${id.toUpperCase()}/receipts/${otherId}/document`, false],
])('whether %s is the path of a document: %s', (path, isPath) =>
  expect(issuesOf(zManufacturingQualityDocumentPath, path)).toEqual(isPath ? [] : ['invalid_format']),
);
