// Which product module a storage table, a capability or a scheduled job belongs to, and how it stands to tenants.
import * as z from 'zod';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';

export const zTenantTableClassification = z.object({
  table_name: text(),
  module_key: text(),
  /** Whether each row is one tenant's, all tenants share the rows, or the table controls the platform itself. */
  scope: oneOf(['tenant', 'global', 'control']),
});
export type TenantTableClassification = z.infer<typeof zTenantTableClassification>;

export const zTenantCapabilityClassification = z.object({
  capability: text(),
  module_key: text(),
});
export type TenantCapabilityClassification = z.infer<typeof zTenantCapabilityClassification>;

export const zTenantCronJob = z.object({
  job_name: text(),
  command: text(),
  module_key: text(),
  all_tenants: flag,
});
export type TenantCronJob = z.infer<typeof zTenantCronJob>;
