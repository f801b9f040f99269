/*
 * Checks which schemes the link schemas refuse, what text they give back, and that huge inputs
 * stay cheap. The last table watches `URL.parse` to show that an overlong host is refused before
 * the parser is called.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { issuesOf } from '../testing/issues.ts';
import { absoluteLink, link, urlOfAnyScheme } from './link.ts';
import { text } from './texts.ts';

// Only the start counts, so "javascript:1" in a query passes, while blanks and control characters
// in front of or inside a scheme don't hide it.
test.each([
  ['https://tallora.example/a?b=javascript:1', true],
  ['tg://resolve?domain=x', true],
  ['/relative', true],
  ['JavaScript:alert(1)', false],
  [' \u0001java\n\tscript:alert(1)', false],
  ['data:text/html,x', false],
  ['vbscript:x', false],
])('%j may be opened: %s', (url, isAllowed) => expect(link().safeParse(url).success).toBe(isAllowed));

test('finds a scheme behind ten million blanks', () => {
  const blanks = ' '.repeat(10_000_000);
  expect(issuesOf(link(), `${blanks}я`)).toEqual([]);
  expect(issuesOf(link(), `${blanks}javascript:я`)).toEqual(['invalid_format']);
  // Once the text is too long the scheme isn't looked at, so the size is the only issue.
  expect(issuesOf(link(text(0, 2048)), `${blanks}javascript:я`)).toEqual(['too_big']);
});

// Without its line break the third text reads "javascript:", which only `urlOfAnyScheme` lets
// through.
test.each([
  [' https://münchen.example/a\n', 'https://münchen.example/a', 'https://münchen.example/a'],
  ['mailto:ann@example.com', 'mailto:ann@example.com', 'mailto:ann@example.com'],
  ['java\nscript:alert(1)', undefined, 'javascript:alert(1)'],
  ['/relative', undefined, undefined],
  ['https://', undefined, undefined],
])('%j is the absolute link %j and the URL %j', (sent, asLink, asUrl) => {
  expect(absoluteLink().safeParse(sent).data).toBe(asLink);
  expect(urlOfAnyScheme().safeParse(sent).data).toBe(asUrl);
});

// The parser sorts these, in a time that grows with the square of their number.
const marks = '\u0301'.repeat(2500) + '\u0316'.repeat(2500);

// Only the host's length matters: 3000 letters of user info or path pass, but 30 labels of 60
// letters don't. Escapes aren't counted as written, for the second host has 2019 characters and
// passes.
test.each([
  [`https://${Array(4).fill('я'.repeat(56)).join('。')}`, true],
  [`https://${Array(4).fill('%E4%B8%80'.repeat(56)).join('.')}`, true],
  [`https://${'я'.repeat(3000)}@a.example/${'я'.repeat(3000)}`, true],
  [`https://[::1]:80/${marks}`, true],
  [`https://a[@a.example/${marks}`, true],
  [`file:///${marks}@a[/`, true],
  [`https://${Array(30).fill('я'.repeat(60)).join('.')}`, false],
  [`ht\ntps:${'%D1%8F'.repeat(500)}.example`, false],
  [`file://a${marks}@a`, false],
  [`https://a[/${marks}`, false],
])('spends no time on a host that is far longer than any real one (%#)', (url, isRead) => {
  // The spy still calls the real parser, so accepted rows are truly parsed.
  const parse = vi.spyOn(URL, 'parse');
  onTestFinished(() => parse.mockRestore());
  expect(absoluteLink().safeParse(url).success).toBe(isRead);
  // The parser would refuse some of them too, only late.
  expect(parse).toHaveBeenCalledTimes(isRead ? 1 : 0);
});
