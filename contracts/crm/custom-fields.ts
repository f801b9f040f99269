// The fields that a tenant adds to companies, contacts and deals, and their values.
import * as z from 'zod';
import { lowerCaseId, zId, zLocalized, zTimestamp } from '../base-calls/base-types.ts';
import { zCustomFieldReferenceKind, zCustomFieldRules } from '../platform/custom-fields/field-rules.ts';
import { zStructuredCustomFieldValue } from '../platform/custom-fields/field-values.ts';
import {
  allOrNone,
  areDistinct,
  distinctBy,
  flag,
  hasFilledText,
  integer,
  list,
  safeInteger,
  textsAtMost,
} from '../validation/vocabulary.ts';

const fieldName = zLocalized
  .refine(hasFilledText, 'field_name_required')
  .refine(textsAtMost(160), 'field_name_too_long');

const revision = safeInteger(1);

export const zCrmCustomFieldDefinition = z.object({
  id: zId,
  entity_kind: zCustomFieldReferenceKind,
  name: fieldName,
  rules: zCustomFieldRules,
  show_on_card: flag,
  show_in_list: flag,
  /** Its place among the fields of its kind of record. */
  sort: integer(),
  revision,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CrmCustomFieldDefinition = z.infer<typeof zCrmCustomFieldDefinition>;

/** The record whose values change. */
export const zCrmCustomFieldTarget = z.strictObject({ kind: zCustomFieldReferenceKind, id: zId });
export type CrmCustomFieldTarget = z.infer<typeof zCrmCustomFieldTarget>;

export const zCrmCustomFieldValue = z.object({
  id: zId,
  field_id: zId,
  entity_kind: zCustomFieldReferenceKind,
  entity_id: zId,
  value: zStructuredCustomFieldValue.nullable(),
  revision,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CrmCustomFieldValue = z.infer<typeof zCrmCustomFieldValue>;

export const zCrmCustomFieldValueChange = z.strictObject({
  fieldId: zId,
  /** Null when the record had no value for the field. */
  expectedRevision: revision.nullable(),
  /** Null leaves the field without a value. The writer still has to judge any other with `customFieldValueIssue`. */
  value: zStructuredCustomFieldValue.nullable(),
});
export type CrmCustomFieldValueChange = z.infer<typeof zCrmCustomFieldValueChange>;

export const zCrmCustomFieldValuesInput = z.strictObject({
  target: zCrmCustomFieldTarget,
  changes: list(zCrmCustomFieldValueChange, 1, 100).refine(
    distinctBy((change: CrmCustomFieldValueChange) => change.fieldId),
    'duplicate_fields',
  ),
});
export type CrmCustomFieldValuesInput = z.infer<typeof zCrmCustomFieldValuesInput>;

/** Creates or edits a field. Moving, archiving and restoring it is the command "field.organize". */
export const zCrmCustomFieldDefinitionInput = z
  .strictObject({
    /** Null creates a field. */
    id: zId.nullable(),
    expectedRevision: revision.nullable(),
    entityKind: zCustomFieldReferenceKind,
    name: fieldName,
    rules: zCustomFieldRules,
    showOnCard: flag,
    showInList: flag,
  })
  .refine(({ id, expectedRevision }) => allOrNone(id, expectedRevision), 'invalid_revision');
export type CrmCustomFieldDefinitionInput = z.infer<typeof zCrmCustomFieldDefinitionInput>;

/** Asks for the values of many records at once. */
export const zCrmCustomFieldListQuery = z.strictObject({
  kind: zCustomFieldReferenceKind,
  ids: list(lowerCaseId, 0, 10_000),
  /** Limits the answer to these fields. */
  fields: list(lowerCaseId, 0, 100).refine(areDistinct).optional(),
});
export type CrmCustomFieldListQuery = z.infer<typeof zCrmCustomFieldListQuery>;
