import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { integer, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmCompanyKind } from '../companies/company.ts';

export const registryKind = oneOf(['companies', 'people']);
export type CrmRegistryKind = z.infer<typeof registryKind>;

/** Whether a record must have every listed category, at least one, or none of them. */
export const zCrmCategoryMode = oneOf(['all', 'any', 'none']);
export type CrmCategoryMode = z.infer<typeof zCrmCategoryMode>;

const presence = oneOf(['any', 'present', 'missing']).optional();

/** The registry's further filters. */
export const zCrmRegistryFilters = z.strictObject({
  companyKind: zCrmCompanyKind.optional(),
  /** A position. */
  responsible: z.union([zId, z.literal('unassigned')]).optional(),
  email: presence,
  phone: presence,
});
export type CrmRegistryFilters = z.infer<typeof zCrmRegistryFilters>;

/** What a query selects by, whatever its registry and page. */
export const registrySearchFields = {
  status: oneOf(['active', 'archived']).optional(),
  contour: zCrmContour,
  role: oneOf(['all', 'clients', 'suppliers']),
  q: trimmedText(0, 500),
  categories: list(zId, 0, 100),
  categoryMode: zCrmCategoryMode.optional(),
  ...zCrmRegistryFilters.shape,
};

export const zCrmRegistryInput = z.object({
  kind: registryKind,
  ...registrySearchFields,
  page: integer(1, 1_000_000),
  pageSize: z.literal([25, 50, 100]),
});
export type CrmRegistryInput = z.infer<typeof zCrmRegistryInput>;
