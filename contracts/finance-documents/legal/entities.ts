// The legal entities that the legal workspace serves. States are free text, chosen by the services.
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';
import { maybeId, maybeInstant, maybeText } from '../columns.ts';
import { modelUsage } from './model-usage.ts';

/** An entity of the legal workspace. A counterparty's legal entities belong to the CRM. */
export const zLegalEntity = baseEntity.extend({
  code: text(1),
  legal_name: maybeText,
  /** The legal form. */
  entity_form: maybeText,
  jurisdiction: maybeText,
  /** The entity's data card. */
  card_markdown: maybeText,
  card_version: maybeText,
  /** The style in which its documents are drafted. */
  style_standard_md: maybeText,
  /** Terms that must not be translated. */
  dnt_terms: maybeText,
  review_status: maybeText,
  created_by: maybeId,
});
export type LegalEntity = z.infer<typeof zLegalEntity>;

/** One fact about an entity, with its source. */
export const zLegalEntityField = baseEntity.extend({
  entity_id: zId,
  field_key: text(1),
  field_value: maybeText,
  /** The kind of source. */
  source_tag: text(1),
  /** The place within it. */
  source_ref: maybeText,
});
export type LegalEntityField = z.infer<typeof zLegalEntityField>;

export const zLegalLicense = baseEntity.extend({
  entity_id: zId,
  license_type: text(1),
  /** Who issued it. */
  authority: maybeText,
  number: maybeText,
  /** Free text, not a date. */
  valid_until: maybeText,
  confirmed: z.boolean(),
  source_ref: maybeText,
  created_by: maybeId,
});
export type LegalLicense = z.infer<typeof zLegalLicense>;

/** A document of an entity, as a file or as text. */
export const zLegalCompanyDocument = baseEntity.extend({
  entity_id: zId,
  title: text(1),
  doc_type: maybeText,
  category: text(),
  storage_path: maybeText,
  mime: maybeText,
  content_md: maybeText,
  status: text(),
  /** Why processing failed. */
  error: maybeText,
  created_by: maybeId,
});
export type LegalCompanyDocument = z.infer<typeof zLegalCompanyDocument>;

/** An AI's check of an entity. */
export const zLegalCompanyCheck = z.object({
  id: zId,
  entity_id: zId,
  status: text(),
  report: maybeText,
  model: maybeText,
  ...modelUsage,
  error: maybeText,
  created_by: maybeId,
  created_at: zTimestamp,
  finished_at: maybeInstant,
});
export type LegalCompanyCheck = z.infer<typeof zLegalCompanyCheck>;
