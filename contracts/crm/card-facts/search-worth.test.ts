/*
 * Checks which company names and email domains are worth handing to research.
 */
import { expect, test } from 'vitest';
import { crmBriefEmailDomain, crmBriefNameSearchable } from './search-worth.ts';

test.each([
  ['Мир', true],
  ['Test Foods', true],
  [' AB ', false],
  ['12345', false],
  [' Self   EMPLOYED', false],
])('the name "%s" is worth a search: %s', (name, isWorth) => expect(crmBriefNameSearchable(name)).toBe(isWorth));

test.each([
  [' Ana@Mail.Example.RS ', 'mail.example.rs'],
  ['a@example.com@b.org', 'example.com'],
  ['ana@GMAIL.com', null],
  ['ana@example.c1', null],
  ['example.com', null],
  [null, null],
])('the company domain of %s is %s', (address, domain) => expect(crmBriefEmailDomain(address)).toBe(domain));
