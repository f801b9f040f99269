import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';

/** A legal case or task, perhaps for one entity. */
export const zLegalMatter = baseEntity.extend({
  title: text(1),
  entity_id: zId.nullish(),
  jurisdiction: text().nullish(),
  language_primary: text().nullish(),
  language_secondary: text().nullish(),
  status: text(),
  created_by: zId.nullish(),
});
export type LegalMatter = z.infer<typeof zLegalMatter>;

/** One placeholder in the texts of a matter, and what it stands for. */
export const zLegalMaskingMap = z.object({
  id: zId,
  matter_id: zId,
  placeholder: text(1),
  /** The very thing that the placeholder hides, in the clear. */
  real_value: text(),
  category: text().nullish(),
  created_by: zId.nullish(),
  created_at: zTimestamp,
});
export type LegalMaskingMap = z.infer<typeof zLegalMaskingMap>;

/** A to-do of an entity or a matter. */
export const zLegalDocumentTodo = z.object({
  id: zId,
  entity_id: zId.nullish(),
  matter_id: zId.nullish(),
  title: text(1),
  note: text().nullish(),
  status: text(),
  created_by: zId.nullish(),
  created_at: zTimestamp,
});
export type LegalDocumentTodo = z.infer<typeof zLegalDocumentTodo>;
