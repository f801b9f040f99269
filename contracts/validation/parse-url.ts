/** A text without the tabs and line breaks that a URL parser passes over. */
export const withoutLineBreaks = (text: string) => text.replace(/[\t\n\r]/g, '');

const authorityOfWebUrl = /^[^a-z]*(?:https?|wss?|ftp|file):[/\\]*([^/\\?#]*)/i;
const LONGEST_LABEL = 63;
const LONGEST_ENCODED_LETTER = '%E4%B8%80'.length;

// Turning a part of a host name into ASCII takes time that grows with the square of its length.
const isHopelessLabel = (label: string) =>
  (label.length > LONGEST_LABEL && /\P{ASCII}/u.test(label)) ||
  (label.length > LONGEST_LABEL * LONGEST_ENCODED_LETTER && /%|^xn--/i.test(label));

function hasHopelessHost(text: string): boolean {
  const [, authority = ''] = authorityOfWebUrl.exec(withoutLineBreaks(text)) ?? [];
  const host = authority.slice(authority.lastIndexOf('@') + 1);
  return host.length > LONGEST_LABEL && host.split('.').some(isHopelessLabel);
}

/**
 * The URL that a text holds, or null: rules also meet texts that are none, and must not throw on them.
 * A host with a part outside ASCII that is longer than any real one makes no URL.
 */
export function parseUrl(text: string): URL | null {
  if (text.length > LONGEST_LABEL && hasHopelessHost(text)) return null;
  try {
    return new URL(text);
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
