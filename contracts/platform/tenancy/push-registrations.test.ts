import { expect, test } from 'vitest';
import * as z from 'zod';
import { id, otherId } from '../../testing/samples.ts';
import { tenantPushTokenKey } from './push-registrations.ts';
import { LEGACY_TENANT_ID } from './tenants.ts';

const own = `tenant:${id}:`;
const other = `tenant:${otherId}:`;
const legacy = `tenant:${LEGACY_TENANT_ID}:`;

test.each([
  ['abc', id, `${own}abc`],
  [`${own}abc`, id, `${own}abc`],
  [`${own}${own}abc`, id, `${own}${own}abc`],
  [`${own}${other}abc`, id, `${own}${other}abc`],
  [`Tenant:${otherId}:abc`, id, `${own}Tenant:${otherId}:abc`],
  [' ', id, `${own} `],
  ['abc', LEGACY_TENANT_ID, 'abc'],
  [`${legacy}abc`, LEGACY_TENANT_ID, 'abc'],
  [`${legacy}${legacy}abc`, LEGACY_TENANT_ID, `${legacy}abc`],
])('the token "%s" of the tenant %s has the key "%s"', (token, tenantId, key) => {
  expect(tenantPushTokenKey(token, tenantId)).toBe(key);
});

test.each([
  [`${other}abc`, id, 'Push token namespace mismatch'],
  [`${other}abc`, LEGACY_TENANT_ID, 'Push token namespace mismatch'],
  [`${legacy}${other}abc`, LEGACY_TENANT_ID, 'Push token namespace mismatch'],
  ['', id, 'Empty device token'],
  [own, id, 'Empty device token'],
  [legacy, LEGACY_TENANT_ID, 'Empty device token'],
])('the token "%s" of the tenant %s fails with "%s"', (token, tenantId, message) => {
  expect(() => tenantPushTokenKey(token, tenantId)).toThrow(message);
});

test("the tenant's id is tested before the token", () => {
  expect(() => tenantPushTokenKey('', 'acme')).toThrow(z.ZodError);
});
