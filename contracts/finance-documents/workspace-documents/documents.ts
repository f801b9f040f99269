// Creating, changing and listing the files and links that are kept for a position or a user.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zUserDocument } from '../../platform/projects/user-documents.ts';
import { parseWebUrl } from '../../validation/parse-url.ts';
import { flag, integer, list, oneOf, text, trimmedText, urlOfAnyScheme } from '../../validation/vocabulary.ts';
import { documentFileName, WORKSPACE_DOCUMENT_MAX_BYTES } from './file-limits.ts';

/**
 * Used for creating and for renaming, so both keep the same bounds.
 */
const title = trimmedText(1, 300);

const documentUrl = urlOfAnyScheme(trimmedText(0, 2048)).refine(
  (written) => parseWebUrl(written) !== null,
  'An HTTP(S) URL without embedded credentials is required',
);

/** The CRM object that a document is linked to. */
export const zWorkspaceDocumentCrmTarget = z.strictObject({
  kind: oneOf(['company', 'contact', 'activity']),
  id: zId,
});
export type WorkspaceDocumentCrmTarget = z.infer<typeof zWorkspaceDocumentCrmTarget>;

/**
 * What a file and a link have in common. It is strict, and so are the schemas extended from it.
 */
const newDocument = z.strictObject({
  /** Chosen by the caller. */
  id: zId,
  /** The owning position. */
  positionId: zId,
  title,
});

/**
 * The kind decides which fields are allowed: a link with a size is refused, as is a file with a
 * url.
 */
export const zWorkspaceDocumentCreate = z.discriminatedUnion('kind', [
  newDocument.extend({
    kind: z.literal('file'),
    fileName: documentFileName(255),
    size: integer(1, WORKSPACE_DOCUMENT_MAX_BYTES),
  }),
  newDocument.extend({ kind: z.literal('link'), url: documentUrl }),
]);
export type WorkspaceDocumentCreate = z.infer<typeof zWorkspaceDocumentCreate>;

/**
 * Every change names the document and the update time that its sender expects it to have.
 */
const documentAsRead = z.strictObject({ id: zId, expectedUpdatedAt: zTimestamp });

/**
 * The action picks the member, and a member may serve two actions that need the same fields. Each
 * action must appear in one member only, or the union can't tell them apart.
 */
export const zWorkspaceDocumentChange = z.discriminatedUnion('action', [
  documentAsRead.extend({ action: oneOf(['archive', 'restore']) }),
  documentAsRead.extend({ action: z.literal('rename'), title }),
  documentAsRead.extend({ action: z.literal('assign'), positionId: zId }),
  documentAsRead.extend({ action: oneOf(['link', 'unlink']), target: zWorkspaceDocumentCrmTarget }),
]);
export type WorkspaceDocumentChange = z.infer<typeof zWorkspaceDocumentChange>;

/**
 * Adds to the user's document what a list shows beside it. Both position fields must be present,
 * but may be null.
 */
export const zWorkspaceDocumentRow = zUserDocument.extend({
  position_name: zLocalized.nullable(),
  position_number: text().nullable(),
  /** The reader may change the document. */
  can_write: flag,
});
export type WorkspaceDocumentRow = z.infer<typeof zWorkspaceDocumentRow>;

/**
 * The total is a field of its own and isn't compared with the number of rows.
 */
export const zWorkspaceDocumentPage = z.object({
  rows: list(zWorkspaceDocumentRow),
  total: integer(0),
});
export type WorkspaceDocumentPage = z.infer<typeof zWorkspaceDocumentPage>;

/** A position that is offered when a document is assigned. */
export const zWorkspaceDocumentPost = z.object({
  id: zId,
  name: zLocalized,
  full_number: text(),
  updated_at: zTimestamp.optional(),
});
export type WorkspaceDocumentPost = z.infer<typeof zWorkspaceDocumentPost>;

export const zWorkspaceDocumentPosts = z.object({
  rows: list(zWorkspaceDocumentPost),
  total: integer(0),
});
export type WorkspaceDocumentPosts = z.infer<typeof zWorkspaceDocumentPosts>;
