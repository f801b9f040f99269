/*
 * Checks which texts `isWebLink` takes as they are written, before a URL parser could repair them.
 */
import { expect, test } from 'vitest';
import { isWebLink } from './web-links.ts';

// The port is compared as a number, so 00065535 equals the maximum. In "1.example" the last label
// is no number, so no IPv4 form is demanded.
test.each([
  'HTTPS://Example.COM/a_b?mail=me@example.com#x',
  'http://intranet',
  'http://example.com.:?q',
  'http://example.com:00065535',
  'http://255.0.10.1/',
  'http://1.example/',
  'http://[::ffff:1.2.3.4]:8080/',
  'https://example.com/путь',
])('%s is a web link', (link) => expect(isWebLink(link)).toBe(true));

// The doubled "::" passes the pattern for brackets and fails only in `parseUrl`.
test.each([
  'ftp://example.com',
  'http:///example.com',
  'http://example.com/a b',
  'http://example.com/a\\b',
  'http://example.com/\u0085',
  'http://user@example.com',
  'http://user:1@example.com',
  'http://example.com:65536',
  'http://my_host.example',
  'http://-a.example',
  'http://a-.example',
  'http://example..com',
  'http://example.com..',
  'http://www.XN--e1afmkfd.example',
  'http://пример.example',
  'http://1.2.3',
  'http://1.2.3.04',
  'http://1.2.3.256',
  'http://1.2.3.0x',
  'http://0X7f000001',
  'http://2130706433.',
  'http://[1::2::3]/',
])('%j is none', (link) => expect(isWebLink(link)).toBe(false));
