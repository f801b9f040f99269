/*
 * Describes a project's attached file as the shared base entity plus its own fields. A missing
 * mime_type has to be left out, since null is refused, while uploaded_by may be either absent or
 * null.
 */
import type * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { oneOf, text } from '../../validation/vocabulary.ts';

/**
 * The const assertion keeps the literal values, from which the schema and the DocumentKind type
 * are both derived, so a new kind is added here alone.
 */
export const documentKinds = ['pitch_deck', 'financials', 'legal', 'other'] as const;
export const zDocumentKind = oneOf(documentKinds);
export type DocumentKind = z.infer<typeof zDocumentKind>;

/** A file attached to a project. */
export const zDocument = baseEntity.extend({
  project_id: zId,
  kind: zDocumentKind,
  storage_path: text(1),
  mime_type: text().optional(),
  uploaded_by: zId.nullish(),
});
export type Document = z.infer<typeof zDocument>;
