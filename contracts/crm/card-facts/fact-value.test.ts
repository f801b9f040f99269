/*
 * Checks the two forms of a fact's value: the one that is kept, or null where the value is
 * refused, and the looser key by which two values count as the same.
 */
import { expect, test } from 'vitest';
import type { CrmBriefTarget } from './choices.ts';
import { crmBriefValueKey, normalizeCrmBriefValue } from './fact-value.ts';

/**
 * Months count from zero, so this is 1 June 2026; it makes 2026 the last founding year that
 * passes, whenever the tests run.
 */
const now = new Date(2026, 5, 1);

// "ß" has to fail before capitals are applied, since `toUpperCase` would turn it into "SS". In
// "381+1112345" the plus survives the clean-up but is allowed only in front.
test.each<[CrmBriefTarget, string, string | null]>([
  ['website', ' Example.COM/About//?q=A#team ', 'https://example.com/About?q=A'],
  ['website', 'HTTP://example.com:80/?', 'http://example.com'],
  ['social', 'example.com:8443/ana', 'https://example.com:8443/ana'],
  ['website', 'localhost', null],
  ['website', 'https://ana@example.com', null],
  ['website', 'javascript:alert(document.domain)', null],
  ['email', 'Ana@Example.com', 'ana@example.com'],
  ['email', 'ana@example', null],
  ['phone', '+381 (11) 123-45', '+3811112345'],
  ['phone', '1234', null],
  ['phone', '381+1112345', null],
  ['country', 'zz', 'ZZ'],
  ['country', 'ß', null],
  ['founded_year', '2026', '2026'],
  ['founded_year', '2027', null],
  ['founded_year', '0999', null],
  ['role', 'retail_chain', 'retail_chain'],
  ['role', 'Retailer', null],
  ['city', ' Novi \n Sad ', 'Novi Sad'],
  ['custom', ' ', null],
])('the %s "%s" is kept as %s', (target, value, kept) => expect(normalizeCrmBriefValue(target, value, now)).toBe(kept));

test.each<[CrmBriefTarget, number]>([
  ['brand', 200],
  ['email', 320],
  ['legal_name', 500],
  ['address', 2000],
])('a value for %s has at most %i characters', (target, max) => {
  // Padding with "c" only lengthens the last part of the address, so the value stays a valid email
  // and length alone decides.
  const longest = 'a@b.c'.padEnd(max, 'c');
  expect(normalizeCrmBriefValue(target, longest)).toBe(longest);
  expect(normalizeCrmBriefValue(target, `${longest}c`)).toBeNull();
});

test.each<[CrmBriefTarget, string, string]>([
  ['website', 'HTTP://WWW.Example.com/a//', 'example.com/a'],
  ['phone', '+381 11 123', '38111123'],
  ['messenger', ' https://Example.com/  a/', 'https://example.com/ a/'],
])('the key of the %s "%s" is %s', (target, value, key) => expect(crmBriefValueKey(target, value)).toBe(key));

// Only the final slash goes, leaving a million and one characters. A pattern such as `/\/+$/`
// could rescan the run from each slash and take quadratic time.
test('a megabyte of slashes inside a website stalls nothing', () =>
  expect(crmBriefValueKey('website', `${'/'.repeat(1_000_000)}a/`)).toHaveLength(1_000_001));
