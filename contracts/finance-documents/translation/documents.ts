// Whole documents, translated with one job for each language under a glossary, protected terms and brand rules.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, fraction, integer, oneOf, text } from '../../validation/vocabulary.ts';

export const translationDocumentStatuses = [
  'uploaded',
  'extracting',
  'extracted',
  'translating',
  'done',
  'failed',
] as const;
export const zTranslationDocumentStatus = oneOf(translationDocumentStatuses);
export type TranslationDocumentStatus = z.infer<typeof zTranslationDocumentStatus>;

export const translationDocumentSources = ['ui', 'api'] as const;
export const zTranslationDocumentSource = oneOf(translationDocumentSources);
export type TranslationDocumentSource = z.infer<typeof zTranslationDocumentSource>;

export const translationDocumentJobStatuses = [
  'pending',
  'running',
  'finalizing',
  'paused_credits',
  'paused_budget',
  'blocked',
  'done',
  'failed',
] as const;
export const zTranslationDocumentJobStatus = oneOf(translationDocumentJobStatuses);
export type TranslationDocumentJobStatus = z.infer<typeof zTranslationDocumentJobStatus>;

export const translationProgress = fraction;

/** What the stored document and the public API both say of a document. */
export const documentFields = {
  filename: text(1),
  source_format: text(1),
  source_lang: text(2),
  /** The document is a legal text. */
  is_legal: flag,
  status: zTranslationDocumentStatus,
  source: zTranslationDocumentSource.optional(),
};

/** How far the translation into one language is. */
export const languageStateFields = {
  target_lang: text(2),
  status: zTranslationDocumentJobStatus,
  progress: translationProgress,
};

export const zTranslationDocument = z.object({
  id: zId,
  user_id: zId.nullish(),
  user_email: text().nullish(),
  ...documentFields,
  storage_path: text().nullish(),
  page_count: integer().nullish(),
  word_count: integer().nullish(),
  char_count: integer().nullish(),
  created_at: zTimestamp,
});
export type TranslationDocument = z.infer<typeof zTranslationDocument>;

/** The translation of one document into one language. */
export const zTranslationDocumentJob = z.object({
  id: zId,
  document_id: zId,
  ...languageStateFields,
  attempts: integer(0).optional(),
  next_attempt_at: zTimestamp.optional(),
  lease_expires_at: zTimestamp.nullish(),
  segments_done: integer(0).optional(),
  last_error: text(0, 1000).nullish(),
  last_activity_at: zTimestamp.nullish(),
  started_at: zTimestamp.nullish(),
  finished_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type TranslationDocumentJob = z.infer<typeof zTranslationDocumentJob>;

export const zTranslationGlossaryEntry = z.object({
  id: zId,
  source_term: text(1),
  target_lang: text(2),
  target_term: text(1),
  is_legal: flag,
  case_sensitive: flag,
  category: text().nullish(),
  context_note: text().nullish(),
});
export type TranslationGlossaryEntry = z.infer<typeof zTranslationGlossaryEntry>;

/** A term that must not be translated. */
export const zTranslationDntTerm = z.object({
  id: zId,
  term: text(1),
  note: text().nullish(),
  category: text().nullish(),
  allow_local_gloss: flag.nullish(),
});
export type TranslationDntTerm = z.infer<typeof zTranslationDntTerm>;

export const zTranslationBrandRule = z.object({
  id: zId,
  /** Any text: whoever runs it as an expression must bound its time. */
  forbidden_pattern: text(1),
  target_lang: text().nullish(),
  reason: text().nullish(),
  allowed_alternative: text().nullish(),
  category: text().nullish(),
});
export type TranslationBrandRule = z.infer<typeof zTranslationBrandRule>;
