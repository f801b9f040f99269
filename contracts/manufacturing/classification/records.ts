import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { fields, flag, integer, list, mapOf, matching, oneOf, text } from '../../validation/vocabulary.ts';
import { dataVersion, externalId } from '../accounting/fields.ts';
import {
  analyticsKinds,
  mappingSourceKind,
  zAccountingMappingCategory,
  zManufacturingAnalyticsCategory,
} from './categories.ts';

const MAX_OBSERVED = 2000;
const mappingVersion = text(1, 128);

/** An item group of the accounting system. */
export const zManufacturingClassificationGroup = z.strictObject({
  id: externalId,
  /** Null, the empty text and the UUID of all zeros each mark a top group. */
  parent_id: text(0, 128).nullable(),
  deleted: flag,
});
export type ManufacturingClassificationGroup = z.infer<typeof zManufacturingClassificationGroup>;

/** An item of the accounting system. */
export const zManufacturingClassificationItem = z.strictObject({
  id: externalId,
  /** The item's own group; the empty text for none. */
  type_id: text(0, 128),
  quality: oneOf(['new', 'other']),
  /** Returnable packaging. */
  returnable: flag,
});
export type ManufacturingClassificationItem = z.infer<typeof zManufacturingClassificationItem>;

const itemWithCategories = zManufacturingClassificationItem.extend(
  fields(analyticsKinds, zManufacturingAnalyticsCategory),
);

/** One reading of the group tree, with the categories that the items had then. */
export const zManufacturingClassificationObservation = z.strictObject({
  version: z.literal(1),
  tenant_id: zId,
  source_version: dataVersion,
  observed_at: zTimestamp,
  /** Every group and item was read. */
  complete: flag,
  /** The policy that was in force at the reading. */
  policy_version: mappingVersion.nullable(),
  groups: list(zManufacturingClassificationGroup, 0, MAX_OBSERVED),
  items: list(itemWithCategories, 0, MAX_OBSERVED),
});
export type ManufacturingClassificationObservation = z.infer<typeof zManufacturingClassificationObservation>;

const categoryById = mapOf(text(), zManufacturingAnalyticsCategory);

/** The mappings in force. */
export const zManufacturingClassificationPolicy = z.strictObject({
  version: mappingVersion,
  /** By the id of the group. */
  typeCategories: categoryById,
  itemCategories: categoryById,
  /** The groups whose finished items count as repacking in production. */
  productionRepackTypeIds: list(externalId),
});
export type ManufacturingClassificationPolicy = z.infer<typeof zManufacturingClassificationPolicy>;

export const zManufacturingClassificationObservationRead = z.strictObject({
  /** The accounting run that made the observation. */
  run_id: zId.nullable(),
  observation: zManufacturingClassificationObservation.nullable(),
  mapping_version: mappingVersion.nullable(),
  state: oneOf(['missing', 'stale', 'fresh']),
});
export type ManufacturingClassificationObservationRead = z.infer<typeof zManufacturingClassificationObservationRead>;

/** A change to the mapping of one group or item. */
export const zManufacturingClassificationChange = z
  .strictObject({
    source_kind: mappingSourceKind,
    external_id: externalId,
    /** Null removes the mapping. */
    category: zAccountingMappingCategory.nullable(),
    repack: flag.default(false),
  })
  .refine(
    ({ repack, source_kind, category }) => !repack || (source_kind === 'group' && category === 'finished'),
    'Repacking is a finished group mapping',
  );
export type ManufacturingClassificationChange = z.infer<typeof zManufacturingClassificationChange>;

const itemCount = integer(0, MAX_OBSERVED);
const itemCounts = z.strictObject(fields(analyticsKinds, mapOf(zManufacturingAnalyticsCategory, itemCount)));

/** How a change would move the items between the categories. */
export const zManufacturingClassificationPreview = z.strictObject({
  tenant_id: zId,
  source_version: dataVersion,
  observed_at: zTimestamp,
  expected_mapping_version: mappingVersion.nullable(),
  change: zManufacturingClassificationChange,
  /** The items whose category changes for production or for shipments. */
  affected_count: itemCount,
  affected_item_ids: list(externalId, 0, MAX_OBSERVED),
  before: itemCounts,
  after: itemCounts,
});
export type ManufacturingClassificationPreview = z.infer<typeof zManufacturingClassificationPreview>;

const classificationSourceVersion = matching(/^classification:[a-f0-9]{64}$/);

export const zManufacturingClassificationApply = z.strictObject({
  source_version: classificationSourceVersion,
  expected_mapping_version: mappingVersion.nullable(),
  change: zManufacturingClassificationChange,
});
export type ManufacturingClassificationApply = z.infer<typeof zManufacturingClassificationApply>;

export const zManufacturingClassificationApplied = z.strictObject({
  source_version: classificationSourceVersion,
  /** The version now in force. */
  mapping_version: mappingVersion.nullable(),
});
export type ManufacturingClassificationApplied = z.infer<typeof zManufacturingClassificationApplied>;
