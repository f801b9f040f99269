import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { mappingSourceKind, zAccountingMappingCategory } from '../classification/categories.ts';
import { dataVersion, externalId } from './fields.ts';

/** A change of an item or recipe that was detected in the accounting system. */
export const zAccountingChange = z.object({
  id: zId,
  tenant_id: zId,
  entity: oneOf(['item', 'recipe']),
  /** The platform's item or recipe. */
  entity_id: zId,
  before: valueMap,
  after: valueMap,
  state: oneOf(['pending', 'accepted', 'superseded']),
  source_version: dataVersion,
  detected_at: zTimestamp,
  updated_at: zTimestamp,
  decided_by: zId.nullable(),
  decided_at: zTimestamp.nullable(),
  /** The record that accepting it produced. */
  result_id: zId.nullable(),
});
export type AccountingChange = z.infer<typeof zAccountingChange>;

/** The analytics category that a person gave to an item group or item of the accounting system. */
export const zAccountingMapping = z.object({
  tenant_id: zId,
  source_kind: mappingSourceKind,
  external_id: externalId,
  /** Its name as last seen. */
  label: text(0, 200).nullable(),
  parent_external_id: text(0, 128).nullable(),
  category: zAccountingMappingCategory.nullable(),
  /** The group's finished items count as repacking in production. */
  repack: flag,
  seen_at: zTimestamp.nullable(),
  updated_by: zId.nullable(),
  updated_at: zTimestamp,
});
export type AccountingMapping = z.infer<typeof zAccountingMapping>;
