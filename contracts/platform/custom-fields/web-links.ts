// The links that a link field takes. A URL parser silently repairs much ("http://1.2.3", backslashes, encoded
// names), and the address that opens is then not the one that people read: so the text is judged first.
import { parseUrl } from '../../validation/parse-url.ts';

export const MAX_LINK_LENGTH = 2048;

const MAX_PORT = 65_535;

const forbiddenCharacter = /[\\\s\p{Cc}]/u;
const hostAndPort = /^https?:\/\/(?:\[[0-9a-f:.]+\]|([^:/?#]+))(?::(\d*))?(?:[/?#]|$)/i;
const labelForm = /^(?!-|xn--)[a-z0-9-]*[a-z0-9]$/i;
const numericLabel = /^(?:\d+|0x[0-9a-f]*)$/i;

const isOctet = (label: string) => /^(?:0|[1-9]\d{0,2})$/.test(label) && Number(label) <= 255;

function isPlainHostName(name: string): boolean {
  const labels = name.replace(/\.$/, '').split('.');
  if (!labels.every((label) => labelForm.test(label))) return false;
  // A number at the end makes the whole an IPv4 address, of which only the usual spelling is taken.
  return !numericLabel.test(labels.at(-1) ?? '') || (labels.length === 4 && labels.every(isOctet));
}

function webAuthorityAllowed(link: string): boolean {
  const match = hostAndPort.exec(link);
  if (!match) return false;
  const [, name, port = ''] = match;
  // A host in brackets has no name, and is left to the URL parser.
  return Number(port) <= MAX_PORT && (name === undefined || isPlainHostName(name));
}

/** Whether a text is an http or https address with a plain host, and so without a user name or password. */
export const isWebLink = (link: string) =>
  !forbiddenCharacter.test(link) && webAuthorityAllowed(link) && parseUrl(link) !== null;
