/*
 * Signs tokens and verifies them again, to pin down which rights come out when some are left out,
 * and which tokens yield no grant at all.
 */
import { SignJWT } from 'jose';
import { expect, test } from 'vitest';
import { newMediaKeys, signAccessToken, verifyAccessToken } from './access-token.ts';

const keys = newMediaKeys();
const grant = { room: 'meeting:1', identity: 'ann', name: 'Ann', metadata: '{"guest":true}', canPublish: false };

test('a token carries who may do what in which room', async () => {
  // The grant names none of these: sending data follows the forbidden publishing, subscribing is
  // given by default, and changing metadata is not.
  const allowed = { canPublishData: false, canSubscribe: true, canUpdateMetadata: false };
  expect(await verifyAccessToken(keys, await signAccessToken(keys, grant))).toEqual({ ...grant, ...allowed });
});

test.each([
  [{}, true],
  [{ canPublish: false }, false],
  [{ canPublish: false, canPublishData: true }, true],
  [{ canPublishData: false }, false],
])('the rights %o let one send data: %s', async (rights, canPublishData) => {
  const token = await signAccessToken(keys, { room: 'meeting:1', identity: 'ann', ...rights });
  expect(await verifyAccessToken(keys, token)).toMatchObject({ canPublishData });
});

/**
 * Goes round signAccessToken, which cannot leave out roomJoin. Issuer, subject and signature are
 * right, so only the video claim can be the cause of a refusal.
 */
const signedByHand = (claims: object, secret = keys.apiSecret) =>
  new SignJWT({ ...claims, iss: keys.apiKey, sub: 'ann' })
    .setProtectedHeader({ alg: 'HS256' })
    .sign(new TextEncoder().encode(secret));

// The tokens are made by functions, so that each is signed within its own test.
test.each([
  ['is no token', () => 'ann'],
  ['was signed with another secret', () => signAccessToken({ ...keys, apiSecret: newMediaKeys().apiSecret }, grant)],
  ['was issued under another key', () => signAccessToken({ ...keys, apiKey: 'other' }, grant)],
  ['has expired', () => signAccessToken(keys, grant, -60)],
  ['names no room', () => signedByHand({ video: { roomJoin: true } })],
  ['is not for joining', () => signedByHand({ video: { room: 'meeting:1' } })],
])('what %s lets nobody in', async (_case, token) => {
  expect(await verifyAccessToken(keys, await token())).toBeUndefined();
});
