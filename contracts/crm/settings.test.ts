/*
 * Checks that stored CRM settings are judged one by one: a bad value falls back to its default
 * while its neighbours stay as stored. `stored` and `settings` hold the same values, under the
 * store's keys and under the parsed names, and a case lays its change over the one and the
 * expected fallback over the other.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../testing/issues.ts';
import { DEFAULT_CRM_SETTINGS, parseCrmSettings, zCrmSettingValues } from './settings.ts';

const stored = {
  'crm.default_roles': ['client', 'key-account'],
  'crm.stale_contact_days': { client: 14, supplier: 90 },
  'crm.default_deal_currency': 'EUR',
  'crm.default_legal_country': 'RS',
};
const settings = {
  default_roles: ['client', 'key-account'],
  stale_contact_days: { client: 14, supplier: 90 },
  default_deal_currency: 'EUR',
  default_legal_country: 'RS',
};

// One bad part costs its whole setting: client 0 is below the minimum of 1, so supplier 10 is lost
// too and both read 30.
test.each([
  [{}, {}],
  [{ 'crm.default_roles': ['client', 'Supplier'] }, { default_roles: [] }],
  [{ 'crm.stale_contact_days': { client: 0, supplier: 10 } }, { stale_contact_days: { client: 30, supplier: 30 } }],
  [{ 'crm.default_deal_currency': 'eur' }, { default_deal_currency: null }],
  [{ 'crm.default_legal_country': 7 }, { default_legal_country: null }],
])('of the stored settings with %j only %j falls back', (change, fallback) =>
  expect(parseCrmSettings({ ...stored, ...change })).toEqual({ ...settings, ...fallback }),
);

// `settings` counts as empty because its names lack the "crm." prefix of the stored keys.
test.each([[{}], [null], [[]], [settings]])('%j holds no setting and gives the defaults', (values) =>
  expect(parseCrmSettings(values)).toEqual(DEFAULT_CRM_SETTINGS),
);

// The push must succeed and the next result still be empty, so a fallback has to be a fresh list,
// not the shared default.
test("a caller who changes the defaults doesn't change the next tenant's", () => {
  parseCrmSettings({}).default_roles.push('client');
  expect(parseCrmSettings({}).default_roles).toEqual([]);
});

test('a default role stands only once', () =>
  expect(issuesOf(zCrmSettingValues.default_roles, ['client', 'client'])).toEqual(['duplicate role']));
