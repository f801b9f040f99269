/*
 * Checks the erasure schemas at both ends: the command a reviewer sends, and the stored items that
 * record its decisions. Each table starts from one valid sample and pairs changes to it with the
 * issues they must raise, an empty list meaning that the changed sample still passes. The samples
 * build on one another, so an edit to `kept` also reaches `deleted` and `command`.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCrmActivityErasureItem, zWorkspaceDocumentErasureItem, zWorkspaceErasureCommand } from './erasure.ts';

const sameInCapitals = id.toUpperCase();
const contextToken = 'c'.repeat(32);

const deletion = { id, expectedUpdatedAt: at, decision: 'delete' };
const replacement = { ...deletion, decision: 'replace', replacementId: otherId, replacementExpectedUpdatedAt: at };
const kept = {
  id,
  expectedRevision: 1,
  contextToken,
  reviewed: true,
  decision: 'keep',
  cleanTitle: 'Call',
  cleanBody: null,
  retainContactIds: [id, otherId],
};
/**
 * `cleanBody` is already null in `kept`, so only the title and the contacts need emptying for the
 * delete branch.
 */
const deleted = { ...kept, decision: 'delete', cleanTitle: null, retainContactIds: [] };
const command = { requestId: id, activities: [kept], choices: [replacement] };

// The path tells which rule fired: `choices.0` for a document replaced by itself, `choices` for
// one decided twice. In the last row 'Call' is not null and two contacts exceed a maximum of 0,
// while the null body raises nothing.
testChanges("a reviewer's command", zWorkspaceErasureCommand, command, [
  [{ choices: [{ ...replacement, replacementId: sameInCapitals }] }, ['choices.0: custom']],
  [{ choices: [replacement, { ...deletion, id: sameInCapitals }] }, ['choices: custom']],
  [{ activities: [kept, { ...deleted, id: sameInCapitals }] }, ['activities: custom']],
  [{ activities: [{ ...kept, retainContactIds: [id, sameInCapitals] }] }, ['activities.0.retainContactIds: custom']],
  [{ activities: [{ ...kept, cleanTitle: ' ' }] }, ['activities.0.cleanTitle: too_small']],
  [{ activities: [{ ...kept, reviewed: false }] }, ['activities.0.reviewed: invalid_value']],
  [{ activities: [deleted] }, []],
  [
    { activities: [{ ...kept, decision: 'delete' }] },
    ['activities.0.cleanTitle: invalid_type', 'activities.0.retainContactIds: too_big'],
  ],
]);

// Ids are compared without regard to case, yet parsing must not rewrite them.
test('identifiers come out of a command as they were sent', () => {
  const inCapitals = { ...command, choices: [{ ...replacement, id: sameInCapitals }] };
  expect(zWorkspaceErasureCommand.parse(inCapitals)).toEqual(inCapitals);
});

// A replacement id must be present exactly when the decision is 'replace'; the rule sits on the
// whole object, so its issue has no path.
testChanges(
  'a stored decision on a document',
  zWorkspaceDocumentErasureItem,
  {
    request_id: id,
    document_id: id,
    tenant_id: id,
    expected_updated_at: at,
    decision: 'replace',
    replacement_document_id: otherId,
    physical_path: null,
  },
  [
    [{ replacement_document_id: sameInCapitals }, ['custom']],
    [{ replacement_document_id: null }, ['custom']],
    [{ decision: 'delete' }, ['custom']],
    [{ decision: 'delete', replacement_document_id: null }, []],
  ],
);

const emptied = { decision: 'delete', clean_title: null, clean_body: null, retain_contact_ids: [] };

// Title and body sit exactly at their caps. The leading space makes 501 characters, since the
// stored title is measured untrimmed.
testChanges(
  'a stored decision on an activity',
  zCrmActivityErasureItem,
  {
    request_id: id,
    activity_id: id,
    tenant_id: id,
    expected_revision: 1,
    context_token: contextToken,
    decision: 'keep',
    clean_title: 't'.repeat(500),
    clean_body: 'b'.repeat(8000),
    retain_contact_ids: [id],
    previous_cleared_subject_ids: [],
    reviewed_by: null,
    prepared_at: at,
  },
  [
    [{ clean_title: null }, ['custom']],
    [{ clean_title: ' ' }, ['custom']],
    [{ clean_title: ` ${'t'.repeat(500)}` }, ['custom']],
    [{ clean_body: 'b'.repeat(8001) }, ['custom']],
    [{ clean_body: null }, []],
    [emptied, []],
    [{ ...emptied, clean_title: 'Call' }, ['custom']],
    [{ ...emptied, clean_body: '' }, ['custom']],
    [{ ...emptied, retain_contact_ids: [id] }, ['custom']],
  ],
);
