import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';
import { maybeId, maybeText } from '../columns.ts';

/** A legal case or task, perhaps for one entity. */
export const zLegalMatter = baseEntity.extend({
  title: text(1),
  entity_id: maybeId,
  jurisdiction: maybeText,
  language_primary: maybeText,
  language_secondary: maybeText,
  status: text(),
  created_by: maybeId,
});
export type LegalMatter = z.infer<typeof zLegalMatter>;

/** One placeholder in the texts of a matter, and what it stands for. */
export const zLegalMaskingMap = z.object({
  id: zId,
  matter_id: zId,
  placeholder: text(1),
  /** The very thing that the placeholder hides, in the clear. */
  real_value: text(),
  category: maybeText,
  created_by: maybeId,
  created_at: zTimestamp,
});
export type LegalMaskingMap = z.infer<typeof zLegalMaskingMap>;

/** A to-do of an entity or a matter. */
export const zLegalDocumentTodo = z.object({
  id: zId,
  entity_id: maybeId,
  matter_id: maybeId,
  title: text(1),
  note: maybeText,
  status: text(),
  created_by: maybeId,
  created_at: zTimestamp,
});
export type LegalDocumentTodo = z.infer<typeof zLegalDocumentTodo>;
