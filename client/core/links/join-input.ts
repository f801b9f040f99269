import { normalizeWebinarLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { resolveBaseUrl } from './base-url';
import { shortLinkHost, webHost } from './product-hosts';
import { trimEndOf } from './uri';

/** What a typed code, a pasted text, a scanned picture or an opened link leads to. */
export interface ParsedJoinInput {
  readonly kind: 'meeting' | 'series' | 'webinar';
  /** Meeting codes are in lower case. */
  readonly codeOrSlug: string;
  readonly passToken?: string;
  readonly lang?: WebinarLang;
}

// Every pattern here meets whole pasted messages, so none may look at a character twice.
const invisibleMarks = /[\u200B-\u200F\u202A-\u202E\u2060-\u2069\uFEFF]/g;
// With a blank behind its colon it is a word: many an Italian invitation begins with "Data: 12 maggio".
const unsafeScheme = /^(?:javascript|data|vbscript|file|ftp):\S/i;
const anyScheme = /^[a-z][a-z0-9+.-]*:/i;
const linkWithScheme = /(?:tallora|https?):\/\/[^\s<>"'`]+/i;
// Mail programs take what stands right behind a link for a part of it, and browsers then write some of it in percent
// signs. Our own links are plain ASCII after their host, so there any other language's mark or word ends them, but not in
// a parameter that somebody has put before others. A second question mark or scheme belongs to the sentence or to
// another link.
const plainLink =
  /^(?:[a-z]+:\/\/)?[^/]*(?:(?![?#]|%[89a-f])[ -~])*(?:[?#](?:(?!:\/\/)[^?])*[&#](?=[\w.-]+=))?(?:(?!%[89a-f])[ -~])*/i;
const punctuationAfterLink = [...'.,;!?)]}"\'', '%7D', '%22', '%27'];
const joinPath = /^\/(m|meeting|p|s|w)\/([a-z0-9][a-z0-9_-]*)\/?$/i;
const ownRouteNames = ['schedule', 'room', 'outcomes'];

// A phone takes seconds to take a megabyte apart as an address.
const LONGEST_LINK = 10_000;

const productHosts = [shortLinkHost, webHost].flatMap((host) => [host, `www.${host}`]);

export function parseJoinInput(input: string): ParsedJoinInput | null {
  const text = input.replace(invisibleMarks, '').trim();
  if (text === '' || text.startsWith('//') || unsafeScheme.test(text)) return null;
  const link = linkWithScheme.exec(text)?.[0] ?? findBareLink(text);
  if ((link ?? text).length > LONGEST_LINK) return null;
  if (link !== undefined) return parseLink(withoutSentence(link));
  if (anyScheme.test(text)) return null;
  if (text.startsWith('/')) return parseJoinUrlPath(...splitPath(withoutSentence(text)));
  return parseBareCode(text);
}

const withoutSentence = (link: string) => trimEndOf(plainLink.exec(link)?.[0] ?? '', punctuationAfterLink);

function parseUrl(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/** A link written without its scheme: only our own hosts are recognised as such. */
function findBareLink(text: string): string | undefined {
  const service = parseUrl(resolveBaseUrl());
  const hosts = service ? [...productHosts, service.hostname, service.host] : productHosts;
  const names = hosts.map((host) => host.replace(/[.[\]]/g, '\\$&')).join('|');
  // Before it stands nothing, a bracket or quote, a blank or any language's mark.
  const before = `(?:^|[([{"']|[^!-~\\p{L}\\p{M}\\p{N}])`;
  return new RegExp(`${before}((?:${names})/[^\\s<>"'\`]+)`, 'iu').exec(text)?.[1];
}

function parseLink(link: string): ParsedJoinInput | null {
  const appLink = /^tallora:\/\/(.*)$/i.exec(link)?.[1];
  if (appLink !== undefined) {
    const [path, query, fragment] = splitPath(appLink);
    return parseJoinUrlPath(`/${trimEndOf(path, ['/']).replace(/^\/+/, '')}`, query, fragment);
  }
  const url = parseUrl(/^https?:\/\//i.test(link) ? link : `https://${link}`);
  if (!url || !isAllowedJoinHost(url.hostname)) return null;
  // The address that a browser shows for an opened link.
  const opened = url.pathname === '/' && url.searchParams.get('code');
  return opened ? parseJoinInput(opened) : parseJoinUrlPath(url.pathname, url.search, url.hash);
}

export function isAllowedJoinHost(host: string): boolean {
  const wanted = host.toLowerCase();
  return productHosts.includes(wanted) || parseUrl(resolveBaseUrl())?.hostname === wanted;
}

function splitPath(text: string): [path: string, query: string, fragment: string] {
  const [beforeFragment = '', fragment = ''] = splitBefore(text, '#');
  const [path = '', query = ''] = splitBefore(beforeFragment, '?');
  return [path, query, fragment];
}

function splitBefore(text: string, mark: string): [string, string] {
  const position = text.indexOf(mark);
  return position < 0 ? [text, ''] : [text.slice(0, position), text.slice(position)];
}

/** Reads the path that all join links share. The query and the fragment may keep their "?" and "#". */
export function parseJoinUrlPath(path: string, query = '', fragment = ''): ParsedJoinInput | null {
  const [, prefix, segment] = joinPath.exec(path) ?? [];
  if (!prefix || !segment) return null;
  const parameters = [query.replace(/^\?/, ''), fragment.replace(/^#/, '')].map((part) => new URLSearchParams(part));
  const parameter = (name: string) => parameters.map((part) => plainValue(part.get(name) ?? '')).find(Boolean);
  const passToken = parameter('t');
  const lang = parameter('lang');
  return {
    ...target(prefix.toLowerCase(), segment),
    ...(passToken && { passToken }),
    ...(lang && { lang: normalizeWebinarLocale(lang) }),
  };
}

/** Messengers add parameters of their own also behind a mark that they took for a part of the link. */
const plainValue = (value: string) =>
  trimEndOf(/^[ -~]*/.exec(value.trim())?.[0] ?? '', punctuationAfterLink).trimEnd();

function target(prefix: string, segment: string): ParsedJoinInput {
  if (prefix === 'm' || prefix === 'meeting') return { kind: 'meeting', codeOrSlug: segment.toLowerCase() };
  return { kind: prefix === 'w' ? 'webinar' : 'series', codeOrSlug: segment };
}

function parseBareCode(text: string): ParsedJoinInput | null {
  if (ownRouteNames.includes(text.toLowerCase())) return null;
  const typed = text.replace(/[\u2010-\u2015]+/g, '-');
  if (/\s/.test(typed)) {
    // Codes get read out and typed in groups. Without a digit it is a sentence.
    const groups = typed.split(/\s*-\s*|\s+/, 4);
    const isCode = groups.length < 4 && groups.every((group) => /^[a-z0-9]{2,6}$/i.test(group)) && /\d/.test(typed);
    return isCode ? { kind: 'meeting', codeOrSlug: groups.join('-').toLowerCase() } : null;
  }
  if (!/^[a-z0-9][a-z0-9_-]*$/i.test(typed)) return null;
  return typed.length <= 12
    ? { kind: 'meeting', codeOrSlug: typed.toLowerCase() }
    : { kind: 'series', codeOrSlug: typed };
}
