/*
 * Describes a file handed to translation and the request that starts translating a document. An
 * upload that doesn't say whether it is legal is read as `false`, whereas a start request leaves
 * the field undefined, so "not said" stays distinct from "no".
 */
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { digest, fileName, flag, integer, list, matching, text } from '../../validation/vocabulary.ts';

const isLegal = flag.describe('Whether it is a legal document.');

/** A file handed to translation. */
export const zTranslationMcpUpload = z.strictObject({
  uploadId: zId,
  name: fileName(text(1, 240)).describe(
    'The file name, not a path: no slash, backslash or control character, and neither "." nor "..".',
  ),
  size: integer(1, 50 * 1024 * 1024).describe('In bytes.'),
  sha256: digest.describe("The SHA-256 digest of the file's content."),
  isLegal: isLegal.default(false),
});
export type TranslationMcpUpload = z.infer<typeof zTranslationMcpUpload>;

/**
 * The pattern takes exactly two lower-case letters: "de" passes, "DE" and "deu" don't.
 */
export const translationStart = z.strictObject({
  documentId: zId,
  targetLanguages: list(matching(/^[a-z]{2}$/), 1, 20).describe('Two-letter language codes, such as "de".'),
  isLegal: isLegal.optional(),
});
