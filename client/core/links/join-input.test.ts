/*
 * Checks what a typed or pasted text leads to: a meeting, a series, a webinar or nothing. The
 * tables cover bare codes, links within messages, passes in queries and fragments, and texts that
 * must be refused. Further tests cover a configured host, the time taken by very long input, and
 * the calendar and invitation links going out. The host comes from the device's build settings,
 * which some tests replace.
 */
import { afterEach, expect, test } from 'vitest';
import { connectDevice } from '../device';
import { parseJoinInput } from './join-input';
import { resolveGoogleCalendarUrl, resolveHttpsCalendarUrl, resolveReferralShareUrl } from './outward-links';

// The connected device is shared by all tests here, so a host set by one would change what the
// next accepts.
afterEach(() => connectDevice({ buildSettings: () => ({}) }));

const makers = { kind: 'series', codeOrSlug: 'makers', passToken: 'pass' };
const meeting = (codeOrSlug: string) => ({ kind: 'meeting', codeOrSlug });

// Meeting codes come out in lower case, while slugs of series and webinars keep theirs. One digit
// decides between them: `growth-20267` is a meeting, `Growth-202678` a series. Punctuation after a
// link is dropped in any of the scripts listed, even percent-encoded behind the pass. A pass in
// the query wins over one after the `#`, unless it is empty. A plain `+` in a pass means a blank,
// and an encoded one stays a plus.
test.each([
  // Codes as people type and copy them
  ['k7m-9p2', meeting('k7m-9p2')],
  [' K7M\u200B-9P2\u200F\n', meeting('k7m-9p2')],
  ['K7M–9P2', meeting('k7m-9p2')],
  ['K7M 9P2', meeting('k7m-9p2')],
  ['abc - 12 - xy', meeting('abc-12-xy')],
  ['growth-20267', meeting('growth-20267')],
  ['Growth-202678', { kind: 'series', codeOrSlug: 'Growth-202678' }],
  ['see you', null],
  ['a 123', null],
  ['k7m.9p2', null],
  ['\u200B \uFEFF', null],
  ['Schedule', null],
  // Links, alone and inside a message
  ['https://tallora.example/m/K7M-9P2/', meeting('k7m-9p2')],
  ['https://tallora.example/m/k7m-9p2//', null],
  ['Data: 12 maggio, ore 18\ntallora.example/m/k7m-9p2', meeting('k7m-9p2')],
  ['Join us: HTTPS://WWW.TALLORA.EXAMPLE/Meeting/K7M-9P2.', meeting('k7m-9p2')],
  ['Today (app.tallora.example/w/Growth-1) at five', { kind: 'webinar', codeOrSlug: 'Growth-1' }],
  ['/m/k7m-9p2?t=pass%C2%BB).', { ...meeting('k7m-9p2'), passToken: 'pass' }],
  ...[...'。」）؟।…', '.”', '。では、また明日'].flatMap((after): [string, object][] => [
    [`https://tallora.example/m/k7m-9p2${after}`, meeting('k7m-9p2')],
    [`“tallora.example/m/k7m-9p2${after}`, meeting('k7m-9p2')],
    [encodeURI(`/m/k7m-9p2?t=pass${after}`), { ...meeting('k7m-9p2'), passToken: 'pass' }],
    // As some messengers open it.
    [encodeURI(`/m/k7m-9p2?t=pass${after}&fbclid=a`), { ...meeting('k7m-9p2'), passToken: 'pass' }],
  ]),
  // With what newsletters put in front of the pass
  ['/p/makers?name=Müller&t=pass', makers],
  ['tallora://p/makers?a=b&name=M%C3%BCller#t=pass', makers],
  ['https://tallora.example/p/makers?utm_campaign=%D0%9E%D1%81%D1%8C&x&t=pass。では、R&Dで', makers],
  ['https://tallora.example/p/makers?t=pass、またはhttps://tallora.example/p/growth?a=b&t=other', makers],
  ['https://tallora.example/p/makers?t=pass。資料：https://elsewhere.example/edit#gid=0', makers],
  ['https://app.tallora.example/?code=%2Fm%2Fk7m-9p2%3Ft%3Da%252Bb', { ...meeting('k7m-9p2'), passToken: 'a+b' }],
  ['https://elsewhere.example/?code=%2Fm%2Fk7m-9p2', null],
  ['xtallora.example/m/k7m-9p2', null],
  ['tallora.example/m/k7m-9p2 or https://elsewhere.example/m/abc', null],
  ['https://tallora.example@elsewhere.example/m/k7m-9p2', null],
  ['tallora:///m/k7m-9p2//', meeting('k7m-9p2')],
  [
    '/p/Growth?t=%20pass+1%20&lang=sr_RS#t=other',
    { kind: 'series', codeOrSlug: 'Growth', passToken: 'pass 1', lang: 'sr-Latn' },
  ],
  ['tallora://s/Growth?t=#t=pass&lang=xx', { kind: 'series', codeOrSlug: 'Growth', passToken: 'pass', lang: 'en' }],
  // What must never be opened
  ['//tallora.example/m/k7m-9p2', null],
  ['JavaScript:https://tallora.example/m/k7m-9p2', null],
  ['mailto:anna@tallora.example', null],
])('%j leads to %o', (typed, target) => expect(parseJoinInput(typed)).toEqual(target));

