/** A text without the tabs and line breaks that a URL parser passes over. */
export const withoutLineBreaks = (text: string) => text.replace(/[\t\n\r]/g, '');

const authorityOfWebUrl = /^[^a-z]*(?:https?|wss?|ftp|file):[/\\]*([^/\\?#]*)/i;
const longestLabel = 63;
const longestEncodedLetter = '%E4%B8%80'.length;

// Turning a part of a host name into ASCII takes time that grows with the square of its length.
const isHopelessLabel = (label: string) =>
  (label.length > longestLabel && /\P{ASCII}/u.test(label)) ||
  (label.length > longestLabel * longestEncodedLetter && /%|^xn--/i.test(label));

function hasHopelessHost(text: string): boolean {
  const [, authority = ''] = authorityOfWebUrl.exec(withoutLineBreaks(text)) ?? [];
  const host = authority.slice(authority.lastIndexOf('@') + 1);
  return host.length > longestLabel && host.split('.').some(isHopelessLabel);
}

/**
 * The URL that a text holds, or null: rules also meet texts that are none, and must not throw on them.
 * A host with a part outside ASCII that is longer than any real one makes no URL.
 */
export function parseUrl(text: string): URL | null {
  if (text.length > longestLabel && hasHopelessHost(text)) return null;
  try {
    return new URL(text);
  } catch {
    return null;
  }
}
