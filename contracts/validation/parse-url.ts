/** A text without the tabs and line breaks that a URL parser passes over. */
export const withoutLineBreaks = (text: string) => text.replace(/[\t\n\r]/g, '');

const authorityOfWebUrl = /^[^a-z]*(?:https?|wss?|ftp|(file)):([/\\]*)([^/\\?#]*)/i;
const LONGEST_REAL_HOST = 253;
const ESCAPED_LETTER = '%E4%B8%80'.length;

/**
 * Whether a host is longer than any real one, even written all in escapes. A foreign letter counts as its escape:
 * turning them into ASCII takes time that grows with the square of their number.
 */
function hasHopelessHost(text: string): boolean {
  const [, file, slashes = '', authority = ''] = authorityOfWebUrl.exec(withoutLineBreaks(text)) ?? [];
  // "file://" knows no user part. After more or fewer slashes its path begins, which may hold "@" and "[".
  const host = file && slashes.length === 2 ? authority : authority.slice(authority.lastIndexOf('@') + 1);
  // After a "[" that isn't closed, Node's parser takes the path and the query for the host as well.
  if (!file && host.lastIndexOf('[') > host.lastIndexOf(']')) return true;
  const foreign = host.replace(/[ -~]+/g, '').length;
  return host.length - foreign + foreign * ESCAPED_LETTER > LONGEST_REAL_HOST * ESCAPED_LETTER;
}

/**
 * The URL that a text holds, or null: rules also meet texts that are none, and must not throw on them.
 * A host that is far longer than any real one makes no URL.
 */
export function parseUrl(text: string): URL | null {
  if (text.length > LONGEST_REAL_HOST && hasHopelessHost(text)) return null;
  try {
    // A thrown error costs twenty times the reading, but older browsers know no other way.
    return URL.parse ? URL.parse(text) : new URL(text);
  } catch {
    return null;
  }
}

/** The URL that a text holds, if it is http or https and carries neither user name nor password. */
export function parseWebUrl(text: string): URL | null {
  const url = parseUrl(text);
  const isWeb = url?.protocol === 'http:' || url?.protocol === 'https:';
  return isWeb && !url.username && !url.password ? url : null;
}

// Not `/\/+$/`, which starts over at every slash of a long run in the middle.
export function withoutTrailingSlashes(address: string): string {
  let end = address.length;
  while (address[end - 1] === '/') end -= 1;
  return address.slice(0, end);
}
