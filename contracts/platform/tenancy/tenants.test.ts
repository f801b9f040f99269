import { expect, expectTypeOf, test } from 'vitest';
import * as z from 'zod';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id, later, otherId } from '../../testing/samples.ts';
import { text } from '../../validation/vocabulary.ts';
import { tenantOwned, zTenantMembership } from './tenants.ts';

const needsTimestamp = ['Revoked memberships require a revocation timestamp'];

testChanges(
  'a membership',
  zTenantMembership,
  { tenant_id: id, user_id: otherId, status: 'invited', created_at: at, revoked_at: null },
  [
    [{ status: 'revoked', revoked_at: later }, []],
    [{ status: 'revoked' }, needsTimestamp],
    [{ status: 'active', revoked_at: later }, needsTimestamp],
  ],
);

test('a record that a tenant owns needs its id and treats undeclared fields as before', () => {
  const shape = { name: text() };
  const sent = { name: 'a', tenant_id: id, more: 1 };
  expect(issuesOf(tenantOwned(z.object(shape)), { name: 'a' })).toEqual(['tenant_id: invalid_type']);
  expect(issuesOf(tenantOwned(z.strictObject(shape)), sent)).toEqual(['unrecognized_keys']);
  expect(tenantOwned(z.looseObject(shape)).parse(sent)).toEqual(sent);
  expect(tenantOwned(z.object(shape)).parse(sent)).toEqual({ name: 'a', tenant_id: id });
});

test("a record's own tenant id keeps its place and becomes required", () => {
  const owned = tenantOwned(z.object({ tenant_id: text().optional(), name: text() }));
  expect(Object.keys(owned.shape)).toEqual(['tenant_id', 'name']);
  expect(issuesOf(owned, { name: 'a' })).toEqual(['tenant_id: invalid_type']);
  expectTypeOf<z.infer<typeof owned>>().toEqualTypeOf<{ tenant_id: string; name: string }>();
});
