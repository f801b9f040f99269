/*
 * Checks how a proposed fact stands to what a company's card already holds. Both tables read one
 * shared card: a row supplies target, value or field id, `crmBriefFactStatus` compares them, and
 * the first table also checks which card value is reported back.
 */
import { expect, test } from 'vitest';
import { id } from '../../testing/samples.ts';
import { type CrmBriefCardValues, crmBriefFactStatus } from './card-comparison.ts';
import { type CrmBriefTarget, isCrmBriefChannelTarget } from './choices.ts';

const card: CrmBriefCardValues = {
  channels: [
    { type: 'phone', value: '381 (11) 123-45' },
    { type: 'other', value: '+38160777' },
    { type: 'website', value: 'www.example.com/ana/' },
  ],
  name: 'Delta  Food',
  regNo: '17',
  taxNo: ' ',
  countryCode: 'RS',
  roleKey: 'retailer',
  legalName: null,
  foundedYear: 1991,
  addresses: [
    { address: 'Glavna  1', region: null },
    { address: 'Kej 2', region: 'NIŠ' },
  ],
  brands: ['Yumi'],
  fields: { [id]: 'Frozen' },
};

// Both sides go through `crmBriefValueKey`: "381 (11) 123-45" and "+3811112345" both become
// 3811112345, hence "same". "+38160777" is on the card only under "other", where a phone fact does
// not look, whereas a social fact looks through channels of every type.
test.each<[CrmBriefTarget, string, string, string | null]>([
  ['phone', '+3811112345', 'same', null],
  ['phone', '+38160777', 'empty', null],
  ['social', 'https://example.com/ana', 'same', null],
  ['name', 'delta food', 'same', 'Delta  Food'],
  ['name', 'Delta', 'conflict', 'Delta  Food'],
  ['legal_name', 'Delta Food', 'empty', null],
  ['registration_number', '18', 'conflict', '17'],
  ['tax_number', '17', 'empty', null],
  ['country', 'RS', 'same', 'RS'],
  ['role', 'supplier', 'conflict', 'retailer'],
  ['founded_year', '1990', 'conflict', '1991'],
  ['address', 'glavna 1', 'same', null],
  ['city', 'Niš', 'same', null],
  ['city', 'Kej 2', 'empty', null],
  ['brand', 'YUMI', 'same', null],
])('the %s "%s" against the card is %s', (target, value, status, current) =>
  expect(crmBriefFactStatus({ target, value, fieldId: null }, card)).toEqual({ status, current }),
);

// "constructor" is inherited by ordinary objects, so a plain index would find a function there
// instead of nothing.
test.each([
  [id, 'conflict'],
  [null, 'empty'],
  ['constructor', 'empty'],
])('a fact for the custom field %s is %s', (fieldId, status) =>
  expect(crmBriefFactStatus({ target: 'custom', value: 'Fresh', fieldId }, card).status).toBe(status),
);

// `in` would answer true here, which is why the guard asks for own keys.
test('what every object has is no channel target', () => expect(isCrmBriefChannelTarget('toString')).toBe(false));
