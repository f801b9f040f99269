import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../base-calls/base-types.ts';
import { frozen } from '../validation/constants.ts';
import { flag, integer, text } from '../validation/vocabulary.ts';

/** The lists of values that a tenant edits. */
export const referenceDicts = frozen([
  { key: 'contact_role', label: 'Stakeholder roles' },
  { key: 'category', label: 'Card categories' },
]);

export const referenceDictKeys = frozen(referenceDicts.map(({ key }) => key));
export type ReferenceDictKey = (typeof referenceDictKeys)[number];

export const zReferenceValue = z.object({
  id: zId,
  /** The dictionary's key, which need not be one of `referenceDictKeys`. */
  dict: text(1),
  /** The value's stable key. */
  value: text(1),
  label: zLocalized,
  sort: integer(),
  /** Whether it is offered. */
  active: flag,
  /** Whether the platform provides it. */
  system: flag,
  color: text().nullish(),
  created_at: zTimestamp,
});
export type ReferenceValue = z.infer<typeof zReferenceValue>;
