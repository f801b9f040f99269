/*
 * Checks what an agent's requests may hold before anything is carried out: one group of changes
 * per task edit, no fields that the service fills itself, and limits on a run. Actions go through
 * `zPlatformMcpAction`, which picks the schema by `kind`; other requests are read by their own
 * schemas. Issues are compared as whole lists, so an unexpected extra one fails a case too.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, hash, id } from '../../testing/samples.ts';
import { zPlatformMcpAction } from './actions.ts';
import { zPublicClientRegistration, zStaffProvisionRequest } from './administration.ts';
import { zPlatformMcpCode } from './reads.ts';
import { zTranslationMcpUpload } from './translation.ts';

const oneGroup = 'input: Use one task edit group per approved action';
// A field counts as sent when it holds anything but undefined: null does count, and the undefined
// title adds no second group. An empty input touches 0 groups where 1 is needed, so it breaks that
// rule along with the patch's own.
testChanges('an edit of a task', zPlatformMcpAction, { kind: 'tasks.update', taskId: id, input: { due_at: null } }, [
  [{ input: { title: 'Call', description: null } }, []],
  [{ input: { due_at: at, start_at: at, title: undefined } }, []],
  [{ input: { executor_position_id: id } }, []],
  [{ input: { title: 'Call', due_at: null } }, [oneGroup]],
  [{ input: { start_at: at, executor_position_id: id } }, [oneGroup]],
  [{ input: {} }, ['input: nothing to change', oneGroup]],
]);

/**
 * The space before the address is there to be trimmed by the provisioning test below.
 */
const staff = { email: ' ana@acme.example ', fullName: 'Ana', personId: id, capabilities: ['crm.view'] };
const client = { name: 'App', redirectUris: ['com.example.app:/back'], scopes: ['chat:read'], publicClient: true };
const document = { positionId: id, expectedPositionUpdatedAt: at, name: 'Plan.docx' };
const interaction = { companyId: id, kind: 'call', title: 'Offer', body: null, occurredAt: null };
const task = { companyId: id, title: 'Offer', executorPositionId: id, initiatorPositionId: null, dueAt: null };

// Each input is first accepted as it is, then refused with one extra field at a time, so the
// refusal can only come from that field. It also shows that the inputs stay strict after fields
// were left out of their schemas: an extra key is reported, not dropped.
test.each([
  ['admin.staff_provision', staff, { dryRun: false }],
  ['admin.public_client_register', client, { dryRun: false, requestId: id }],
  ['documents.create', document, { kind: 'create', commandId: id }],
  ['crm.record_interaction', interaction, { activityId: id }],
  ['crm.create_company_task', task, { taskId: id }],
])('%s refuses the fields that are the service’s to fill', (kind, input, filled) => {
  expect(issuesOf(zPlatformMcpAction, { kind, input })).toEqual([]);
  for (const [field, value] of Object.entries(filled))
    expect(issuesOf(zPlatformMcpAction, { kind, input: { ...input, [field]: value } })).toEqual([
      'input: unrecognized_keys',
    ]);
});

// The action's input is derived from another schema by leaving fields out, and the check of the
// name has to survive that.
test('a new document keeps the rule on its extension', () =>
  expect(issuesOf(zPlatformMcpAction, { kind: 'documents.create', input: { ...document, name: 'Plan.exe' } })).toEqual([
    'input.name: custom',
  ]));

// Parses the request itself, not the action, because the action's input has no `dryRun`.
test('provisioning is a dry run unless it says otherwise', () =>
  expect(zStaffProvisionRequest.parse(staff)).toMatchObject({ email: 'ana@acme.example', dryRun: true }));

// The issue names index 1, so the https address before it passes, as does the app's own scheme in
// `client`.
testChanges('the registration of a client', zPublicClientRegistration, { ...client, requestId: id }, [
  [{ redirectUris: ['https://app.example', 'data:text/html,<script>'] }, ['redirectUris.1: invalid_format']],
]);

// The name "..a" passes, so two leading dots are no fault in themselves; only the bare ".." is
// refused, as are a slash or a tab within the name.
testChanges('a file for translation', zTranslationMcpUpload, { uploadId: id, name: '..a', size: 1, sha256: hash }, [
  [{ name: '..' }, ['name: custom']],
  [{ name: 'a/b.docx' }, ['name: custom']],
  [{ name: 'a\tb.docx' }, ['name: custom']],
]);

test('a run has either code or a recipe, and executes at most five actions, each approved', () => {
  const recipe = { recipe: 'company_history', input: { companyId: id } };
  // Builds an execution that differs only in its approval, so the last check below can fail for no
  // other reason.
  const execution = (approved: boolean) => ({
    preparedToken: 't'.repeat(20),
    confirmation: { approved, digest: hash },
  });
  const isRead = (request: object) => zPlatformMcpCode.safeParse(request).success;

  // Strict equality also shows that a run of code gains no recipe fields, only the empty list of
  // actions.
  expect(zPlatformMcpCode.parse({ code: '1' })).toStrictEqual({ code: '1', approvedActions: [] });
  // A recipe that doesn't say how many pages it wants gets 1.
  expect(zPlatformMcpCode.parse(recipe)).toMatchObject({ input: { maxPages: 1 }, approvedActions: [] });
  expect(isRead({ ...recipe, code: '1' })).toBe(false);
  expect(isRead({ code: '1', approvedActions: Array(5).fill(execution(true)) })).toBe(true);
  expect(isRead({ code: '1', approvedActions: Array(6).fill(execution(true)) })).toBe(false);
  // One execution without approval is enough to refuse the whole request, though its recipe is
  // valid.
  expect(isRead({ ...recipe, approvedActions: [execution(false)] })).toBe(false);
});
