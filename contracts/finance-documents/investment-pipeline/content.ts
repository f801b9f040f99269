// What is written, translated and handed on about a project once it is in work.
import type * as z from 'zod';
import { baseEntity, zId, zLang } from '../../base-calls/base-types.ts';
import { oneOf, text } from '../../validation/vocabulary.ts';

export const contentKinds = ['text', 'image', 'video', 'deck', 'creative'] as const;
export const zContentKind = oneOf(contentKinds);
export type ContentKind = z.infer<typeof zContentKind>;

export const contentStatuses = ['draft', 'in_review', 'approved'] as const;
export const zContentStatus = oneOf(contentStatuses);
export type ContentStatus = z.infer<typeof zContentStatus>;

/** Of a `zTranslationJob`. Translation documents and the translation API have statuses of their own. */
export const translationStatuses = ['requested', 'in_progress', 'completed', 'flagged'] as const;
export const zTranslationStatus = oneOf(translationStatuses);
export type TranslationStatus = z.infer<typeof zTranslationStatus>;

export const handoffStatuses = ['pending', 'sent', 'acknowledged', 'failed'] as const;
export const zHandoffStatus = oneOf(handoffStatuses);
export type HandoffStatus = z.infer<typeof zHandoffStatus>;

export const zContentAsset = baseEntity.extend({
  project_id: zId,
  kind: zContentKind,
  status: zContentStatus,
  storage_path: text().optional(),
  title: text().optional(),
});
export type ContentAsset = z.infer<typeof zContentAsset>;

/** A material that explains a project. */
export const zUnderstandingMaterial = baseEntity.extend({
  project_id: zId,
  title: text(1),
  status: zContentStatus,
  document_id: zId.nullish(),
});
export type UnderstandingMaterial = z.infer<typeof zUnderstandingMaterial>;

/** A request to translate one record of any kind. */
export const zTranslationJob = baseEntity.extend({
  status: zTranslationStatus,
  source_lang: zLang,
  target_lang: zLang,
  entity_type: text(1),
  entity_id: zId,
  flag_reason: text().optional(),
});
export type TranslationJob = z.infer<typeof zTranslationJob>;

/** The hand-off of an investment product to a storefront. */
export const zStorefrontHandoff = baseEntity.extend({
  product_id: zId,
  status: zHandoffStatus,
  /** The product's identifier at the storefront. */
  external_ref_id: zId.nullish(),
});
export type StorefrontHandoff = z.infer<typeof zStorefrontHandoff>;
