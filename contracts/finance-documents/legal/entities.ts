// The legal entities that the legal workspace serves. States are free text, chosen by the services.
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, text } from '../../validation/vocabulary.ts';
import { modelUsage } from './model-usage.ts';

/** An entity of the legal workspace. A counterparty's legal entities belong to the CRM. */
export const zLegalEntity = baseEntity.extend({
  code: text(1),
  legal_name: text().nullish(),
  /** The legal form. */
  entity_form: text().nullish(),
  jurisdiction: text().nullish(),
  /** The entity's data card. */
  card_markdown: text().nullish(),
  card_version: text().nullish(),
  /** The style in which its documents are drafted. */
  style_standard_md: text().nullish(),
  /** Terms that must not be translated. */
  dnt_terms: text().nullish(),
  review_status: text().nullish(),
  created_by: zId.nullish(),
});
export type LegalEntity = z.infer<typeof zLegalEntity>;

/** One fact about an entity, with its source. */
export const zLegalEntityField = baseEntity.extend({
  entity_id: zId,
  field_key: text(1),
  field_value: text().nullish(),
  /** The kind of source. */
  source_tag: text(1),
  /** The place within it. */
  source_ref: text().nullish(),
});
export type LegalEntityField = z.infer<typeof zLegalEntityField>;

export const zLegalLicense = baseEntity.extend({
  entity_id: zId,
  license_type: text(1),
  /** Who issued it. */
  authority: text().nullish(),
  number: text().nullish(),
  /** Free text, not a date. */
  valid_until: text().nullish(),
  confirmed: flag,
  source_ref: text().nullish(),
  created_by: zId.nullish(),
});
export type LegalLicense = z.infer<typeof zLegalLicense>;

/** A document of an entity, as a file or as text. */
export const zLegalCompanyDocument = baseEntity.extend({
  entity_id: zId,
  title: text(1),
  doc_type: text().nullish(),
  category: text(),
  storage_path: text().nullish(),
  mime: text().nullish(),
  content_md: text().nullish(),
  status: text(),
  /** Why processing failed. */
  error: text().nullish(),
  created_by: zId.nullish(),
});
export type LegalCompanyDocument = z.infer<typeof zLegalCompanyDocument>;

/** An AI's check of an entity. */
export const zLegalCompanyCheck = z.object({
  id: zId,
  entity_id: zId,
  status: text(),
  report: text().nullish(),
  model: text().nullish(),
  ...modelUsage,
  error: text().nullish(),
  created_by: zId.nullish(),
  created_at: zTimestamp,
  finished_at: zTimestamp.nullish(),
});
export type LegalCompanyCheck = z.infer<typeof zLegalCompanyCheck>;
