/*
 * Checks the rules of the agent commands that a plain field type cannot express, such as distinct
 * ids or a required target. Each case goes through the whole command union: dataOf wraps bare data
 * in its operation, so issue paths begin with "data". The testChanges tables start from one base
 * value; each row lays a change over it and names the issues expected, an empty list meaning that
 * the change is accepted.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCrmMcpCommand } from './command.ts';

/** Reads a command of this operation from its data. */
const dataOf = (operation: string) => z.preprocess((data) => ({ operation, data }), zCrmMcpCommand);

// The discriminator is settled first, so data is never held against the fields of other
// operations.
test('an unknown operation is one issue, and data is read by its own operation only', () => {
  expect(issuesOf(dataOf('company.delete'), { id })).toEqual(['operation: invalid_union']);
  // archived is a real field of the archive commands, but stage.delete takes an id alone and its
  // strict object refuses the rest.
  expect(issuesOf(dataOf('stage.delete'), { id, archived: true })).toEqual(['data: unrecognized_keys']);
});

/**
 * A null id stands for a channel that is not saved yet.
 */
const email = (value: string) => ({ id: null, type: 'email', value, isPrimary: true });
const person = { fullName: 'Ana', birthDate: null, channels: [email('ana@acme.example')] };

// The input has no contour, so the expected value adds the default that parsing fills in.
test('a person is created among the clients', () =>
  expect(dataOf('person.create').parse(person).data).toEqual({ ...person, contour: 'clients' }));

// contactId belongs to person.save, so it is an unknown key when a person is created.
testChanges('a new person', dataOf('person.create'), person, [
  [
    { channels: [email('a@acme.example'), email('b@acme.example')] },
    ['data.channels: Only one primary channel per type'],
  ],
  [{ channels: [email('ana')] }, ['data.channels.0.value: Invalid email']],
  [{ contactId: id }, ['data: unrecognized_keys']],
]);

// The upper-case copy shows that ids are compared without regard to letter case. A request id is
// refused here because the envelope holds it.
testChanges('a merge', dataOf('company.merge'), { mainId: id, sourceId: otherId, mainVersion: at, sourceVersion: at }, [
  [{ sourceId: id.toUpperCase() }, ['data: Distinct companies required']],
  [{ requestId: id }, ['data: unrecognized_keys']],
]);

const sharesOf = (viewer: string, editor: string) => [
  { user_id: viewer, access: 'view' },
  { user_id: editor, access: 'edit' },
];
const access = { companyId: id, closed: true, shares: sharesOf(id, otherId) };
// One user with both "view" and "edit" is still a duplicate, since only user_id is compared. The
// rule has no message of its own, hence the bare code "custom".
testChanges('private access', dataOf('company.private_access'), access, [
  [{ shares: sharesOf(id, id.toUpperCase()) }, ['data.shares: custom']],
]);

const indistinct = ['data: Distinct brand changes required'];
// The three rows cover a brand repeated across both lists, one repeated within a list, and no
// change at all.
testChanges('a change of brands', dataOf('company.brands'), { companyId: id, add: ['Blue Hill'], remove: [] }, [
  [{ remove: ['blue   HILL'] }, indistinct],
  [{ add: ['Oak', 'oak'] }, indistinct],
  [{ add: [] }, indistinct],
]);

const activity = { dealId: null, companyId: id, kind: 'call', title: 'Prices', dueAt: null };
// The second row moves the activity from a company to a deal, which shows that either target is
// enough.
testChanges('an activity', dataOf('activity.log'), activity, [
  [{ companyId: null }, ['data: An activity needs a target']],
  [{ companyId: null, dealId: id }, []],
]);

/**
 * The base sits on the edges of the rules: a blank English text passes because the Russian one is
 * filled, sort may be a fraction, and probability may be exactly 1.
 */
const stage = {
  name: { en: ' ', ru: 'Успех' },
  pipelineId: id,
  sort: 1.5,
  probability: 1,
  isWon: true,
  isLost: false,
  rotDays: null,
  color: null,
};
// A blank "en" is accepted beside a filled text, but a missing "en" is not. The 501 letters are
// one over the limit, which counts for each language and not only for the base one.
testChanges('a stage', dataOf('stage.save'), stage, [
  [{ isLost: true }, ['data: A stage cannot be both won and lost']],
  [{ name: { en: ' ' } }, ['data.name: A nonempty name is required']],
  [{ name: { en: 'Won', ru: 'я'.repeat(501) } }, ['data.name: A nonempty name is required']],
  [{ name: { ru: 'Успех' } }, ['data.name: перевод обязателен для базовой локали "en"']],
]);

testChanges("a position's languages", dataOf('position.languages'), { positionId: id, langs: ['ru', 'uz'] }, [
  [{ langs: ['ru', 'ru'] }, ['data.langs: custom']],
]);
