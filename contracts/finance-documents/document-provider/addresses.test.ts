/*
 * Checks which addresses the document provider's schemas take: public URLs and origins, the
 * authorisation URLs for reading and writing, and the link to the editor. The authorisation cases
 * start from one valid query and change a single thing in it, so a refusal points to that change.
 * The tables also show that the schemas differ in strictness, for instance about a default port
 * that is written out.
 */
import { expect, test } from 'vitest';
import type * as z from 'zod';
import { id } from '../../testing/samples.ts';
import { editorUrl, portalOrigin, publicUrl, webOrigin } from './addresses.ts';
import {
  documentProviderReadScopes,
  documentProviderWriteScopes,
  zDocumentProviderOAuthRedirect,
  zDocumentProviderWriteOAuthRedirect,
} from './authorization.ts';

const portal = 'https://acme.onlyoffice.com';
const takes = (schema: z.ZodType, value: unknown) => schema.safeParse(value).success;

// `best` names the narrowest of three nested kinds: a provider's origin is also a web origin, and
// that is also a public URL. The address is judged as written, not as a URL parser would tidy it:
// "/x/.." would shrink to "/" and ":443" would vanish, yet the first is no origin and the second
// is refused outright.
test.each([
  [portal, 'provider'],
  ['HTTPS://Acme.OnlyOffice.com/', 'provider'],
  ['https://a.acme.onlyoffice.com', 'origin'],
  ['https://onlyoffice.com', 'origin'],
  ['https://acme-.onlyoffice.com', 'origin'],
  [`${portal}.example.org`, 'origin'],
  ['https://test.local.example.com/', 'origin'],
  [`${portal}/privacy`, 'url'],
  [`${portal}/x/..`, 'url'],
  ['http://example.com', 'nothing'],
  ['https://example.com:443', 'nothing'],
  ['https://ana@example.com', 'nothing'],
  ['https://example.com/?', 'nothing'],
  ['https://example.com/#top', 'nothing'],
  ['https://example.com/a b', 'nothing'],
  [' https://example.com', 'nothing'],
  ['https://intranet', 'nothing'],
  ['https://10.0.0.1', 'nothing'],
  ['https://files.INTERNAL', 'nothing'],
  ['no address', 'nothing'],
])('%s is at best a public %s', (address, best) => {
  // The order of the schemas, widest first, has to match the three booleans below. "origin", for
  // example, expects true, true, false.
  const taken = [publicUrl, webOrigin, portalOrigin].map((schema) => takes(schema, address));
  expect(taken).toEqual([best !== 'nothing', best === 'origin' || best === 'provider', best === 'provider']);
});

/**
 * The state is an identifier, a dot and 43 characters. An S256 challenge also has 43, the length
 * of a 32-byte SHA-256 hash in unpadded base64url.
 */
const query = {
  client_id: id,
  redirect_uri: 'https://app.example.com/callback',
  response_type: 'code',
  scope: 'accounts.self:read files:read rooms:read',
  state: `${id}.${'s'.repeat(43)}`,
  code_challenge: 'c'.repeat(43),
  code_challenge_method: 'S256',
};
/**
 * A change to a known name replaces its value in place and keeps the order; a new name is appended
 * as an eighth parameter.
 */
const asking = (change: Record<string, string> = {}) =>
  `${portal}/oauth2/authorize?${new URLSearchParams({ ...query, ...change })}`;
const askingToWrite = asking({ scope: `${query.scope} files:write` });

// `replace` with a string changes the first match only, so the port and scheme cases alter the
// portal's address and leave `redirect_uri` alone. The parameters may come in any order, but the
// scopes within their value may not. With `client_id` twice and `response_type` gone there are
// still seven parameters, so counting them would not be enough.
test.each([
  ['as it is built', asking(), true],
  ['in another order', `${portal}/oauth2/authorize?${new URLSearchParams(Object.entries(query).reverse())}`, true],
  ['with the default port', asking().replace('.com/', '.com:443/'), true],
  ['with another port', asking().replace('.com/', '.com:8443/'), false],
  ['with a user', asking().replace('://', '://ana@'), false],
  ['with a fragment', `${asking()}#top`, false],
  ['without TLS', asking().replace('https', 'http'), false],
  ['on another host', asking().replace(portal, 'https://example.com'), false],
  ['on another path', asking().replace('authorize', 'authorize/'), false],
  ['with an eighth parameter', asking({ prompt: 'none' }), false],
  ['with a parameter twice', `${asking()}&response_type=code`, false],
  ['with one twice in place of another', asking().replace('response_type=code', `client_id=${id}`), false],
  ['for a client that is no identifier', asking({ client_id: 'acme' }), false],
  ['that returns to a private name', asking({ redirect_uri: 'https://app.localhost/callback' }), false],
  ['for a token', asking({ response_type: 'token' }), false],
  ['with the scopes in another order', asking({ scope: 'files:read accounts.self:read rooms:read' }), false],
  ['with the write scopes', askingToWrite, false],
  ['whose state begins with no identifier', asking({ state: `${'a'.repeat(36)}.${'s'.repeat(43)}` }), false],
  ['with a short state', asking({ state: `${id}.${'s'.repeat(42)}` }), false],
  ['with a long challenge', asking({ code_challenge: 'c'.repeat(44) }), false],
  ['with a plain challenge', asking({ code_challenge_method: 'plain' }), false],
])('an authorisation URL for reading %s', (_, authorizationUrl, isTaken) =>
  expect(takes(zDocumentProviderOAuthRedirect, { authorizationUrl })).toBe(isTaken),
);

// The two schemas exclude each other: a URL with the read scopes alone fails here, just as the
// write scopes fail in the table above.
test('an authorisation URL for writing asks for the write scope last', () => {
  expect(takes(zDocumentProviderWriteOAuthRedirect, { authorizationUrl: askingToWrite })).toBe(true);
  expect(takes(zDocumentProviderWriteOAuthRedirect, { authorizationUrl: asking() })).toBe(false);
});

// Each list is wrapped in a row of its own, so that the test gets it whole and not scope by scope.
// Pushing to a frozen array throws a TypeError.
test.each([[documentProviderReadScopes], [documentProviderWriteScopes]])('nobody can add to the scopes %j', (scopes) =>
  expect(() => Array.prototype.push.call(scopes, 'files:write')).toThrow(TypeError),
);

// The id is checked as text: 19 digits pass though they exceed what a number holds exactly, and
// "%37" fails though it decodes to 7. Unlike the authorisation URL, this one may not spell out
// port 443.
test.each([
  [`${portal}/doceditor?fileId=${'9'.repeat(19)}`, true],
  [`${portal}/doceditor?fileId=${'9'.repeat(20)}`, false],
  [`${portal}/doceditor?fileId=07`, false],
  [`${portal}/doceditor?fileId=%37`, false],
  [`${portal}/doceditor?fileId=7&action=view`, false],
  [`${portal}/rooms?fileId=7`, false],
  [`${portal}:443/doceditor?fileId=7`, false],
  ['https://ACME.onlyoffice.com/doceditor?fileId=7', false],
  ['https://example.com/doceditor?fileId=7', false],
])('%s leads to the editor: %s', (address, isTaken) => expect(takes(editorUrl, address)).toBe(isTaken));
