import * as z from 'zod';
import { areDistinct, flag, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';

export const MAX_OPTIONS = 100;
export const MAX_OPTION_LENGTH = 200;

/** The plain types of field: their values are all `zCustomFieldValue`. */
export const zCustomFieldType = oneOf([
  'text',
  'longtext',
  'date',
  'number',
  'link',
  'checkbox',
  'select',
  'multiselect',
]);
export type CustomFieldType = z.infer<typeof zCustomFieldType>;

export const zStructuredCustomFieldType = oneOf([...zCustomFieldType.options, 'entity', 'file', 'checklist']);
export type StructuredCustomFieldType = z.infer<typeof zStructuredCustomFieldType>;

/** The kinds of CRM record that carry custom fields and that an entity field can refer to. */
export const zCustomFieldReferenceKind = oneOf(['company', 'contact', 'deal']);
export type CustomFieldReferenceKind = z.infer<typeof zCustomFieldReferenceKind>;

const typesWithOptions: readonly StructuredCustomFieldType[] = ['select', 'multiselect', 'checklist'];

/** What a user-defined field takes; `customFieldValueIssue` judges a value by it. */
export const zCustomFieldRules = z
  .strictObject({
    type: zStructuredCustomFieldType,
    required: flag,
    options: list(trimmedText(1, MAX_OPTION_LENGTH), 0, MAX_OPTIONS),
    reference_kind: zCustomFieldReferenceKind.nullable(),
  })
  .refine(({ options }) => areDistinct(options), { error: 'duplicate_options', path: ['options'] })
  .refine(({ type, options }) => typesWithOptions.includes(type) === options.length > 0, {
    error: 'invalid_options',
    path: ['options'],
  })
  .refine(({ type, reference_kind }) => (type === 'entity') === (reference_kind !== null), {
    error: 'invalid_reference_kind',
    path: ['reference_kind'],
  });
export type CustomFieldRules = z.infer<typeof zCustomFieldRules>;
