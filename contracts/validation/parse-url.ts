// Turning a host name into ASCII takes time that grows with the square of its length. No real one has over 253 letters.
const hopelessHost = /^[^a-z]*(?:https?|wss?|ftp|file):[/\\]*[^/\\?#]{8192}/i;

/** A text without the tabs and line breaks that a URL parser passes over. */
export const withoutLineBreaks = (text: string) => text.replace(/[\t\n\r]/g, '');

/** The URL that a text holds, or null: rules also meet texts that are none, and must not throw on them. */
export function parseUrl(text: string, base?: string): URL | null {
  if (text.length > 8192 && hopelessHost.test(withoutLineBreaks(text))) return null;
  try {
    return new URL(text, base);
  } catch {
    return null;
  }
}
