/*
 * Checks that `searchHref` fills in a listed kind's address and gives null for others.
 */
import { expect, test } from 'vitest';
import { searchHref } from './search-results.ts';

test.each([
  ['crm_contact', '/crm?tab=contacts&mailContact=7'],
  ['company', '/crm/companies/7'],
  ['contact', null],
  [undefined, null],
])('a result of the kind %s leads to %s', (kind, href) => expect(searchHref(kind, '7')).toBe(href));
