/*
 * Feeds sample input to the company form, channel, team, category and address schemas and compares
 * the issues they report. Except for the website table, each suite gives `testChanges` one base
 * input and rows that pair a few changed fields with the issues expected. An issue of the whole
 * record carries no path, while a field's issue starts with it.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCrmAddressAction } from './addresses.ts';
import { zCrmCategoryAssignment, zCrmTeamAssignment } from './assignments.ts';
import { zCrmCompanyChannelInput } from './channels.ts';
import { zCrmCompanyInput } from './company.ts';

// The spaces around the first value are tolerated, but an upper-case scheme is not. Port 99999
// lies above 65535, and 256 is too large for a part of an IPv4 address.
test.each([
  [' https://example.com:8443/a?b#c ', true],
  ['HTTPS://example.com', false],
  ['ftp://example.com', false],
  ['https://ana@example.com', false],
  ['https://пример.рф', false],
  ['https://example.com/a b', false],
  ['https://example.com:99999', false],
  ['https://256.1.1.1', false],
])('"%s" is a website: %s', (value, isWebsite) =>
  expect(issuesOf(zCrmCompanyChannelInput, { type: 'website', value })).toEqual(
    isWebsite ? [] : ['value: Invalid website URL'],
  ),
);

const email = { type: 'email', value: 'ana@example.com' };
/**
 * 306 letters before the 15 characters of the sample: too long for an email, yet accepted under
 * type `other`.
 */
const tooLongForMail = email.value.padStart(321, 'a');

// The same value under two types is no duplicate; under one type, case and outer spaces don't tell
// two values apart.
testChanges(
  'a company form',
  zCrmCompanyInput,
  {
    companyId: null,
    expectedUpdatedAt: null,
    kind: 'org',
    contour: 'clients',
    name: 'Delta',
    regNo: '',
    taxNo: '',
    notes: '',
    isClient: true,
    isSupplier: false,
    responsiblePositionId: null,
    channels: [email, { ...email, type: 'other' }],
  },
  [
    [{ companyId: id }, ['Company version required']],
    [{ companyId: id, expectedUpdatedAt: at }, []],
    [{ channels: [email, { ...email, value: ' ANA@example.com' }] }, ['channels: Duplicate channels']],
    [{ channels: [{ type: 'email', value: tooLongForMail }] }, ['channels.0.value: Invalid email']],
    [{ channels: [{ type: 'other', value: tooLongForMail }] }, []],
  ],
);

const company = { id, updatedAt: at };
const badTeam = ['Invalid responsibility change'];
// With `keep`, a position must not be named and an empty `add` leaves nothing to change. With
// `set`, a null position is a change in itself.
testChanges(
  'a team change',
  zCrmTeamAssignment,
  { companies: [company], ownerAction: 'keep', responsiblePositionId: null, add: [id], remove: [] },
  [
    [{ companies: [company, company] }, badTeam],
    [{ add: [id, id] }, badTeam],
    [{ remove: [id.toUpperCase()] }, badTeam],
    [{ responsiblePositionId: id }, badTeam],
    [{ add: [] }, badTeam],
    [{ add: [], ownerAction: 'set' }, []],
  ],
);

const badCategories = ['Invalid category assignment'];
// An id may not be both added and removed, even in another case.
testChanges('a category change', zCrmCategoryAssignment, { companyIds: [id], add: [], remove: [otherId] }, [
  [{ companyIds: [id, id] }, badCategories],
  [{ add: [otherId.toUpperCase()] }, badCategories],
  [{ remove: [] }, badCategories],
]);

testChanges(
  'an address change',
  zCrmAddressAction,
  {
    companyId: id,
    id: null,
    expectedUpdatedAt: null,
    action: 'save',
    kind: '',
    address: 'Glavna 1',
    region: null,
    note: null,
    verified: false,
  },
  [
    [{ id }, ['expectedUpdatedAt: An existing address requires its version']],
    [{ action: 'archive', expectedUpdatedAt: at }, ['id: invalid_type']],
  ],
);
