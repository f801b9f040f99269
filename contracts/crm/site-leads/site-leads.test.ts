/*
 * Follows a website lead from the submitted form, through the tenant's intake setting, to what is
 * concluded from both: the company's domain, the kind of negotiation and whether it is a chain.
 * `lead` is the smallest details submission that passes and `defaults` is the setting with nothing
 * stored; cases are made by laying changes over them.
 */
import { describe, expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import {
  DEFAULT_CRM_SITE_LEADS_SETTINGS as defaults,
  parseCrmSiteLeadsSettings,
  zCrmSiteLeadsSettings,
} from './intake-settings.ts';
import { zSiteLead } from './lead.ts';
import { siteLeadCompanyDomain, siteLeadIsChain, siteLeadNegotiationKind } from './lead-kind.ts';

const lead = { lead_id: id, email: 'ana@acme.example', country: 'RS', lang: 'sr-Latn', stage: 'details' };

describe('a lead', () => {
  test('is tidied, and what the form left empty is absent', () => {
    const sent = {
      ...lead,
      email: ' Ana@Acme.example ',
      country: ' rs',
      lead_tier: ' CHAIN ',
      company: '  ',
      messenger: '',
      phone: ' ',
      delivery: { address: 'Glavna 1', city: '' },
      supplier: { company: ' ' },
    };
    // Strict equality tells a missing key from one that holds undefined, so the blank company,
    // messenger and city must be gone altogether. The blank phone stays as an empty string.
    expect(zSiteLead.parse(sent)).toStrictEqual({
      ...lead,
      lead_tier: 'chain',
      phone: '',
      delivery: { address: 'Glavna 1' },
      supplier: {},
      price_request: false,
      newsletter: false,
      channels: [],
    });
    const kit = { ...lead, stage: 'kit', company: 'Acme', role: 'retailer', lead_tier: '' };
    // Looks at the keys, since reading `lead_tier` would give undefined whether or not the key was
    // removed.
    expect(Object.keys(zSiteLead.parse(kit))).not.toContain('lead_tier');
  });

  // The kit case inherits no role from `lead`, hence the second issue. A null variant isn't a
  // blank string and is refused, and 81 letters are one over the limit for a role.
  testChanges('a lead', zSiteLead, lead, [
    [{ stage: 'kit', company: ' ' }, ['company: too_small', 'role: invalid_type']],
    [{ messenger: 'signal' }, ['messenger: invalid_value']],
    [{ variant: null }, ['variant: invalid_value']],
    [{ role: 'r'.repeat(81) }, ['role: too_big']],
  ]);
});

describe('the intake setting', () => {
  // Has just the three ids that an enabled intake needs, so taking away any one of them breaks the
  // rule.
  const on = { ...defaults, enabled: true, pipeline_id: id, stage_id: id, responsible_position_id: id };

  // Roles are compared after tidying: " Shop" becomes a second "shop", and "Distributor " meets
  // the "distributor" that the defaults already map.
  testChanges('the setting', zCrmSiteLeadsSettings, on, [
    [{ pipeline_id: null }, ['pipeline, stage and post are required']],
    [{ stage_id: null }, ['pipeline, stage and post are required']],
    [{ responsible_position_id: null }, ['pipeline, stage and post are required']],
    [{ retailer_roles: ['shop', ' Shop'] }, ['retailer_roles: duplicate role']],
    [{ retailer_roles: ['Distributor '] }, ['role mapped twice']],
  ]);

  test('is the stored fields over the defaults', () =>
    expect(parseCrmSiteLeadsSettings({ task_due_hours: 48, retailer_roles: [' Shop '] })).toEqual({
      ...defaults,
      task_due_hours: 48,
      retailer_roles: ['shop'],
    }));

  // The last four cases break an unknown key, the limit of 720 hours, the ids needed once enabled,
  // and the ban on mapping a role twice. In the one with 48 hours that valid value is lost as
  // well.
  test.each([
    [null],
    [[]],
    [{ ...on, colour: 'red' }],
    [{ ...on, task_due_hours: 721 }],
    [{ enabled: true, task_due_hours: 48 }],
    [{ retailer_roles: ['distributor'] }],
  ])('falls back as a whole when %j is stored', (stored) =>
    expect(parseCrmSiteLeadsSettings(stored)).toEqual(defaults),
  );

  // null takes the fallback and {} the parse of the spread defaults; on both ways the list must be
  // a copy, or the push would show in the second read.
  test.each([[null], [{}]])("read from %j is the caller's own", (stored) => {
    parseCrmSiteLeadsSettings(stored).retailer_roles.push('shop');
    expect(parseCrmSiteLeadsSettings(stored).retailer_roles).toEqual(['retailer']);
  });
});

// Free mail domains are matched as whole names, so shop.gmail.com counts as a company's own. Only
// what follows the last "@" is looked at, and without an "@" there is no domain.
test.each([
  ['a@b@Acme.Example ', 'acme.example'],
  ['ana@gmail.com', null],
  ['ana@seznam.cz', null],
  ['ana@shop.gmail.com', 'shop.gmail.com'],
  ['ana@localhost', null],
  ['ana@acme.x', null],
  ['acme.example', null],
])('the company domain of "%s" is %s', (email, domain) => expect(siteLeadCompanyDomain(email)).toBe(domain));

// Tier and role each suffice for a chain: "importer" maps to no kind but has the tier "chain",
// while "retailer" makes a chain in spite of the tier "direct".
test.each([
  [{ role: ' Distributor ', lead_tier: 'other' }, 'distributor', false],
  [{ role: 'retailer', lead_tier: 'direct' }, 'retailer', true],
  [{ role: 'importer', lead_tier: 'chain' }, null, true],
  [{}, null, false],
])('a lead with %j negotiates as %s; a chain: %s', (change, kind, isChain) => {
  const read = zSiteLead.parse({ ...lead, ...change });
  expect([siteLeadNegotiationKind(defaults, read.role), siteLeadIsChain(defaults, read)]).toEqual([kind, isChain]);
});
