import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { flag, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmRegistryDisplay } from './display.ts';
import { registryKind, registrySearchFields, zCrmCategoryMode, zCrmRegistryFilters } from './query.ts';

const { q, categories, contour, role, status } = registrySearchFields;
const viewType = oneOf(['table', 'kanban']);

/** The filters that a saved view keeps. */
export const zCrmViewFilters = z.strictObject({
  q: q.default(''),
  /** The empty text when none is chosen. */
  pipelineId: z.union([zId, z.literal('')]).optional(),
  categories: categories.default([]),
  categoryMode: zCrmCategoryMode.default('all'),
  contour: contour.optional(),
  role: role.default('all'),
  status: status.unwrap().default('active'),
  /** Absent means "companies". */
  registryKind: registryKind.optional(),
  display: zCrmRegistryDisplay.optional(),
  ...zCrmRegistryFilters.shape,
});
export type CrmViewFilters = z.infer<typeof zCrmViewFilters>;

export const zCrmSavedViewInput = z
  .strictObject({
    name: trimmedText(1, 200),
    viewType,
    filters: zCrmViewFilters.extend({ contour }),
    /** Offered to other users too. */
    shared: flag.default(false),
  })
  .refine(
    ({ viewType, filters: { display, registryKind = 'companies' } }) =>
      !display || (viewType === 'table' && display.kind === registryKind),
    { error: 'Display does not match the saved registry', path: ['filters', 'display'] },
  );
export type CrmSavedViewInput = z.infer<typeof zCrmSavedViewInput>;

/** A saved view of the CRM as it is listed. */
export const zCrmView = z.object({
  id: zId,
  name: text(),
  viewType,
  /** As they are stored: read them with `zCrmViewFilters`. */
  filters: z.unknown(),
  own: flag,
});
export type CrmView = z.infer<typeof zCrmView>;
