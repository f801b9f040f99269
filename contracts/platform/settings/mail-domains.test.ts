/*
 * Checks how typed domains are normalised, which count as public, and how an address yields its
 * domain.
 */
import { expect, test } from 'vitest';
import { emailDomainOf, isPublicMailDomain, normalizeEmailDomain } from './mail-domains.ts';

// One "@" is dropped after the outer trim, so a second one or a blank behind it fails. The last
// case has 254 characters, one too many.
test.each([
  [' @Mail.Acme-1.Example ', 'mail.acme-1.example'],
  ['@@acme.example', null],
  ['@ acme.example', null],
  ['acme-.example', null],
  ['acme.e1', null],
  [`${'a'.repeat(64)}.example`, null],
  [`${'a.'.repeat(126)}aa`, null],
])('the typed domain "%s" becomes %s', (typed, domain) => expect(normalizeEmailDomain(typed)).toBe(domain));

test.each([
  [' GMail.com ', true],
  ['corp.gmail.com', false],
  ['@gmail.com', false],
])('"%s" is a public mail domain: %s', (domain, isPublic) => expect(isPublicMailDomain(domain)).toBe(isPublic));

test.each([
  [' "a@b"@Acme.Example ', 'acme.example'],
  ['@acme.example', null],
  ['ann@', null],
  ['ann', null],
  [null, null],
])('the domain of %j is %s', (address, domain) => expect(emailDomainOf(address)).toBe(domain));
