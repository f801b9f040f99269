/*
 * Defines what is attached to a person's card: fields added by a tenant, their values, comments
 * and access grants. Records point to one another by id, and these schemas check the form of an
 * id, not whether its record exists. The exported types are inferred from the schemas, so changing
 * a schema changes its type too.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCustomFieldType } from '../../platform/custom-fields/field-rules.ts';
import { zCustomFieldValue } from '../../platform/custom-fields/field-values.ts';
import { list, oneOf, text } from '../../validation/vocabulary.ts';
import { commentFields } from '../comment-fields.ts';

export const zHrPersonAccessLevel = oneOf(['view', 'manage']);
export type HrPersonAccessLevel = z.infer<typeof zHrPersonAccessLevel>;

/** A field that a tenant adds to the cards of its people. */
export const zHrPersonField = z.object({
  id: zId,
  name: zLocalized,
  type: zCustomFieldType,
  options: list(text()),
  sort: z.number(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type HrPersonField = z.infer<typeof zHrPersonField>;

export const zHrPersonFieldValue = z.object({
  person_id: zId,
  field_id: zId,
  /** Not compared with the field's type here. */
  value: zCustomFieldValue,
  updated_at: zTimestamp,
});
export type HrPersonFieldValue = z.infer<typeof zHrPersonFieldValue>;

/**
 * The shared fields are spread last, so a key `id` or `person_id` among them would replace the one
 * given here.
 */
export const zHrPersonComment = z.object({ id: zId, person_id: zId, ...commentFields });
export type HrPersonComment = z.infer<typeof zHrPersonComment>;

/** Lets a user view or manage a person's card. */
export const zHrPersonAccess = z.object({
  person_id: zId,
  user_id: zId,
  level: zHrPersonAccessLevel,
  granted_by: zId.nullable(),
  created_at: zTimestamp,
});
export type HrPersonAccess = z.infer<typeof zHrPersonAccess>;
