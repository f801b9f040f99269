// Whole documents, translated with one job for each language under a glossary, protected terms and brand rules.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';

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

export const translationProgress = z.number().min(0).max(1);

/** What the stored document and the public API both say of a document. */
export const documentFields = {
  filename: text(1),
  source_format: text(1),
  source_lang: text(2),
  /** The document is a legal text. */
  is_legal: z.boolean(),
  status: zTranslationDocumentStatus,
  source: zTranslationDocumentSource.optional(),
};

/** How far the translation into one language is. */
export const languageStateFields = {
  target_lang: text(2),
  status: zTranslationDocumentJobStatus,
  progress: translationProgress,
};

const maybeText = text().nullish();
const maybeCount = integer().nullish();
const maybeInstant = zTimestamp.nullish();

export const zTranslationDocument = z.object({
  id: zId,
  user_id: zId.nullish(),
  user_email: maybeText,
  ...documentFields,
  storage_path: maybeText,
  page_count: maybeCount,
  word_count: maybeCount,
  char_count: maybeCount,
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
  lease_expires_at: maybeInstant,
  segments_done: integer(0).optional(),
  last_error: text(0, 1000).nullish(),
  last_activity_at: maybeInstant,
  started_at: maybeInstant,
  finished_at: maybeInstant,
  created_at: zTimestamp,
});
export type TranslationDocumentJob = z.infer<typeof zTranslationDocumentJob>;

export const zTranslationGlossaryEntry = z.object({
  id: zId,
  source_term: text(1),
  target_lang: text(2),
  target_term: text(1),
  is_legal: z.boolean(),
  case_sensitive: z.boolean(),
  category: maybeText,
  context_note: maybeText,
});
export type TranslationGlossaryEntry = z.infer<typeof zTranslationGlossaryEntry>;

/** A term that must not be translated. */
export const zTranslationDntTerm = z.object({
  id: zId,
  term: text(1),
  note: maybeText,
  category: maybeText,
  allow_local_gloss: z.boolean().nullish(),
});
export type TranslationDntTerm = z.infer<typeof zTranslationDntTerm>;

export const zTranslationBrandRule = z.object({
  id: zId,
  /** Any text: whoever runs it as an expression must bound its time. */
  forbidden_pattern: text(1),
  target_lang: maybeText,
  reason: maybeText,
  allowed_alternative: maybeText,
  category: maybeText,
});
export type TranslationBrandRule = z.infer<typeof zTranslationBrandRule>;
