/*
 * Checks which capabilities let a person decide a document, and how many targets an assignment
 * names.
 */
import { expect, test } from 'vitest';
import { id } from '../../testing/samples.ts';
import { accountingAssignmentTargets, canDecideAccountingDocument } from './decisions.ts';

// Plain objects inherit 'constructor', so that case shows that the role is looked up among own
// entries only.
test.each([
  ['shipment', ['manufacturing.view', 'manufacturing.plan'], true],
  ['production', ['manufacturing.plan'], false],
  ['production', ['*'], false],
  ['constructor', ['manufacturing.warehouse'], false],
])('a document of the role %s may be decided with %j: %s', (role, held, may) => {
  expect(canDecideAccountingDocument(role, held)).toBe(may);
});

// A key that is present but undefined doesn't count, and neither does document_id, so the first
// case gives 0.
test.each([
  [{ job_id: undefined }, 0],
  [{ outside: true }, 1],
  [{ operation_id: id, job_id: id }, 2],
] as const)('an assignment with %o names %i targets', (targets, count) => {
  expect(accountingAssignmentTargets({ document_id: id, ...targets })).toBe(count);
});
