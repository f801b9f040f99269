import type * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';

export const zManufacturingAnalyticsCategory = oneOf([
  'finished',
  'semifinished',
  'repack',
  'defect',
  'waste',
  'packaging',
  'material',
  'unknown',
]);
export type ManufacturingAnalyticsCategory = z.infer<typeof zManufacturingAnalyticsCategory>;

/** The categories that a person may map to: "repack" and "unknown" are only ever computed. */
export const zAccountingMappingCategory = zManufacturingAnalyticsCategory.exclude(['repack', 'unknown']);
export type AccountingMappingCategory = z.infer<typeof zAccountingMappingCategory>;

/** The two analytics, in each of which an item has a category. */
export const analyticsKinds = ['production', 'shipments'] as const;
export type ManufacturingAnalyticsKind = (typeof analyticsKinds)[number];

/** What can be mapped to a category. */
export const mappingSourceKind = oneOf(['group', 'item']);