test("links on the configured service's host are accepted, with and without its scheme and port", () => {
  const link = 'meet.school.example:8443/m/k7m-9p2';
  // The same link leads nowhere until its host is configured, which shows that the setting alone
  // makes the difference below.
  expect(parseJoinInput(`https://${link}`)).toBeNull();
  // Blanks around the address and slashes at its end must not keep the host from being recognised.
  connectDevice({ buildSettings: () => ({ webUrl: ' https://meet.school.example:8443// ' }) });
  for (const text of [`https://${link}`, link, link.replace(':8443', '')]) {
    expect(parseJoinInput(text)).toEqual(meeting('k7m-9p2'));
  }
});

test.each([
  ['blanks', ' \n'],
  ['closing marks', '.,!)'],
  ['slashes', '/'],
  ['dashes between blanks', ' -'],
  ['starts of links', 'https://'],
  ['our own host', 'tallora.example '],
  ['letters', 'a'],
  ['invisible marks', '\u2060'],
])('a megabyte of %s is read in a moment', (_, repeated) => {
  const filler = repeated.repeat(1_000_000 / repeated.length);
  // A pattern that looks at characters twice takes minutes here, and the test runs out of its time.
  for (const text of [
    filler,
    `x ${filler} x`,
    `https://tallora.example/m/a${filler}x`,
    `tallora://${filler}x${filler}`,
  ]) {
    // The result doesn't matter here, only that the call returns in time.
    parseJoinInput(text);
  }
});

test('calendar and invitation links carry any slug and token safely', () => {
  // The slash at the end of the host must not be doubled in the links.
  connectDevice({ buildSettings: () => ({ linkHost: 'talk.example/' }) });
  // The slash in the slug is encoded, so it stays one part of the path, and the `&` can't begin
  // another parameter.
  expect(resolveHttpsCalendarUrl('a/b', 'x&y')).toBe('https://talk.example/api/v1/series/a%2Fb/calendar.ics?ct=x%26y');
  // Reading the parameter undoes one level of encoding. The calendar address inside must still
  // have its own, or its slug would fall apart.
  expect(new URL(resolveGoogleCalendarUrl('a/b', 'x&y')).searchParams.get('cid')).toBe(
    'webcal://talk.example/api/v1/series/a%2Fb/calendar.ics?ct=x%26y',
  );
  // The token ends in half of a surrogate pair, for which `encodeURIComponent` throws. The link
  // carries the replacement character instead.
  expect(resolveReferralShareUrl('growth', 'half \uD83D')).toBe('https://talk.example/p/growth?ref=half%20%EF%BF%BD');
});
