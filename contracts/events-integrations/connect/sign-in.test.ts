/*
 * Checks what the sign-in schemas accept and which issues they report, for a resource audience,
 * the identity of a grant and the start of a QR sign-in.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { id, otherId, thirdId } from '../../testing/samples.ts';
import { zConnectResourceAudience } from './clients.ts';
import { zConnectIdentity } from './identity.ts';
import { zConnectQrStart } from './qr-sign-in.ts';

/**
 * An empty fragment or user name passes, as in the second and third rows. `api.example` gives one
 * issue, not two, because `isAudience` lets through what is no URL.
 */
const noAudience = 'HTTP resource audience without fragment or credentials required';
test.each([
  ['https://api.example/connect?v=1', []],
  ['HTTP://api.example/#', []],
  ['https://@api.example', []],
  ['https://api.example/#top', [noAudience]],
  ['https://ana@api.example', [noAudience]],
  ['https://:secret@api.example', [noAudience]],
  ['ftp://api.example', [noAudience]],
  ['api.example', ['invalid_format']],
])('the audience %s gives %j', (audience, issues) =>
  expect(issuesOf(zConnectResourceAudience, audience)).toEqual(issues),
);

const identity = {
  contract_version: 1,
  issuer: 'https://sign-in.example',
  installation_id: id,
  organization_id: otherId,
  subject_id: thirdId,
};
// `thirdId` must contain a letter, or its upper-case form would be the same text and pass.
testChanges('an identity', zConnectIdentity, identity, [
  [
    { installation_id: '00000000-0000-0000-0000-000000000000', subject_id: thirdId.toUpperCase() },
    ['installation_id: canonical nonzero UUID required', 'subject_id: canonical nonzero UUID required'],
  ],
]);

/**
 * The secret starts with one character of each permitted kind and is padded to 43, the least
 * length.
 */
const start = {
  request_id: id,
  browser_secret: 'a-_Z9'.padEnd(43, 'x'),
  response_type: 'code',
  client_id: otherId,
  redirect_uri: 'https://app.example/back',
  scope: 'chat:read',
  state: 's',
  code_challenge: 'c'.repeat(43),
  code_challenge_method: 'S256',
  organization_id: thirdId,
  resource: 'https://api.example',
};
// URL parsers drop leading spaces and inner tabs, so the third row still means a `javascript:`
// address. The secret ending in `=` has 44 characters, within the limits, and fails for that
// character alone. The row with a fragment and an upper-case id passes here, though an audience or
// an identity would refuse them.
testChanges('the start of a QR sign-in', zConnectQrStart, start, [
  [{ redirect_uri: 'com.example.app:/back' }, []],
  [{ redirect_uri: 'javascript:alert(1)' }, ['redirect_uri: invalid_format']],
  [{ redirect_uri: ' Java\tScript:alert(1)' }, ['redirect_uri: invalid_format']],
  [{ resource: 'https://api.example/#top', organization_id: thirdId.toUpperCase() }, []],
  [{ browser_secret: 'x'.repeat(86) }, []],
  [{ browser_secret: 'x'.repeat(87) }, ['browser_secret: invalid_format']],
  [{ browser_secret: 'x'.repeat(42) }, ['browser_secret: invalid_format']],
  [{ browser_secret: `${'x'.repeat(43)}=` }, ['browser_secret: invalid_format']],
  [{ code_challenge: 'c'.repeat(44) }, ['code_challenge: invalid_format']],
]);
