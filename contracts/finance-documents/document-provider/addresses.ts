// The addresses that a tenant may configure, and the two to which a user's browser is sent.
import { zId } from '../../base-calls/base-types.ts';
import { parseUrl, parseWebUrl } from '../../validation/parse-url.ts';
import { text, urlSafeToken } from '../../validation/vocabulary.ts';
import { providerNumberPattern } from './fields.ts';

/** Every portal of the provider is one label below this domain. */
const PROVIDER_CLOUD_DOMAIN = 'onlyoffice.com';

const hostLabel = /^[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?$/;

function isProviderHost(host: string): boolean {
  const [label = ''] = host.split('.', 1);
  return hostLabel.test(label) && host === `${label}.${PROVIDER_CLOUD_DOMAIN}`;
}

// It leaves no room for a user, a port, a query, a fragment or an IP address.
const plainHttps = /^https:\/\/[a-z0-9](?:[a-z0-9.-]*[a-z0-9])?\.([a-z]{2,63})(\/[^?#\s]*)?$/i;
const privateTopLabels = ['localhost', 'local', 'internal', 'test', 'invalid', 'example'];

function publicHttps(written: string, { originOnly = false } = {}): boolean {
  // The path as written: a parser would make "/" of "/x/..".
  const [, topLabel, path = '/'] = plainHttps.exec(written) ?? [];
  if (topLabel === undefined || privateTopLabels.includes(topLabel.toLowerCase())) return false;
  return (!originOnly || path === '/') && parseUrl(written) !== null;
}

const address = text(0, 2048);

/** An HTTPS address under a public name. The name may still resolve to an inner address: whoever fetches it checks. */
export const publicUrl = address.refine((written) => publicHttps(written));

/** A `publicUrl` with nothing, or a single "/", after its host. */
export const webOrigin = address.refine((written) => publicHttps(written, { originOnly: true }));

export const portalOrigin = webOrigin.refine((written) => isProviderHost(parseUrl(written)?.hostname ?? ''));

/** The URL that a text holds, if it leads to a portal of the provider by plain HTTPS. */
function parseProviderUrl(written: string): URL | null {
  const url = parseWebUrl(written);
  const isPlain = url?.protocol === 'https:' && !url.port && !url.hash;
  return isPlain && isProviderHost(url.hostname) ? url : null;
}

const stateForm = /^([a-f0-9-]{36})\.[A-Za-z0-9_-]{43,128}$/i;
const isId = (value: string | undefined) => zId.safeParse(value).success;

function asksForAuthorization(written: string, scopes: readonly string[]): boolean {
  const url = parseProviderUrl(written);
  if (url?.pathname !== '/oauth2/authorize') return false;

  const expected: [name: string, isValid: (value: string) => boolean][] = [
    ['client_id', isId],
    ['redirect_uri', (uri) => publicUrl.safeParse(uri).success],
    ['response_type', (type) => type === 'code'],
    ['scope', (scope) => scope === scopes.join(' ')],
    ['state', (state) => isId(stateForm.exec(state)?.[1])],
    ['code_challenge', (challenge) => urlSafeToken.safeParse(challenge).success],
    ['code_challenge_method', (method) => method === 'S256'],
  ];
  const query = url.searchParams;
  // With all of them there and no more in number, none stands twice.
  return (
    [...query].length === expected.length &&
    expected.every(([name, isValid]) => {
      const value = query.get(name);
      return value !== null && isValid(value);
    })
  );
}

/** The start of an OAuth authorisation-code flow with PKCE that asks for exactly these scopes, in this order. */
export const authorizationUrl = (scopes: readonly string[]) =>
  text(0, 8192).refine((written) => asksForAuthorization(written, scopes));

/** The provider's editor on one file, in the one way to write it. */
export const editorUrl = address.refine((written) => {
  const url = parseProviderUrl(written);
  if (!url) return false;
  const fileId = url.searchParams.get('fileId') ?? '';
  return providerNumberPattern.test(fileId) && written === `${url.origin}/doceditor?fileId=${fileId}`;
});
