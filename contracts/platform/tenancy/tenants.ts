import * as z from 'zod';
import { zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { currencyCode, flag, isoWeekday, matching, oneOf, text } from '../../validation/vocabulary.ts';

/** The request header with the id of the tenant that a request acts for. */
export const TENANT_HEADER = 'x-tenant-id';

/** The one tenant whose push keys are the bare device tokens. */
export const LEGACY_TENANT_ID = '5f0c7a1e-3b64-4d29-9e85-c1a47d20b6f3';

/** The tenant of the FallowReed product line. */
export const FALLOW_REED_TENANT_ID = 'd82e49b7-61fa-4c03-a7d4-0b95e3c8f21a';

/** An organisation: the owner of its data within an installation. */
export const zTenant = z.object({
  id: zId,
  slug: matching(/^[a-z0-9][a-z0-9-]*$/),
  name: text(1),
  default_locale: zLocale,
  currency: currencyCode,
  time_zone: text(),
  /** The first day of the week. */
  week_start: isoWeekday,
  /** Its name space in the knowledge graph. */
  graph_namespace: text(),
  enabled: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Tenant = z.infer<typeof zTenant>;

export const zTenantPublic = zTenant
  .omit({ created_at: true, updated_at: true, graph_namespace: true })
  .extend({ host: text() });
export type TenantPublic = z.infer<typeof zTenantPublic>;

/** A host by which a tenant is reached. */
export const zTenantDomain = z.object({
  host: matching(/^[a-z0-9.-]+$/),
  tenant_id: zId,
  is_primary: flag,
  created_at: zTimestamp,
});
export type TenantDomain = z.infer<typeof zTenantDomain>;

/** A tenant's switch for one product module. */
export const zTenantModule = z.object({
  tenant_id: zId,
  module_key: text(),
  enabled: flag,
});
export type TenantModule = z.infer<typeof zTenantModule>;

export const zTenantMembership = z
  .object({
    tenant_id: zId,
    user_id: zId,
    status: oneOf(['invited', 'active', 'revoked']),
    created_at: zTimestamp,
    revoked_at: zTimestamp.nullable(),
  })
  .refine(
    ({ status, revoked_at }) => (status === 'revoked') === (revoked_at !== null),
    'Revoked memberships require a revocation timestamp',
  );
export type TenantMembership = z.infer<typeof zTenantMembership>;

export const zTenantOwnership = z.object({ tenant_id: zId });
export type TenantOwnership = z.infer<typeof zTenantOwnership>;

/** A record with a required `tenant_id`, as strict or open as it was. Add its rules afterwards. */
export const tenantOwned = <Shape extends z.core.$ZodShape, Config extends z.core.$ZodObjectConfig>(
  record: z.ZodObject<Shape, Config>,
) => record.extend(zTenantOwnership.shape);
